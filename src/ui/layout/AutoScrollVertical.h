#pragma once

#include "foundation/scene/CachedComponentsBehaviour.h"

namespace bwk {

/// Rolls its object upwards like the credits of a film, over and over, and lets a finger move it. It
/// starts from wherever the layout puts it.
class AutoScrollVertical : public CachedComponentsBehaviour {
public:
    void ResetPositionToStart() { scrollTo(0); }

    void onEnable() override { lastTouchY.reset(); }
    void update() override;

private:
    void scrollTo(float distance);

    /// Units a second.
    float scrollSpeedFactor = tuning<float>("scrollSpeedFactor", 40);
    float scrollSpeedFactorTouch = tuning<float>("scrollSpeedFactorTouch", 1);
    float scrolled = 0;
    std::optional<float> lastTouchY;
};

} // namespace bwk
