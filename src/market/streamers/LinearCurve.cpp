/*
 * Reads a value off a curve of straight lines and passes its keys through JSON, refusing an empty
 * or unsorted list.
 */
#include "market/streamers/LinearCurve.h"

#include "foundation/json/JsonFields.h"

#include <algorithm>
#include <cmath>

namespace bwk {

float LinearCurve::Evaluate(float time) const {
    // Looks for a strictly later key, so sorted keys that share a time never cause a division by
    // zero. Keys [0, 1] and [10, 3] give 2 at time 5.
    const auto next = std::ranges::find_if(keys, [time](const Key& key) { return key[0] > time; });
    if (next == keys.begin())
        return keys.front()[1];
    if (next == keys.end())
        return keys.back()[1];
    const auto [startTime, startValue] = *(next - 1);
    const auto [endTime, endValue] = *next;
    return std::lerp(startValue, endValue, (time - startTime) / (endTime - startTime));
}

void LinearCurve::describe(JsonValue& value) {
    value(keys);
    if (keys.empty() || !std::ranges::is_sorted(keys))
        value.fail("a curve needs keys in order of time");
}

} // namespace bwk
