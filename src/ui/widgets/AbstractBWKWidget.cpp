/*
 * Fades, pulses and shakes a widget. Both kinds of fade end in SetAlpha, which keeps the blocking
 * of input in step with the opacity.
 */
#include "ui/widgets/AbstractBWKWidget.h"

#include "config/GameConfig.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "ui/widgets/Pulse.h"

namespace bwk {

void AbstractBWKWidget::SetAlpha(float alpha) {
    object().setOpacity(alpha);
    // Even an alpha of 0.01 blocks input, so a fade to 0 lets taps through only at its end.
    SetBlockRaycasts(alpha > 0);
}

void AbstractBWKWidget::StopAndSetAlpha(float alpha) {
    // The routines stop first, since a fade still running would overwrite the new alpha.
    stopAllRoutines();
    SetAlpha(alpha);
}

void AbstractBWKWidget::SetBlockRaycasts(bool blocks) {
    object().setBlocksInput(blocks);
}

void AbstractBWKWidget::AnimateFadeAlpha(float alphaStart, float alphaEnd) {
    schedule(BWKExtensions::FromToLerpCoroutineGameTime(alphaStart, alphaEnd, alphaFadeDuration, 0,
                                                        [this](float alpha) { SetAlpha(alpha); }));
}

void AbstractBWKWidget::AnimateFadeAlphaScaleable(float alphaStart, float alphaEnd, std::function<float()> timeScale) {
    if (isActiveInHierarchy())
        startRoutine(IEnumeratorExtensions::LerpScaleable(
            alphaStart, alphaEnd, alphaFadeDuration, [this](float alpha) { SetAlpha(alpha); }, std::move(timeScale)));
}

void AbstractBWKWidget::Pulsate() {
    schedule(pulse(object(), services.gameConfig.buttonPulsateDuration));
}

void AbstractBWKWidget::Shake() {
    IEnumeratorExtensions::Shake(*this, object(), services.gameConfig.buttonShakeDuration);
}

} // namespace bwk
