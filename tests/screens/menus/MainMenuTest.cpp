/*
 * Walks through the main menu's pages and checks what they offer, where they lead back to and what
 * they change in the running game. Some tests open the menu from the title, where no company is
 * running, and others from the office. Settings, language and scores are checked again after a
 * second launch, which builds a new game and so proves that they were stored. Endings are reached
 * by changing cash or the game's length and then letting time run.
 */
#include "MenusFixture.h"
#include "config/SettingsGameplay.h"
#include "engine/audio/Audio.h"
#include "platform/achievements/Achievements.h"
#include "screens/menus/mainmenu/PanelMainMenu.h"
#include "screens/menus/mainmenu/WidgetPopupNewsletter.h"
#include "shell/Sound.h"
#include "support/LoopbackServer.h"
#include "support/player/Endings.h"

namespace bwk {
namespace {

using testing::HasSubstr;
using testing::Not;
using testing::StartsWith;

class MainMenuTest : public MenusFixture {
protected:
    // Goes from the title straight to the menu, so no company is loaded even if one is stored.
    void launchIntoMenu() {
        launch();
        press("PanelSplashScreen/buttonMainMenu");
    }

    /// Gives every message its last answer.
    void playUntil(std::string_view screen) {
        constexpr int LAST_OPTION = 3;
        // Time moves in steps of one second with the messages answered in between, for at most 120
        // rounds. The loop also ends when these run out, hence the check after it.
        for (int second = 0; second < 120 && !app().advanceToScreen(screen, 1); ++second)
            Player::readMessages(app(), LAST_OPTION);
        ASSERT_EQ(app().screen(), screen);
    }

