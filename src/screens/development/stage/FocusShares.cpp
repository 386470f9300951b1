/*
 * Gives each area a fixed 10 percent and divides the other 70 in proportion to the slider
 * positions.
 */
#include "screens/development/stage/FocusShares.h"

#include <limits>
#include <numeric>

namespace bwk {

namespace {

constexpr float LEAST_SHARE = 10;
constexpr float SHARED_OUT = 100 - LEAST_SHARE * FOCUS_AREA_COUNT;
constexpr float EVEN_SHARE = 100.0f / FOCUS_AREA_COUNT;

} // namespace

FocusValues ConvertToDisplayValues(const FocusValues& positions) {
    const float sum = std::accumulate(positions.begin(), positions.end(), 0.0f);
    // With all sliders at zero there is no proportion to go by, and the division below would fail.
    if (sum <= std::numeric_limits<float>::denorm_min())
        return {EVEN_SHARE, EVEN_SHARE, EVEN_SHARE};

    // Positions 1, 1 and 2 become 27.5, 27.5 and 45, which add up to 100.
    FocusValues shares = positions;
    for (float& share : shares)
        share = share / (sum / SHARED_OUT) + LEAST_SHARE;
    return shares;
}

} // namespace bwk
