#include "ui/widgets/results/WidgetGameEndStatOverlay.h"

#include "foundation/helpers/Formatting.h"
#include "foundation/scene/Interpolation.h"

#include <cmath>

namespace bwk {

void WidgetGameEndStatOverlay::SetScoreBonus(double value) {
    counting.stop();
    goScoreBonus.setActive(value != 0);
    writeBonus(value);
}

void WidgetGameEndStatOverlay::AnimateScoreBonus(double value) {
    SetScoreBonus(value);
    if (value == 0)
        return;
    // Counting in shares keeps the last digits of a bonus that is too large for single precision.
    const auto count = [this, value](float share) { writeBonus(value * share); };
    counting = schedule(
        BWKExtensions::FromToLerpCoroutineGameTime(0, 1, durationBonusAnimation, durationBonusAnimationDelay, count));
}

void WidgetGameEndStatOverlay::writeBonus(double value) {
    textScoreBonus.setPlainText(BWKExtensions::ToLongNumberString(std::floor(value)));
}

} // namespace bwk
