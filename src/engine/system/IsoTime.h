#pragma once

#include <chrono>
#include <string>

/// Moments as ISO 8601 text, such as "2026-03-05T14:07:09.1234567+01:00".
namespace bwk::IsoTime {

/// The local time with its offset, and up to seven digits of a second without trailing zeros.
std::string format(std::chrono::system_clock::time_point time);

} // namespace bwk::IsoTime
