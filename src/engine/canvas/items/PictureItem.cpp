/*
 * Shows a named picture, fitted into the item and perhaps only partly revealed, or a blurred still
 * of the world. A still is asked of the window, arrives in the middle of a later drawing, and from
 * then on is painted in place of the name until a source is set. Named pictures are left to
 * `PictureStore`, which gets the fitted rectangle after any clipping is done.
 */
#include "engine/canvas/items/PictureItem.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/items/GameWindow.h"
#include "engine/canvas/pixels/Surface.h"

#include <QPainterPath>

namespace bwk {

namespace {

constexpr qreal DEFAULT_SIZE = 48;
/// The height that a still is shrunk to. At most so many of its pixels on each side are then mixed into each.
constexpr int BLUR_HEIGHT = 150;
constexpr int BLUR_REACH = 3;
/// The pixels across and down that are averaged into one as it shrinks. More would look no different.
constexpr int BLUR_SAMPLES = 3;

/// Every pixel becomes the mean of its neighbours along one axis.
QImage smoothed(const QImage& image, int stepX, int stepY) {
    QImage result(image.size(), image.format());
    for (int y = 0; y < image.height(); ++y) {
        for (int x = 0; x < image.width(); ++x) {
            int red = 0;
            int green = 0;
            int blue = 0;
            int count = 0;
            for (int distance = -BLUR_REACH; distance <= BLUR_REACH; ++distance) {
                const QPoint neighbour(x + distance * stepX, y + distance * stepY);
                // Edge pixels average fewer neighbours: at x = 0 only 4 of the 7 exist. The pixel
                // itself is always among them, so the count is never zero.
                if (!image.valid(neighbour))
                    continue;
                const QRgb pixel = image.pixel(neighbour);
                red += qRed(pixel);
                green += qGreen(pixel);
                blue += qBlue(pixel);
                ++count;
            }
            result.setPixel(x, y, qRgb(red / count, green / count, blue / count));
        }
    }
    return result;
}

QImage blurred(const QImage& sharp) {
    // First a quick shrink to 450 rows that merely picks pixels, then a smooth one to 150.
    const QImage shrunk =
        sharp.scaledToHeight(BLUR_HEIGHT * BLUR_SAMPLES).scaledToHeight(BLUR_HEIGHT, Qt::SmoothTransformation);
    // One pass along each axis mixes a square of 7 by 7 for 14 reads a pixel instead of 49.
    return smoothed(smoothed(shrunk, 1, 0), 0, 1);
}

} // namespace

PictureItem::PictureItem(QQuickItem* parent) : PaintedItem(parent) {
    setImplicitSize(DEFAULT_SIZE, DEFAULT_SIZE);
}

void PictureItem::setSource(const QString& value) {
    // Done before the names are compared, so that setting the same name again also takes a still
    // away.
    still = {};
    awaitingStill.reset();
    update();
    if (std::exchange(name, value) == value)
        return;
    PictureStore::check(name);
    Q_EMIT sourceChanged();
}

void PictureItem::showBlurredWorld() {
    update();
    awaitingStill = Canvas::current().window().whenWorldIsDrawn([this](const QImage& world) {
        still = blurred(world);
        update();
        // One still is enough, and later drawings must not replace it.
        awaitingStill.reset();
    });
}

QRectF PictureItem::paintedArea() const {
    return name.isEmpty() && still.isNull() && !awaitingStill ? QRectF() : boundingRect();
}

bool PictureItem::isOpaque() const {
    return !still.isNull();
}

void PictureItem::paint(Surface& surface) const {
    if (!still.isNull())
        return surface.draw(boundingRect(), still);
    if (fill <= 0 || name.isEmpty())
        return;
    const QRectF target = fittedRect();
    if (fit == Cover)
        surface.clipTo(boundingRect());
    // Measured on the part in view, so that half of a cropped picture is half of what can be seen.
    if (fill < 1)
        clipToFill(surface, target & boundingRect());
    PictureStore::draw(surface, target, {.name = name, .tint = tint, .grey = grey});
}

// A picture of 100 by 50 in an item of 48 by 48 becomes 48 by 24 with `Contain`, and 96 by 48 with
// `Cover`, which starts at x = -24 and needs the clip in `paint`.
QRectF PictureItem::fittedRect() const {
    if (fit == Stretch)
        return boundingRect();
    const auto mode = fit == Cover ? Qt::KeepAspectRatioByExpanding : Qt::KeepAspectRatio;
    QRectF fitted(QPointF(), PictureStore::naturalSize(name).scaled(size(), mode));
    fitted.moveCenter(boundingRect().center());
    return fitted;
}

void PictureItem::clipToFill(Surface& surface, const QRectF& shown) const {
    if (fillDirection == Clockwise) {
        // With the longer side as its radius, the circle reaches past the corners.
        const qreal reach = std::max(shown.width(), shown.height());
        QPainterPath sector(shown.center());
        // Starts at twelve o'clock, and the minus sign makes it run clockwise: a fill of 0.25 ends
        // at three o'clock.
        sector.arcTo({shown.center() - QPointF(reach, reach), QSizeF(2 * reach, 2 * reach)}, 90, -360 * fill);
        surface.clipTo(sector);
    } else if (fillDirection == Upwards) {
        // Moves the top edge down: 40 high with a fill of 0.25 leaves the lowest 10.
        surface.clipTo(shown.adjusted(0, shown.height() * (1 - fill), 0, 0));
    } else {
        surface.clipTo(shown.adjusted(0, 0, -shown.width() * (1 - fill), 0));
    }
}

} // namespace bwk
