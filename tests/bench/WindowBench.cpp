/*
 * Runs the game in a window and prints what loading, saving, drawing, pausing and opening screens
 * cost. The engine's frame event fills frameCosts, while a chain of coroutines takes the game
 * through one step after another, each of them loading the save it needs once the start is over.
 * The steps share frameCosts, so one that looks for a peak clears it first. A step that cannot do
 * its work throws, which ends the chain, quits the engine and makes run() return false.
 */
#include "WindowBench.h"

#include "Measures.h"
#include "ScreenTour.h"
#include "catalogue/topics/Topics.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RemoteControl.h"
#include "engine/core/Guarded.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "engine/world/Camera.h"
#include "persistence/DataStore.h"
#include "screens/menus/start/PanelSplashScreen.h"
#include "shell/GameController.h"
#include "shell/PresentationServices.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"

#include <fmt/format.h>

namespace bwk {
namespace {

using Measures::cpuMilliseconds;
using Measures::print;

constexpr std::size_t DRAWN_FRAMES = 400;
/// Frames after a load or a change of screen, until everything has faded in.
constexpr int SETTLING_FRAMES = 30;
constexpr double PAUSE_SECONDS = 4;
constexpr Vec2 BARE_FLOOR{667, 175};
/// From the middle of one lab to the middle of the other.
constexpr float PAN_REACH = 1100;
// Over 400 frames this comes to 20 radians, a little more than three full swings.
constexpr float PAN_RADIANS_PER_FRAME = 0.05F;
constexpr std::size_t LONG_LIST_ROWS = 100;
constexpr int LONG_LIST_FRAMES = 200;

/// The first shown object of that name, or else the floor.
void tap(const std::string& name) {
    const std::vector<SceneObject*> shown = RemoteControl::shownNamed(Scene::current().canvas(), name);
    // A control that is not there stops the benchmark, which would otherwise tap the floor and
    // record the cost of nothing.
    if (shown.empty() && name != "floor")
        throw std::runtime_error("There is no " + name + " to tap");
    const Vec2 point = shown.empty() ? BARE_FLOOR : shown.front()->canvasRect().center();
    RemoteControl::press(point);
    RemoteControl::release(point);
}

} // namespace

// Members are built in the order of the header, so the clock and the engine exist before the
// application receives the engine.
WindowBench::WindowBench(std::string idleSave, std::string busySave)
    : idleSave(std::move(idleSave)), busySave(std::move(busySave)),
      application(engine, {.title = "Brindlewick", .windowSize = Vec2{1920, 1080}}) {}

bool WindowBench::run() {
    // A sample is the processor time between two frame starts and covers everything done in
    // between. The first counts from zero and so holds the whole start-up. The subscription has to
    // live until application.run() returns.
    const Subscription timing = engine.onFrameStart.subscribe([this, last = 0.0]() mutable {
        const double now = cpuMilliseconds();
        frameCosts.push_back(now - std::exchange(last, now));
    });
    game.start(StartupSettings::Load());
    // The chain waits for frames again and again, and application.run() below is what produces
    // them.
    engine.scheduler.start(measureEverything());
    application.run();
    return isComplete;
}

Routine WindowBench::measureEverything() {
    try {
        co_await measureStart();
        co_await measureSaving();
        co_await measureDrawnFrames();
        co_await measurePause();
        co_await measureScreens();
        print("peak_rss", Measures::peakMegabytes(), "MB");
        // Comes last, after the memory figure, because it lengthens the game's own list of topics
        // and does not restore it.
        co_await measureLongList();
        isComplete = true;
    } catch (...) {
        // Caught here so that quit() is reached after a failure too; isComplete then stays false.
        logCurrentException("the benchmark");
    }
    engine.quit();
}

Routine WindowBench::measureStart() {
    co_await waitFrames(2);
    print("first_frame", Measures::unhinderedMilliseconds(), "ms");
    const PanelSplashScreen* title = nullptr;
    // The panel may not exist yet, so it is looked up again on every frame until it reports that
    // loading is complete.
    while (!title || !title->IsLoadComplete()) {
        co_await nextFrame();
        title = services.gameController.GetUIPanel<PanelSplashScreen>();
    }
    print("title_ready", Measures::unhinderedMilliseconds(), "ms");
}

Routine WindowBench::load(const std::string& save) {
    // The step before may have left the game on another screen, so every load begins from the main
    // one.
    services.gameController.ChangeStateNoFade(GameStates::Main);
    services.gameManager.loadActionData(save, {}, [](const std::string& reason) { Log::error(reason); });
    while (services.gameManager.loadInProgress)
        co_await nextFrame();
}

Routine WindowBench::measureSaving() {
    double start = cpuMilliseconds();
    co_await load(idleSave);
    // Includes the frames that ran while the load was in progress, not the reading alone.
    print("load", cpuMilliseconds() - start, "ms");

    // Keeps the simulation's own progress out of the autosave figure.
    services.gameManager.playerPause = true;
    co_await waitFrames(SETTLING_FRAMES);
    start = cpuMilliseconds();
    services.gameManager.AutoSave();
    // Saving goes on after AutoSave() has returned, so the figure is closed only when the store is
    // idle.
    while (services.dataStore.isBusy())
        co_await nextFrame();
    print("autosave", cpuMilliseconds() - start, "ms");
    services.gameManager.playerPause = false;
}

Routine WindowBench::measureDrawnFrames() {
    std::vector<double> costs;
    std::set<float> cameraPlaces;
    while (costs.size() < DRAWN_FRAMES) {
        // Whenever a message or a screen stops the work, it starts over.
        co_await load(busySave);
        co_await waitFrames(SETTLING_FRAMES);
        if (services.gameManager.isGamePaused())
            throw std::runtime_error("Nobody works in the busy save");
        RemoteControl::press(BARE_FLOOR);
        while (costs.size() < DRAWN_FRAMES && !services.gameManager.isGamePaused()) {
            // Follows the number of samples, so after a reload the swing goes on where it stopped.
            // At sample 31 the angle is 1.55, its sine almost 1, and the pointer about 1100 to the
            // right of where it was pressed.
            const float swing = std::sin(static_cast<float>(costs.size()) * PAN_RADIANS_PER_FRAME);
            RemoteControl::move(BARE_FLOOR + Vec2{PAN_REACH * swing, 0});
            co_await nextFrame();
            costs.push_back(frameCosts.back());
            cameraPlaces.insert(Camera::current().position().x);
        }
        RemoteControl::release(BARE_FLOOR);
    }
    // Fewer than 200 different places in 400 frames means that the drag hardly moved the view, and
    // the figures would describe a still picture.
    if (cameraPlaces.size() < DRAWN_FRAMES / 2)
        throw std::runtime_error("The office did not pan");
    std::ranges::sort(costs);
    print("drawn_frame_median", costs[costs.size() / 2], "ms");
    // With 400 sorted costs the median is at index 200 and this one at 396, which leaves three
    // dearer frames above it.
    print("drawn_frame_p99", costs[costs.size() * 99 / 100], "ms");
}

/// By the frame, since a busy machine runs fewer of them than the game asks for.
Routine WindowBench::measurePause() {
    co_await load(busySave);
    services.gameManager.playerPause = true;
    co_await waitReal(PAUSE_SECONDS);
    const double start = cpuMilliseconds();
    co_await waitFrames(static_cast<int>(PAUSE_SECONDS * engine.targetFrameRate));
    // At a target of 60 frames a second the wait above is 240 frames; if they use 200 ms, the
    // result is 200 / 4000 * 100 = 5 %.
    print("paused_cpu", (cpuMilliseconds() - start) / (PAUSE_SECONDS * 1000) * 100, "%");
    services.gameManager.playerPause = false;
}

Routine WindowBench::measureOpening(std::function<void()> action, std::string detail) {
    // The action runs between two frame starts, so its own cost falls into the first sample after
    // the clearing.
    frameCosts.clear();
    action();
    co_await waitFrames(SETTLING_FRAMES);
    const double cost = std::ranges::max(frameCosts);
    // Read after the wait, when the change of screen is over, because measureScreens() checks
    // these names at the end.
    const std::string screen = services.gameController.currentScreen();
    fmt::print(stderr, "Opening {} {} took {:.0f} ms\n", screen, detail, cost);
    screensOpened.insert(screen);
    slowestOpening = std::max(slowestOpening, cost);
}

Routine WindowBench::measureScreens() {
    const std::vector<ScreenVisit> tour = screenTour(services);
    for (const ScreenVisit& visit : tour) {
        co_await load(visit.studio == ScreenVisit::Studio::Idle ? idleSave : busySave);
        co_await waitFrames(SETTLING_FRAMES);
        co_await measureOpening(visit.open, "");
        // The taps go on from the screen just opened, without a reload, and each is measured as an
        // opening of its own.
        for (const std::string& name : visit.taps) {
            const std::function<void()> tapIt = std::bind_front(tap, name);
            co_await measureOpening(tapIt, name);
        }
    }
    // Without this check a screen left out of the tour would go unnoticed, and the maximum would
    // merely look better.
    for (const std::string& screen : screensOfTheHeadquarters())
        if (!screensOpened.contains(screen))
            throw std::runtime_error("The tour never opened " + screen);
    print("screen_open_max", slowestOpening, "ms");
}

/// The list of topics, lengthened. The game history is longer, but comes in pages.
Routine WindowBench::measureLongList() {
    co_await load(idleSave);
    auto& topics = services.topics.topics;
    // Fills the list up to 100 entries by repeating the first topic.
    topics.resize(LONG_LIST_ROWS, TopicPtr(topics.front()));
    services.gameManager.transitionToState(GameManagerState::CreateGame);
    co_await waitFrames(SETTLING_FRAMES);
    tap("buttonTopic");
    // Cleared after the tap, yet the tap still counts, since its sample is only closed by the next
    // frame start.
    frameCosts.clear();
    co_await waitFrames(LONG_LIST_FRAMES);
    // Rows are numbered from zero with three digits, so the hundredth is item_099.
    if (RemoteControl::shownNamed(Scene::current().canvas(), fmt::format("item_{:03}", LONG_LIST_ROWS - 1)).empty())
        throw std::runtime_error("The long list did not fill");
    print("list_fill_frame_max", std::ranges::max(frameCosts), "ms");

    frameCosts.clear();
    // One turn of the wheel for each frame, so that the samples measure scrolling and not a list
    // at rest.
    for (int frame = 0; frame < LONG_LIST_FRAMES; ++frame) {
        RemoteControl::turnWheel(Canvas::current().size() / 2, -1);
        co_await nextFrame();
    }
    print("list_scroll_frame_max", std::ranges::max(frameCosts), "ms");
}

} // namespace bwk
