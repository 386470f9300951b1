#include "foundation/scene/Interpolation.h"

#include "engine/core/Engine.h"
#include "foundation/CommonExtensions.h"
#include "foundation/MathHelpers.h"

namespace bwk {
namespace {

double scaledTime() {
    return Engine::current().time();
}

double realTime() {
    return Engine::current().realTime();
}

Routine interpolate(LerpClock clock, float from, float to, float duration, LerpUpdate update, LerpFinish finish) {
    const double start = clock();
    double now = start;
    while (duration > 0 && now < start + duration) {
        update(static_cast<float>(Mathd::Lerp(from, to, (now - start) / duration)));
        co_await nextFrame();
        now = clock();
    }
    update(to);
    CommonExtensions::InvokeSafeNoWarning(finish);
}

Routine interpolateAfterScaledDelay(LerpClock clock, float from, float to, float duration, float startDelay,
                                    LerpUpdate update, LerpFinish finish) {
    update(from);
    co_await waitScaled(startDelay);
    Routine movement = interpolate(clock, from, to, duration, update, finish);
    co_await movement;
}

} // namespace

namespace BWKExtensions {

Routine FromToLerpCoroutineGameTime(float from, float to, float duration, float startDelay, LerpUpdate update,
                                    LerpFinish finish) {
    return interpolateAfterScaledDelay(scaledTime, from, to, duration, startDelay, std::move(update),
                                       std::move(finish));
}

Routine FromToLerpCoroutineCustomTime(LerpClock clock, float from, float to, float duration, float startDelay,
                                      LerpUpdate update, LerpFinish finish) {
    if (!clock) {
        CommonExtensions::InvokeSafeNoWarning(finish);
        co_return;
    }
    update(from);
    const double start = clock() + startDelay;
    while (clock() < start)
        co_await nextFrame();
    Routine movement = interpolate(clock, from, to, duration, update, finish);
    co_await movement;
}

} // namespace BWKExtensions

namespace GUITools {

Routine FromToLerpCoroutineRealTime(float from, float to, float duration, float startDelay, LerpUpdate update,
                                    LerpFinish finish) {
    return FromToLerpCoroutineCustomTime(realTime, from, to, duration, startDelay, std::move(update),
                                         std::move(finish));
}

Routine FromToLerpCoroutine(float from, float to, float duration, float startDelay, LerpUpdate update,
                            LerpFinish finish) {
    return interpolateAfterScaledDelay(realTime, from, to, duration, startDelay, std::move(update), std::move(finish));
}

Routine FromToNormalizedLerpCoroutine(float from, float to, float max, float duration, float startDelay,
                                      LerpUpdate update) {
    const float whole = MathHelpers::Approximately(max, 0) ? to : max;
    return FromToLerpCoroutine(from, to, duration, startDelay,
                               [whole, update](float value) { update(whole == 0 ? 0 : value / whole); });
}

Routine InterpolateToForeverCoroutineRealTime(std::function<float()> current, std::function<float()> target,
                                              float speedUp, float speedDown, LerpUpdate update) {
    while (true) {
        const float value = current();
        const float goal = target();
        const float seconds = Engine::current().deltaTime();
        update(static_cast<float>(MathHelpers::Clamp(goal, value - seconds * speedDown, value + seconds * speedUp)));
        co_await nextFrame();
    }
}

Routine WaitForSecondsRealTime(float seconds) {
    if (seconds > 0)
        co_await waitReal(seconds);
}

Routine DelayForSeconds(std::function<void()> callback, float delay) {
    co_await waitScaled(delay);
    CommonExtensions::InvokeSafe(callback);
}

} // namespace GUITools
} // namespace bwk
