/*
 * Holds the table that gives each screen its main panel, frame rate and rule for the stats bar,
 * and carries out that rule on the shared displays. A state takes its name and rule from its row;
 * on entering, it applies the rule through the controller's panels, and on leaving, it brings back
 * what a joint hiding took away. The bar's offset is not undone on leaving, so it passes from
 * screen to screen until a rule changes it.
 */
#include "shell/states/ScreenState.h"

#include "foundation/Logger.h"
#include "framework/AbstractGameController.h"
#include "framework/panels/AbstractUIPanel.h"
#include "shell/PanelRoles.h"
#include "simulation/ports/GameStates.h"

namespace bwk {
namespace {

using enum FrameRate;
using enum StatsBarRule;

constexpr Logger logger{"bwk::ScreenState"};

// A row that ends at the frame rate gets `Keep`, so such a screen takes the bar as the one before
// left it. Two states may share a panel, as the licence focus stage and the development stage do.
constexpr ScreenDefinition SCREENS[] = {
    {GameStates::ContractWork, "PanelContractWork", High},
    {GameStates::CreateCustomEngine, "PanelCreateCustomEngine", High},
    {GameStates::CreateNewCompany, "PanelCreateNewCompany", Default},
    {GameStates::LicenseFocusStage, "PanelDevelopmentStage", Default},
    {GameStates::DevelopmentStage, "PanelDevelopmentStage", Default},
    {GameStates::DevelopNewGame, "PanelDevelopNewGame", Default, MakeRoomForCloseButton},
    {GameStates::FindStaff, "PanelFindStaff", Default},
    {GameStates::FireEmployee, "PanelFireEmployee", Default},
    {GameStates::GameComplete, "PanelGameComplete", High, HideWithGameStats},
    {GameStates::GameConvention, "PanelGameConvention", Default},
    {GameStates::WatchStream, "PanelWatchStream", Default},
    {GameStates::GameHistory, "PanelGameHistory", High, MakeRoomForCloseButton},
    {GameStates::HireStaff, "PanelHireStaff", High},
    {GameStates::Loading, "PanelLoading", Default},
    {GameStates::Main, "PanelMain", High, ReturnToCorner},
    {GameStates::MainMenu, "PanelMainMenu", Default},
    {GameStates::Research, "PanelResearch", High, MakeRoomForCloseButton},
    {GameStates::Reviews, "PanelReviews", High, Hide},
    {GameStates::Training, "PanelTraining", High, MakeRoomForCloseButton},
    {GameStates::WelcomeNewGame, "PanelWelcomeNewGame", Default},
    {GameStates::SplashScreen, "PanelSplashScreen", Default},
    {GameStates::Marketing, "PanelMarketing", High},
    {GameStates::Streamers, "PanelStreamers", High},
    {GameStates::StaffList, "PanelStaffList", High},
    {GameStates::GameConventionBooth, "PanelGameConventionBooth", High},
    {GameStates::Project, "PanelProject", High, MakeRoomForCloseButton},
    {GameStates::Console, "PanelConsole", High, MakeRoomForCloseButton},
    {GameStates::GameEnd, "PanelGameEnd", Default},
    {GameStates::Tutorial, "PanelTutorial", Default},
    {GameStates::Bankruptcy, "PanelBankruptcy", Default},
};

constexpr const char* OVERLAY_PANELS[] = {
    "PanelNotifications",     "PanelStats",         "PanelGameEvents",  "PanelGameStats",
    "PanelSideNotifications", "PanelSaveGamesView", "PanelPromptYesNo", "PanelAchievements"};

} // namespace

// The span points into a constant array that lasts for the whole run, so callers may keep it.
std::span<const ScreenDefinition> ScreenState::definitions() {
    return SCREENS;
}

std::span<const char* const> ScreenState::overlayPanels() {
    return OVERLAY_PANELS;
}

// No panel is looked up yet, just the controller stored. It is held by reference and must outlive
// the state.
ScreenState::ScreenState(const ScreenDefinition& definition, AbstractGameController& controller)
    : AbstractFSMState(std::string(definition.name)), statsBarRule(definition.statsBar), controller(controller) {}

void ScreenState::OnEnter(const std::any&) {
    if (StateName == GameStates::Loading)
        logger.ErrorDefault("GameStateLoading is not meant to be used anymore. The Loading graphics can be displayed "
                            "directly by setting the PanelLoading to IsVisible when needed.");
    switch (statsBarRule) {
        case Keep: break;
        // On the way from Main to Research the bar moves aside here; it stays there through `Keep`
        // screens until Main is entered again and its `ReturnToCorner` moves it back.
        case MakeRoomForCloseButton: statsBar().SetIsOffsetForCloseButton(true); break;
        case ReturnToCorner: statsBar().SetIsOffsetForCloseButton(false); break;
        case Hide: statsBar().panel().SetVisible(false); break;
        case HideWithGameStats: showStatusDisplays(false); break;
    }
}

void ScreenState::OnLeave() {
    if (statsBarRule == HideWithGameStats)
        showStatusDisplays(true);
}

ICompanyHud& ScreenState::statsBar() const {
    return controller.panelInRole<ICompanyHud>();
}

// Sets both displays together, so that entering with `false` and leaving with `true` stay a
// matching pair.
void ScreenState::showStatusDisplays(bool visible) const {
    controller.panelInRole<IProjectHud>().panel().SetVisible(visible);
    statsBar().panel().SetVisible(visible);
}

} // namespace bwk
