/*
 * Uses the debug overlays on the screens where they appear: over the office, on the title and
 * founding screens, during development and reviews, and beside the save view. Player helpers carry
 * the game from screen to screen, and in many steps the overlays are shown for a single press and
 * hidden again. Setting IsDebugUIEnabled takes effect as the app advances; buttons are then found
 * by text or name. Results are read from the company, the scene or the log.
 */
#include "debug/overlays/DebugOverlays.h"

#include "config/GameConfig.h"
#include "debug/overlays/DebugICloudSync.h"
#include "persistence/DataStore.h"
#include "screens/main/cards/WidgetGameSalesContainer.h"
#include "screens/menus/saves/PanelSaveGamesView.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "support/ExpectedError.h"
#include "support/GameApplication.h"
#include "support/LogCapture.h"
#include "support/player/Concept.h"
#include "support/player/Menus.h"
#include "support/player/Messages.h"
#include "support/player/Office.h"
#include "support/player/Stages.h"
#include "ui/UI.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using namespace testing;

class DebugOverlaysTest : public Test {
protected:
    // The short advance is needed after the flag changes, as the overlays appear and vanish while
    // the app runs.
    void showOverlays(bool show = true) {
        controller.IsDebugUIEnabled = show;
        app.advance(0.1);
    }
    // Jumps straight to a company in the idle state. The test of the start screens does without
    // it, since it plays through the founding.
    void found() {
        app.foundCompany().slot = "1";
        manager.transitionToState(GameManagerState::Idle);
    }
    /// Shows the overlays for one press.
    void pressOnce(const char* button, const char* picture) {
        showOverlays();
        app.screenshot(picture);
        app.tap(app.findText(button));
        showOverlays(false);
    }
    Company& company() const { return *manager.company; }

    // Declared before the two references below, which are bound to its services.
    GameApplication app;
    GameController& controller = app.services.gameController;
    GameManager& manager = app.services.gameManager;
};

TEST_F(DebugOverlaysTest, TheMenuFitsAndItsButtonsActOnce) {
    found();
    manager.playerPause = true;
    showOverlays();
    EXPECT_FALSE(app.isShown("Unlock R&D"));
    company().currentLevel = 4;
    app.advance(0.1);
    app.screenshot("debug_menu");
    // Sizes are current only after a relayout. Ten rows of exactly 60 show that none has been
    // squeezed.
    app.scene().canvas().relayout();
    EXPECT_THAT(app.find("debugMenu").children(), SizeIs(10));
    for (const SceneObject* row : app.find("debugMenu").children())
        EXPECT_EQ(row->size().y, 60);

    const std::size_t researched = company().researchCompleted.size();
    app.tap("Res.Target Audience");
    // Draws once more right after the press. The count may rise by one only, so a press must not
    // be acted on again by the next drawing.
    app.panel<DebugOverlays>().draw();
    EXPECT_EQ(company().researchCompleted.size(), researched + 1);

    // One of the buttons below, the one for achievements, answers with this report.
    const ExpectedError noReset("ResetAchievements not implemented");
    for (const char* button : {"x200", "Research Flags", "Expert", "sound.click", "debug main commands",
                               "Unlock rnd Research", "Say Something", "Boost UI", "Train", "Console", "New CashLog",
                               "Reset All Achievements", "Toggle FPS Counter", "Toggle Cam Pos",
                               "Copy Save String to Clipboard", "Add Debug Sales Widget", "Pulsate Hype", "Unlock HW"})
        app.tap(button);
    app.advance(1);
    app.screenshot("debug_menu_used");
    const Character& founder = *company().staff[0];
    EXPECT_TRUE(company().flags.publishersEnabled && company().flags.hwLabUnlocked);
    EXPECT_TRUE(founder.flags.designSpecialist && founder.flags.technologySpecialist);
    EXPECT_EQ(founder.maxBoostLevel, 3);
    // The state printed is the one that found() set.
    EXPECT_THAT(controller.consoleInMemory, HasSubstr("isIdleMenu: True\nGameManager.isIdle(): True, state: Idle\n"));
    EXPECT_EQ(app.panel<WidgetGameSalesContainer>().SalesWidgetsCount(), 1);
}

TEST_F(DebugOverlaysTest, TestSavesGoByPageAndErrorsAreLogged) {
    found();
    // The numbers 6 and 4 in the names put the saves on different pages, so paging back hides the
    // one and shows the other.
    app.services.gameConfig.saveGamePaths = {"save_data_6_late.txt", "save_data_4_early.txt"};
    showOverlays();
    // No such asset exists, so tapping the save is reported and the game stays as it is.
    const ExpectedError missing("saveAsset == null");
    app.tap("late");
    for (int press = 0; press < 3; ++press)
        app.tap("<");
    EXPECT_FALSE(app.isShown("late"));
    EXPECT_TRUE(app.isShown("early"));

    manager.playerPause = true;
    // Without staff the button has nobody to act on and throws inside the menu. The menu must
    // catch this, log it and stay open. The staff return before the next frame, so the rest of the
    // game does not run without them.
    const std::vector<CharacterPtr> staff = std::exchange(company().staff, {});
    const ExpectedError nobody("Exception caught while using the debug-menu");
    app.tap("Expert");
    company().staff = staff;
    app.frame();
    EXPECT_TRUE(app.isShown("Close Debug Menu"));
}

