#pragma once

#include <array>
#include <initializer_list>
#include <vector>

namespace bwk {

class JsonValue;

/// A value over time, drawn as straight lines between keys and held level before the first and after the last.
class LinearCurve {
public:
    /// A time and the value at that time.
    using Key = std::array<float, 2>;

    LinearCurve(std::initializer_list<Key> keys) : keys(keys) {}

    float Evaluate(float time) const;

    /// Stored as a list of [time, value] in order of time.
    void describe(JsonValue& value);

private:
    std::vector<Key> keys;
};

} // namespace bwk
