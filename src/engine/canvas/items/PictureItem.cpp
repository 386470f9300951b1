#include "engine/canvas/items/PictureItem.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/items/GameWindow.h"
#include "engine/canvas/pixels/Surface.h"

#include <QPainterPath>

namespace bwk {

namespace {

constexpr qreal DEFAULT_SIZE = 48;
/// The height that a still is shrunk to; less is blurrier.
constexpr int BLUR_HEIGHT = 72;
/// The pixels across and down that are averaged into one of those. More would look no different.
constexpr int BLUR_SAMPLES = 5;
constexpr int BLUR_GROWTH_STEPS = 3;

/// Growing back in steps rounds off the blocks that a single step would leave.
QImage blurred(const QImage& sharp) {
    QImage image =
        sharp.scaledToHeight(BLUR_HEIGHT * BLUR_SAMPLES).scaledToHeight(BLUR_HEIGHT, Qt::SmoothTransformation);
    for (int step = 0; step < BLUR_GROWTH_STEPS; ++step)
        image = image.scaled(image.size() * 1.5, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    return image;
}

} // namespace

PictureItem::PictureItem(QQuickItem* parent) : PaintedItem(parent) {
    setImplicitSize(DEFAULT_SIZE, DEFAULT_SIZE);
}

void PictureItem::setSource(const QString& value) {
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
    if (fill < 1)
        clipToFill(surface, target & boundingRect());
    PictureStore::draw(surface, target, {.name = name, .tint = tint, .grey = grey});
}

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
        const qreal reach = std::max(shown.width(), shown.height());
        QPainterPath sector(shown.center());
        sector.arcTo({shown.center() - QPointF(reach, reach), QSizeF(2 * reach, 2 * reach)}, 90, -360 * fill);
        surface.clipTo(sector);
    } else if (fillDirection == Upwards) {
        surface.clipTo(shown.adjusted(0, shown.height() * (1 - fill), 0, 0));
    } else {
        surface.clipTo(shown.adjusted(0, 0, -shown.width() * (1 - fill), 0));
    }
}

} // namespace bwk
