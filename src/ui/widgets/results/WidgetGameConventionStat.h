#pragma once

#include "engine/canvas/widgets/Label.h"
#include "foundation/scene/Interpolation.h"

namespace bwk {

/// One result of a convention or a stream, such as "New Fans +1.2K".
class WidgetGameConventionStat : public Component {
public:
    void Setup(const std::string& name, const std::string& impact) {
        textName.setPlainText(name);
        SetImpact(impact);
        SetTextSize(1);
    }
    void SetImpact(const std::string& impact) { textImpact.setPlainText(impact); }

    /// Swells the figure and lets it shrink back, unless it is doing so already.
    void Pulse(float size, float seconds) {
        if (pulsing.isRunning())
            return;
        SetTextSize(size);
        if (isActiveInHierarchy())
            pulsing = startRoutine(
                GUITools::FromToLerpCoroutineGameTime(size, 1, seconds, 0, [this](float now) { SetTextSize(now); }));
    }

private:
    void SetTextSize(float size) { textImpact.object().setScale(size); }

    Label& textName = attach<Label>("textName");
    Label& textImpact = attach<Label>("textImpact");
    RoutineHandle pulsing;
};

} // namespace bwk
