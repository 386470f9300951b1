#pragma once

#include "engine/core/Color.h"
#include "engine/core/Geometry.h"

#include <QColor>
#include <QRectF>

namespace bwk {

// Private to the engine: the conversions between its geometry and colours and Qt's.

inline QPointF toQt(Vec2 point) {
    return {point.x, point.y};
}

inline Vec2 fromQt(QPointF point) {
    return {static_cast<float>(point.x()), static_cast<float>(point.y())};
}

inline Vec2 fromQt(QSizeF size) {
    return fromQt(QPointF(size.width(), size.height()));
}

inline QRectF toQt(const Rect& rect) {
    return {rect.x, rect.y, rect.width, rect.height};
}

inline Rect fromQt(const QRectF& rect) {
    const Vec2 corner = fromQt(rect.topLeft());
    const Vec2 size = fromQt(rect.size());
    return {corner.x, corner.y, size.x, size.y};
}

inline QColor toQt(Color color) {
    const auto channel = [](float value) { return qBound(0.0f, value, 1.0f); };
    return QColor::fromRgbF(channel(color.r), channel(color.g), channel(color.b), channel(color.a));
}

inline Color fromQt(const QColor& color) {
    return {color.redF(), color.greenF(), color.blueF(), color.alphaF()};
}

} // namespace bwk
