#pragma once

#include "engine/core/Curve.h"
#include "engine/scene/Component.h"
#include "foundation/scene/Interpolation.h"

namespace bwk {

/// Fades its object along a curve in real time: by default out when run forward, and in when run backward.
class FadeCanvasGroupAlpha : public Component {
public:
    void StartFade(bool forward = true) {
        stopAllRoutines();
        startRoutine(GUITools::FromToLerpCoroutineRealTime(forward ? 0 : 1, forward ? 1 : 0, duration, 0,
                                                           [this](float progress) { showAt(progress); }));
    }
    void ResetToStart() { showAt(0); }
    void ResetToEnd() { showAt(1); }

    void onEnable() override {
        if (fadeOnEnable)
            StartFade();
    }

    float duration = tuning<float>("fadeDuration", 1);
    bool fadeOnEnable = tuning<bool>("fadeOnEnable", false);
    Curve animationCurve{{{0, 1}, {1, 0}}};

private:
    void showAt(float progress) { object().setOpacity(animationCurve.evaluate(progress)); }
};

} // namespace bwk
