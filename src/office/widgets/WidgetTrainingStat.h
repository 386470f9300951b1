#pragma once

#include "catalogue/research/TrainingAnimationData.h"
#include "engine/canvas/widgets/Animator.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"

namespace bwk {

/// A skill gain that floats up from a trainee, counts up, and is gone.
class WidgetTrainingStat : public Component {
public:
    static constexpr char LAYOUT[] = "office/WidgetTrainingStat";

    explicit WidgetTrainingStat(const TrainingAnimationData& gain);

private:
    void OnUpdateValue(double skillFactor);

    Animator& animator = attachHere<Animator>();
    Label& textTrainingValue = attach<Label>("textTrainingValue");
    float durationBonusCount = tuning<float>("durationBonusCount");
};

} // namespace bwk
