#include "WindowBench.h"

#include "Measures.h"
#include "app/GameController.h"
#include "app/states/GameStates.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RemoteControl.h"
#include "engine/core/Guarded.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "events/Notification.h"
#include "persistence/DataStore.h"
#include "screens/menus/start/PanelSplashScreen.h"
#include "simulation/GameManager.h"
#include "simulation/records/Character.h"
#include "simulation/records/Company.h"
#include "ui/PresentationServices.h"
#include "ui/UI.h"
#include "ui/facade/EnterParams.h"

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
constexpr float PAN_REACH = 500;
constexpr float PAN_RADIANS_PER_FRAME = 0.05F;

} // namespace

WindowBench::WindowBench(std::string idleSave, std::string busySave)
    : idleSave(std::move(idleSave)), busySave(std::move(busySave)),
      application(engine, {.title = "Brindlewick", .windowSize = Vec2{1920, 1080}}) {}

bool WindowBench::run() {
    const Subscription timing = engine.onFrameStart.subscribe([this, last = 0.0]() mutable {
        const double now = cpuMilliseconds();
        frameCosts.push_back(now - std::exchange(last, now));
    });
    game.start(StartupSettings::Load());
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
        isComplete = true;
    } catch (...) {
        logCurrentException("the benchmark");
    }
    engine.quit();
}

Routine WindowBench::measureStart() {
    co_await waitFrames(2);
    print("first_frame", Measures::unhinderedMilliseconds(), "ms");
    const PanelSplashScreen* title = nullptr;
    while (!title || !title->IsLoadComplete()) {
        co_await nextFrame();
        title = services.gameController.GetUIPanel<PanelSplashScreen>();
    }
    print("title_ready", Measures::unhinderedMilliseconds(), "ms");
}

Routine WindowBench::load(const std::string& save) {
    services.gameController.ChangeStateNoFade(GameStates::Main);
    services.gameManager.loadActionData(save, {}, [](const std::string& reason) { Log::error(reason); });
    while (services.gameManager.loadInProgress)
        co_await nextFrame();
}

Routine WindowBench::measureSaving() {
    double start = cpuMilliseconds();
    co_await load(idleSave);
    print("load", cpuMilliseconds() - start, "ms");

    services.gameManager.pause();
    co_await waitFrames(SETTLING_FRAMES);
    start = cpuMilliseconds();
    services.gameManager.AutoSave();
    while (services.dataStore.isBusy())
        co_await nextFrame();
    print("autosave", cpuMilliseconds() - start, "ms");
}

Routine WindowBench::measureDrawnFrames() {
    std::vector<double> costs;
    while (costs.size() < DRAWN_FRAMES) {
        // Whenever a message or a screen stops the work, it starts over.
        co_await load(busySave);
        co_await waitFrames(SETTLING_FRAMES);
        if (services.gameManager.isGamePaused())
            throw std::runtime_error("Nobody works in the busy save");
        RemoteControl::press(BARE_FLOOR);
        while (costs.size() < DRAWN_FRAMES && !services.gameManager.isGamePaused()) {
            const float swing = std::sin(static_cast<float>(costs.size()) * PAN_RADIANS_PER_FRAME);
            RemoteControl::move(BARE_FLOOR + Vec2{PAN_REACH * swing, 0});
            co_await nextFrame();
            costs.push_back(frameCosts.back());
        }
        RemoteControl::release(BARE_FLOOR);
    }
    std::ranges::sort(costs);
    print("drawn_frame_median", costs[costs.size() / 2], "ms");
    print("drawn_frame_p99", costs[costs.size() * 99 / 100], "ms");
}

/// By the frame, since a busy machine runs fewer of them than the game asks for.
Routine WindowBench::measurePause() {
    co_await load(busySave);
    services.gameManager.pause();
    co_await waitReal(PAUSE_SECONDS);
    const double start = cpuMilliseconds();
    co_await waitFrames(static_cast<int>(PAUSE_SECONDS * engine.targetFrameRate));
    print("paused_cpu", (cpuMilliseconds() - start) / (PAUSE_SECONDS * 1000) * 100, "%");
}

void WindowBench::openByCommand(std::string_view tag) {
    services.gameManager.uiSettings.selectedChar = services.company().staff.front()->id;
    services.gameManager.ScheduleCompanyNotification(std::make_shared<Notification>(std::string(tag)));
    services.gameManager.showPendingNotifications();
}

Routine WindowBench::measureScreens() {
    std::vector<std::function<void()>> ways{
        [this] { services.gameManager.transitionToState(GameManagerState::CreateGame); },
        [this] { services.ui.showStaffList(); },
        [this] { services.gameController.ChangeStateNoFade(GameStates::GameHistory, GameHistoryEnterParams{}); },
        [this] { services.gameController.ChangeStateNoFade(GameStates::MainMenu); },
    };
    for (const std::string_view tag :
         {Notification::tagResearch, Notification::tagTraining, Notification::tagCreateEngine,
          Notification::tagDevelopConsole, Notification::tagFindContractWork, Notification::tagStreamersList})
        ways.emplace_back([this, tag] { openByCommand(tag); });

    double slowest = 0;
    for (const auto& open : ways) {
        co_await load(idleSave);
        co_await waitFrames(SETTLING_FRAMES);
        frameCosts.clear();
        open();
        co_await waitFrames(SETTLING_FRAMES);
        const double cost = std::ranges::max(frameCosts);
        Log::info(fmt::format("Opening {} took {:.0f} ms", services.gameController.currentScreen(), cost));
        slowest = std::max(slowest, cost);
    }
    print("screen_open_max", slowest, "ms");
}

} // namespace bwk
