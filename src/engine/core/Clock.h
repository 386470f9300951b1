#pragma once

#include <chrono>

namespace bwk {

/// Where the engine gets its time from. Nothing else in the game asks the operating system.
class Clock {
public:
    using WallTime = std::chrono::system_clock::time_point;

    virtual ~Clock() = default;

    /// Seconds since the clock was made. Never goes backwards.
    virtual double seconds() const = 0;
    /// The date and time of day.
    virtual WallTime wallTime() const = 0;
};

/// The clock on the player's wall.
class SystemClock final : public Clock {
public:
    double seconds() const override {
        return std::chrono::duration<double>(std::chrono::steady_clock::now() - origin).count();
    }
    WallTime wallTime() const override { return std::chrono::system_clock::now(); }

private:
    std::chrono::steady_clock::time_point origin = std::chrono::steady_clock::now();
};

/// A clock that moves only when told to, so that a run can be replayed exactly and faster than life.
class SteppedClock final : public Clock {
public:
    void advance(double bySeconds) { elapsed += bySeconds; }

    double seconds() const override { return elapsed; }
    WallTime wallTime() const override {
        return origin + std::chrono::round<std::chrono::microseconds>(std::chrono::duration<double>(elapsed));
    }

    /// The wall time at zero seconds: noon UTC on 15 January 2024 unless changed.
    WallTime origin{std::chrono::seconds(1'705'320'000)};

private:
    double elapsed = 0;
};

} // namespace bwk
