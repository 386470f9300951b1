#pragma once

#include "foundation/scene/CachedComponentsBehaviour.h"

namespace bwk {

/// Fades the `Backdrop` that dims the blurred office behind a screen.
class WidgetBlurBackground : public CachedComponentsBehaviour {
public:
    float Alpha() const { return object().opacity(); }
    void SetAlpha(float alpha) { object().setOpacity(alpha); }

    // For the caller to start or await.
    Routine FadeIn() { return Fade(0, targetAlpha); }
    Routine FadeOut() { return Fade(targetAlpha, 0); }
    Routine Fade(float start, float end);

private:
    float targetAlpha = tuning<float>("targetAlpha", 1);
    float fadeDuration = tuning<float>("fadeDuration", 0.2f);
};

} // namespace bwk
