#pragma once

namespace bwk {

/// A receiver of elapsed time; see `GameManager::AddTickListener`.
class ITickListener {
public:
    virtual ~ITickListener() = default;

    /// Whether it counts game time, which stands still during a pause, or real time.
    virtual bool isGameTime() const = 0;
    virtual void tick(double deltaMilliseconds) = 0;
};

} // namespace bwk
