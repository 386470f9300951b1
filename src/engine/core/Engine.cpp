/*
 * Runs one frame per `step`: time advances first, so that queued calls, events and routines all
 * see the same frame time. Listeners are raised guarded, so one that throws does not stop the
 * frame. Focus, pause and input reset the countdown to the slower resting rate.
 */
#include "engine/core/Engine.h"

#include "engine/core/CurrentInstance.h"
#include "engine/core/QtRuntime.h"

#include <algorithm>

namespace bwk {

namespace {
CurrentInstance<Engine> currentEngine("Engine");

constexpr double SECONDS_UNTIL_REST = 5;
constexpr double SECONDS_PER_RESTING_FRAME = 0.2;
} // namespace

Engine::Engine(const Clock& clock) : clock(clock), lastFrameAt(clock.seconds()) {
    currentEngine.set(*this);
}

Engine::~Engine() {
    // Routines are stopped while `current()` still finds this engine.
    scheduler.stopAll();
    currentEngine.reset();
}

Engine& Engine::current() {
    return currentEngine.get();
}

bool Engine::exists() {
    return currentEngine.exists();
}

void Engine::step() {
    QtRuntime::processEvents();
    advanceTime();
    mainThread.drain();
    onFrameStart.raiseGuarded("the start of a frame");
    onUpdate.raiseGuarded("an update");
    scheduler.advance(false);
    onLateUpdate.raiseGuarded("a late update");
    scheduler.advance(true);
    onEndOfFrame.raiseGuarded("the end of a frame");
    // `quitDone` is set before the event, so `hasQuit()` is already true for its listeners and
    // later frames do not raise it again.
    if (quitRequested && !std::exchange(quitDone, true))
        onQuit.raiseGuarded("quitting");
}

void Engine::advanceTime() {
    const double now = clock.seconds();
    const double elapsed = now - std::exchange(lastFrameAt, now);
    // The cap comes before the scale: a hitch of 2 seconds at a scale of 2 adds 1 second.
    const double scaled = std::min(elapsed, MAX_DELTA_TIME) * timeScale;
    ++frames;
    realDelta = static_cast<float>(elapsed);
    scaledDelta = static_cast<float>(scaled);
    scaledTime += scaled;
}

double Engine::secondsPerFrame() const {
    if ((!focused || paused) && clock.seconds() - lastAttendedAt > SECONDS_UNTIL_REST)
        return SECONDS_PER_RESTING_FRAME;
    return targetFrameRate > 0 ? 1.0 / targetFrameRate : 0;
}

void Engine::setFocused(bool value) {
    // Counts as attention even when nothing changes, so full speed lasts a while after focus is
    // lost.
    noteInput();
    if (std::exchange(focused, value) != value)
        onFocusChanged.raiseGuarded("a change of focus", value);
}

void Engine::setPaused(bool value) {
    noteInput();
    if (std::exchange(paused, value) != value)
        onPauseChanged.raiseGuarded("a pause", value);
}

} // namespace bwk
