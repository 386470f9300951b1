#pragma once

#include <chrono>
#include <cstdint>

namespace bwk {

/// The time in steps of 100 nanoseconds since the start of the year 1, for names that must not repeat.
inline std::int64_t currentTicks() {
    using namespace std::chrono;
    using Ticks = duration<std::int64_t, std::ratio<1, 10'000'000>>;
    return (time_point_cast<Ticks>(system_clock::now()) - sys_days(year(1) / January / 1)).count();
}

} // namespace bwk
