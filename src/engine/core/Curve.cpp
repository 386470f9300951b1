/*
 * Evaluates keyframes by finding the two keys around a time and blending between them, either
 * straight or along a cubic whose slopes come from the neighbouring keys. Lookup relies on the
 * keys being sorted, which the constructor sees to.
 */
#include "engine/core/Curve.h"

#include <algorithm>
#include <cmath>

namespace bwk {

namespace {
float slopeBetween(Curve::Key from, Curve::Key to) {
    return to.time > from.time ? (to.value - from.value) / (to.time - from.time) : 0;
}
} // namespace

Curve::Curve(std::vector<Key> unsortedKeys, Shape shape) : keys(std::move(unsortedKeys)), shape(shape) {
    // Stable, so keys that share a time keep their given order and form a jump.
    std::ranges::stable_sort(keys, {}, &Key::time);
}

Curve Curve::fromPairs(const std::vector<double>& timesAndValues, Shape shape) {
    std::vector<Key> keys;
    // A last time without a value is ignored.
    for (std::size_t i = 0; i + 1 < timesAndValues.size(); i += 2)
        keys.push_back({static_cast<float>(timesAndValues[i]), static_cast<float>(timesAndValues[i + 1])});
    return Curve(std::move(keys), shape);
}

float Curve::evaluate(float time) const {
    if (keys.empty())
        return 0;
    // Finds the first key later than `time`. Between two keys this means `from.time <= time <
    // to.time`, so `span` is never zero.
    const auto next = static_cast<std::size_t>(std::ranges::upper_bound(keys, time, {}, &Key::time) - keys.begin());
    if (next == 0 || next == keys.size())
        return next == 0 ? keys.front().value : keys.back().value;

    const Key from = keys[next - 1];
    const Key to = keys[next];
    const float span = to.time - from.time;
    const float share = (time - from.time) / span;
    if (shape == Shape::Linear)
        return std::lerp(from.value, to.value, share);

    // A cubic Hermite segment.
    const float rest = 1 - share;
    // Adds the effect of the slopes, which vanishes at both keys.
    const float bend = span * share * rest * (rest * slopeAt(next - 1) - share * slopeAt(next));
    return std::lerp(from.value, to.value, share * share * (3 - 2 * share)) + bend;
}

// Slopes of 1 and 3 give 1.5; a change of direction gives 0, which flattens peaks.
float Curve::slopeAt(std::size_t index) const {
    if (index == 0 || index + 1 == keys.size())
        return 0;
    const float before = slopeBetween(keys[index - 1], keys[index]);
    const float after = slopeBetween(keys[index], keys[index + 1]);
    // The harmonic mean keeps the curve between its keys.
    return before * after > 0 ? 2 * before * after / (before + after) : 0;
}

} // namespace bwk
