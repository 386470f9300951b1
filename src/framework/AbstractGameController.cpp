/*
 * Ties the screen states, their panels and the state machine together. The derived controller
 * registers states with the class names of their panels; `Start` then looks up the panels in the
 * loaded scenes, hands them to the states and creates the machine from those states. The
 * controller owns the states, while the machine works with plain pointers to them. Delayed calls
 * are routines in one group, either started after a fixed wait or repeated tests of a condition.
 * Language and screenshots stand apart from this path.
 */
#include "framework/AbstractGameController.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Input.h"
#include "engine/core/Engine.h"
#include "engine/system/Files.h"
#include "engine/system/Unicode.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "framework/LabelLocalization.h"
#include "framework/panels/AbstractUIPanel.h"
#include "framework/states/AbstractFSMState.h"
#include "framework/states/FSMSystem.h"
#include "framework/utilities/BuildInfo.h"
#include "framework/utilities/ClassName.h"

#include <fmt/format.h>

#include <algorithm>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::AbstractGameController"};

constexpr char DEFAULT_FADE_GROUP_NAME[] = "default";
/// The object on the canvas that holds the screens.
constexpr char UI_ROOT[] = "panels";
constexpr std::size_t LANGUAGE_CODE_LENGTH = 2;

/// Ten-millionths of a second since the start of 1601, which name a screenshot.
std::int64_t fileTime(Clock::WallTime time) {
    using Ticks = std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>;
    constexpr std::chrono::seconds FROM_1601_TO_1970{11'644'473'600};
    // Adding seconds to ticks gives ticks, since the sum takes the finer unit. The start of 1970
    // comes out as 116444736000000000.
    return (std::chrono::duration_cast<Ticks>(time.time_since_epoch()) + FROM_1601_TO_1970).count();
}

// The parameters are taken by value because they must live in the routine across its waits;
// references could dangle. An empty condition counts as met.
Routine callWhen(std::function<bool()> condition, float interval, std::function<void()> callback) {
    while (condition && !condition())
        co_await waitReal(interval);
    CommonExtensions::InvokeSafe(callback);
}

} // namespace

AbstractGameController::AbstractGameController() : labels(std::make_unique<LabelLocalization>()) {}

// Defined here because the header only declares the types behind its `unique_ptr` members, and
// deleting them needs the full types.
AbstractGameController::~AbstractGameController() = default;

FSMSystem* AbstractGameController::FsmSystem() const {
    return fsmSystem.get();
}

// Fails loudly before `Start` has made the machine, since there is nothing yet that could remember
// the request.
void AbstractGameController::ChangeStateNoFade(const std::string& stateName, std::any onEnterParams) {
    if (!fsmSystem)
        throw std::logic_error("There are no screens yet to change to " + stateName);
    fsmSystem->ChangeStateNoFade(stateName, std::move(onEnterParams));
}

// The first panel with that class name wins. Before `Start` the list is empty, so the answer is
// null.
AbstractUIPanel* AbstractGameController::GetUIPanel(std::string_view className) const {
    const auto found = std::ranges::find(allPanels, className, &AbstractUIPanel::ClassName);
    return found == allPanels.end() ? nullptr : *found;
}

AbstractUIPanel* AbstractGameController::panelOfType(const std::type_info& type) const {
    return AbstractUIPanel::firstOfType(allPanels, type);
}

// Must throw on every path: `requirePanel` has no return after calling this, and `panelInRole`
// would go on to use a null pointer.
void AbstractGameController::failForLackOf(const std::type_info& type) {
    throw SceneError(fmt::format("There is no {} among the loaded panels", className(type)));
}

// Zero or fewer frames run the callback before this returns, so a caller must have its own state
// in order first. The two variants in seconds behave alike.
void AbstractGameController::InvokeDelayedByFrames(Callback callback, int frames) {
    if (frames > 0)
        invokeAfter(waitFrames(frames), std::move(callback));
    else
        CommonExtensions::InvokeSafe(callback);
}

void AbstractGameController::InvokeDelayedBySeconds(Callback callback, float seconds) {
    if (seconds > 0)
        invokeAfter(waitScaled(seconds), std::move(callback));
    else
        CommonExtensions::InvokeSafe(callback);
}

void AbstractGameController::InvokeDelayedBySecondsRealTime(Callback callback, float seconds) {
    if (seconds > 0)
        invokeAfter(waitReal(seconds), std::move(callback));
    else
        CommonExtensions::InvokeSafe(callback);
}

void AbstractGameController::InvokeDelayedByCondition(Callback callback, std::function<bool()> condition,
                                                      float conditionCheckInterval) {
    routines.start(callWhen(std::move(condition), conditionCheckInterval, std::move(callback)));
}

// The callback moves into the lambda, which keeps it alive until the wait is over.
void AbstractGameController::invokeAfter(Wait wait, Callback callback) {
    routines.start(
        callAfter(std::move(wait), [callback = std::move(callback)] { CommonExtensions::InvokeSafe(callback); }));
}

