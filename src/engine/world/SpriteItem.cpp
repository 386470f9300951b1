/*
 * Routes every change of picture, region, pivot or scale through setFrame, which alone compares,
 * stores and announces it. The other setters pass on the current frame with their own part
 * replaced.
 */
#include "engine/world/SpriteItem.h"

#include "engine/scene/QtValues.h"
#include "engine/system/QtText.h"

namespace bwk {

void SpriteItem::setFrame(const SpriteFrame& value) {
    if (shown == value)
        return;
    if (shown.picture != value.picture) {
        picture = toQt(value.picture);
        PictureStore::check(picture);
    }
    shown = value;
    Q_EMIT frameChanged();
}

void SpriteItem::setSource(const QString& value) {
    // The region is dropped because it was measured in the old picture's pixels; the new one shows
    // whole.
    setFrame({fromQt(value), {}, shown.pivot, shown.pixelsPerUnit});
}

QPointF SpriteItem::pivot() const {
    return toQt(shown.pivot);
}

void SpriteItem::setPivot(QPointF value) {
    setFrame({shown.picture, shown.region, fromQt(value), shown.pixelsPerUnit});
}

void SpriteItem::setPixelsPerUnit(qreal value) {
    setFrame({shown.picture, shown.region, shown.pivot, static_cast<float>(value)});
}

QRectF SpriteItem::localBounds() const {
    if (picture.isEmpty() || shown.pixelsPerUnit <= 0)
        return {};
    const QRectF region = toQt(shown.region);
    // 200 by 100 pixels at 100 per unit give 2 by 1, and a central pivot puts the corner at -1,
    // -0.5.
    const QSizeF size = (region.isEmpty() ? PictureStore::naturalSize(picture) : region.size()) / shown.pixelsPerUnit;
    return {QPointF(-shown.pivot.x * size.width(), -shown.pivot.y * size.height()), size};
}

PictureStore::Look SpriteItem::look() const {
    return {.name = picture, .region = toQt(shown.region), .tint = tint};
}

} // namespace bwk
