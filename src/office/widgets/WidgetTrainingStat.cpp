#include "office/widgets/WidgetTrainingStat.h"

#include "foundation/BWKExtensions.h"
#include "foundation/scene/Interpolation.h"
#include "simulation/records/people/Character.h"

namespace bwk {
namespace {

std::string roundedPoints(double skillFactor) {
    return std::to_string(BWKExtensions::RoundToInt(skillFactor * Character::SKILL_POINTS_PER_FACTOR));
}

} // namespace

WidgetTrainingStat::WidgetTrainingStat(const TrainingAnimationData& gain) {
    attach<Picture>("imageTrainingCategory").setSource(gain.icon);
    attach<Label>("textTrainingBonus").setPlainText("+" + roundedPoints(gain.valueBonus));
    OnUpdateValue(gain.valueCurrent);

    listen(animator.onCue, [this, gain](const std::string&) {
        const auto count = [this, gain](float share) {
            OnUpdateValue(std::lerp(gain.valueCurrent, gain.valueTarget, share));
        };
        schedule(BWKExtensions::FromToLerpCoroutineGameTime(0, 1, durationBonusCount, 0, count));
    });
    listen(animator.onFinished, [this](const std::string&) { object().destroy(); });
    animator.play("rise");
}

void WidgetTrainingStat::OnUpdateValue(double skillFactor) {
    textTrainingValue.setPlainText(roundedPoints(skillFactor));
}

} // namespace bwk
