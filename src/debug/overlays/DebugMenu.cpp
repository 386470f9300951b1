/*
 * Draws the debug menu row by row and runs a button's action as soon as its call returns true.
 * Control enters through draw, which shows the optional save and reload strip and then stops
 * unless the debug UI is enabled. The rows change the running game directly through the shared
 * services. What must last between draws, such as the page of test saves or the speech text, is
 * kept in the menu itself.
 */
#include "debug/overlays/DebugMenu.h"

#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "debug/overlays/ImmediateGui.h"
#include "engine/canvas/Canvas.h"
#include "engine/core/Log.h"
#include "engine/system/Assets.h"
#include "engine/system/Desktop.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/RandomTools.h"
#include "office/VisualsManager.h"
#include "persistence/DataStore.h"
#include "screens/main/commands/PanelMain.h"
#include "screens/main/hud/PanelGameEvents.h"
#include "shell/GameController.h"
#include "shell/Sound.h"
#include "shell/services/ISocialManager.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "ui/UI.h"

#include <numeric>

namespace bwk {
namespace {

using BWKExtensions::format;

constexpr Vec2 TALL = ImmediateGui::TALL;
constexpr Vec2 SQUARE{60, 60};
constexpr int FIRST_SAVE_PAGE = 4;
constexpr int LAST_SAVE_PAGE = 7;
constexpr int LARGEST_TRAINING_GAIN = 20;
constexpr float SECONDS_BEFORE_SAYING = 3;

/// Picked with the company's own generator, as the rules would.
Character& pickStaff(Company& company) {
    // The caller gets a reference, so an empty staff list has to throw; draw catches and logs it.
    if (company.staff.empty())
        throw std::runtime_error("The company has no staff");
    return *BWKExtensions::pickRandom(company.staff, company);
}

// Does nothing without a company or staff, which matters for the delayed call from drawSpeech, as
// the game may have changed in the meantime. Unlike in pickStaff, the company is not passed to the
// random pick.
void haveSomeoneSay(PresentationServices& services, const std::string& text) {
    const auto& company = services.gameManager.company;
    if (company && !company->staff.empty())
        services.office.figureOf(*RandomTools::GetRandomElement(company->staff))
            .saySomething(text, services.gameConfig.GetSpeechBubbleDurationMiliSeconds());
}

bool isOfficeCovered(const PresentationServices& services) {
    const GameController& controller = services.gameController;
    return controller.panelInRole<INotificationDialog>().IsNotificationVisible() ||
           controller.panelInRole<ITutorialOverlay>().panel().IsVisible() || services.ui.isTransitionVisible();
}

template <class Enumeration>
std::string_view nameOf(Enumeration value) {
    // The value itself is the index, so the names must follow the enumeration's order, from zero
    // and without gaps.
    return jsonEnumNames(value)[static_cast<std::size_t>(value)];
}

} // namespace

void DebugMenu::draw(ImmediateGui& gui, PanelMain& panel) {
    const Vec2 screen = Canvas::current().size();
    // Drawn before the check below, so the strip can stay on screen when the menu is closed.
    if (debugShowPermanentDebugMenu && !isOfficeCovered(services))
        drawSaveReload(gui.area("saveReloadStrip", {0, 150, screen.x, screen.y - 150}), panel);
    if (!services.gameController.IsDebugUIEnabled)
        return;

    panel.CloseContextMenuIfOpen();
    ImmediateGui& menu = gui.area("debugMenu", {300, 0, 800, screen.y});
    try {
        // The list sets the order in which the rows are drawn. They share one try, so if drawFlags
        // throws for lack of staff, the rows from drawTestSaves on are left out of that draw.
        for (const auto drawRow :
             {&DebugMenu::drawTimeModifiers, &DebugMenu::drawFlags, &DebugMenu::drawTestSaves, &DebugMenu::drawReports,
              &DebugMenu::drawResearch, &DebugMenu::drawOffice, &DebugMenu::drawSwitches, &DebugMenu::drawClipboard,
              &DebugMenu::drawClose, &DebugMenu::drawSpeech})
            (this->*drawRow)(menu.row());
    } catch (const std::exception& error) {
        Log::error(std::string("Exception caught while using the debug-menu. Exception: ") + error.what());
    }
}

void DebugMenu::drawSaveReload(ImmediateGui& strip, PanelMain& panel) {
    // The button comes first in the condition because calling it is what draws it. With the lock
    // tested first, it would vanish while the main menu button is locked.
    if (!strip.button("SaveReload", {100, 60}) || services.gameController.GetIsMainMenuButtonLocked() ||
        !services.gameManager.company)
        return;
    // This runs later, when the panel may be gone, so the panel is held by a Handle and tested.
    // The camera is captured by reference and must still exist by then.
    const auto clearView = [&camera = services.visualsManager.gameCamera, main = Handle(panel)] {
        if (main)
            main->CloseContextMenuIfOpen();
        camera.SetIsBlurEnabled(false);
    };
    services.gameManager.testSaveLoad(
        [&controller = services.gameController, clearView] { controller.InvokeDelayedByOneFrame(clearView); });
}

void DebugMenu::drawTimeModifiers(ImmediateGui& row) {
    row.label("Time Modifier:");
    for (const auto& [caption, factor] : {std::pair{"x10 ", 10}, {"x20 ", 20}, {"x50 ", 50}, {"x200", 200}})
        if (row.button(caption, TALL))
            fastForward.timeModifier = factor;
}

void DebugMenu::drawFlags(ImmediateGui& row) {
    if (row.button("Research Flags", TALL)) {
        services.company().flags.contractsEnabled = true;
        services.company().flags.publishersEnabled = true;
    }
    if (row.button("Expert", TALL)) {
        // These are two separate picks, so the specialisms may go to one person or to two.
        pickStaff(services.company()).flags.designSpecialist = true;
        pickStaff(services.company()).flags.technologySpecialist = true;
    }
}

void DebugMenu::drawTestSaves(ImmediateGui& row) {
    // The page stays within 4 to 7: going back from 4 gives max(4, 3), which is 4 again.
    if (row.button("<", SQUARE))
        debugSaveDataPage = std::max(FIRST_SAVE_PAGE, debugSaveDataPage - 1);
    if (row.button(">", SQUARE))
        debugSaveDataPage = std::min(LAST_SAVE_PAGE, debugSaveDataPage + 1);

    // Only files of the current page get a button, captioned without prefix and extension. On page
    // 4 the prefix has 12 characters, so "save_data_4_early.txt", with ".txt" at 17, gives the 5
    // characters "early".
    const std::string prefix = format("save_data_{0}_", debugSaveDataPage);
    for (const std::string& file : services.gameConfig.saveGamePaths) {
        if (file.starts_with(prefix) &&
            row.button(file.substr(prefix.size(), file.rfind(".txt") - prefix.size()), TALL))
            loadTestSave(file);
    }
}

void DebugMenu::loadTestSave(const std::string& file) {
    // Both callbacks are empty, so the menu itself reports only a save that could not be read, not
    // how loading went.
    if (const std::optional<std::string> save = Assets::tryRead("save_games/" + file))
        services.gameManager.loadActionData(*save, [] {}, [](const std::string&) {});
    else
        Log::error("saveAsset == null");
}

void DebugMenu::drawReports(ImmediateGui& row) {
    if (row.button("sound.click", TALL))
        services.sound.click();
    if (row.button("debug main commands", TALL))
        writeIdleReport();
}

void DebugMenu::writeIdleReport() {
    const GameManager& manager = services.gameManager;
    const std::vector<CharacterPtr>& staff = services.company().staff;
    const auto idleCount = std::ranges::count(staff, CharacterState::Idle, &Character::state);
    GameController& console = services.gameController;
    // True only when the manager is idle, no engine is in development and at least one person is
    // idle; three busy people give false. The lines after it log each part separately, to show
    // which one made it false.
    console.LogInMemoryConsole(
        format("isIdleMenu: {0}", manager.IsIdle() && !manager.currentEngineDev && idleCount > 0));
    console.LogInMemoryConsole(
        format("GameManager.isIdle(): {0}, state: {1}", manager.IsIdle(), nameOf(manager.state)));
    console.LogInMemoryConsole("GameManager.currentEngineDev: " +
                               (manager.currentEngineDev ? manager.currentEngineDev->name : ""));
    console.LogInMemoryConsole(format("idle staff count: {0}", idleCount));
    for (const CharacterPtr& person : staff)
        console.LogInMemoryConsole(format("staff.state: {0}, name: {1}", nameOf(person->state), person->name));
}

void DebugMenu::drawResearch(ImmediateGui& row) {
    if (row.button("Unlock rnd Research", TALL))
        services.company().availableResearch.push_back(RandomTools::GetRandomElement(services.research.getAllItems()));
    if (row.button("Res.Target Audience", TALL))
        services.company().researchCompleted.push_back(services.research.TargetAudience);
    if (row.button("Say Something", TALL))
        haveSomeoneSay(services, BWKExtensions::localize("patch complete"));
    if (row.button("Unload Fonts", TALL))
        Log::info("The fonts belong to the system, and stay loaded.");
}

void DebugMenu::drawOffice(ImmediateGui& row) {
    // The company is tested first, so its level is read only once there is one.
    if (services.gameManager.company && services.company().currentLevel == OfficeLevel::HEADQUARTERS)
        drawLabs(row);
    if (row.button("Boost UI", TALL)) {
        for (const CharacterPtr& person : services.company().staff)
            person->maxBoostLevel = Character::HIGHEST_BOOST_LEVEL;
        services.ui.repositionBoostOverlays();
    }
    if (row.button("Train", TALL))
        trainFounder();
    if (row.button("Debug SaveLoad", TALL))
        debugShowPermanentDebugMenu = !debugShowPermanentDebugMenu;
    drawHudSwitches(row);
}

void DebugMenu::drawLabs(ImmediateGui& row) {
    CompanyFlagsType& flags = services.company().flags;
    // Takes references to one lab's fields, so both buttons share the same steps. The flag and the
    // zeroed amounts are written first, so that the crew, the tutorial and the stage are handled
    // with the lab already unlocked.
    const auto open = [this](bool& isUnlocked, double& budget, double& costs, void (Tutorial::*announce)()) {
        isUnlocked = true;
        budget = costs = 0;
        services.office.refreshLabCrew();
        (services.tutorial.*announce)();
        services.office.loadStage();
    };
    if (row.button("Unlock R&D", TALL))
        open(flags.rndLabUnlocked, flags.rndBudget, flags.fractionalRndLabCosts, &Tutorial::rndLabReady);
    if (row.button("Unlock HW", TALL))
        open(flags.hwLabUnlocked, flags.hwBudget, flags.fractionalHwLabCosts, &Tutorial::hwLabReady);
}

void DebugMenu::trainFounder() {
    Company& company = services.company();
    const std::vector<std::string> skills{"t", "d", "s", "r"};
    // Filled with 1 to 20, so a gain is never zero. The skill and the gain are both picked with
    // the company passed in, as in pickStaff.
    std::vector<int> gains(LARGEST_TRAINING_GAIN);
    std::iota(gains.begin(), gains.end(), 1);

    UpdateFactorType update;
    update.t = BWKExtensions::pickRandom(skills, company);
    update.p = BWKExtensions::pickRandom(gains, company);
    // With no staff, at throws and draw logs the exception.
    company.staff.at(0)->applyTrainingUpdate(update);
}

void DebugMenu::drawHudSwitches(ImmediateGui& row) {
    auto* hud = services.gameController.GetUIPanel<PanelGameEvents>();
    // The button is called before hud is tested, so it is drawn even without that panel, and a
    // press then does nothing.
    if (row.button("Console", TALL) && hud)
        hud->SetIsDebugConsoleEnabled(!hud->IsDebugConsoleEnabled());
    if (row.button("New CashLog", TALL) && hud) {
        services.dataStore.DebugFetchCloudSaves();
        services.gameConfig.useCompactCashLog = !services.gameConfig.useCompactCashLog;
        hud->DebugUpdateCashLogType();
    }
}

void DebugMenu::drawSwitches(ImmediateGui& row) {
    if (row.button("Reset All Achievements", TALL))
        services.socialManager.ResetAchievements({});
    if (row.button("Toggle FPS Counter", TALL))
        isFPSCounterEnabled = !isFPSCounterEnabled;
    if (GameCamera& camera = services.visualsManager.gameCamera; row.button("Toggle Cam Pos", TALL))
        camera.SetIsGameFinishPosition(!camera.IsGameFinishPosition());
    if (row.button("Force Rate App", TALL))
        Log::info("There is no store here to rate the game in.");
}

void DebugMenu::drawClipboard(ImmediateGui& row) {
    if (row.button("Copy Save String to Clipboard", TALL))
        Desktop::setClipboardText(services.gameManager.GetCurrentGamePersistableDataString());
    if (row.button("Copy Pause Log to Clipboard", TALL))
        Desktop::setClipboardText(services.gameController.consoleInMemory);
    if (row.button("Mail Clipboard", TALL))
        Log::info("Paste the clipboard into a mail yourself.");
}

void DebugMenu::drawClose(ImmediateGui& row) {
    // This takes effect at the next draw; the speech row is still drawn in this one.
    if (row.button("Close Debug Menu", TALL))
        services.gameController.IsDebugUIEnabled = false;
}

void DebugMenu::drawSpeech(ImmediateGui& row) {
    row.textField(debugSpeechBubbleText, TALL);
    if (!row.button("Say", TALL))
        return;
    // The menu closes first and the speech waits three seconds, so the bubble appears with the
    // menu out of the way. The text is copied, so later typing does not change it, while the
    // services are captured by reference and must outlive the wait.
    services.gameController.IsDebugUIEnabled = false;
    services.gameController.InvokeDelayedBySecondsRealTime(
        [&game = services, text = debugSpeechBubbleText] { haveSomeoneSay(game, text); }, SECONDS_BEFORE_SAYING);
}

} // namespace bwk
