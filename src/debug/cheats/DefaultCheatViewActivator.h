#pragma once

#include "engine/canvas/Input.h"
#include "engine/core/Engine.h"

#include <optional>

namespace bwk {

/// Watches for the gesture that opens the cheat menu: the right mouse button, held for a second of scaled time.
class DefaultCheatViewActivator {
public:
    static constexpr float PRESS_DELAY = 1;

    /// Raised by every `Update` from then on, until the button is let go.
    Event<> OnActivate;

    void Update() {
        if (!Input::current().isRightButtonHeld())
            return secondsLeft.reset();
        secondsLeft = secondsLeft ? *secondsLeft - Engine::current().deltaTime() : PRESS_DELAY;
        if (*secondsLeft <= 0)
            OnActivate();
    }

private:
    std::optional<float> secondsLeft;
};

} // namespace bwk