    std::string heading() { return app().textOf("PanelMainMenu/textHeader"); }
};

TEST_F(MainMenuTest, OffersOnlyWhatCanBeDone) {
    launchIntoMenu();
    screenshot("menu_first_start");
    EXPECT_FALSE(app().isShown("PanelMainMenu/buttonContinue"));
    // Neither button has anything to work on yet, so pressing them must leave the first page open.
    press("buttonSave");
    press("buttonLoad");
    EXPECT_TRUE(app().isShown("pageMenu"));
    EXPECT_FALSE(app().isShown("PanelSaveGamesView"));

    press("buttonNew");
    Player::readWelcome(app());
    Player::foundCompany(app());
    launchIntoMenu();
    // The stored company is not running at this point, so it can be continued but not saved.
    EXPECT_TRUE(isGreyedOut("buttonSave"));
    press("PanelMainMenu/buttonContinue");
    Player::awaitOffice(app());
    EXPECT_EQ(company().name, "Lantern Games");
}

TEST_F(MainMenuTest, ClosingAPageWithNoGameToReturnToWelcomesThePlayer) {
    launchIntoMenu();
    press("buttonHelp");
    // Closing a page normally returns to the game. Without one it leads to the welcome, and the
    // company founded there gets the first slot.
    press("PanelMainMenu/buttonClose");
    Player::readWelcome(app());
    Player::foundCompany(app());
    EXPECT_EQ(company().slot, "1");
}

TEST_F(MainMenuTest, StopsTimeAndReturnsToWhereTheCompanyStands) {
    launchIntoOffice();
    openMenu();
    // Taken after the menu has opened. screenshot() lets time pass, so the equal week below proves
    // that the menu stops the calendar.
    const double week = company().currentWeek;
    screenshot("menu");
    EXPECT_EQ(company().currentWeek, week);
    // press() advances half a second after the tap, which is enough for the week to grow again.
    press("PanelMainMenu/buttonContinue");
    EXPECT_GT(company().currentWeek, week);

    services().gameController.IsBankrupt = true;
    ASSERT_TRUE(app().advanceToScreen(GameStates::Bankruptcy));
    press("PanelBankruptcy/buttonMainMenu");
    EXPECT_TRUE(isGreyedOut("buttonSave"));
    press("buttonCredits");
    screenshot("menu_credits");
    // Uses a plain tap because the next line does the waiting itself.
    app().tap("PanelMainMenu/buttonClose");
    EXPECT_TRUE(app().advanceToScreen(GameStates::Bankruptcy, 1));
}

TEST_F(MainMenuTest, EscapeOnTheFirstPageReturnsToTheTitleOrTheGame) {
    launchIntoMenu();
    app().pressBack();
    Player::awaitTitle(app());
    // Looking at the menu from the title must not load a company on the way.
    EXPECT_EQ(services().gameManager.company, nullptr);

    launchIntoOffice();
    openMenu();
    app().pressBack();
    app().advance(1);
    EXPECT_EQ(app().screen(), GameStates::Main);
    EXPECT_FALSE(services().gameManager.isGamePaused());
}

TEST_F(MainMenuTest, EverySettingSurvivesARestart) {
    launchIntoMenu();
    press("buttonSettings");
    screenshot("menu_settings");
    // Each control is used once here, and the results are read from the services of the game
    // launched further down.
    for (const char* toggle : {"toggleGameplayHints", "toggleAudioSoundEffects", "toggleAudioMusic"})
        app().tap(toggle);
    app().tap(app().findText("Disable tutorials"));
    press("buttonPrivacy");
    press("PanelPromptYesNo/buttonYes");
    press("buttonNotificationSettings");
    screenshot("menu_messages");
    EXPECT_EQ(app().findAll("notificationSetting").size(), 11u);
    app().tap(app().findText("Challenges"));
    // Back climbs one level, from the message page to the settings and not to the first page.
    app().pressBack();
    EXPECT_EQ(heading(), "Settings");
    press("buttonLanguage");
    screenshot("menu_language");
    app().tap(app().findText("English"));
    EXPECT_EQ(heading(), "Settings");

    launchIntoMenu();
    press("buttonSettings");
    EXPECT_FALSE(services().gameManager.areHintsEnabled());
    EXPECT_FALSE(services().sound.getFxAllowed());
    EXPECT_EQ(services().audio.categoryVolume(Sound::CATEGORY_MUSIC), 0);
    EXPECT_TRUE(services().settingsGameplay.isTutorialOff());
    EXPECT_FALSE(services().dataStore.settings.GetIsAutoPopupNotification(NotificationCategory::Challenges));
    EXPECT_EQ(app().textOf("toggleAudioMusic/text"), "Off");
    // The consent given before the restart still counts, so there is nothing more to agree to.
    EXPECT_TRUE(isGreyedOut("buttonPrivacy"));
}

TEST_F(MainMenuTest, TheLanguagePageSwitchesTheRunningGameForGood) {
    launchIntoOffice();
    openMenu();
    press("buttonSettings");
    press("buttonLanguage");
    app().tap(app().findText("Deutsch"));
    EXPECT_EQ(heading(), "Einstellungen");
    // The page's texts come joined by line breaks, so one comparison covers the translation of
    // several rows and their order.
    EXPECT_THAT(app().textOf("pageSettings"), HasSubstr("Sprache\nDeutsch\nNachrichten\nTipps anzeigen\nAn\n"));
    EXPECT_THAT(app().textOf("pageSettings"), HasSubstr("Tutorials\nNur neue Tutorials"));
    app().pressBack();
    EXPECT_THAT(app().textOf("pageMenu"), HasSubstr("Weiter\nNeues Spiel\n"));
    press("PanelMainMenu/buttonContinue");
    // The office was built before the language changed, so its stats must have been translated
    // while the game was running.
    EXPECT_THAT(app().textOf("PanelStats"), testing::HasSubstr("J1 M1"));

    // A newly built game must come up in German without being told again.
    launchIntoMenu();
    press("buttonSettings");
    EXPECT_EQ(heading(), "Einstellungen");
    press("buttonLanguage");
    app().tap(app().findText("English"));
    EXPECT_EQ(heading(), "Settings");
}

TEST_F(MainMenuTest, HelpLeafsThroughTheDesignPagesAndTheTutorialsMet) {
    launchIntoOffice();
    openMenu();
    press("buttonHelp");
    screenshot("menu_help");
    EXPECT_GT(app().findAll("pageHelp/textTitle").size(), 4u);
    app().tap(app().findText("Stage 2"));
    screenshot("menu_help_page");
    // From Stage 2 the first tap reaches Stage 1, and the second must stay there because no page
    // comes before it.
    app().tap("buttonPreviousHint");
    app().tap("buttonPreviousHint");
    EXPECT_EQ(heading(), "Stage 1");
    for (int page = 0; page < 10; ++page)
        app().tap("buttonNextHint");
    // Checks the page on which the ten taps end: its number placeholder must have been filled in.
    EXPECT_THAT(app().textOf("textHelpDescription"), Not(HasSubstr("{n}")));

    press("PanelMainMenu/buttonBack");
    EXPECT_EQ(heading(), "Help");
    app().tap(app().findText("Hints"));
    // A single back from the hints reaches the first page, where the settings button is pressed
    // next.
    app().pressBack();
    press("buttonSettings");
    press("PanelMainMenu/buttonBack");
    EXPECT_TRUE(app().isShown("pageMenu"));
}

TEST_F(MainMenuTest, ACareerThatRunsOutIsScoredListedAndPlayedOn) {
    launchIntoOffice();
    // Enough money that the career ends by time and not by debt.
    company().setCash(2'000'000);
    // The career is over as soon as the next week begins.
    services().gameManager.flags.gameLengthModifier = 0.01f;
    playUntil(GameStates::GameEnd);
    Player::watchFinalScore(app());
    press("PanelGameEnd/buttonConfirm");

    const double week = company().currentWeek;
    // Checking the screen after every second catches a game that ends again or goes bankrupt once
    // it is played on.
    for (int second = 0; second < 10; ++second) {
        app().advance(1);
        Player::readMessages(app());
        ASSERT_EQ(app().screen(), GameStates::Main);
    }
    EXPECT_GT(company().currentWeek, week + 1);

    // The score is read in a new game, so it must have been stored when the career ended.
    launchIntoMenu();
    press("buttonHighscore");
    EXPECT_THAT(app().textOf("pageHighscore/rows"), HasSubstr("Lantern Games"));
}

TEST_F(MainMenuTest, DebtEndsInBankruptcyAndTheMenuLeadsBackToASavedGame) {
    launchIntoOffice();
    company().setCash(-5'000'000);
    playUntil(GameStates::Bankruptcy);
    // Back must not leave the bankruptcy screen, since its texts and buttons are used right after.
    app().pressBack();
    Player::readBankruptcy(app());
    press("PanelBankruptcy/buttonMainMenu");
    press("buttonLoad");
    app().tap("slot_1");
    Player::awaitOffice(app());
    // Positive cash shows that the slot's own state was loaded and not the company in debt.
    EXPECT_GT(company().cash(), 0);
    EXPECT_FALSE(services().gameController.IsBankrupt || services().gameManager.isGamePaused());
}

TEST_F(MainMenuTest, ListsTheTenBestScoresAndEarnedAchievementsFirst) {
    launchIntoMenu();
    press("buttonHighscore");
    screenshot("menu_high_scores_empty");
    app().pressBack();
    // Twelve scores for ten rows, so numbers 1 and 2 drop out. The best is 12 * 1,234,500 + 0.72 =
    // 14,814,000.72 and is shown as 14,814,000, so the fraction is cut and not rounded up. The tag
    // in the name must appear as plain text.
    for (int number = 1; number <= 12; ++number)
        services().dataStore.setScore(std::to_string(number), "Studio <b>" + std::to_string(number),
                                      number * 1'234'500 + 0.72);
    press("buttonHighscore");
    screenshot("menu_high_scores");
    EXPECT_FALSE(app().isShown("textNoScoresYet"));
    EXPECT_EQ(app().findAll("pageHighscore/textScore").size(), 10u);
    EXPECT_THAT(app().textOf("pageHighscore/rows"), StartsWith("1\nStudio <b>12\n14,814,000\n"));
    app().pressBack();

    const auto& catalogue = services().achievements.AllAchievements();
    // The result is dereferenced unchecked, so the catalogue must contain at least one hidden
    // achievement.
    const AchievementType& secret = *std::ranges::find_if(catalogue, &AchievementType::hidden);
    services().achievements.complete(secret);
    press("buttonAchievements");
    app().advance(3);
    screenshot("menu_achievements");
    EXPECT_THAT(app().textOf("pageAchievements/rows"), HasSubstr(secret.title));
    // The earned secret is listed, yet there are fewer rows than achievements, so others stay out
    // of the list.
    EXPECT_LT(app().findAll("widgetAchievement").size(), catalogue.size());
}

TEST_F(MainMenuTest, TheNewsletterNeedsAnAddressAndConsentAndShowsTheServicesAnswer) {
    LoopbackServer server([answered = false](const LoopbackServer::Request&) mutable {
        // std::exchange returns the old value, so the first request gets the refusal and each
        // later one gets "1", which the popup takes as success.
        return LoopbackServer::Response{.body = std::exchange(answered, true) ? "\"1\"" : "Try later.", .headers = ""};
    });
    launchIntoMenu();
    auto& popup = *app().panel<PanelMainMenu>().object().componentInChildren<WidgetPopupNewsletter>();
    // Address and list must be set before anything is sent, so that the request goes to the local
    // server.
    popup.signUpAddress = server.address();
    popup.newsletterListId = "news";
    popup.Open();
    app().advance(0.5);
    app().tap("inputEmail");
    app().type("robin@example.org\n");
    // A complete address alone does not enable the button. Consent is still missing.
    EXPECT_TRUE(isGreyedOut("buttonSubscribe"));
    app().tap("toggleNewsletterLicense");

    app().tap("buttonSubscribe");
    ASSERT_TRUE(app().advanceUntil([&] { return app().isShown("popupNewsletter/textError"); }, 3600));
    EXPECT_EQ(app().textOf("popupNewsletter/textError"), "Try later.");
    screenshot("menu_newsletter");
    app().tap("buttonSubscribe");
    ASSERT_TRUE(app().advanceUntil([&] { return app().isShown("textSuccess"); }, 3600));
    // The last request is the successful one. Its body is form-encoded, which turns the @ into
    // %40.
    EXPECT_EQ(server.requests().back().body, "list=news&email=robin%40example.org&gdpr=true&boolean=true");
    app().pressBack();
    EXPECT_FALSE(popup.IsEnabled());
}

} // namespace
} // namespace bwk