TEST_F(DebugOverlaysTest, SayingClosesTheMenuAndTheStripStays) {
    found();
    showOverlays();
    app.tap("Debug SaveLoad");
    // A tap right of the centre puts the caret behind the sentence. The two marks typed join the
    // one already there, giving three.
    app.tapAt(app.find("debugMenu/textField").canvasRect().center() + Vec2{100, 0});
    app.type("!!");
    app.tap("Say");
    // The words are due between 2.5 and 4 seconds after the press: findText throws at the first
    // check and succeeds at the second.
    app.advance(2.5);
    EXPECT_FALSE(app.isShown("debugMenu"));
    EXPECT_THROW(app.findText("This game will be awesome!!!"), std::exception);
    app.advance(1.5);
    EXPECT_NO_THROW(app.findText("This game will be awesome!!!"));

    // Holding the old company keeps it alive, so its address cannot be reused and the comparison
    // below is reliable.
    const std::shared_ptr<Company> before = manager.company;
    app.tap("SaveReload");
    app.advance(3);
    EXPECT_NE(manager.company, before);
}

TEST_F(DebugOverlaysTest, StartScreens) {
    pressOnce("SocialManager Authenticate", "debug_title");
    Player::awaitTitle(app);
    Player::tapTitle(app);
    Player::readWelcome(app);
    // Pressed on the screen that follows the welcome; the choice lands in the stored settings as
    // "never".
    pressOnce("Disabled", "debug_tutorials");
    EXPECT_EQ(app.services.dataStore.settings.tutorialMode, "never");
    pressOnce("Female", "debug_new_company");
    EXPECT_TRUE(app.find("toggleFemale").get<bool>("selected"));
}

TEST_F(DebugOverlaysTest, DevelopmentScreens) {
    found();
    app.advance(0.5);
    ASSERT_TRUE(Player::giveCommand(app, "icon_game_new"));
    ASSERT_TRUE(app.advanceToScreen(GameStates::DevelopNewGame));
    app.advance(0.5);
    // The same button switches back and forth. After the second press three platforms are offered,
    // after the third just one.
    pressOnce("Toggle Early/End", "debug_concept");
    pressOnce("Toggle Early/End", "debug_concept_early");
    EXPECT_THAT(app.findAll("buttonPlatform"), SizeIs(3));
    pressOnce("Toggle Early/End", "debug_concept_late");
    EXPECT_THAT(app.findAll("buttonPlatform"), SizeIs(1));
    Player::designGame(app);

    // Reads waiting messages at each check, so none can hold up the game; the comma discards that
    // result and returns the condition. A failed wait ends just this lambda, not the test.
    const auto playUntil = [this](auto isReached) {
        ASSERT_TRUE(app.advanceUntil([&] { return Player::readMessages(app), isReached(); }, 200));
    };
    for (int stage = 0; stage < 3; ++stage) {
        playUntil([this] { return app.screen() == GameStates::DevelopmentStage; });
        // After the reset the stage must still be in a state that can be confirmed, or the next
        // stage never comes.
        pressOnce("Reset()", "debug_stage");
        Player::confirmStage(app);
    }
    playUntil([this] { return Player::canFinishGame(app); });
    Player::finishGame(app);

    ASSERT_TRUE(app.advanceToScreen(GameStates::GameComplete));
    Player::watchGameComplete(app);
    pressOnce("Reset", "debug_game_complete");
    // The reset takes the screen back to before the experience was shown, yet the game can still
    // be released from it.
    EXPECT_FALSE(app.isShown("experience"));
    Player::releaseFinishedGame(app);

    playUntil([this] { return app.screen() == GameStates::Reviews; });
    // The reviews appear over time. Waiting for the confirm button first makes its absence after
    // the reset meaningful, and reading them afterwards shows that they play again.
    ASSERT_TRUE(app.advanceUntil([this] { return app.isShown("PanelReviews/buttonConfirm"); }, 60));
    pressOnce("Reset", "debug_reviews");
    EXPECT_FALSE(app.isShown("PanelReviews/buttonConfirm"));
    Player::readReviews(app);
}

TEST_F(DebugOverlaysTest, SaveViewAndWebService) {
    found();
    // A manual save and an autosave together give the view more than one slot to load.
    manager.saveActualGame();
    manager.AutoSave();
    app.advance(1);
    auto& view = app.panel<PanelSaveGamesView>();
    view.showLoadView(manager.GetSaveGames());
    BwkWebservice& webservice = view.shareGameController.bwkWebservice;
    webservice.enableDebugUI = true;
    app.advance(0.5);

    // No sharing service is set up, so every request fails.
    const ExpectedError refused("");
    app.tap("Load Shared");
    app.tap("Upload Share");
    app.advance(0.5);
    app.screenshot("debug_web_service");
    EXPECT_THAT(app.textOf("corner"), HasSubstr(webservice.debugOutputUpload));
    webservice.enableDebugUI = false;
    // Counted beforehand because earlier requests have failed as well; only a rise shows that this
    // press sent one.
    const int failures = refused.count();
    pressOnce("Load From Share Code", "debug_save_view");
    EXPECT_GT(refused.count(), failures);

    LogCapture log;
    // One press starts several loads in quick succession. The delay between loads must turn some
    // away, while one still goes through and closes the view.
    pressOnce("Load multiple slots", "debug_save_view");
    app.advance(3);
    EXPECT_THAT(log.lines, Contains(HasSubstr("Time between manual load clicks is too small")));
    EXPECT_FALSE(view.IsVisible());
}

TEST(DebugICloudSyncTest, MarksItsLines) {
    TestApplication app;
    auto& console = app.scene().canvas().spawn<DebugICloudSync>(DebugICloudSync::LAYOUT);
    console.LogError("No answer");
    // Each entry starts with a line break, the first included, followed by a letter for its kind.
    EXPECT_EQ(app.textOf("console"), "\n(I) Console started\n(E) No answer");
}

} // namespace
} // namespace bwk