void AbstractGameController::SetLanguage(const std::string& language) {
    logger.InfoServices("Setting language: " + language);
    // Counts bytes and does not check that the language exists: "d" falls back to English, while
    // "de-AT" becomes "de-at".
    if (language.size() < LANGUAGE_CODE_LENGTH) {
        logger.ErrorServices("Using fallback language, given one is invalid: " + language);
        locale = "en-US";
    } else {
        locale = Unicode::toLower(language);
    }
    labels->InitializeLoca(locale);
}

BuildInfo& AbstractGameController::GetBuildInfo() {
    if (BuildInfo* build = BuildInfo::Instance())
        return *build;
    logger.WarnServices("BuildInfo not found, creating an empty one");
    // Hangs the empty record on a new canvas object, so the caller gets a usable reference either
    // way.
    return Scene::current().canvas().createChild("build_info").add<BuildInfo>();
}

AbstractFSMState& AbstractGameController::RegisterGameStateWithPanels(std::unique_ptr<AbstractFSMState> state,
                                                                      const std::vector<std::string>& panelTypes) {
    // Adds to the names that the state may have brought along. The returned reference stays valid
    // while more states are registered, because the vector holds pointers and not the states
    // themselves.
    state->PanelTypes.insert(state->PanelTypes.end(), panelTypes.begin(), panelTypes.end());
    return *gameStates.emplace_back(std::move(state));
}

void AbstractGameController::AddPanelToAllStates(const std::string& panelType) {
    for (const auto& state : gameStates)
        AddPanelToState(*state, panelType);
}

void AbstractGameController::AddPanelToState(AbstractFSMState& gameState, const std::string& panelType) {
    // Notes only the name. `InitializeGameStatePanels` turns names into panels, so one added after
    // that has no effect on the state's panels.
    gameState.PanelTypes.push_back(panelType);
}

// Sets up English labels so that there is a language before `SetLanguage` is called.
void AbstractGameController::Awake() {
    logger.InfoServices("Initializing game controller...");
    locale = "en-us";
    labels->InitializeLoca(locale);
    activateDisabledChildren();
}

void AbstractGameController::Start() {
    // Comes before the machine is created, so that the startup state already has its panels.
    InitializeGameStatePanels();
    reportDuplicateStates();
    logger.InfoServices("Starting up with " + StartupGameState());

    // The machine gets borrowed pointers in the order of registration; `gameStates` must keep the
    // states alive for as long as it runs.
    std::vector<AbstractFSMState*> states;
    for (const auto& state : gameStates)
        states.push_back(state.get());
    fsmSystem = FSMSystem::CreateFSM("game", std::move(states), StartupGameState());
    if (fsmSystem)
        fsmSystem->DefaultFadeGroupName = DEFAULT_FADE_GROUP_NAME;
}

void AbstractGameController::Update() {
    if (isScreenshotEnabled && Input::current().keyPressed(screenshotKey))
        saveScreenshot();
}

// Fills `allPanels` first, because `GetUIPanel` searches it. A name without a panel is logged and
// skipped, and the state keeps the others. The lists only grow here, so a second run would enter
// each panel twice.
void AbstractGameController::InitializeGameStatePanels() {
    allPanels = Scene::current().findAll<AbstractUIPanel>();
    for (const auto& state : gameStates) {
        for (const std::string& panelType : state->PanelTypes) {
            if (AbstractUIPanel* panel = GetUIPanel(panelType))
                state->MultiPanelDeclarations.push_back(panel);
            else
                logger.ErrorDefault(fmt::format("Failed to find panel of type {} in allPanels. GameState: {}",
                                                panelType, state->StateName));
        }
    }
}

void AbstractGameController::reportDuplicateStates() const {
    for (const auto& state : gameStates) {
        // Each state is counted against all, itself included, so two that share a name produce two
        // messages. Startup goes on regardless.
        if (std::ranges::count(gameStates, state->StateName, &AbstractFSMState::StateName) > 1)
            logger.ErrorDefault("More than 1 state found using the same StateName: " + state->StateName);
    }
}

/// What an author has left switched off. The panels come later, and are shown by their states.
void AbstractGameController::activateDisabledChildren() {
    const SceneObject* root = Scene::current().canvas().tryFind(UI_ROOT);
    if (!root)
        return;
    // Looks at the direct children only; what is switched off deeper down stays so.
    for (SceneObject* child : root->children()) {
        if (child->isActiveInHierarchy())
            continue;
        logger.InfoDefault("Activating disabled UI child '" + child->name() + "'");
        child->setActive(true);
    }
}

// Writes to the chosen folder, or to the data folder if none is set. A failed write is only
// logged, so the game carries on.
void AbstractGameController::saveScreenshot() const {
    const std::string folder = screenshotPath.empty() ? Files::dataFolder() : screenshotPath;
    const std::string file = fmt::format("{}/{}.png", folder, fileTime(Engine::current().wallTime()));
    if (!Canvas::current().savePicture(file, screenshotSuperSize))
        logger.ErrorDefault("Could not write the screenshot " + file);
}

} // namespace bwk
