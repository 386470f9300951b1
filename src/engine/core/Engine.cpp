#include "engine/core/Engine.h"

#include "engine/core/CurrentInstance.h"
#include "engine/core/Guarded.h"
#include "engine/core/QtRuntime.h"

#include <algorithm>

namespace bwk {

namespace {
CurrentInstance<Engine> currentEngine("Engine");
} // namespace

Engine::Engine(const Clock& clock) : clock(clock), lastFrameAt(clock.seconds()) {
    currentEngine.set(*this);
}

Engine::~Engine() {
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
    guarded("the start of a frame", [this] { onFrameStart(); });
    guarded("an update", [this] { onUpdate(); });
    scheduler.advance(false);
    guarded("a late update", [this] { onLateUpdate(); });
    scheduler.advance(true);
    guarded("the end of a frame", [this] { onEndOfFrame(); });
    if (quitRequested && !std::exchange(quitDone, true))
        guarded("quitting", [this] { onQuit(); });
}

void Engine::advanceTime() {
    const double now = clock.seconds();
    const double elapsed = now - std::exchange(lastFrameAt, now);
    const double scaled = std::min(elapsed, MAX_DELTA_TIME) * timeScale;
    ++frames;
    realDelta = static_cast<float>(elapsed);
    scaledDelta = static_cast<float>(scaled);
    scaledTime += scaled;
}

void Engine::setFocused(bool value) {
    if (std::exchange(focused, value) != value)
        guarded("a change of focus", [&] { onFocusChanged(value); });
}

void Engine::setPaused(bool value) {
    if (std::exchange(paused, value) != value)
        guarded("a pause", [&] { onPauseChanged(value); });
}

} // namespace bwk
