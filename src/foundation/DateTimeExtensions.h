#pragma once

#include <chrono>
#include <string>

namespace bwk::DateTimeExtensions {

/// How long ago `date` was, in the current language and the largest unit that fits: "3 days ago". "-" for the future.
std::string TimeAgo(std::chrono::system_clock::time_point date, std::chrono::system_clock::time_point relativeTo);
/// The same, up to the engine's wall time.
std::string TimeAgo(std::chrono::system_clock::time_point date);
/// The same for what has surely happened: if it seems to lie ahead, the clock has been set back, and it was just now.
std::string TimeSince(std::chrono::system_clock::time_point date);

} // namespace bwk::DateTimeExtensions
