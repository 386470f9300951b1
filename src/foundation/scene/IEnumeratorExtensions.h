#pragma once

#include "foundation/scene/Interpolation.h"

namespace bwk {

class Component;
class SceneObject;

/// Small animations, some at a speed that the screen can change while they run.
namespace IEnumeratorExtensions {

/// Asked every frame: 0 holds the routine, 2 doubles its pace, infinity skips to its end. Empty counts as 1.
using TimeScale = std::function<float()>;

/// The first report is already one frame along, the last is exactly `to`, and `finish` follows a frame later. Every
/// callback may be empty.
Routine LerpScaleable(float from, float to, float duration, LerpUpdate update, TimeScale timeScale = {},
                      LerpFinish finish = {});
Routine WaitScaleable(float seconds, TimeScale timeScale);

/// Calls `begin`, and `end` after so much scaled time.
Routine BlinkTimed(float seconds, std::function<void()> begin, std::function<void()> end);
/// Starts that at once. It goes on while `owner` is hidden, and ends when it is destroyed.
RoutineHandle Blink(Component& owner, float seconds, std::function<void()> begin, std::function<void()> end);

/// Swings the target sideways twice, unless it is shaking already or `owner` is not active. However the shake ends,
/// the target is back in its place.
RoutineHandle Shake(const Component& owner, SceneObject& target, float duration);

} // namespace IEnumeratorExtensions
} // namespace bwk
