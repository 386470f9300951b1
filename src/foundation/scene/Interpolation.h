#pragma once

#include "engine/core/routines/Routine.h"

#include <functional>

// Routines that report a value on its way from one number to another, once a frame. One that is stopped early reports
// no last value and does not call `finish`, which may be empty.
namespace bwk {

using LerpUpdate = std::function<void(float value)>;
using LerpFinish = std::function<void()>;
/// Gives the time in seconds.
using LerpClock = std::function<double()>;

namespace BWKExtensions {

/// Reports `from` at once, and again when the delay is over; ends with exactly `to`. It runs on the engine's scaled
/// time, which goes on while the simulation is paused.
Routine FromToLerpCoroutineGameTime(float from, float to, float duration, float startDelay, LerpUpdate update,
                                    LerpFinish finish = {});
/// The same on the caller's clock. Without a clock it only calls `finish`.
Routine FromToLerpCoroutineCustomTime(LerpClock clock, float from, float to, float duration, float startDelay,
                                      LerpUpdate update, LerpFinish finish = {});

} // namespace BWKExtensions

namespace GUITools {

using BWKExtensions::FromToLerpCoroutineCustomTime;
using BWKExtensions::FromToLerpCoroutineGameTime;

/// On real time, which never stands still.
Routine FromToLerpCoroutineRealTime(float from, float to, float duration, float startDelay, LerpUpdate update,
                                    LerpFinish finish = {});
/// Waits on scaled time, then moves on real time.
Routine FromToLerpCoroutine(float from, float to, float duration, float startDelay, LerpUpdate update,
                            LerpFinish finish = {});
/// The same, reporting shares of `max`, or of `to` when `max` is 0.
Routine FromToNormalizedLerpCoroutine(float from, float to, float max, float duration, float startDelay,
                                      LerpUpdate update);
/// Follows a moving target for ever, at so many units a second. `update` must store the value that `current` gives.
Routine InterpolateToForeverCoroutineRealTime(std::function<float()> current, std::function<float()> target,
                                              float speedUp, float speedDown, LerpUpdate update);

/// Unlike `waitReal`, takes no frame for 0 seconds or less.
Routine WaitForSecondsRealTime(float seconds);
Routine DelayForSeconds(std::function<void()> callback, float delay);

} // namespace GUITools
} // namespace bwk
