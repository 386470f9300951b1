/*
 * Provides the geometry and statistics behind the game's formulas. The functions keep no state.
 * The positional helpers work by finding a share of the way between two points and interpolating
 * with it, and they handle lines too short to have a direction before dividing by a length.
 */
#include "foundation/MathHelpers.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>

namespace bwk::MathHelpers {
namespace {

/// Anything shorter has no direction.
constexpr float SHORTEST_LENGTH = 1e-5f;

} // namespace

// Sorts its own copy, so the caller's order is kept. {4, 1, 3, 2} gives (2 + 3) / 2 = 2.5. For an
// empty list `middle - 1` wraps around and `at` throws.
float MedianSlow(std::vector<float> values) {
    std::ranges::sort(values);
    const std::size_t middle = values.size() / 2;
    return values.size() % 2 == 1 ? values[middle] : (values.at(middle - 1) + values.at(middle)) / 2;
}

bool Approximately(float value, float other) {
    constexpr float RELATIVE_TOLERANCE = 1e-6f;
    constexpr float SMALLEST_TOLERANCE = 8 * std::numeric_limits<float>::denorm_min();
    const float magnitude = std::max(std::abs(value), std::abs(other));
    // The tolerance grows with the larger value, about 0.001 at 1000. The lower limit lets 0 equal
    // 0, which the strict comparison would otherwise refuse.
    return std::abs(other - value) < std::max(RELATIVE_TOLERANCE * magnitude, SMALLEST_TOLERANCE);
}

Vec2 GetConstrainedPosition(Vec2 middle, Vec2 end, float maxDistance) {
    const float distance = (end - middle).length();
    if (distance <= maxDistance)
        return end;
    return distance < SHORTEST_LENGTH ? middle : lerp(middle, end, maxDistance / distance);
}

Vec2 ClosestPointOnLine(Vec2 start, Vec2 end, Vec2 point) {
    if ((end - start).length() < SHORTEST_LENGTH)
        return start;
    return lerp(start, end, std::clamp(VectorExtensions::InverseLerp(start, end, point), 0.0f, 1.0f));
}

} // namespace bwk::MathHelpers

namespace bwk::VectorExtensions {
namespace {

float dot(Vec2 first, Vec2 second) {
    return first.x * second.x + first.y * second.y;
}

} // namespace

Vec2 Min(const std::vector<Vec2>& points) {
    return {std::ranges::min(points, {}, &Vec2::x).x, std::ranges::min(points, {}, &Vec2::y).y};
}

Vec2 Max(const std::vector<Vec2>& points) {
    return {std::ranges::max(points, {}, &Vec2::x).x, std::ranges::max(points, {}, &Vec2::y).y};
}

// Projects the point onto the line: from (0, 0) to (10, 0), the point (5, 3) gives 50 / 100 = 0.5.
// The ends must differ, or the divisor is 0.
float InverseLerp(Vec2 start, Vec2 end, Vec2 point) {
    const Vec2 line = end - start;
    return dot(line, point - start) / dot(line, line);
}

float SignedAngle(Vec2 from, Vec2 to) {
    if (from == Vec2{} || to == Vec2{})
        return 0;
    return std::atan2(from.x * to.y - from.y * to.x, dot(from, to)) * 180 / std::numbers::pi_v<float>;
}

} // namespace bwk::VectorExtensions
