#pragma once

#include <coroutine>
#include <cstdint>
#include <exception>
#include <functional>
#include <memory>
#include <utility>

namespace bwk {

class RoutineTask;

/// A function that runs over many frames: a coroutine that may `co_await` a `Wait`, another `Routine` (which then runs
/// as a part of it) or a `RoutineHandle`. Calling it runs nothing; hand the result to a component, a `RoutineGroup` or
/// the `Scheduler`. Take parameters by value, and never make a capturing lambda a routine.
class [[nodiscard]] Routine {
public:
    struct promise_type {
        Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { failure = std::current_exception(); }

        RoutineTask* task = nullptr;
        std::exception_ptr failure;
    };
    using Frame = std::coroutine_handle<promise_type>;

    Routine(Routine&& other) noexcept : frame(std::exchange(other.frame, {})) {}
    Routine& operator=(Routine&& other) noexcept;
    ~Routine();

    // Awaiting it from another routine. An exception travels up to the one that waits.
    bool await_ready() const { return !frame; }
    void await_suspend(Frame caller);
    void await_resume() const;

private:
    friend class RoutineTask;
    explicit Routine(Frame frame) : frame(frame) {}

    Frame frame;
};

/// Something a routine waits for. Made by the functions below.
class [[nodiscard]] Wait {
public:
    enum class Kind { Frames, ScaledSeconds, RealSeconds, EndOfFrame, Condition };

    Wait(Kind kind, double amount) : kind(kind), amount(amount) {}
    explicit Wait(std::function<bool()> condition) : kind(Kind::Condition), condition(std::move(condition)) {}

    bool await_ready() const { return kind == Kind::Condition && condition(); }
    void await_suspend(Routine::Frame waiter);
    void await_resume() const {}

private:
    friend class RoutineTask;
    bool isOver(bool atEndOfFrame) const;
    double now() const;

    Kind kind;
    double amount = 0;
    std::function<bool()> condition;
    double startedAt = 0;
    std::int64_t startFrame = 0;
};

// Waits for frames or seconds last until the next frame at least.
Wait nextFrame();
Wait waitFrames(int count);
/// Seconds that stand still while the time scale is 0.
Wait waitScaled(double seconds);
Wait waitReal(double seconds);
/// Until this frame's late updates have run.
Wait endOfFrame();

/// The condition is tested at once and then once a frame.
Wait waitUntil(std::function<bool()> condition);

/// Refers to a routine that was started. Copy it freely; dropping it leaves the routine running.
class RoutineHandle {
public:
    RoutineHandle() = default;

    bool isRunning() const;
    /// Safe at any time. A routine that stops itself goes on to its next `co_await` and ends there.
    void stop() const;

    /// Waits until the routine has finished or was stopped.
    Wait operator co_await() const;

private:
    friend class Scheduler;
    explicit RoutineHandle(std::weak_ptr<RoutineTask> task) : task(std::move(task)) {}

    std::weak_ptr<RoutineTask> task;
};

/// A routine that only calls something later: `startRoutine(callAfter(waitReal(2), hide))`.
Routine callAfter(Wait wait, std::function<void()> action);

} // namespace bwk
