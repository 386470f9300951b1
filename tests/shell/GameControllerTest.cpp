/*
 * Checks what the game controller decides for the game as a whole: language, frame rate, the back
 * key, sign-in, saving on the way out and the cost of features. The Controller tests get an
 * application that has not started, so services and panels can be altered before app.start or
 * startAndActivate. Other tests build an application of their own, where they need a running
 * company or a particular display. Results are read from the controller, the panels, the
 * preferences or the in-memory console after time has been moved on by hand.
 */
#include "ShellFixture.h"
#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "config/SettingsGameplay.h"
#include "engine/system/Culture.h"
#include "engine/system/Preferences.h"
#include "persistence/DataStore.h"
#include "platform/VelmoraSdkMediator.h"
#include "screens/main/hud/PanelGameStats.h"
#include "screens/main/hud/PanelStats.h"
#include "shell/services/DebugCompany.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "support/ExpectedError.h"
#include "support/UnreliablePlatform.h"
#include "ui/UI.h"
#include "ui/panels/PanelLoading.h"

namespace bwk::blank {
namespace {

using Controller = ShellFixture;
using testing::HasSubstr;
using testing::Not;

// An exact match wins. Otherwise a relative is taken in either direction: de-AT falls back to the
// broader de, while pt takes the narrower pt-BR. Plain zh and zh-HK go to zh-TW although zh-CN
// stands earlier in the list, so taking the first entry with the same beginning would not do.
// Dutch has no relative here and ends at en.
TEST(Language, FallsBackToARelativeAndThenToEnglish) {
    const std::vector<std::string> offered{"en", "de", "pt-BR", "zh-CN", "zh-TW"};
    const std::pair<const char*, const char*> cases[] = {{"zh", "zh-TW"}, {"zh-CN", "zh-CN"}, {"zh-HK", "zh-TW"},
                                                         {"de-AT", "de"}, {"pt", "pt-BR"},    {"nl", "en"},
                                                         {"", "en"}};
    for (const auto& [wanted, applied] : cases)
        EXPECT_EQ(GameController::closestLanguage(wanted, offered), applied) << wanted;
}

TEST_F(Controller, ALanguageThatIsNotOfferedLeavesTheTextsInEnglish) {
    app.start();
    int announcements = 0;
    // Subscribing after the start leaves the announcements of the start itself out of the count.
    const Subscription listener = controller.OnInitializeLocalization.subscribe([&] { ++announcements; });
    controller.SetLanguageBWK("nl");
    // The controller reports the language in use, not the one asked for, and still announces the
    // change once.
    EXPECT_EQ(controller.Locale(), "en");
    EXPECT_EQ(announcements, 1);
}

TEST_F(Controller, AChineseDeviceAsksForChinese) {
    // The culture is set through static calls and would outlast this test, so the usual one is put
    // back at the end.
    const Culture usual = Culture::current();
    for (const char* locale : {"zh_CN", "zh_TW"}) {
        Culture::setCurrent(Culture::named(locale));
        // Drops the remembered choice, so that each pass works the language out from the device
        // again.
        services.gameManager.ResetPreferredLanguage();
        EXPECT_EQ(services.gameManager.getPreferredLanguage(), "zh") << locale;
    }
    Culture::setCurrent(usual);
}

// Entering Main raises the target from 30 to 60 frames, and leaving it for the menu lowers it
// again, so the rate has to be set on the way out as well as on the way in.
TEST_F(Controller, TheFrameRateFollowsTheScreenOnceTheGameIsActive) {
    startAndActivate();
    EXPECT_EQ(app.engine.targetFrameRate, 30);
    app.open(GameStates::Main);
    EXPECT_EQ(app.engine.targetFrameRate, 60);
    app.open(GameStates::MainMenu);
    EXPECT_EQ(app.engine.targetFrameRate, 30);
}

TEST(Screens, MoveAndHideTheStatusDisplays) {
    // Empty panels replace the real ones, so these screens can be opened without the content they
    // would otherwise need. They have to be registered before the application starts.
    struct PanelResearch : AbstractUIPanel {};
    struct PanelGameComplete : AbstractUIPanel {};
    struct PanelReviews : AbstractUIPanel {};
    GameApplication app(GameApplication::Start::Later);
    app.game.panels.replace<PanelResearch>("app/PanelRoot");
    app.game.panels.replace<PanelGameComplete>("app/PanelRoot");
    app.game.panels.replace<PanelReviews>("app/PanelRoot");
    app.start();
    app.foundCompany();
    const PanelStats& stats = app.panel<PanelStats>();
    app.open(GameStates::Research);
    // The offset must be there after going straight from Research to the menu, without Main in
    // between, and be gone once Main is open.
    app.open(GameStates::MainMenu);
    EXPECT_TRUE(stats.IsOffsetForCloseButton());
    app.open(GameStates::Main);
    EXPECT_FALSE(stats.IsOffsetForCloseButton());

    app.open(GameStates::GameComplete);
    EXPECT_FALSE(stats.IsVisible() || app.panel<PanelGameStats>().IsVisible());
    // Going directly from GameComplete to Reviews brings back one display and keeps the other
    // hidden, so each screen has to settle both rather than undo what the last one did.
    app.open(GameStates::Reviews);
    EXPECT_FALSE(stats.IsVisible());
    EXPECT_TRUE(app.panel<PanelGameStats>().IsVisible());
    app.open(GameStates::Main);
    EXPECT_TRUE(stats.IsVisible());
}

TEST_F(Controller, TheBackKeyAndTheMenuButtonWaitForWhateverIsOnTop) {
    EXPECT_FALSE(controller.GetIsBackButtonAllowed());
    startAndActivate();
    EXPECT_TRUE(controller.GetIsBackButtonAllowed());
    EXPECT_FALSE(controller.GetIsMainMenuButtonLocked());

    // The loading overlay holds back the back key but does not lock the menu button; the dialog
    // further down affects both.
    app.panel<PanelLoading>().SetVisible(true);
    EXPECT_FALSE(controller.GetIsBackButtonAllowed());
    EXPECT_FALSE(controller.GetIsMainMenuButtonLocked());

    // The overlay goes first, so that the refusals below can come only from the dialog.
    app.panel<PanelLoading>().SetVisible(false);
    services.gameController.panelInRole<INotificationDialog>().ShowNotification({.title = "News"});
    EXPECT_FALSE(controller.GetIsBackButtonAllowedForSaveView());
    EXPECT_TRUE(controller.GetIsMainMenuButtonLocked());
}

TEST_F(Controller, HoldingTheLoadingOverlayDismissesItOnlyForDevelopers) {
    app.start();
    PanelLoading& loading = app.panel<PanelLoading>();
    loading.SetVisible(true);
    // The press is never released, so it lasts through all the waiting below. Five seconds of it
    // do nothing in a release configuration.
    app.press({10, 10});
    app.advance(5);
    EXPECT_TRUE(loading.IsVisible());

    services.gameConfig.isRelease = false;
    // The hold takes about four seconds, counted from the switch to a developer configuration:
    // still visible after 3.9, gone by 4.1. The five seconds held before do not count.
    app.advance(3.9);
    EXPECT_TRUE(loading.IsVisible());
    app.advance(0.2);
    EXPECT_FALSE(loading.IsVisible());
}

TEST_F(Controller, ALateSignInIsNoticedAndARefusalIsRemembered) {
    auto sdk = std::make_unique<UnreliablePlatform>();
    // The reference is taken before the pointer is moved away, and lets the test change the
    // platform after the mediator has received it.
    UnreliablePlatform& platform = *sdk;
    platform.signedIn = false;
    services.sdkMediator.useSdk(std::move(sdk));
    app.start();
    EXPECT_THAT(controller.consoleInMemory, Not(HasSubstr("success: True")));

    // No call announces the sign-in; the controller has to notice it by itself within two frames.
    platform.signedIn = true;
    app.frames(2);
    EXPECT_THAT(controller.consoleInMemory, HasSubstr("success: True"));

    controller.OnAuthenticateSocialFinished(false, "ERROR_NOT_AUTHORIZED");
    EXPECT_EQ(Preferences::getInt(GameController::BWK_PREFS_KEY_SOCIAL_LOGIN_DECLINED), 1);
    // Asking again with true as the second argument clears the remembered refusal.
    controller.AuthenticateSocialManager({}, true);
    EXPECT_EQ(Preferences::getInt(GameController::BWK_PREFS_KEY_SOCIAL_LOGIN_DECLINED), 0);
}

TEST(Leaving, MinimisingAndClosingTheWindowBothSaveTheGame) {
    GameApplication app;
    Company& company = app.foundCompany();
    // Reads the name from the stored games rather than from the company in memory, so a new name
    // shows up only once it has been saved.
    const auto savedName = [&app] {
        const auto newest = app.services.gameManager.GetGameToContinue();
        return newest ? newest->companyName : "nothing";
    };
    app.advance(6);
    company.name = "Minimised";
    app.engine.setPaused(true);
    app.advance(1);
    EXPECT_EQ(savedName(), "Minimised");

    company.name = "Closed";
    // No time passes between quitting and the check, so the save has to be complete when quit
    // returns.
    app.quit();
    EXPECT_EQ(savedName(), "Closed");
}

TEST(Leaving, TheGameStandsStillUntilThePlayerReturns) {
    GameApplication app;
    app.foundCompany();
    const GameManager& game = app.services.gameManager;
    // The starting week is captured when the lambda is made, so each call measures from the same
    // moment.
    const auto weeksPassed = [&game, start = game.getCurrentWeekFractional()] {
        return game.getCurrentWeekFractional() - start;
    };

    app.engine.setFocused(false);
    app.advance(20);
    app.engine.setPaused(true);
    app.advance(20);
    // Ending the pause is not enough, because the window still lacks the focus: all 60 seconds
    // have to leave the week exactly where it was.
    app.engine.setPaused(false);
    app.advance(20);
    EXPECT_EQ(weeksPassed(), 0);

    app.engine.setFocused(true);
    // A week lasts four seconds at this pace, so the clock runs on from where it stopped without
    // catching up.
    app.advance(4);
    EXPECT_NEAR(weeksPassed(), 1, 0.02);
}

TEST_F(Controller, APanelThatCannotBeLoadedIsReportedForEveryScreenThatNeedsIt) {
    struct PanelBankruptcy : AbstractUIPanel {};
    // The layout does not exist. The start has to log both errors and carry on, and only a direct
    // demand for the panel throws.
    app.game.panels.replace<PanelBankruptcy>("no/such/layout");
    const ExpectedError unreadable("Cannot load the layout");
    const ExpectedError missing("Failed to find panel of type PanelBankruptcy");
    app.start();
    EXPECT_THROW(controller.requirePanel<PanelBankruptcy>(), SceneError);
}

TEST_F(Controller, OnlyFeaturesThatTheGameLacksCostAnything) {
    app.start();
    const Research& research = services.research;
    controller.selectedGameFeatures = {research.levelEditor, research.easterEggs};
    // Without a company there is no game to charge, so the two selected features cost nothing.
    EXPECT_EQ(controller._getGameFeatureCosts(), 0);

    Company& company = DebugCompany::CreateDebugCompany(services);
    company.currentGame = DebugCompany::DebugCreateTestGame(services, 1);
    company.currentGame->features = {research.levelEditor};
    EXPECT_GT(controller._getGameFeatureCosts(), 0);
    // Both features are selected, but the game already has the level editor, so the sum is the
    // price of the easter eggs alone.
    EXPECT_EQ(controller._getGameFeatureCosts(), research.getDevCost(*research.easterEggs, company.currentGame.get()));
}

TEST_F(Controller, TheConsoleKeepsItsNewestLines) {
    // The first entry alone is longer than what is kept. After the second, exactly 10,000
    // characters remain, cut from the front so that the newest line survives whole.
    controller.LogInMemoryConsole(std::string(14'970, 'x'));
    controller.LogInMemoryConsole("the very newest line");
    EXPECT_EQ(controller.consoleInMemory.size(), 10'000u);
    EXPECT_THAT(controller.consoleInMemory, testing::EndsWith("the very newest line\n"));
}

TEST_F(Controller, OnlyAKnownTutorialModeIsStored) {
    app.start();
    SettingsGameplay& settings = services.settingsGameplay;
    settings.setTutorialMode(2);
    const ExpectedError unknown("Unknown tutorial mode :3");
    settings.setTutorialMode(3);
    // Mode 3 is refused with an error and the earlier 2 stands, even after the settings have been
    // initialised again.
    services.dataStore.InitSettings(true);
    EXPECT_TRUE(settings.isTutorialOff());
}

TEST(Display, ItsDiagonalChoosesTheReferenceResolution) {
    // The window has the same pixels each time, so more dots per inch mean a shorter diagonal: 320
    // still counts as large, 400 as small. A density of 0 gives no usable diagonal and is treated
    // like the large one.
    for (const auto& [dpi, width] : {std::pair{320.0f, 1920.0f}, {400.0f, 1334.0f}, {0.0f, 1920.0f}}) {
        const GameApplication app(GameApplication::Start::Now, GameApplication::LARGE_WINDOW, dpi);
        EXPECT_EQ(app.canvas().referenceSize.x, width) << dpi;
    }
}

} // namespace
} // namespace bwk::blank
