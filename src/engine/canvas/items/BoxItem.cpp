#include "engine/canvas/items/BoxItem.h"

#include <QPainter>

namespace bwk {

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
    const auto fill = [&](const QRectF& rect, const QColor& paint) {
        painter.setBrush(paint);
        if (corner > 0)
            painter.drawRoundedRect(rect, corner, corner);
        else
            painter.fillRect(rect, paint);
    };
    const QRectF face(0, sink, width(), height());

    painter.setRenderHint(QPainter::Antialiasing, corner > 0 || painter.transform().isRotating());
    painter.setPen(Qt::NoPen);
    if (shadowDepth > sink) {
        // Only its lower end can be seen.
        const qreal top = std::max<qreal>(shadowDepth, height() - 2 * corner);
        fill({0, top, width(), height() + shadowDepth - top}, shadowColor);
    }
    if (color.alpha() > 0)
        fill(face, color);
    if (borderWidth > 0) {
        const qreal inset = borderWidth / 2;
        const qreal innerCorner = std::max<qreal>(corner - inset, 0);
        painter.setBrush(Qt::NoBrush);
        painter.setPen(QPen(borderColor, borderWidth, Qt::SolidLine, Qt::SquareCap, Qt::MiterJoin));
        painter.drawRoundedRect(face.adjusted(inset, inset, -inset, -inset), innerCorner, innerCorner);
    }
}

} // namespace bwk
