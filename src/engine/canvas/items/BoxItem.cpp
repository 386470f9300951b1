#include "engine/canvas/items/BoxItem.h"

#include "engine/canvas/pixels/Surface.h"

namespace bwk {

namespace {

/// Two smoothed edges that merely touch let the background through.
constexpr qreal SEAM_OVERLAP = 0.75;

/// What changes behind an opaque item is drawn over those of its edges that lie between two pixels. On a hairline that
/// would show, and it hides next to nothing anyway.
constexpr qreal HAIRLINE = 8;

} // namespace

BoxItem::BoxItem(QQuickItem* parent) : PaintedItem(parent) {}

QRectF BoxItem::paintedArea() const {
    if (size().isEmpty() || (color.alpha() == 0 && borderWidth <= 0))
        return {};
    return {0, 0, width(), height() + std::max(shadowDepth, sink)};
}

bool BoxItem::isOpaque() const {
    return color.alphaF() == 1 && radius <= 0 && shadowDepth <= 0 && sink == 0 &&
           std::min(width(), height()) > HAIRLINE;
}

void BoxItem::paint(Surface& surface) const {
    const qreal corner = std::min({radius, width() / 2, height() / 2});
    const QRectF face(0, sink, width(), height());

    if (shadowDepth > sink) {
        // Only the sliver below the face, since the rest would show through while the box fades.
        const QRectF hidden = face.translated(0, -SEAM_OVERLAP);
        const QRectF shadow(hidden.topLeft(), QPointF(width(), height() + shadowDepth));
        surface.fill({shadow, corner}, shadowColor, {hidden, corner});
    }
    if (color.alpha() > 0)
        surface.fill({face, corner}, color);
    if (borderWidth > 0) {
        const QRectF inside = face.adjusted(borderWidth, borderWidth, -borderWidth, -borderWidth);
        surface.fill({face, corner}, borderColor, {inside, std::max<qreal>(corner - borderWidth, 0)});
    }
}

} // namespace bwk
