// The program behind scripts/bench. Each step is a process of its own, so that it starts cold and has its own peak of
// memory; "prepare" leaves the late save that "window" and "logic" use in the data folder.

#include "Measures.h"
#include "WindowBench.h"
#include "engine/canvas/RemoteControl.h"
#include "engine/system/Files.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "support/GameApplication.h"
#include "support/SavedCareer.h"
#include "support/player/Menus.h"
#include "support/player/career/Career.h"

#include <iostream>

namespace bwk {
namespace {

using Measures::cpuMilliseconds;

constexpr int LOGIC_FRAMES = 5'000;
constexpr int FRAMES_PER_DRAWING = 150;

std::string savePath(const std::string& name) {
    return Files::dataFolder() + "/bench/" + name + ".json";
}

bool prepare() {
    const SavedCareer saved(SavedCareer::Age::Late);
    Files::write(savePath("idle"), saved.idleBody);
    Files::write(savePath("busy"), saved.busyBody);
    return true;
}

bool measureWindow() {
    // Without the saves from prepare, value() throws and main() reports the step as failed.
    return WindowBench(Files::read(savePath("idle")).value(), Files::read(savePath("busy")).value()).run();
}

bool measureLogic() {
    GameApplication app;
    GameManager& manager = app.services.gameManager;
    Player::continueFromTitle(app);
    double total = 0;
    // The loop has no increment of its own: the inner loop counts, so frames spent on loading are
    // neither counted nor timed.
    for (int frames = 0; frames < LOGIC_FRAMES;) {
        // Whenever a message or a screen stops the work, it starts over.
        manager.loadActionData(Files::read(savePath("busy")).value(), {}, {});
        // Gives up when the work does not get going, since the inner loop would then add no frames
        // and the outer one could run for ever.
        if (!app.advanceUntil([&] { return !manager.loadInProgress && !manager.isGamePaused(); }))
            return false;
        const double start = cpuMilliseconds();
        for (; frames < LOGIC_FRAMES && !manager.isGamePaused(); ++frames)
            app.frame();
        total += cpuMilliseconds() - start;
        // Leaves whatever screen interrupted the work before the save is loaded again.
        app.open(GameStates::Main);
    }
    // A total of 2500 ms over the 5000 frames prints as 0.50 ms.
    Measures::print("logic_frame", total / LOGIC_FRAMES, "ms");
    return true;
}

bool measureCareer() {
    // The saves from prepare lie in this folder as well, so prepare has to run again before window
    // or logic can use the same scratch folder.
    Files::remove(Files::dataFolder());
    GameApplication app;
    app.frameSeconds = 1.0 / 30;
    Career career(app, {});
    career.begin();
    // Any other outcome prints no figure, so a career cut short is not mistaken for a fast one.
    if (career.play() != CareerOutcome::Finished)
        return false;
    // Counts from the start of the process, so making the application is included.
    Measures::print("career", cpuMilliseconds() / 1000, "s");
    return true;
}

/// Apart from the career's time, which is taken with nothing drawn.
bool measureCareerMemory() {
    Files::remove(Files::dataFolder());
    GameApplication app(GameApplication::Start::Now, GameApplication::LARGE_WINDOW);
    app.frameSeconds = 1.0 / 30;
    // Declared after app, so the subscription ends before the engine it belongs to.
    const Subscription drawing = app.engine.onEndOfFrame.subscribe([&app] {
        // With a thirtieth of a second to a frame, 150 frames make one drawing for every five
        // seconds of the game.
        if (app.engine.frameCount() % FRAMES_PER_DRAWING == 0)
            RemoteControl::draw();
    });
    Career career(app, {});
    career.begin();
    if (career.play() != CareerOutcome::Finished)
        return false;
    Measures::print("peak_rss_career", Measures::peakMegabytes(), "MB");
    return true;
}

} // namespace
} // namespace bwk

// The environment is set before any step runs, because the application reads it as it starts. The
// 0 for QT_QPA_PLATFORM keeps a value that the caller has already set, while the other two
// variables are replaced. The exit status is success only if the step returns true; a step that
// returns false or throws a standard exception prints a line to the error stream and fails.
int main(int argc, char** argv) {
    using namespace bwk;
    const std::map<std::string, bool (*)()> steps{{"prepare", prepare},
                                                  {"window", measureWindow},
                                                  {"logic", measureLogic},
                                                  {"career", measureCareer},
                                                  {"memory", measureCareerMemory}};
    // An unknown step is turned away here, so at() below always finds its entry.
    if (argc != 3 || !steps.contains(argv[1])) {
        std::cerr << "Usage: bench prepare|window|logic|career|memory SCRATCH_FOLDER\n";
        return EXIT_FAILURE;
    }
    ::setenv("XDG_DATA_HOME", std::filesystem::absolute(argv[2]).c_str(), 1);
    ::setenv("QT_QPA_PLATFORM", "offscreen", 0);
    ::setenv("ALSOFT_DRIVERS", "none", 1);
    try {
        if (steps.at(argv[1])())
            return EXIT_SUCCESS;
        std::cerr << "The step \"" << argv[1] << "\" did not get to its end\n";
    } catch (const std::exception& failure) {
        std::cerr << failure.what() << '\n';
    }
    return EXIT_FAILURE;
}
