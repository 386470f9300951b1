/*
 * Types a text by raising the number of visible characters on a label as time passes. WriteText
 * clears the previous text through Stop and enters Starting; a scheduled routine moves on to
 * Typing, and from then on update() advances the count until FinishAnimation ends it. The phase,
 * together with focus, pause and visibility, decides whether the typing sound runs, so a change to
 * any of these has to be followed by updateSound().
 */
#include "ui/widgets/TextAnimator.h"

#include "engine/core/Engine.h"
#include "shell/Sound.h"

#include <utility>

namespace bwk {
namespace {

constexpr char TYPING_SOUND[] = "notificationTyping";
constexpr double TYPING_VOLUME = 0.12;
constexpr int START_DELAY_FRAMES = 2;

} // namespace

TextAnimator::TextAnimator() {
    Engine& engine = Engine::current();
    listen(engine.onFocusChanged, [this](bool) { updateSound(); });
    listen(engine.onPauseChanged, [this](bool) { updateSound(); });
}

void TextAnimator::WriteText(const std::string& text, Callback onFinished) {
    if (!IsEnabled())
        Show();
    WriteText(text, writeInterval, std::move(onFinished));
}

void TextAnimator::WriteText(const std::string& text, float speed, Callback onFinished) {
    // Stop comes first because it clears the callback and the pending start, which are set anew
    // below. The callback of a replaced text is dropped without being run.
    Stop();
    label.setVisibleCharacters(0);
    label.setPlainText(text);
    textInterval = speed;
    finishedCallback = std::move(onFinished);
    characterCount = label.characterCount();
    phase = Phase::Starting;
    updateSound();
    pendingStart = schedule(startTyping());
}

Routine TextAnimator::startTyping() {
    co_await waitFrames(START_DELAY_FRAMES);
    phase = Phase::Typing;
}

void TextAnimator::SkipText(float speed) {
    if (IsAnimating())
        textInterval = speed;
}

void TextAnimator::FinishAnimation() {
    if (!IsAnimating())
        return;
    label.setVisibleCharacters(std::nullopt);
    // The callback may start the next text.
    const Callback finished = std::exchange(finishedCallback, nullptr);
    // Stop must run before the callback, or it would halt a text that the callback has just begun.
    Stop();
    if (finished)
        finished();
}

void TextAnimator::Stop() {
    pendingStart.stop();
    phase = Phase::Idle;
    updateSound();
    typedCharacters = 0;
    finishedCallback = nullptr;
}

void TextAnimator::Show() {
    object().parent()->setActive(true);
    setActive(true);
}

void TextAnimator::Hide() {
    Stop();
    setActive(false);
}

/// The sound repeats itself until it is stopped, and would rattle on over a text that stands still.
void TextAnimator::updateSound() {
    const Engine& engine = Engine::current();
    // Starting counts as well, so the sound sets in with WriteText and not with the first letter.
    const bool isHeard = phase != Phase::Idle && isActiveInHierarchy() && engine.isFocused() && !engine.isPaused();
    // All typewriters share the sound, so a silent one must not stop another's.
    if (std::exchange(isSounding, isHeard) == isHeard)
        return;
    if (isHeard)
        services.sound.playSoundOnce(TYPING_SOUND, TYPING_VOLUME);
    else
        services.sound.stopSound(TYPING_SOUND);
}

void TextAnimator::update() {
    if (!IsAnimating())
        return;
    // Fractions carry over between frames: at 0.03 seconds a character, a frame of 0.015 seconds
    // adds half a character.
    typedCharacters += static_cast<float>(Engine::current().deltaTime()) / textInterval;
    // The extra one keeps the complete text standing for one more interval before the callback:
    // five characters are all visible from 5, and the end comes at 6.
    if (typedCharacters >= static_cast<float>(characterCount + 1))
        FinishAnimation();
    else
        label.setVisibleCharacters(static_cast<int>(typedCharacters));
}

} // namespace bwk
