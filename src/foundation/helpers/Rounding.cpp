/*
 * Rounds as a double first and converts to an integer last, through one saturating cast.
 */
#include "foundation/helpers/Rounding.h"

#include <cmath>

namespace bwk::BWKExtensions {
namespace {

template <typename Integer>
Integer saturate(double whole) {
    using Limits = std::numeric_limits<Integer>;
    if (std::isnan(whole))
        return 0;
    // Must include equality: the largest 64-bit integer becomes 2^63 as a double, which no longer
    // fits the type.
    if (whole >= static_cast<double>(Limits::max()))
        return Limits::max();
    return whole <= static_cast<double>(Limits::min()) ? Limits::min() : static_cast<Integer>(whole);
}

} // namespace

int FloorToInt(double value) {
    return saturate<int>(std::floor(value));
}

std::int64_t FloorToLong(double value) {
    return saturate<std::int64_t>(std::floor(value));
}

int RoundToInt(double value) {
    return saturate<int>(std::nearbyint(value));
}

double RoundToDecimals(double value, double decimals) {
    // 0.125 with 2 decimals becomes 12.5, then 12, then 0.12.
    const double scale = std::pow(10.0, decimals);
    return std::nearbyint(value * scale) / scale;
}

} // namespace bwk::BWKExtensions
