#include "foundation/scene/IEnumeratorExtensions.h"

#include "engine/core/Engine.h"
#include "engine/scene/Component.h"
#include "foundation/CommonExtensions.h"
#include "foundation/MathHelpers.h"

#include <cmath>
#include <numbers>

namespace bwk::IEnumeratorExtensions {
namespace {

constexpr float SHAKE_DISTANCE = 10;
constexpr float SHAKE_SWINGS = 2;

float advanced(float progress, float scale, float duration) {
    // A frame takes no time while the window has no focus, and a NaN from infinity times 0 would never reach the end.
    if (std::isinf(scale) || duration <= 0)
        return 1;
    return progress + scale * (Engine::current().deltaTime() / duration);
}

/// Sits on an object that has been shaken, so that the shake and its mark end with the object.
struct Shaker : Component {
    RoutineHandle shake;
};

/// Moves an object sideways, and back when it goes out of scope.
class Displacement {
public:
    explicit Displacement(SceneObject& object) : object(object), rest(object.offset()) {}
    Displacement(const Displacement&) = delete;
    Displacement& operator=(const Displacement&) = delete;
    ~Displacement() { set(0); }

    void set(float distance) const {
        if (SceneObject* shaken = object.get())
            shaken->setOffset(rest + Vec2{distance, 0});
    }

private:
    Handle<SceneObject> object;
    Vec2 rest;
};

Routine swing(SceneObject* target, float duration) {
    const Displacement displacement(*target);
    Routine movement = BWKExtensions::FromToLerpCoroutineGameTime(0, 1, duration, 0, [&displacement](float progress) {
        displacement.set(SHAKE_DISTANCE * std::sin(SHAKE_SWINGS * 2 * std::numbers::pi_v<float> * progress));
    });
    co_await movement;
}

} // namespace

Routine LerpScaleable(float from, float to, float duration, LerpUpdate update, TimeScale timeScale, LerpFinish finish) {
    for (float progress = 0; progress < 1;) {
        progress = advanced(progress, timeScale ? timeScale() : 1, duration);
        if (update)
            update(progress >= 1 ? to : static_cast<float>(Mathd::Lerp(from, to, progress)));
        co_await nextFrame();
    }
    CommonExtensions::InvokeSafeNoWarning(finish);
}

Routine WaitScaleable(float seconds, TimeScale timeScale) {
    return LerpScaleable(0, 1, seconds, {}, std::move(timeScale));
}

Routine BlinkTimed(float seconds, std::function<void()> begin, std::function<void()> end) {
    CommonExtensions::InvokeSafeNoWarning(begin);
    co_await waitScaled(seconds);
    CommonExtensions::InvokeSafeNoWarning(end);
}

RoutineHandle Blink(Component& owner, float seconds, std::function<void()> begin, std::function<void()> end) {
    return owner.schedule(BlinkTimed(seconds, std::move(begin), std::move(end)));
}

RoutineHandle Shake(const Component& owner, SceneObject& target, float duration) {
    if (!owner.isActiveInHierarchy() || target.isDestroyed())
        return {};
    Shaker& shaker = target.getOrAdd<Shaker>();
    if (!shaker.shake.isRunning())
        shaker.shake = shaker.schedule(swing(&target, duration));
    return shaker.shake;
}

} // namespace bwk::IEnumeratorExtensions
