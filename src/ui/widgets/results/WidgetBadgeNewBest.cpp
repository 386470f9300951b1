/*
 * Counts a badge up from 0 and, for a record, ends with the mark and a fanfare. The handle of the
 * running count is kept, so that a new count replaces it.
 */
#include "ui/widgets/results/WidgetBadgeNewBest.h"

#include "foundation/helpers/Rounding.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "shell/Sound.h"

namespace bwk {
namespace {

constexpr double FANFARE_VOLUME = 0.7;

} // namespace

void WidgetBadgeNewBest::SetValue(int value) {
    textValue.setPlainText(std::to_string(value));
}

void WidgetBadgeNewBest::SetIsNewBest(bool isNewBest) {
    object().set("isNewBest", isNewBest);
}

void WidgetBadgeNewBest::AnimateCountUp(int finalValue, float duration, bool isNewRecord,
                                        std::function<float()> timeScale) {
    // A badge that is used again would otherwise carry its old mark through the new count.
    SetIsNewBest(false);
    const auto count = [this](float value) { SetValue(BWKExtensions::RoundToInt(value)); };
    const auto finish = [this, isNewRecord] {
        if (!isNewRecord)
            return;
        SetIsNewBest(true);
        services.sound.playSoundOnce("newRecord", FANFARE_VOLUME);
    };
    // Two counts at once would both write to the same label, and the older one could still set its
    // mark.
    counting.stop();
    counting = startRoutine(IEnumeratorExtensions::LerpScaleable(0, static_cast<float>(finalValue), duration, count,
                                                                 std::move(timeScale), finish));
}

} // namespace bwk
