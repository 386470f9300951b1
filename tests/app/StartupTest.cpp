/*
 * Checks how the application starts, from the opening picture to the title screen and on to the
 * main menu, and what it does when it cannot start as usual. Cases under Startup use the fixture's
 * blank panels and start the game themselves, because the fixture builds it with Start::Later. The
 * other cases build their own application, some of them several in a row.
 */
#include "engine/canvas/widgets/ProgressBar.h"
#include "framework/states/FSMSystem.h"
#include "shell/ShellFixture.h"
#include "simulation/GameManager.h"
#include "support/DataFolderCopy.h"
#include "support/ExpectedError.h"

namespace bwk::blank {
namespace {

using Startup = ShellFixture;

TEST(WholeApplication, StartsAgainAndAgainInOneProcess) {
    for (const Vec2 window : {GameApplication::SMALL_WINDOW, GameApplication::LARGE_WINDOW}) {
        // Made and destroyed in each round, so whatever the first run leaves behind in the process
        // meets the second start.
        GameApplication app(GameApplication::Start::Now, window);
        app.advance(1);
        EXPECT_EQ(app.screen(), GameStates::SplashScreen);
        EXPECT_EQ(app.services.gameController.FsmSystem()->object().name(), "fsm_game");
        app.quit();
    }
}

TEST_F(Startup, ShowsThePictureForASecondThenFillsTheBarThenEntersTheTitleScreen) {
    app.game.start(StartupSettings::Load());
    app.advance(0.5);
    EXPECT_EQ(app.find("foregroundImage").opacity(), 1);
    app.screenshot("startup_picture");

    // Half a second has passed and three quarters more are allowed, so the picture must give way
    // between 0.5 and 1.25 seconds after the start.
    ASSERT_TRUE(app.advanceUntil([this] { return app.isShown("imageLoadingBar"); }, 0.75));
    EXPECT_FALSE(app.isShown("StartupSplashScreen"));
    // Kept by reference to read the fill again after the screen has changed, so the bar has to
    // outlive its own display.
    const ProgressBar& bar = *app.find("imageLoadingBar").component<ProgressBar>();
    EXPECT_FLOAT_EQ(bar.fill(), 0.1f);
    app.frames(2);
    app.screenshot("startup_loading");

    ASSERT_TRUE(app.advanceToScreen(GameStates::SplashScreen, 1));
    EXPECT_FLOAT_EQ(bar.fill(), 1);
    app.advance(11);
    EXPECT_FALSE(app.isShown("LoadAppData"));
    EXPECT_TRUE(controller.IsSplashScreenVisible());
}

TEST_F(Startup, TheOpeningPictureWaitsWhileThePlayerIsAway) {
    app.game.start(StartupSettings::Load());
    app.engine.setFocused(false);
    // Three seconds are well past the 1.25 within which the picture gives way in the test above,
    // so it is the lost focus that holds it.
    app.advance(3);
    EXPECT_TRUE(app.isShown("StartupSplashScreen"));

    app.engine.setFocused(true);
    EXPECT_TRUE(app.advanceToScreen(GameStates::SplashScreen, 2));
}

TEST(WholeApplication, LeavesEveryCopyOfASaveWhereItIs) {
    const std::string folder = Files::dataFolder() + "/";
    const std::vector<std::string> copies{"local_slot_1.txt.homePC", "local_slot_1.SaveII.txt",
                                          "platform/blobs/slot_1.iCloud"};
    // Empty files are enough, since only their existence is checked afterwards.
    for (const std::string& file : copies)
        Files::write(folder + file, "");
    GameApplication().activate();
    for (const std::string& file : copies)
        EXPECT_TRUE(Files::exists(folder + file)) << file;
}

TEST(WholeApplication, NamesEveryMissingFontInOneLine) {
    SteppedEngine stepped;
    // Lato is requested too but is not expected in the message, and the count below shows that two
    // missing fonts make one error.
    const ExpectedError missing("not installed: Brindle Sans, Brindle Icons");
    const Application application(stepped.engine,
                                  {.fonts = {"Brindle Sans", "Lato", "Brindle Icons"}, .offscreen = true});
    EXPECT_EQ(missing.count(), 1);
}

TEST(SecondCopy, SaysSoInThePlayersLanguageAndWritesNothing) {
    {
        // This application has a block of its own, so it has quit and been destroyed before the
        // files are recorded. It leaves German behind as the language the notice must use.
        GameApplication app;
        app.activate();
        app.services.gameManager.setPreferredLanguage("de");
        app.quit();
    }
    const auto asLeft = DataFolderCopy::take().files;
    // Held to the end of the test, so both rounds below meet a folder that is already taken.
    const FolderLock firstCopy(Files::dataFolder());
    const std::function<void(GameApplication&)> waysToClose[] = {
        [](GameApplication& app) { app.tapAt({100, 700}); },
        [](GameApplication& app) { app.type("\n"); },
    };
    for (const auto& close : waysToClose) {
        GameApplication app(GameApplication::Start::Later);
        app.game.start(StartupSettings::Load());
        app.advance(1);
        app.screenshot("already_running");
        EXPECT_THAT(app.textOf("AlreadyRunningNotice"), testing::HasSubstr("läuft bereits"));
        // The notice must wait for the player: the application quits on the tap or the key, not by
        // itself.
        EXPECT_FALSE(app.engine.hasQuit());
        close(app);
        EXPECT_TRUE(app.engine.hasQuit());
    }
    EXPECT_EQ(DataFolderCopy::take().files, asLeft);
}

TEST_F(Startup, TheDefaultFadeCoversTheScreenAsItChanges) {
    app.start();
    controller.FsmSystem()->ChangeState(GameStates::MainMenu);
    ASSERT_TRUE(app.advanceToScreen(GameStates::MainMenu, 1));
    // Looked at as soon as the new screen is reached, when the fade still has to hide the change;
    // a second later it must be gone.
    EXPECT_GT(app.find("PanelFadeState/default").opacity(), 0.85);
    app.advance(1);
    EXPECT_FALSE(app.isShown("PanelFadeState/default"));
}

} // namespace
} // namespace bwk::blank
