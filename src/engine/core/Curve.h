#pragma once

#include <vector>

namespace bwk {

/// A value over time, given by keyframes. Before the first key and after the last it stays at their values.
class Curve {
public:
    struct Key {
        float time = 0;
        float value = 0;
    };
    /// `Smooth` eases out of the first key, into the last and around every peak, and never overshoots a key.
    enum class Shape { Linear, Smooth };

    /// The straight line from (0, 0) to (1, 1).
    Curve() : Curve({{0, 0}, {1, 1}}, Shape::Linear) {}
    explicit Curve(std::vector<Key> keys, Shape shape = Shape::Smooth);
    /// From times and values in turn, as layouts write them: `[0, 1, 0.5, 1.2, 1, 1]`.
    static Curve fromPairs(const std::vector<double>& timesAndValues, Shape shape = Shape::Smooth);
    static Curve easeInOut() { return Curve({{0, 0}, {1, 1}}, Shape::Smooth); }

    float evaluate(float time) const;
    /// The time of the last key.
    float duration() const { return keys.empty() ? 0 : keys.back().time; }

private:
    float slopeAt(std::size_t index) const;

    std::vector<Key> keys;
    Shape shape;
};

} // namespace bwk
