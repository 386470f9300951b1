/*
 * Scales an object along half a sine wave, from 1 up to 1.1 at half time and back again.
 */
#include "ui/widgets/Pulse.h"

#include "engine/scene/SceneObject.h"
#include "foundation/scene/Interpolation.h"

#include <numbers>

namespace bwk {

Routine pulse(SceneObject& target, float seconds) {
    constexpr float SWELLING = 0.1f;
    const auto swell = [&target](float progress) {
        target.setScale(1 + SWELLING * std::sin(std::numbers::pi_v<float> * progress));
    };
    // The target is held by reference, so it must outlive the routine.
    return BWKExtensions::FromToLerpCoroutineGameTime(0, 1, seconds, 0, swell, [&target] { target.setScale(1); });
}

} // namespace bwk
