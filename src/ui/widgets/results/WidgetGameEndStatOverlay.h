#pragma once

#include "engine/canvas/widgets/Label.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

#include <string>

namespace bwk {

/// Presents one line of a career's statistics in large, with what it adds to the final score.
class WidgetGameEndStatOverlay : public CachedComponentsBehaviour {
public:
    /// Rich text.
    void SetText(const std::string& text) { textStat.setText(text); }

    // A bonus of 0 is not shown.
    void SetScoreBonus(double value);
    /// Counts up from 0.
    void AnimateScoreBonus(double value);

private:
    void writeBonus(double value);

    Label& textStat = attach<Label>("textStat");
    Label& textScoreBonus = attach<Label>("textScoreBonus");
    SceneObject& goScoreBonus = child("scoreBonus");
    float durationBonusAnimationDelay = tuning<float>("durationBonusAnimationDelay", 0.25f);
    float durationBonusAnimation = tuning<float>("durationBonusAnimation", 0.75f);
    RoutineHandle counting;
};

} // namespace bwk
