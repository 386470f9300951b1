/*
 * Runs the application around the simulation. Awake registers the screens and hooks into the
 * engine's events, and the loader's signal then starts the state machine and lets Update through.
 * The title screen later calls OnAppActivated, which loads knowledge, sets up sound and the game
 * manager, and ends in the caller's callback. From then on Update gives the simulation its turn
 * while the game has the focus, and otherwise adds up the time away. Losing focus, pausing and
 * quitting all meet in one saving path.
 */
#include "shell/GameController.h"

#include "catalogue/knowledge/Knowledge.h"
#include "config/GameConfig.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Input.h"
#include "engine/core/Engine.h"
#include "engine/scene/Scene.h"
#include "framework/scenes/MultiSceneController.h"
#include "framework/states/FSMSystem.h"
#include "persistence/AutoSaveService.h"
#include "platform/achievements/Achievements.h"
#include "shell/LoadAppData.h"
#include "shell/PanelRoles.h"
#include "shell/PresentationServices.h"
#include "shell/Sound.h"
#include "shell/resources/ResourceKeys.h"
#include "shell/resources/ResourceManager.h"
#include "shell/services/AutoCanvasScaler.h"
#include "shell/states/ScreenState.h"
#include "simulation/GameManager.h"

#include <algorithm>

namespace bwk {
namespace {

/// The seconds for which a developer holds the loading overlay to get the debug console.
constexpr float DEBUG_CONSOLE_HOLD = 4;

} // namespace

void GameController::Awake(std::string startupState, MultiSceneController& loader) {
    startupGameState = std::move(startupState);
    InitializeGameStates();
    AbstractGameController::Awake();
    loadingBar = Scene::current().find<LoadAppData>();
    lifetime.keep(loader.OnLoadingFinished.subscribe([this] {
        // Start comes before the flag, so no Update gets through until it has finished.
        Start();
        isSceneLoadFinished = true;
    }));
    followEngine();
    SetFrameRate(FrameRate::Default);
    startSigningIn();
    startLocalization();
}

void GameController::InitializeGameStates() {
    // Each screen becomes a state with a single panel of its own, whereas the overlays below are
    // added to every state and so need the states to exist first.
    for (const ScreenDefinition& screen : ScreenState::definitions())
        RegisterGameStateWithPanels(std::make_unique<ScreenState>(screen, *this), {screen.panel});
    for (const char* overlay : ScreenState::overlayPanels())
        AddPanelToAllStates(overlay);
}

void GameController::followEngine() {
    Engine& engine = Engine::current();
    lifetime.keep(engine.onUpdate.subscribe([this] { Update(); }));
    lifetime.keep(engine.onFocusChanged.subscribe([this](bool hasFocus) { OnApplicationFocus(hasFocus); }));
    lifetime.keep(engine.onPauseChanged.subscribe([this](bool paused) { OnApplicationPause(paused); }));
    // Quitting is treated like losing the focus, so settings are saved and the autosave is told on
    // that way out too.
    lifetime.keep(engine.onQuit.subscribe([this] { OnApplicationFocus(false); }));
    lifetime.keep(Canvas::current().onResized.subscribe(AutoCanvasScaler::CheckUIScale));
    // The subscription reports later changes of size, so the scale for the present size is set
    // here.
    AutoCanvasScaler::CheckUIScale();
}

void GameController::OnAppActivated(Callback resourcesReady) {
    // Subscribes before loading starts, so the event is caught even if it is raised inside the
    // call below.
    knowledgeLoading = services.knowledge.OnLoad.subscribe(
        [this, resourcesReady = std::move(resourcesReady)] { OnKnowledgeLoaded(resourcesReady); });
    services.knowledge.LoadPlayerKnowledge();
}

void GameController::OnKnowledgeLoaded(const Callback& resourcesReady) {
    // Each activation is answered once: a later load of knowledge must not set up sound and game
    // manager again.
    knowledgeLoading.reset();
    services.sound.init();
    services.gameManager.init();
    // From here on each change of state sets the frame rate. Screens entered earlier keep the
    // default that Awake has set.
    stateChanges =
        FsmSystem()->OnStateEnter.subscribe([this](const std::string& name) { FsmSystemOnStateEnter(name); });
    isKnowledgeLoaded = true;
    // No keys are asked for by name here; the title screen's callback is handed on to run when the
    // resource manager is done.
    services.resourceManager.ensureResources({}, resourcesReady);
}

void GameController::HideLoadingBar() {
    if (loadingBar)
        loadingBar->setActive(false);
}

void GameController::Update() {
    // The frames that run after quitting are only there to finish the last save.
    if (!isSceneLoadFinished || Engine::current().hasQuit())
        return;
    AbstractGameController::Update();
    if (!services.gameConfig.isRelease && panelInRole<ILoadingOverlay>().panel().IsVisible())
        watchForDebugConsoleGesture();
    // The engine's time scale cannot tell, because others set it too.
    const Engine& engine = Engine::current();
    // A frame either feeds the simulation or counts as time away, never both, which lets
    // realTimeMilliseconds leave out the time the game stood still.
    if (engine.isFocused() && !engine.isPaused())
        services.gameManager.drawLoop();
    else
        secondsAway += engine.realDeltaTime();
}

void GameController::watchForDebugConsoleGesture() {
    // Lifting the finger starts the count again: two touches of three seconds do not add up to the
    // four that are needed.
    touchDownTime = Input::current().isTouching() ? touchDownTime + Engine::current().deltaTime() : 0;
    if (touchDownTime <= DEBUG_CONSOLE_HOLD)
        return;
    // Hiding the overlay also ends the gesture, since Update watches for it only while the overlay
    // is visible.
    panelInRole<ILoadingOverlay>().panel().SetVisible(false);
    panelInRole<IEventsHud>().SetIsDebugConsoleEnabled(true);
}

void GameController::SetFrameRate(FrameRate rate) {
    const GameConfig& config = services.gameConfig;
    frameRate = rate;
    Engine::current().targetFrameRate =
        rate == FrameRate::High ? config.targetFrameRateHigh : config.targetFrameRateDefault;
}

void GameController::FsmSystemOnStateEnter(const std::string& stateName) {
    const auto screens = ScreenState::definitions();
    // The search result is used unchecked, so every state that can be entered must have its name
    // among the screen definitions.
    SetFrameRate(std::ranges::find(screens, stateName, &ScreenDefinition::name)->frameRate);
}

void GameController::OnApplicationFocus(bool hasFocus) {
    services.achievements.OnApplicationFocus(hasFocus);
    // The two events point in opposite directions: having the focus means staying, being paused
    // means leaving. Hence the negation here and none for the pause.
    saveOnLeaving(!hasFocus);
}

void GameController::OnApplicationPause(bool paused) {
    services.achievements.OnApplicationPause(paused);
    saveOnLeaving(paused);
}

// Settings are written on leaving alone, but the autosave hears of both directions. A pause
// reaches it as a loss of focus, and the two events may follow each other, so one departure can
// save settings twice.
void GameController::saveOnLeaving(bool isLeaving) {
    if (isLeaving)
        services.gameManager.SaveSettings();
    services.autoSave.OnApplicationFocus(!isLeaving);
}

std::string GameController::currentScreen() const {
    // Empty as long as there is no state machine, so the rules may ask at any time.
    return FsmSystem() ? FsmSystem()->CurrentStateName() : std::string();
}

double GameController::realTimeMilliseconds() const {
    // With the engine's clock at 100 seconds and 30 of them spent away, this gives 70000.
    return (Engine::current().realTime() - secondsAway) * 1000;
}

void GameController::invokeAtEndOfFrame(Callback action) {
    StartCoroutine(callAfter(endOfFrame(), std::move(action)));
}

void GameController::invokeAfterSeconds(Callback action, double seconds) {
    // The delay is narrowed to float, which is precise enough for short waits but not for exact
    // long ones.
    InvokeDelayedBySeconds(std::move(action), static_cast<float>(seconds));
}

void GameController::loadOfficeResources(int level, Callback onReady) {
    std::vector<int> otherLevels;
    // Both ends are included, so every level except the wanted one is collected.
    for (int other = ResourceKeys::FIRST_LEVEL; other <= ResourceKeys::LAST_LEVEL; ++other) {
        if (other != level)
            otherLevels.push_back(other);
    }
    ResourceManager& resources = services.resourceManager;
    // The other offices are released before the new one is requested, so that two need not be held
    // at once.
    resources.removeResources(ResourceKeys::getLevelResources(otherLevels));

    // A save is often loaded into the very office that is showing. The callback still must not come inside this call.
    ResourceManager::Keys missing = ResourceKeys::getLevelResources({level});
    // Leaves just what still has to be loaded. If nothing is left, the callback waits one frame;
    // otherwise the resource manager gets the remaining keys along with it.
    std::erase_if(missing, [&resources](const std::string& key) { return resources.IsLoaded(key); });
    if (missing.empty())
        InvokeDelayedByFrames(std::move(onReady), 1);
    else
        resources.ensureResources(std::move(missing), std::move(onReady));
}

} // namespace bwk
