/*
 * Rolls a digit to its target one flap at a time. LerpNumber schedules roll, which starts a
 * FlapNumber for each step and waits for it; the flap drops the upper half, ticks, then drops the
 * lower half. The two routines have separate handles, so stopping a roll leaves the current flap
 * to finish.
 */
#include "ui/widgets/counters/OldNumberDigit.h"

#include "engine/core/Engine.h"
#include "foundation/RandomTools.h"

#include <cmath>

namespace bwk {
namespace {

constexpr int NUMERALS = 10;
// No two flaps fall at quite the same speed. These are the shares of the flap time that half a flap can take.
constexpr double QUICKEST_HALF = 0.3;
// Both halves together take 0.6 to 1 of the flap time; with 0.2 seconds, each half lasts 0.06 to
// 0.1.
constexpr double SLOWEST_HALF = 0.5;

} // namespace

void OldNumberDigit::SetNumberDirect(int number) {
    currentNumber = number;
    object().set("number", number);
}

void OldNumberDigit::LerpNumber(int next, FlapSpeed flapSpeed, std::function<void()> onTick) {
    rolling.stop();
    rolling = schedule(roll(next, std::move(flapSpeed), std::move(onTick)));
}

void OldNumberDigit::StopRolling() {
    rolling.stop();
    // The stopped routine no longer reaches its own last line, so the flag is cleared here.
    isAnimating = false;
}

Routine OldNumberDigit::roll(int next, FlapSpeed flapSpeed, std::function<void()> onTick) {
    isAnimating = true;
    // From 8 to 1 it passes 9 and 0, which makes three flaps. A negative target ends at once, and
    // one above 9 must not be passed, since it would never be reached.
    while (next >= 0 && currentNumber != next) {
        // A flap left over from an earlier roll is awaited first, so two never move the same
        // parts.
        if (!flapping.isRunning())
            flapping = schedule(FlapNumber((currentNumber + 1) % NUMERALS, flapSpeed(), onTick));
        co_await flapping;
    }
    isAnimating = false;
}

Routine OldNumberDigit::FlapNumber(int number, float flapSpeed, std::function<void()> onTick) {
    const float half = flapSpeed * static_cast<float>(std::lerp(QUICKEST_HALF, SLOWEST_HALF, RandomTools::Value()));
    // The old number has to be copied to the flaps before SetNumberDirect replaces it behind them.
    showFlap(flapUp, currentNumber);
    showFlap(flapBG, currentNumber);
    SetNumberDirect(number);

    co_await LerpContainer(&flapUp, half, flapInCurve);
    flapUp.setActive(false);
    if (onTick)
        onTick();

    showFlap(flapDown, number);
    co_await LerpContainer(&flapDown, half, flapOutCurve);
    flapDown.setActive(false);
    flapBG.setActive(false);
}

Routine OldNumberDigit::LerpContainer(SceneObject* flap, float seconds, Curve height) {
    for (float progress = 0; progress < 1;) {
        // The last step may overshoot, as from 0.9 to 1.1, so the curve is also asked for values
        // beyond 1.
        progress += static_cast<float>(Engine::current().deltaTime()) / seconds;
        flap->setScale({1, height.evaluate(progress)});
        co_await nextFrame();
    }
}

void OldNumberDigit::showFlap(SceneObject& flap, int number) {
    flap.set("number", number);
    flap.setActive(true);
}

} // namespace bwk
