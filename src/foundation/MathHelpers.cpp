#include "foundation/MathHelpers.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace bwk::MathHelpers {

float MedianSlow(std::vector<float> values) {
    std::ranges::sort(values);
    const std::size_t middle = values.size() / 2;
    return values.size() % 2 == 1 ? values[middle] : (values.at(middle - 1) + values.at(middle)) / 2;
}

bool Approximately(float value, float other) {
    constexpr float RELATIVE_TOLERANCE = 1e-6f;
    constexpr float SMALLEST_TOLERANCE = 8 * std::numeric_limits<float>::denorm_min();
    const float magnitude = std::max(std::abs(value), std::abs(other));
    return std::abs(other - value) < std::max(RELATIVE_TOLERANCE * magnitude, SMALLEST_TOLERANCE);
}

} // namespace bwk::MathHelpers
