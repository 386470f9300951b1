#pragma once

#include "engine/core/Color.h"
#include "foundation/MathHelpers.h"

/// Copies with one part replaced, and small questions about numbers, points and boxes.
namespace bwk::SceneObjectExtensions {

constexpr Vec2 NewSetX(Vec2 vector, float x) {
    return {x, vector.y};
}

constexpr Vec2 NewSetY(Vec2 vector, float y) {
    return {vector.x, y};
}

constexpr Color NewSetA(Color color, float alpha) {
    return color.withAlpha(alpha);
}

/// Each axis by its own factor.
constexpr Vec2 GetScaled(Vec2 vector, Vec2 scale) {
    return {vector.x * scale.x, vector.y * scale.y};
}

/// Only true of 0 and of what is too small to tell from it.
inline bool Approximately0(float value) {
    return MathHelpers::Approximately(value, 0);
}

/// The edges count as inside.
inline bool Contains2D(const Rect& bounds, Vec2 point) {
    return bounds.contains(point);
}

} // namespace bwk::SceneObjectExtensions
