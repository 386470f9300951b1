#pragma once

#include "foundation/scene/Interpolation.h"
#include "simulation/GameManager.h"

namespace bwk {

/// Seconds of game time, for animations that keep step with the calendar.
inline LerpClock gameClock(const GameManager& gameManager) {
    return [&gameManager] { return gameManager.gameTime / 1000; };
}

} // namespace bwk
