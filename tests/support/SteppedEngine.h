#pragma once

#include "engine/core/Engine.h"
#include "engine/core/QtRuntime.h"

#include <cmath>
#include <functional>

namespace bwk {

/// An engine with no window, on a clock that moves only as the test runs frames.
class SteppedEngine {
public:
    SteppedEngine() { QtRuntime::start(true); }

    void frame() {
        clock.advance(frameSeconds);
        engine.step();
    }
    void frames(int count) {
        for (int i = 0; i < count; ++i)
            frame();
    }
    /// Runs the frames of that much real time.
    void advance(double seconds) { frames(framesIn(seconds)); }
    /// Runs frames until the condition holds. False when it still does not after `limitSeconds`.
    [[nodiscard]] bool advanceUntil(const std::function<bool()>& condition, double limitSeconds = 30) {
        for (int left = framesIn(limitSeconds); !condition(); --left) {
            if (left == 0)
                return false;
            frame();
        }
        return true;
    }

    /// The length of a frame. Long games run faster with longer ones, up to `Engine::MAX_DELTA_TIME`.
    double frameSeconds = 1.0 / 60;
    SteppedClock clock;
    Engine engine{clock};

private:
    int framesIn(double seconds) const { return static_cast<int>(std::ceil(seconds / frameSeconds - 1e-6)); }
};

} // namespace bwk
