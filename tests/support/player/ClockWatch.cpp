#include "support/player/ClockWatch.h"

#include "engine/canvas/RemoteControl.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "support/GameApplication.h"

#include <fmt/format.h>

namespace bwk {

ClockWatch::ClockWatch(GameApplication& app)
    : app(app), frameStarts(app.engine.onFrameStart.subscribe([this] { noteFrameStart(); })),
      frameEnds(app.engine.onEndOfFrame.subscribe([this] { noteFrameEnd(); })) {}

/// The screen, or else whatever keeps taps from the whole office. Empty when the player can get at it.
std::string ClockWatch::findCover() const {
    if (app.screen() != GameStates::Main)
        return app.screen();
    const Vec2 window = app.canvas().size();
    for (const SceneObject* area : RemoteControl::touchAreasAt(window * 0.5F)) {
        if (const Rect covered = area->canvasRect(); covered.width >= window.x && covered.height >= window.y)
            return area->path();
    }
    return {};
}

void ClockWatch::noteFrameStart() {
    coverBefore = findCover();
    timeBefore = app.services.gameManager.gameTime;
    gameBefore = app.services.gameManager.gameId;
}

void ClockWatch::noteFrameEnd() {
    const GameManager& manager = app.services.gameManager;
    if (!coverBefore.empty() && manager.gameId == gameBefore && manager.gameTime > timeBefore && fault.empty())
        fault = fmt::format("{:.0f} ms of game time passed behind {}, at {:.2f} s", manager.gameTime - timeBefore,
                            coverBefore, app.engine.realTime());
}

} // namespace bwk
