#pragma once

#include <cstdint>
#include <limits>

namespace bwk::BWKExtensions {

// Round. Halves go to the even neighbour; values beyond the integer's range stop at its ends, and NaN gives 0.
int FloorToInt(double value);
std::int64_t FloorToLong(double value);
int RoundToInt(double value);
double RoundToDecimals(double value, double decimals);

/// Unlike `std::clamp`, accepts `min` above `max`: then `max` wins. For doubles use `MathHelpers::Clamp`.
constexpr int Clamp(int value, int min, int max) {
    const int raised = value < min ? min : value;
    return raised > max ? max : raised;
}

// Compare within a tolerance, by default none to speak of.
constexpr double SMALLEST_DOUBLE = std::numeric_limits<double>::denorm_min();

constexpr bool IsNull(double value, double epsilon = SMALLEST_DOUBLE) {
    return value >= -epsilon && value <= epsilon;
}

constexpr bool IsNotNull(double value, double epsilon = SMALLEST_DOUBLE) {
    return value < -epsilon || value > epsilon;
}

constexpr bool Approximately(double value, double other, double epsilon = SMALLEST_DOUBLE) {
    return IsNull(value - other, epsilon);
}

} // namespace bwk::BWKExtensions
