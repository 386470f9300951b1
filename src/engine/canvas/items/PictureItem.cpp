#include "engine/canvas/items/PictureItem.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/items/GameWindow.h"

#include <QPainter>
#include <QPainterPath>

namespace bwk {

namespace {

constexpr qreal DEFAULT_SIZE = 48;
/// The height that a still is shrunk to; less is blurrier.
constexpr int BLUR_HEIGHT = 72;

/// Growing back in steps rounds off the blocks that a single step would leave.
QImage blurred(const QImage& sharp) {
    QImage image = sharp.scaledToHeight(BLUR_HEIGHT, Qt::SmoothTransformation);
    while (image.height() * 2 < sharp.height())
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
    GameWindow& window = Canvas::current().window();
    awaitingStill = window.beforeDrawing.subscribe([this, &window] {
        still = blurred(window.grabWorld());
        update();
        awaitingStill.reset();
    });
}

QRectF PictureItem::paintedArea() const {
    return name.isEmpty() && still.isNull() ? QRectF() : boundingRect();
}

void PictureItem::paint(QPainter& painter) const {
    if (!still.isNull())
        return painter.drawImage(boundingRect(), still);
    const QRectF target = fittedRect();
    if (fit == Cover)
        painter.setClipRect(boundingRect(), Qt::IntersectClip);
    if (fill < 1)
        clipToFill(painter, target & boundingRect());
    if (fill > 0)
        PictureStore::draw(painter, target, {.name = name, .tint = tint, .grey = grey});
}

QRectF PictureItem::fittedRect() const {
    if (fit == Stretch)
        return boundingRect();
    const auto mode = fit == Cover ? Qt::KeepAspectRatioByExpanding : Qt::KeepAspectRatio;
    QRectF fitted(QPointF(), PictureStore::naturalSize(name).scaled(size(), mode));
    fitted.moveCenter(boundingRect().center());
    return fitted;
}

void PictureItem::clipToFill(QPainter& painter, const QRectF& shown) const {
    QPainterPath filled;
    if (fillDirection == Clockwise) {
        const qreal reach = std::max(shown.width(), shown.height());
        filled.moveTo(shown.center());
        filled.arcTo({shown.center() - QPointF(reach, reach), QSizeF(2 * reach, 2 * reach)}, 90, -360 * fill);
    } else if (fillDirection == Upwards) {
        filled.addRect(shown.adjusted(0, shown.height() * (1 - fill), 0, 0));
    } else {
        filled.addRect(shown.adjusted(0, 0, -shown.width() * (1 - fill), 0));
    }
    painter.setClipPath(filled, Qt::IntersectClip);
}

} // namespace bwk
