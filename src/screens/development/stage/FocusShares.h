#pragma once

#include <array>
#include <cstddef>

namespace bwk {

/// How many areas share the time of one stage.
constexpr std::size_t FOCUS_AREA_COUNT = 3;

/// One number for each of them.
using FocusValues = std::array<float, FOCUS_AREA_COUNT>;

/// Turns the positions of the sliders, on any scale, into shares of the time in percent. No area gets less than 10.
FocusValues ConvertToDisplayValues(const FocusValues& positions);

} // namespace bwk
