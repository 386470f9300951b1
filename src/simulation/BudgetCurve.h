#pragma once

namespace bwk {

/// The share of the dearest budget that a slider stands for, both from 0 to 1. It rises slowly at first, so that the
/// modest budgets have most of the slider to themselves.
constexpr double costSliderEase(double position) {
    const double squared = position * position;
    const double cubed = squared * position;
    return 2 * squared - 3.5 * cubed + 3 * squared * squared - 0.5 * cubed * squared;
}

} // namespace bwk
