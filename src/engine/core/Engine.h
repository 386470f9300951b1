#pragma once

#include "engine/core/Clock.h"
#include "engine/core/Event.h"
#include "engine/core/MainThreadQueue.h"
#include "engine/core/routines/Scheduler.h"

#include <cstdint>

namespace bwk {

/// The frame loop and its time. It needs no window; one exists at a time and is reachable as `Engine::current()`.
/// A frame is: input, queued calls, `onFrameStart`, `onUpdate`, routines, `onLateUpdate`, routines that wait for the
/// end of the frame, `onEndOfFrame`.
class Engine {
public:
    explicit Engine(const Clock& clock);
    Engine(const Engine&) = delete;
    Engine& operator=(const Engine&) = delete;
    ~Engine();

    /// Throws when there is none.
    static Engine& current();
    static bool exists();

    // Running frames.
    void step();
    std::int64_t frameCount() const { return frames; }
    Event<> onFrameStart;
    Event<> onUpdate;
    Event<> onLateUpdate;
    Event<> onEndOfFrame;
    Scheduler scheduler;
    MainThreadQueue mainThread;
    /// Frames a second that the window aims for while it has the player's attention.
    int targetFrameRate = 60;
    /// How long a frame is to last now. Frames get longer once nobody has attended to the window for a while, because
    /// all that was under way has ended by then.
    double secondsPerFrame() const;

    // Scaled time, in seconds. It is fixed for a frame and stands still while the time scale is 0.
    double time() const { return scaledTime; }
    float deltaTime() const { return scaledDelta; }
    float timeScale = 1;
    /// After a hitch, scaled time moves on by no more than this.
    static constexpr double MAX_DELTA_TIME = 0.5;

    // Real time, in seconds since the start, and the date.
    double realTime() const { return clock.seconds(); }
    float realDeltaTime() const { return realDelta; }
    Clock::WallTime wallTime() const { return clock.wallTime(); }

    // The player's attention. The game starts focused; it is paused while its window is minimised.
    bool isFocused() const { return focused; }
    bool isPaused() const { return paused; }
    void setFocused(bool value);
    void setPaused(bool value);
    /// The player used the mouse or the keyboard, which a window without the focus may notice too.
    void noteInput() { lastAttendedAt = clock.seconds(); }
    Event<bool> onFocusChanged;
    Event<bool> onPauseChanged;

    // Leaving. `onQuit` is raised once, after the frame in which quitting was asked for: the last chance to save.
    void quit() { quitRequested = true; }
    bool hasQuit() const { return quitDone; }
    Event<> onQuit;

private:
    void advanceTime();

    const Clock& clock;
    std::int64_t frames = 0;
    double lastFrameAt;
    double scaledTime = 0;
    float scaledDelta = 0;
    float realDelta = 0;
    bool focused = true;
    bool paused = false;
    double lastAttendedAt = 0;
    bool quitRequested = false;
    bool quitDone = false;
};

} // namespace bwk
