/*
 * Ties coroutines to the task that drives them. Awaiting a `Routine` pushes its frame onto the
 * task's stack, while awaiting a `Wait` notes the starting time and frame and leaves the task a
 * pointer to it, which the task later asks `isOver` before resuming. A handle holds a weak
 * reference, so it also reads as not running once the task is gone.
 */
#include "engine/core/routines/Routine.h"

#include "engine/core/Engine.h"
#include "engine/core/routines/RoutineTask.h"

namespace bwk {

namespace {
/// Sixty sixtieths of a second must count as a second, whatever the rounding.
constexpr double TIME_TOLERANCE = 1e-6;
} // namespace

// The old frame moves into `other` and is destroyed along with it.
Routine& Routine::operator=(Routine&& other) noexcept {
    std::swap(frame, other.frame);
    return *this;
}

Routine::~Routine() {
    if (frame)
        frame.destroy();
}

void Routine::await_suspend(Frame caller) {
    caller.promise().task->enter(frame);
}

void Routine::await_resume() const {
    if (frame && frame.promise().failure)
        std::rethrow_exception(frame.promise().failure);
}

void Wait::await_suspend(Routine::Frame waiter) {
    startedAt = now();
    startFrame = Engine::current().frameCount();
    waiter.promise().task->waitFor(*this);
}

double Wait::now() const {
    const Engine& engine = Engine::current();
    switch (kind) {
        case Kind::ScaledSeconds: return engine.time();
        case Kind::RealSeconds: return engine.realTime();
        default: return static_cast<double>(engine.frameCount());
    }
}

bool Wait::isOver(bool atEndOfFrame) const {
    // The end-of-frame pass can end only `EndOfFrame` waits, and the ordinary pass only the other
    // kinds.
    if (atEndOfFrame || kind == Kind::EndOfFrame)
        return atEndOfFrame && kind == Kind::EndOfFrame;
    // Even `waitFrames(0)` therefore lasts until the next frame.
    if (Engine::current().frameCount() == startFrame)
        return false;
    // For an amount of 1, an elapsed 0.9999995 plus the tolerance of 0.000001 is enough.
    return kind == Kind::Condition ? condition() : now() - startedAt + TIME_TOLERANCE >= amount;
}

Wait nextFrame() {
    return waitFrames(1);
}

Wait waitFrames(int count) {
    return Wait(Wait::Kind::Frames, count);
}

Wait waitScaled(double seconds) {
    return Wait(Wait::Kind::ScaledSeconds, seconds);
}

Wait waitReal(double seconds) {
    return Wait(Wait::Kind::RealSeconds, seconds);
}

Wait endOfFrame() {
    return Wait(Wait::Kind::EndOfFrame, 0);
}

Wait waitUntil(std::function<bool()> condition) {
    return Wait(std::move(condition));
}

bool RoutineHandle::isRunning() const {
    const auto alive = task.lock();
    return alive && alive->isRunning();
}

void RoutineHandle::stop() const {
    if (const auto alive = task.lock())
        alive->stop();
}

Wait RoutineHandle::operator co_await() const {
    // The lambda owns a copy of the handle, since the original may be a temporary.
    return Wait([handle = *this] { return !handle.isRunning(); });
}

Routine callAfter(Wait wait, std::function<void()> action) {
    co_await wait;
    if (action)
        action();
}

} // namespace bwk
