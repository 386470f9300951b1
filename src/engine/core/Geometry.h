#pragma once

#include <cmath>

namespace bwk {

/// A point, offset or size. On the canvas and in the world alike, x runs right and y runs down.
struct Vec2 {
    float x = 0;
    float y = 0;

    float length() const { return std::hypot(x, y); }

    Vec2 operator+(Vec2 other) const { return {x + other.x, y + other.y}; }
    Vec2 operator-(Vec2 other) const { return {x - other.x, y - other.y}; }
    Vec2 operator-() const { return {-x, -y}; }
    Vec2 operator*(float factor) const { return {x * factor, y * factor}; }
    Vec2 operator/(float divisor) const { return {x / divisor, y / divisor}; }
    Vec2& operator+=(Vec2 other) { return *this = *this + other; }
    Vec2& operator-=(Vec2 other) { return *this = *this - other; }
    bool operator==(const Vec2&) const = default;
};

/// The point that lies `share` of the way from one point to another. Not clamped.
inline Vec2 lerp(Vec2 from, Vec2 to, float share) {
    return from + (to - from) * share;
}

/// A rectangle, by its top left corner and its size.
struct Rect {
    float x = 0;
    float y = 0;
    float width = 0;
    float height = 0;

    Vec2 position() const { return {x, y}; }
    Vec2 size() const { return {width, height}; }
    Vec2 center() const { return {x + width / 2, y + height / 2}; }
    float right() const { return x + width; }
    float bottom() const { return y + height; }
    /// The edges count as inside.
    bool contains(Vec2 point) const {
        return point.x >= x && point.x <= right() && point.y >= y && point.y <= bottom();
    }

    bool operator==(const Rect&) const = default;
};

} // namespace bwk
