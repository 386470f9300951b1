#pragma once

#include <chrono>
#include <optional>
#include <vector>

namespace bwk {

/// Times stretches of code, which may nest.
class QMProfiler {
public:
    using WallClock = std::chrono::steady_clock;

    void StoreTime() { storedTimes.push_back(WallClock::now()); }
    /// Closes the latest stretch and gives its length. Logs an error if none is open.
    std::optional<WallClock::duration> LogTimeSinceStore();

private:
    std::vector<WallClock::time_point> storedTimes;
};

} // namespace bwk
