/*
 * Plays the title screen and the form for a new company through the whole application, with taps
 * and key presses, and checks the texts on screen and the company that results. Launching again
 * within a test stands for a restart, so what is found afterwards has come through the stored
 * saves. Where the platform has to misbehave from the beginning, prepare comes first, then the
 * change to the platform, then start. Several waits are split in two, so that one check falls just
 * before a time limit and the next just after it.
 */
#include "MenusFixture.h"
#include "catalogue/knowledge/Knowledge.h"
#include "events/Notification.h"
#include "platform/achievements/Achievements.h"
#include "screens/menus/notifications/PanelSideNotifications.h"
#include "screens/menus/start/FounderLook.h"
#include "simulation/records/people/Character.h"
#include "ui/UI.h"

namespace bwk {
namespace {

using testing::HasSubstr;

class TitleScreenTest : public MenusFixture {
protected:
    std::string shownCompanyName() { return app().find("PanelSplashScreen/textCompanyName").get<std::string>("text"); }
};

TEST_F(TitleScreenTest, WelcomesANewPlayerAndLaterContinuesTheirGame) {
    launch();
    // The title has to be reached in less than 2.5 seconds on the engine's clock.
    EXPECT_LT(app().engine.realTime(), 2.5);
    EXPECT_EQ(app().textOf("textTapToStart"), "Click to start");
    EXPECT_EQ(shownCompanyName(), "Your Game Studio");
    app().advance(1);
    screenshot("title_first_start");
    Player::startFirstCompany(app(), {.companyName = "Wandering Moth Works"});
    // The cash changes after the founding and no save is asked for here, so finding 12,345 again
    // at the end shows that the running game was stored on the way to the second launch.
    company().setCash(12'345);

    launch();
    EXPECT_EQ(app().textOf("textTapToStart"), "Click to continue");
    EXPECT_EQ(shownCompanyName(), "Wandering Moth Works");
    app().advance(1);
    screenshot("title_continue");
    Player::continueFromTitle(app());
    EXPECT_EQ(company().cash(), 12'345);
    EXPECT_FALSE(services().gameManager.isGamePaused());
}

TEST_F(TitleScreenTest, OffersToGoOnWithoutSigningIn) {
    // Unlike launch, this leaves the application unstarted, so the player is already signed out
    // when start looks for them.
    prepare();
    platform->signedIn = false;
    app().start();
    // The prompt is due between 9 and 10.5 seconds after the start.
    app().advance(9);
    EXPECT_FALSE(app().isShown("prompt"));
    app().advance(1.5);
    EXPECT_THAT(app().textOf("prompt"), HasSubstr("Velmora Authentication Failed"));
    screenshot("title_sign_in_failed");
    // The back key must not answer the prompt: its No button is still needed on the next line.
    app().pressBack();
    press("PanelPromptYesNo/buttonNo");
    // No means trying again, and the wait begins afresh: nothing after 9 seconds, the prompt once
    // more by 10.5.
    app().advance(9);
    EXPECT_FALSE(app().isShown("prompt"));
    app().advance(1.5);
    press("PanelPromptYesNo/buttonYes");
    Player::startFirstCompany(app());
}

TEST_F(TitleScreenTest, ProceedsPastASilentCloudAndIgnoresItsLateAnswer) {
    // This first run leaves a stored company, Lantern Games, for the second run to continue
    // without the cloud.
    launchIntoOffice();
    prepare();
    platform->mood = UnreliablePlatform::Mood::Slow;
    app().start();
    app().advance(16);
    EXPECT_THAT(app().textOf("prompt"), HasSubstr("Velmora Cloud Sync Failed"));
    press("PanelPromptYesNo/buttonYes");
    ASSERT_TRUE(app().isShown("textTapToStart"));

    app().tap("buttonStart");
    ASSERT_TRUE(app().advanceToScreen(GameStates::Main, 3));
    // The answers held back since the start arrive only now, with the game already running. They
    // must neither replace the company nor bring the prompt back in the 30 seconds that follow.
    platform->answerHeldRequests();
    app().advance(30);
    EXPECT_EQ(company().name, "Lantern Games");
    EXPECT_FALSE(app().isShown("prompt"));
}

TEST_F(TitleScreenTest, PutsDifferingCopiesToThePlayerAndKeepsTheChosenOne) {
    launchIntoOffice();
    // Each pass builds the same conflict and picks the other row: slotCloud has to bring back
    // 999,000 and slotLocal 500.
    for (const auto& [row, cash] : {std::pair{"slotCloud", 999'000.0}, std::pair{"slotLocal", 500.0}}) {
        company().setCash(999'000);
        // The text of the save is taken while the account holds 999,000. The cash then drops to
        // 500, so the copy on this device differs from the one that will arrive from the cloud.
        const std::string otherDevice = services().gameManager.GetCurrentGamePersistableDataString();
        company().setCash(500);
        app().advance(6);
        launch();
        // The remote copy has to arrive after the launch but before the title is tapped, because
        // the tap is what leads to the comparison.
        platform->receiveRemoteBlob(bodyKey("auto"), otherDevice);
        Player::tapTitle(app());
        app().advance(1);
        // The choice cannot be skipped with the back key; the row tapped below must still be
        // there.
        app().pressBack();
        screenshot("saves_mismatch");
        app().tap(row);
        Player::awaitOffice(app());
        EXPECT_EQ(company().cash(), cash) << row;
    }
}

TEST_F(TitleScreenTest, ExplainsASaveThatCannotBeReadAndOffersTheOthersBeforeStartingAnew) {
    launchIntoOffice();
    // Spoils the automatic save once the title is up, then tries to continue from it. A dialog has
    // to explain the failure while no company is loaded, and answering it leads on to whatever can
    // still be offered.
    const auto failToContinue = [this] {
        launch();
        services().dataStore.SaveToSlotAsync("auto", "{ broken", {});
        app().advance(1);
        Player::tapTitle(app());
        app().advance(3);
        ASSERT_TRUE(Player::isDialogOpen(app()));
        EXPECT_FALSE(services().gameManager.company);
        Player::answerDialog(app());
        app().advance(0.5);
    };
    failToContinue();
    screenshot("title_other_saves");
    app().tap("slot_1");
    Player::awaitOffice(app());
    EXPECT_EQ(company().name, "Lantern Games");

    // With slot 1 overwritten as well, the same failure no longer leads to a list of saves but to
    // the welcome story of a new game.
    services().dataStore.saveSlot("1", "", "", [](SlotSaveOutcome, const std::string&) {});
    failToContinue();
    Player::readWelcome(app());
}

TEST_F(TitleScreenTest, ComesBackWithNoneOfTheLastPlayersMessagesWhenAnotherSignsIn) {
    launchIntoOffice();
    // Makes a new object for each use, so the side card, the dialog and the tutorial do not share
    // one notification.
    const auto message = [] { return std::make_shared<Notification>("Letter", "For the first player."); };
    app().panel<PanelSideNotifications>().Spawn(message());
    app().frames(2);
    services().ui.showGenericNotification(message());
    services().ui.showTutorialPages({message()});

    platform->changePlayer("second-player");
    app().advance(3);
    // The three messages were shown in three different places, and each place has to be empty
    // after the change of player.
    EXPECT_FALSE(Player::isDialogOpen(app()) || Player::isTutorialOpen(app()) || app().isShown("sideCard"));
    Player::startFirstCompany(app());
}

class NewCompanyTest : public MenusFixture {
protected:
    // Runs before each test of this fixture and ends on the empty form. The form must stay hidden
    // until the welcome story has been read. The checks are EXPECT because the ASSERT macros
    // return from the function, which a constructor does not permit.
    NewCompanyTest() {
        launch();
        Player::tapTitle(app());
        app().advance(3);
        EXPECT_FALSE(app().isShown("inputCompanyName"));
        screenshot("welcome");
        EXPECT_EQ(app().colorAt({452, 300}).hex(), "#fffaf2") << "the logo shines behind the welcome story";
        Player::readWelcome(app());
    }
};

TEST_F(NewCompanyTest, HandsEveryChoiceToTheCompanyAndStoresIt) {
    screenshot("new_company");
    Player::fillInCompany(app(), {.companyName = "Corvantis Games", .female = true, .years = 42, .pirateMode = true});
    app().tap("hair/buttonPrevious");
    app().tap("clothes/buttonNext");
    EXPECT_EQ(app().textOf("buttonGameLength"), "42 years");
    EXPECT_EQ(app().textOf("buttonPirateMode"), "On");
    screenshot("new_company_advanced");
    press("PanelCreateNewCompany/buttonContinue");
    Player::awaitOffice(app());
    // Messages can come up one after another once the office opens, so they are read after each of
    // three seconds rather than once at the end.
    for (int second = 0; second < 3; ++second) {
        app().advance(1);
        Player::readMessages(app());
    }

    const Character& founder = *company().PlayerCharacter();
    // One step back through the hair has to give head 12, and one step on through the clothes body
    // 10.
    EXPECT_EQ(std::tuple(founder.name, founder.sex, founder.flags.head, founder.flags.body),
              std::tuple("Robin", Sex::female, 12, 10));
    EXPECT_TRUE(company().flags.hasCustomName);
    EXPECT_TRUE(company().flags.pirateMode);
    // The modifier is the chosen length measured against 30 years: 42 / 30 = 1.4.
    EXPECT_EQ(services().gameManager.GameLengthModifier(), 1.4f);
    EXPECT_EQ(company().slot, "1");
    // Founding the company writes it under three keys, not just under its own slot.
    for (const char* slot : {"1", "1L1", "auto"})
        EXPECT_THAT(services().dataStore.TryGetValueFromLocalCache(bodyKey(slot)), HasSubstr("Corvantis Games"))
            << slot;
    EXPECT_TRUE(services().achievements.hasAchieved(AchievementIds::admirer));
}

TEST_F(NewCompanyTest, TheBackKeyClosesAPopupFirstAndThenLeadsToTheMenu) {
    app().tap("toggleSettings");
    for (const char* option : {"GameLength", "PirateMode"}) {
        // The option's name forms both widget names: buttonGameLength opens popupGameLength. With
        // a popup open, the back key closes that and leaves the form where it is.
        press(std::string("button") + option);
        screenshot(std::string("new_company_") + option);
        app().pressBack();
        EXPECT_FALSE(app().isShown(std::string("popup") + option));
        EXPECT_EQ(app().screen(), GameStates::CreateNewCompany);
    }
    // The company exists while its form is still open, and backing out of the popup has left its
    // flag unset.
    EXPECT_FALSE(company().flags.pirateMode);

    app().pressBack();
    ASSERT_EQ(app().screen(), GameStates::MainMenu);
    press("buttonNew");
    Player::readWelcome(app());
    Player::foundCompany(app(), {.companyName = ""});
    EXPECT_FALSE(company().flags.hasCustomName);
}

// Leaving by the back key and closing the menu leads back to the form. After a restart the welcome
// story comes first again, and the founded company still gets slot 1, so the abandoned form has
// used up none.
TEST_F(NewCompanyTest, AFormThatWasLeftComesBackAfterTheMenuAndAfterARestart) {
    app().pressBack();
    press("buttonSettings");
    press("PanelMainMenu/buttonClose");
    ASSERT_TRUE(app().advanceToScreen(GameStates::CreateNewCompany, 2));

    launch();
    Player::tapTitle(app());
    Player::readWelcome(app());
    Player::foundCompany(app());
    EXPECT_EQ(company().slot, "1");
    EXPECT_FALSE(services().gameManager.isGamePaused());
}

TEST_F(NewCompanyTest, ALaterCompanyMayTakeOverTheHintsOfEarlierOnes) {
    Player::foundCompany(app());
    // Gives the player's collected knowledge something to hold. Without it, a new company's
    // knowledge might equal an empty collection, and the pass without import would prove nothing.
    services().knowledge.setTopicAudienceWeightingKnowledge(company(), *company().topics.front(), "young");
    for (const bool importHints : {false, true}) {
        app().advance(2);
        Player::readMessages(app());
        Player::startNewGame(app());
        Player::readWelcome(app());
        Player::foundCompany(app(), {.importHints = importHints});
        EXPECT_EQ(company().knowledge == services().knowledge.playerKnowledge, importHints);
    }
}

// One step back from the first male head wraps round to 8. The steps taken as a woman leave that
// choice alone: back as a man, one step forward goes from 8 to 1, not from 1 to 2.
TEST(FounderLookTest, EachSexGoesRoundItsOwnHeads) {
    FounderLook look;
    look.stepHead(-1);
    EXPECT_EQ(std::pair(look.head(), look.hands()), std::pair(8, 5));
    look.sex = Sex::female;
    look.stepHead(5);
    EXPECT_EQ(std::tuple(look.head(), look.body(), look.hands()), std::tuple(10, 9, 10));
    look.sex = Sex::male;
    look.stepHead(1);
    EXPECT_EQ(look.head(), 1);
}

} // namespace
} // namespace bwk
