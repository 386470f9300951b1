#pragma once

#include "engine/core/Geometry.h"

#include <vector>

/// The clamps of the game's formulas. NaN passes through them.
namespace bwk::MathHelpers {

/// Unlike `std::clamp`, accepts `min` above `max`: the upper bound is tested first.
constexpr double Clamp(double value, double min, double max) {
    if (value > max)
        return max;
    return value < min ? min : value;
}

constexpr double Clamp01(double value) {
    return Clamp(value, 0, 1);
}

constexpr bool IsEven(int value) {
    return value % 2 == 0;
}

/// Carries a value from one range over to another, without clamping.
constexpr float MapTo(float value, float sourceFrom, float sourceTo, float targetFrom, float targetTo) {
    return (value - sourceFrom) / (sourceTo - sourceFrom) * (targetTo - targetFrom) + targetFrom;
}

/// Needs at least one value.
float MedianSlow(std::vector<float> values);

/// Equal but for the rounding errors of single precision.
bool Approximately(float value, float other);

/// `end`, pulled in to at most `maxDistance` from `middle`.
Vec2 GetConstrainedPosition(Vec2 middle, Vec2 end, float maxDistance);
/// The point of the segment that is nearest to `point`.
Vec2 ClosestPointOnLine(Vec2 start, Vec2 end, Vec2 point);

} // namespace bwk::MathHelpers

namespace bwk::VectorExtensions {

// The corners of the box around at least one point.
Vec2 Min(const std::vector<Vec2>& points);
Vec2 Max(const std::vector<Vec2>& points);

/// Where `point` falls along the line: 0 at `start`, 1 at `end`, not clamped.
float InverseLerp(Vec2 start, Vec2 end, Vec2 point);

/// The turn from one direction to another in degrees, clockwise on the screen; 0 if either is no direction.
float SignedAngle(Vec2 from, Vec2 to);

} // namespace bwk::VectorExtensions

namespace bwk::Mathd {

/// Progress outside 0..1 stays at the nearer end.
constexpr double Lerp(double from, double to, double progress) {
    return from + (to - from) * MathHelpers::Clamp01(progress);
}

} // namespace bwk::Mathd
