#pragma once

#include "app/Brindlewick.h"
#include "engine/canvas/Application.h"
#include "engine/core/Engine.h"

#include <set>

namespace bwk {

/// The game as players run it, drawing into a 1920 x 1080 window by the real clock, and what its frames cost.
class WindowBench {
public:
    /// The texts of two saves: one between games, and one in the middle of development.
    WindowBench(std::string idleSave, std::string busySave);

    /// False when it could not get to the end.
    bool run();

private:
    Routine measureEverything();
    Routine measureStart();
    Routine measureSaving();
    Routine measureDrawnFrames();
    Routine measurePause();
    Routine measureScreens();
    Routine measureLongList();
    Routine load(const std::string& save);
    /// Takes note of the slowest frame until what the action opens has faded in.
    Routine measureOpening(std::function<void()> action, std::string detail);

    std::string idleSave;
    std::string busySave;
    SystemClock clock;
    Engine engine{clock};
    Application application;
    Brindlewick game;
    PresentationServices& services = game.services();

    /// The processor time from each frame to the next, drawing included.
    std::vector<double> frameCosts;
    double slowestOpening = 0;
    std::set<std::string> screensOpened;
    bool isComplete = false;
};

} // namespace bwk
