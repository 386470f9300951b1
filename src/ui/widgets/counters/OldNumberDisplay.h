#pragma once

#include "ui/UIComponent.h"
#include "ui/widgets/counters/OldNumberDigit.h"

#include <cstdint>
#include <string>
#include <vector>

namespace bwk {

/// Shows a whole number on a row of split-flap digits. One with too many digits loses its last ones.
class OldNumberDisplay : public UIComponent {
public:
    OldNumberDisplay();

    // At once, and silently.
    void SetDisplay(const std::string& text);
    void SetDisplay(std::int64_t number) { SetDisplay(std::to_string(number)); }
    /// The digits as they stand, leading zeros included.
    std::string Text() const;

    // Flap by flap.
    /// Sets every digit rolling, and ends when the last has arrived.
    Routine LerpTowardsDisplay(std::int64_t number, OldNumberDigit::FlapSpeed speed);
    void StopCoroutineLerpTorwards();

private:
    std::vector<int> numeralsOf(std::string text) const;
    bool isRolling() const;
    void OnTick();

    /// The shortest time between two flap sounds, in seconds.
    float flapSoundDelay = tuning<float>("flapSoundDelay");
    std::vector<OldNumberDigit*> digits;
    double nextFlapSound = 0;
};

} // namespace bwk
