#pragma once

#include "ui/UIComponent.h"

namespace bwk {

/// The base of widgets that fade, pulse and shake. A widget lets taps through only while it is wholly transparent.
class AbstractBWKWidget : public UIComponent {
public:
    float Alpha() const { return object().opacity(); }
    void SetAlpha(float alpha);
    /// Also ends the routines that were started on the widget, a scaleable fade among them.
    void StopAndSetAlpha(float alpha);
    void SetBlockRaycasts(bool blocks);

    // Fading. These two go on while the widget is hidden.
    void AnimateFadeAlpha(float alphaStart, float alphaEnd);
    void AnimateFadeAlphaTo(float alphaEnd) { AnimateFadeAlpha(Alpha(), alphaEnd); }
    /// At a speed that is asked for every frame. Does nothing on a hidden widget.
    void AnimateFadeAlphaScaleable(float alphaStart, float alphaEnd, std::function<float()> timeScale);

    void Pulsate();
    void Shake();

protected:
    /// In seconds.
    float alphaFadeDuration = tuning<float>("alphaFadeDuration", 0.2f);
};

/// For a part of a layout that needs nothing but those effects.
class DefaultBWKWidget : public AbstractBWKWidget {};

} // namespace bwk
