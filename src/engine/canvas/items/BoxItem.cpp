#include "engine/canvas/items/BoxItem.h"

#include <QPainter>
#include <QPainterPath>

namespace bwk {

namespace {

/// Two smoothed edges that merely touch let the background through.
constexpr qreal SEAM_OVERLAP = 0.75;

/// The bottom of a rounded rectangle with both its corners, from left to right.
QPainterPath lowerEdge(qreal width, qreal bottom, qreal corner) {
    const QRectF leftCorner(0, bottom - 2 * corner, 2 * corner, 2 * corner);
    QPainterPath edge({0, bottom - corner});
    edge.arcTo(leftCorner, 180, 90);
    edge.lineTo(width - corner, bottom);
    edge.arcTo(leftCorner.translated(width - 2 * corner, 0), 270, 90);
    return edge;
}

} // namespace

BoxItem::BoxItem(QQuickItem* parent) : PaintedItem(parent) {
    for (const auto changed : {&BoxItem::colorChanged, &BoxItem::radiusChanged, &BoxItem::borderChanged,
                               &BoxItem::shadowChanged, &BoxItem::sinkChanged})
        connect(this, changed, this, &QQuickItem::update);
}

QRectF BoxItem::paintedArea() const {
    if (size().isEmpty() || (color.alpha() == 0 && borderWidth <= 0))
        return {};
    return {0, 0, width(), height() + std::max(shadowDepth, sink)};
}

void BoxItem::paint(QPainter& painter) const {
    const qreal corner = std::min({radius, width() / 2, height() / 2});
    const QRectF face(0, sink, width(), height());

    painter.setRenderHint(QPainter::Antialiasing, corner > 0 || painter.transform().isRotating());
    painter.setPen(Qt::NoPen);
    if (shadowDepth > sink) {
        // Only the sliver below the face, since the rest would show through while the box fades.
        QPainterPath sliver = lowerEdge(width(), height() + shadowDepth, corner);
        sliver.connectPath(lowerEdge(width(), face.bottom() - SEAM_OVERLAP, corner).toReversed());
        painter.fillPath(sliver, shadowColor);
    }
    if (color.alpha() > 0) {
        painter.setBrush(color);
        painter.drawRoundedRect(face, corner, corner);
    }
    if (borderWidth > 0) {
        const qreal inset = borderWidth / 2;
        const qreal innerCorner = std::max<qreal>(corner - inset, 0);
        painter.setBrush(Qt::NoBrush);
        painter.setPen(QPen(borderColor, borderWidth, Qt::SolidLine, Qt::SquareCap, Qt::MiterJoin));
        painter.drawRoundedRect(face.adjusted(inset, inset, -inset, -inset), innerCorner, innerCorner);
    }
}

} // namespace bwk
