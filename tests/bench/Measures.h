#pragma once

#include <string_view>

/// Figures that hold on a busy machine too: no clock here counts the time that other programs took.
namespace bwk::Measures {

/// What the process has used since it started.
double cpuMilliseconds();
/// The wall clock since the program began, less the time it stood in line for a processor.
double unhinderedMilliseconds();
double peakMegabytes();

void print(std::string_view name, double value, std::string_view unit);

} // namespace bwk::Measures
