/*
 * Runs a whole game application on simulated time and checks how messages reach the player and
 * when they take effect. A notification goes through the game manager and either waits as a card
 * in the side stack or opens in the dialog; lessons go to a separate tutorial panel, which waits
 * for the dialog. The tests act through the Player helpers, taps and the back key, then look at
 * shown text, pause state, screen and saved data. Read letters are counted in research points,
 * because a letter grants one point when it takes effect. A second fixture repeats some scenes at
 * several window sizes and takes screenshots.
 */
#include "support/player/Messages.h"

#include "catalogue/genres/GameGenreType.h"
#include "config/GameConfig.h"
#include "engine/audio/Audio.h"
#include "events/EventIds.h"
#include "events/Notification.h"
#include "office/VisualsManager.h"
#include "persistence/DataStore.h"
#include "persistence/records/SaveDataSideNotification.h"
#include "screens/menus/notifications/PanelNotifications.h"
#include "screens/menus/notifications/PanelSideNotifications.h"
#include "screens/menus/notifications/PanelTutorial.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/Recruitment.h"
#include "support/GameApplication.h"
#include "ui/UI.h"
#include "ui/panels/PanelPromptYesNo.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace bwk {
namespace {

using Icon = NotificationIconType;

constexpr char STORY[] = "Our office has been broken into, and the thieves have taken every keyboard but the one with "
                         "the sticky space bar.\nThe police suggest a better lock. It would cost us 12K.";

// Options and effects are kept apart: this fills in only the labels, so a test that needs an
// answer to do something sets OptionActionsCollection itself, keyed by the option's index.
NotificationPtr message(std::string header, std::string text, std::vector<std::string> options = {},
                        Icon icon = Icon::Info) {
    auto made = std::make_shared<Notification>(std::move(header), std::move(text));
    made->options = std::move(options);
    made->iconType = icon;
    return made;
}

/// One that waits on the stack until it is tapped, and whose effect can be counted.
NotificationPtr letter(std::string text = "Nothing urgent.") {
    NotificationPtr made = message("Letter", std::move(text), {}, Icon::IndustryNews);
    made->previewTextLocaKey = "Industry News";
    // One point per letter is what lettersRead() counts, so a letter whose effect ran twice shows
    // up as a wrong total, not just as a letter that was read.
    made->adjustResearchPoints(1);
    return made;
}

// Each test gets its own application with a freshly founded company. Tests that need a game in
// development call startGame(), since several rules depend on whether there is one.
class MessagesTest : public testing::Test {
protected:
    // Runs after the members below are initialised, so the company already exists here. With
    // automatic popup off for these categories, letters stay in the stack as cards and the tests
    // decide when to open them.
    explicit MessagesTest(Vec2 window = TestApplication::SMALL_WINDOW) : app(GameApplication::Start::Now, window) {
        for (const auto category : {NotificationCategory::IndustryNews, NotificationCategory::Events})
            app.services.dataStore.settings.SetIsAutoPopupNotification(category, false);
    }

    // Scheduling alone only queues the notification. Showing the pending ones in the same call
    // spares each test from waiting for the game to do it.
    void send(const NotificationPtr& notification) {
        manager.ScheduleActiveNotification(notification);
        manager.showPendingNotifications();
    }
    // The flag makes the message go to the dialog without waiting as a card. It is set on the
    // shared notification itself, so it stays set when a test sends the same object again.
    void openAtOnce(const NotificationPtr& notification) {
        notification->skipAnimation = true;
        send(notification);
    }
    // Puts the game straight into the company without going through the screens. A genre is set
    // because the slider tests read it; front() requires that at least one genre is available.
    GamePtr startGame() {
        const GamePtr game = std::make_shared<Game>(app.services, *manager.company);
        game->genre = manager.GetAvailableGenres().front();
        return manager.company->currentGame = game;
    }
    // Stores into a fresh record at each call, so the result shows the stack at that moment. Tests
    // use it to see which messages would survive a save, in the lists of spawned and of delayed
    // notifications.
    SaveDataSideNotification saved() {
        SaveDataSideNotification data;
        stack.Store(data);
        return data;
    }
    // Counts effects that were applied, not pages that were seen, and holds only while nothing but
    // letters changes the research points. A card that expires unopened therefore counts too.
    double lettersRead() const { return manager.company->researchPoints() - initialPoints; }
    std::string shownButtons() const { return app.textOf("PanelNotifications/answers"); }

    // Must stay the first member: the ones below are initialised from it in order of declaration.
    // The next one also founds the company as a side effect of reading its starting points.
    GameApplication app;
    double initialPoints = app.foundCompany().researchPoints();
    GameManager& manager = app.services.gameManager;
    PanelNotifications& dialog = app.panel<PanelNotifications>();
    PanelSideNotifications& stack = app.panel<PanelSideNotifications>();
    PanelTutorial& tutorial = app.panel<PanelTutorial>();
};

// {n} splits a text into pages. Buttons appear only once a page has been typed, "Next" on the
// first and "OK" on the last, and the effect waits for the final answer.
TEST_F(MessagesTest, ACardOpensPageByPageAndTakesEffectAtTheEnd) {
    send(letter("First <b>page</b>.{n}Second page."));
    app.advance(2);
    ASSERT_TRUE(Player::openCard(app));
    EXPECT_TRUE(manager.isGamePaused());
    EXPECT_EQ(app.services.gameController.GetFrameRate(), FrameRate::Default);
    EXPECT_EQ(shownButtons(), "");

    Player::readPage(app);
    EXPECT_EQ(app.textOf("PanelNotifications/message"), "First <b>page</b>.");
    EXPECT_EQ(shownButtons(), "Next");
    Player::answerDialog(app);
    Player::readPage(app);
    EXPECT_EQ(shownButtons(), "OK");
    EXPECT_EQ(lettersRead(), 0);
    EXPECT_TRUE(manager.isGamePaused());

    // On the last page, with its single OK button, the back key counts as the answer: the effect
    // runs, the game resumes and the frame rate goes back to High.
    app.pressBack();
    EXPECT_EQ(lettersRead(), 1);
    EXPECT_FALSE(dialog.IsNotificationVisible());
    EXPECT_FALSE(manager.isGamePaused());
    EXPECT_EQ(app.screen(), GameStates::Main);
    EXPECT_EQ(app.services.gameController.GetFrameRate(), FrameRate::High);
}

TEST_F(MessagesTest, AnOptionsEffectsRunOnceUnlessACallbackReplacesThem) {
    int effects = 0;
    int callbacks = 0;
    const NotificationPtr question = message("Offer", "Well?", {"Yes", "No"});
    // The outer index is the option, so only "No" has an effect. Its counter tells whether the
    // notification's own action ran or the caller's callback did.
    question->OptionActionsCollection[1] = {{[&] { ++effects; }}};

    openAtOnce(question);
    Player::readPage(app);
    app.pressBack();
    ASSERT_TRUE(dialog.IsNotificationVisible()) << "the back key makes no decisions";
    Player::answerDialog(app, 1);
    EXPECT_EQ(effects, 1);

    // A callback given here stands in for the option's own effects: effects stays at 1 while
    // callbacks goes to 1.
    app.services.ui.showGenericNotification(question, [&] { ++callbacks; });
    Player::answerDialog(app, 1);
    EXPECT_EQ(effects, 1);
    EXPECT_EQ(callbacks, 1);

    // This handler accepts any arguments and ignores them. Unlike the callback above, it does not
    // stop the option's own effect, so effects goes from 1 to 2.
    dialog.ShowGenericNotification(question, [](auto&&...) {}, {});
    Player::answerDialog(app, 1);
    EXPECT_EQ(effects, 2) << "even when the handler drops them";
}

TEST_F(MessagesTest, ADialogueGoesOnInPlaceAndEndsWhenNothingFollows) {
    int gains = 0;
    const NotificationPtr followUp = message("Interview", "And then?", {"This", "That"});
    followUp->OptionActionsCollection[0] = {{[&] { ++gains; }}};
    const NotificationPtr question = message("Interview", "Why?", {"Because", "No comment"});
    // A Dialogue action may put a new question into the open dialog. Redraw does that here, so the
    // dialog stays open and the game paused.
    question->OptionActionsCollection[0] = {{[&] { dialog.Redraw(followUp, "Game"); }, OptionAction::Kind::Dialogue}};
    // The same kind of action, but it redraws nothing; the dialogue then ends and the dialog
    // closes.
    question->OptionActionsCollection[1] = {{[&] { ++gains; }, OptionAction::Kind::Dialogue}};

    openAtOnce(question);
    Player::answerDialog(app, 0);
    EXPECT_EQ(app.textOf("PanelNotifications/message"), "And then?");
    EXPECT_TRUE(manager.isGamePaused());
    // The save must hold the question now on display, not the one that led to it, or loading would
    // take the player back a step.
    EXPECT_EQ(saved().delayedNotifications, NotificationList{followUp});
    Player::answerDialog(app, 0);
    EXPECT_FALSE(dialog.IsNotificationVisible());
    EXPECT_FALSE(manager.isGamePaused());

    openAtOnce(question);
    Player::answerDialog(app, 1);
    EXPECT_FALSE(dialog.IsNotificationVisible());
    // One gain comes from "This" in the follow-up and one from "No comment" in the second run;
    // "Because" only leads on.
    EXPECT_EQ(gains, 2);
}

TEST_F(MessagesTest, AnOpenQuestionCanTurnIntoAnother) {
    int gains = 0;
    const NotificationPtr question = message("Interview", "Why?", {"Because", "No comment"});
    // Replaces text and options of a question in place. The {[GAME_NAME]} token is filled from the
    // argument "Moss", which gives "Why, Moss?".
    const auto change = [&] {
        dialog.Redraw(question, "", "Why, {[GAME_NAME]}?", "Moss", {{"Fun", {{[&] { ++gains; }}}}, {"No", {}}});
    };
    // With no dialog open, a redraw must not open one.
    change();
    EXPECT_FALSE(dialog.IsNotificationVisible());

    openAtOnce(question);
    change();
    EXPECT_EQ(app.textOf("PanelNotifications/message"), "Why, Moss?");
    // The notification object is still the same one after the change, so the save refers to it and
    // not to a copy.
    EXPECT_EQ(saved().delayedNotifications, NotificationList{question});
    Player::answerDialog(app, 0);
    EXPECT_EQ(gains, 1);
    EXPECT_FALSE(dialog.IsNotificationVisible());
}

// The category differs from that of an ordinary letter, yet both pages must be readable and the
// effect must run once, at the end.
TEST_F(MessagesTest, AChallengeOfSeveralPagesCanBeReadToItsEnd) {
    const NotificationPtr challenge = letter("One.{n}Two.");
    challenge->category = NotificationCategory::Challenges;
    openAtOnce(challenge);
    Player::readMessages(app);
    EXPECT_EQ(lettersRead(), 1);
    EXPECT_FALSE(manager.isGamePaused());
}

// The second message comes in while another is open. Answering the first must neither open the
// second nor apply its effect, so the count is 1 before its card is tapped and 2 after its pages
// are read.
TEST_F(MessagesTest, AMessageOfManyPagesIsReadFromTheFirstThoughItArrivesUnderAnOpenOne) {
    openAtOnce(letter("Already open."));
    send(letter("One.{n}Two.{n}Three."));
    Player::answerDialog(app);
    EXPECT_FALSE(dialog.IsNotificationVisible());
    EXPECT_EQ(lettersRead(), 1);
    app.advance(2);
    ASSERT_TRUE(Player::openCard(app));
    Player::readMessages(app);
    EXPECT_EQ(lettersRead(), 2);
}

// Two messages shown back to back compete for one dialog. The one that has to give way returns to
// the stack as a card, so both effects still arrive and the count reaches 2.
TEST_F(MessagesTest, APageThatIsPushedOutOfTheDialogComesBackAsACard) {
    for (const char* text : {"First.", "Second."})
        app.services.ui.showGenericNotification(letter(text));
    Player::readMessages(app);
    app.advance(2);
    ASSERT_TRUE(Player::openCard(app));
    Player::readMessages(app);
    EXPECT_EQ(lettersRead(), 2);
}

// Slider values are passed although no game is in development. The text must still be shown, and
// the back key must still run onOk and close the dialog.
TEST_F(MessagesTest, SimpleMessagesAlwaysHaveTheirTextAndAWayOut) {
    bool isRead = false;
    dialog.ShowNotification({.title = "News",
                             .text = "No game is in development.",
                             .onOk = [&] { isRead = true; },
                             .genrePreferences = {TopicGenreSliderValue{}},
                             .focusValues = {TopicSliderValue{}}});
    EXPECT_EQ(app.textOf("PanelNotifications/message"), "No game is in development.");
    Player::readPage(app);
    // The back key is ignored just after something has opened, so the test waits before it
    // presses.
    app.advance(0.6);
    app.pressBack();
    EXPECT_TRUE(isRead);
    EXPECT_FALSE(dialog.IsNotificationVisible());
}

// Card age follows game time: 2 s, then 31 s paused, then 28 s make 30 s of age, and the card is
// still there. Two more seconds bring it to 32, and it is answered. Had the pause counted, it
// would have been 61 s old at the first check. The effect runs although nobody turned to the
// second page.
TEST_F(MessagesTest, AnIgnoredCardIsAnsweredOnItsLastPageAndAgesOnlyInGameTime) {
    send(letter("One.{n}Two."));
    app.advance(2);
    manager.playerPause = true;
    app.advance(31);
    manager.playerPause = false;
    app.advance(28);
    EXPECT_EQ(lettersRead(), 0);
    app.advance(2);
    EXPECT_EQ(lettersRead(), 1);
    EXPECT_FALSE(app.isShown("sideCard"));
}

// Greeting and signature are left out of the preview, so only the middle line follows the heading
// taken from previewTextLocaKey.
TEST_F(MessagesTest, ACardPreviewsWhatALetterSaysAfterItsGreeting) {
    send(letter("Dear colleagues,\nNothing urgent.\nHattie"));
    app.advance(2);
    EXPECT_EQ(app.textOf("PanelSideNotifications/buttonCard"), "Industry News\nNothing urgent.");
}

TEST_F(MessagesTest, SomebodyElseSignsTheWaitingCardOfWhoeverIsDismissed) {
    send(message("Ada Quill", "Boss, have you got a minute?{n}It is about the air.", {}, Icon::IndustryNews));
    app.advance(2);
    Company& company = *manager.company;
    // The employee joins after the card was sent, so the sender can only be matched through the
    // name, which equals the message header.
    company.staff.emplace_back(company.CreateInitialCharacter("employee"))->name = "Ada Quill";
    Recruitment::fire(app.services, "employee");

    ASSERT_TRUE(Player::openCard(app));
    // Both pages are checked, because the new sender has to replace the old one on the whole
    // message and not just on the page that opens first.
    for (int page = 0; page < 2; ++page) {
        EXPECT_THAT(app.textOf("PanelNotifications"), testing::HasSubstr(company.PlayerName()));
        Player::readPage(app);
        Player::answerDialog(app);
    }
}

// The card is hidden, not lost, while another screen is open: back in the office it can still be
// opened.
TEST_F(MessagesTest, CardsDoNotPeepOutFromBehindAScreen) {
    send(letter());
    app.advance(2);
    ASSERT_TRUE(app.isShown("PanelSideNotifications/buttonCard"));
    app.open(GameStates::StaffList);
    app.advance(1);
    EXPECT_FALSE(app.isShown("PanelSideNotifications/buttonCard"));
    app.open(GameStates::Main);
    app.advance(1);
    EXPECT_TRUE(Player::openCard(app));
}

// Three ways to open something that bypass the card stack. Each case closes what it opened before
// the next begins, and game time must stand still for 2 s and then move on again.
TEST_F(MessagesTest, TimeStandsStillBehindEveryQuestionAndMessageWhoeverOpensIt) {
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"buttonNo", [&] { app.services.ui.prompt().ShowNotification("", "Really?", "", {}, {}); }},
        {"buttonOption", [&] { dialog.ShowNotification({.title = "The game could not be saved"}); }},
        {"buttonOption", [&] { app.services.ui.showDialog(message("Receipt", "Thank you."), {}); }},
    };
    for (const auto& [wayOut, open] : cases) {
        open();
        const double opened = manager.gameTime;
        app.advance(2);
        EXPECT_EQ(manager.gameTime, opened) << app.textOf(app.scene().canvas());
        // Samples one pixel inside the project card; a green value above 0.6 means that the layer
        // behind the message leaves the office visible.
        EXPECT_GT(app.colorAt(app.find("projectCard").canvasRect().position() + Vec2{20, 88}).g, 0.6f)
            << "the office is only slightly dimmed";
        app.tap(wayOut);
        app.advance(2);
        EXPECT_GT(manager.gameTime, opened);
    }
}

// Covers two waits. The reviews screen must not open before the announcement sent ahead of it is
// answered, and an urgent message must not open over that screen, only once the office is back.
TEST_F(MessagesTest, WhatOpensByItselfWaitsForTheCardsBeforeItAndForWhatIsOpen) {
    manager.company->gameLog = {std::make_shared<Game>(app.services, *manager.company)};
    const NotificationPtr announcement = letter("The first reviews came in!");
    announcement->isMandatory = true;
    send(announcement);
    send(message(Notification::tagReviews, ""));
    ASSERT_TRUE(app.advanceUntil([&] { return dialog.IsNotificationVisible(); }));
    EXPECT_EQ(app.screen(), GameStates::Main);
    Player::answerDialog(app);
    EXPECT_EQ(app.screen(), GameStates::Reviews);

    openAtOnce(letter("Urgent."));
    app.advance(1);
    EXPECT_FALSE(dialog.IsNotificationVisible());
    app.open(GameStates::Main);
    app.advance(1);
    EXPECT_TRUE(dialog.IsNotificationVisible());
}

// The news is sent first and is mandatory, so going by order alone it would be the one on display.
// The interview question must be the active notification all the same.
TEST_F(MessagesTest, AnInterviewIsNotInterruptedByNewsThatCameWithItsQuestion) {
    const NotificationPtr news = letter();
    news->isMandatory = true;
    send(news);
    const NotificationPtr question = message("Interview", "Why?", {"Because", "No comment"});
    question->sourceId = EventIds::GAME_INTERVIEW_Q1;
    send(question);
    EXPECT_EQ(dialog.ActiveNotification(), question);
}

TEST_F(MessagesTest, TheBackKeyIsNotForWhatHasOnlyJustOpened) {
    startGame();
    TopicGenreSliderValue sliders;
    sliders.genre = manager.CurrentGame()->genre->GenreType();
    const NotificationPtr advice = letter();
    advice->GenrePreferences = {sliders};
    const auto hasOpened = [this] { return dialog.IsNotificationVisible() || tutorial.IsVisible(); };
    // Runs the same check on the dialog and on the tutorial: a back press at once does nothing,
    // and one 0.6 s later closes what has opened.
    for (const std::function<void()>& open : std::initializer_list<std::function<void()>>{
             [&] { openAtOnce(advice); }, [&] { tutorial.ShowMessage({message("Tutorial", "One.")}); }}) {
        open();
        app.pressBack();
        EXPECT_TRUE(hasOpened());
        app.advance(0.6);
        app.pressBack();
        EXPECT_FALSE(hasOpened());
    }
}

TEST_F(MessagesTest, AClickIsNotForAButtonThatHasOnlyJustAppeared) {
    openAtOnce(letter());
    // Stops as soon as the button appears, so the first tap comes too early and is ignored; 0.3 s
    // later the same tap closes the dialog.
    ASSERT_TRUE(app.advanceUntil([&] { return !shownButtons().empty(); }));
    app.tap("buttonOption");
    EXPECT_TRUE(dialog.IsNotificationVisible());
    app.advance(0.3);
    app.tap("buttonOption");
    EXPECT_FALSE(dialog.IsNotificationVisible());

    startGame()->flags.releaseReady = true;
    // The flag was set directly on the game, so the office visuals are rebuilt to make the finish
    // button appear. It then counts as a button that has only just come up.
    app.services.visualsManager.reset();
    EXPECT_FALSE(app.canTap(app.find("buttonFinishGame")));
    // A tap that the new button refuses must not fall through to the office behind it, where it
    // would open the context menu.
    app.tapAt(app.find("buttonFinishGame").canvasRect().center());
    app.advance(0.5);
    EXPECT_FALSE(app.isShown("contextMenu")) << "nor for what lies behind it";
    app.tapAgain();
    EXPECT_FALSE(manager.CurrentGame()->flags.finished);
    EXPECT_TRUE(app.canTap(app.find("buttonFinishGame")));
    app.tapAgain(0.5);
    EXPECT_FALSE(app.isShown("buttonFinishGame")) << "the first click has changed nothing, so the next one counts";
}

// Back closes the lesson, a second press 0.2 s later is swallowed, and a third one after another
// 0.6 s leaves the screen. Without that gap a hasty double press would close both.
TEST_F(MessagesTest, PressingTheBackKeyTwiceClosesALessonButNotTheScreenBeneath) {
    app.open(GameStates::FindStaff);
    tutorial.ShowMessage({message("Tutorial", "One.")});
    app.advance(0.6);
    app.pressBack();
    EXPECT_FALSE(tutorial.IsVisible());
    app.advance(0.2);
    app.pressBack();
    app.advance(0.6);
    EXPECT_EQ(app.screen(), GameStates::FindStaff);
    app.pressBack();
    app.advance(0.1);
    EXPECT_EQ(app.screen(), GameStates::Main);
}

// A tapped card is pending for a while before the dialog shows it. If a screen opens in between,
// the card has to return to the stack with its effect not yet applied.
TEST_F(MessagesTest, ACardGoesBackIfAScreenOpensOnItsWayIntoTheDialog) {
    send(letter());
    app.advance(2);
    app.tap("buttonCard");
    ASSERT_TRUE(stack.IsNotificationPending());
    app.open(GameStates::StaffList);
    app.advance(2);
    EXPECT_FALSE(dialog.IsNotificationVisible());
    app.open(GameStates::Main);
    app.advance(1);
    EXPECT_TRUE(Player::openCard(app));
    Player::answerDialog(app);
    EXPECT_EQ(lettersRead(), 1);
}

TEST_F(MessagesTest, AFullStackGivesUpItsOldestCardButNeverAMandatoryOne) {
    // Long enough that no mandatory message opens by itself during the 4 s below, so the stack
    // really fills up.
    app.services.gameConfig.notificationMandatoryDelay = 20;
    const auto sendMandatory = [&] {
        const NotificationPtr urgent = letter();
        urgent->isMandatory = true;
        send(urgent);
    };
    // The oldest card is mandatory and the second is not, so the two rules conflict: the ordinary
    // one has to go although it is younger.
    sendMandatory();
    send(letter());
    for (int more = 0; more < 6; ++more)
        sendMandatory();
    app.advance(4);

    EXPECT_EQ(lettersRead(), 1);
    // Of eight messages one was given up, and its effect was applied. The stack holds six of the
    // other seven and the last waits in the delayed list.
    EXPECT_EQ(saved().spawnedNotifications.size(), 6u);
    EXPECT_EQ(saved().delayedNotifications.size(), 1u);
    EXPECT_FALSE(Player::openCard(app));

    // With a short delay the mandatory messages now open one after another. Seven answers bring
    // the count from 1 to 8, which proves that none was lost or applied twice.
    app.services.gameConfig.notificationMandatoryDelay = 0.33f;
    for (int waiting = 7; waiting > 0; --waiting)
        Player::answerDialog(app);
    EXPECT_EQ(lettersRead(), 8);
}

// No game has been started here. The card goes away by itself within 1.5 s, and its effect is
// still applied.
TEST_F(MessagesTest, AnInterviewLeavesWhenThereIsNoGameToTalkAbout) {
    const NotificationPtr interview = letter();
    interview->isGameInterview = true;
    send(interview);
    app.advance(1.5);
    EXPECT_EQ(lettersRead(), 1);
}

TEST_F(MessagesTest, ASaveHoldsTheCardsAndTheOpenPage) {
    send(letter("Opened.{n}Its second page."));
    send(letter("Waiting."));
    app.advance(2);
    ASSERT_TRUE(Player::openCard(app));
    // The first message has left the stack for the dialog, so index 0 is now the waiting card. Its
    // arrival time must survive loading, or its age would start again from zero.
    const double arrival = saved().spawnedNotifications.at(0).timeGameAtFadeInFinish;

    // Loads the state just saved into the running application. The dialog closes, and the page
    // that was open comes back as a card behind the one that was waiting.
    manager.loadActionData(manager.GetCurrentGamePersistableDataString(), {}, {});
    app.frame();
    EXPECT_FALSE(dialog.IsNotificationVisible());
    // Game time has to run again before the cards can be expected back.
    manager.playerPause = false;
    app.advance(2);
    const auto cards = saved().spawnedNotifications;
    ASSERT_EQ(cards.size(), 2u);
    EXPECT_EQ(cards[0].timeGameAtFadeInFinish, arrival);
    EXPECT_EQ(cards[1].notification->lastPage()->text, "Its second page.");

    // What is open in the dialog goes into the delayed list only if answering it would change
    // something; a plain reply is left out and a letter with its research point is kept.
    app.services.ui.showDialog(message("Reply", "Thank you."), {});
    EXPECT_TRUE(saved().delayedNotifications.empty()) << "a reply without effects is not worth keeping";
    app.services.ui.showDialog(letter(), {});
    EXPECT_EQ(saved().delayedNotifications.size(), 1u);
}

// The lesson waits behind the dialog and then keeps the game paused. A page that arrives late
// joins the open lesson, so the counter goes from 1/2 to 1/3 and the reader stays on the first
// page.
TEST_F(MessagesTest, TheTutorialWaitsForTheDialogAndAddsLatePagesToItsEnd) {
    int dismissals = 0;
    const Subscription counting = tutorial.OnDismiss.subscribe([&] { ++dismissals; });
    openAtOnce(letter());
    tutorial.ShowMessageDelayed({message("Tutorial", "One."), message("Tutorial", "Two.")});
    app.advance(1);
    EXPECT_FALSE(tutorial.IsVisible());
    Player::answerDialog(app);
    EXPECT_TRUE(manager.isGamePaused());
    EXPECT_EQ(app.textOf("PanelTutorial/textPage"), "1/2");

    tutorial.ShowMessageDelayed({message("Tutorial", "Three.")});
    EXPECT_TRUE(tutorial.IsMessagePending());
    app.advance(1);
    EXPECT_EQ(app.textOf("PanelTutorial/textPage"), "1/3");
    Player::readTutorial(app);
    EXPECT_FALSE(manager.isGamePaused());

    tutorial.ShowMessage({message("Tutorial", "Alone.")});
    // A lesson of a single page shows no page counter.
    EXPECT_FALSE(app.isShown("PanelTutorial/textPage"));
    app.advance(0.6);
    app.pressBack();
    app.frame();
    EXPECT_EQ(app.screen(), GameStates::Main);
    // OnDismiss fires once per lesson and not per page: once for the three joined pages and once
    // for the single one.
    EXPECT_EQ(dismissals, 2);
}

// The second half of a double click lands where the first message was. It must neither close
// anything else nor reach the office and open the context menu.
TEST_F(MessagesTest, ADoubleClickClosesOneMessageAndOpensNothing) {
    openAtOnce(letter());
    Player::answerDialog(app);
    app.tapAgain();
    app.advance(0.5);
    EXPECT_FALSE(dialog.IsNotificationVisible());
    EXPECT_FALSE(app.isShown("contextMenu"));

    tutorial.ShowMessage({message("Tutorial", "One.")});
    // The first tap leaves the page open. The second comes the moment the prompt to continue
    // appears and is ignored as well; only the third closes the lesson.
    app.tapAt({20, 20});
    ASSERT_TRUE(app.advanceUntil([&] { return app.isShown("PanelTutorial/textTapToContinue"); }, 1));
    app.tapAgain();
    EXPECT_TRUE(tutorial.IsVisible()) << "it has only just been typed";
    app.tapAt({20, 20});
    EXPECT_FALSE(tutorial.IsVisible());
}

TEST_F(MessagesTest, ALessonInTheOfficeCoversNothingThatItMayExplain) {
    // These flags and the level bring up the finish button and both lab cards, the controls whose
    // positions are checked below. The visuals are rebuilt because the state was changed behind
    // their back.
    startGame()->flags.releaseReady = true;
    manager.company->currentLevel = OfficeLevel::HEADQUARTERS;
    manager.company->flags.hwLabUnlocked = manager.company->flags.rndLabUnlocked = true;
    app.services.visualsManager.reset();
    tutorial.ShowMessage(
        {message("Finishing phase", "Development is complete, and the 'Finish' button will publish your game. Wait a "
                                    "little first, until most of the bugs are fixed.")});
    app.advance(1);
    app.screenshot("tutorial_in_the_office");
    const Rect note = app.find("PanelTutorial/note").canvasRect();
    for (const char* control : {"buttonFinishGame", "hwCard", "rndCard"}) {
        const Rect explained = app.find(control).canvasRect();
        // The note must end before the control begins on at least one axis, which rules out any
        // overlap between the two.
        EXPECT_TRUE(note.bottom() < explained.y || note.right() < explained.x) << control;
    }
}

TEST_F(MessagesTest, TheTutorialWaitsForAMenuThatOpensInTheSameFrame) {
    // Without a delay the lesson is due at once, in the same frame as the change to the menu,
    // which is the case under test.
    app.services.gameConfig.tutorialOverlayDelay = 0;
    app.services.gameController.ChangeStateNoFade(GameStates::MainMenu);
    tutorial.ShowMessageDelayed({message("Tutorial", "Late.")});
    app.advance(1);
    EXPECT_FALSE(Player::isTutorialOpen(app));
    app.open(GameStates::Main);
    app.advance(1);
    EXPECT_TRUE(Player::isTutorialOpen(app));
}

// While the transition overlay is up the lesson stays pending, and it appears once the overlay has
// faded out.
TEST_F(MessagesTest, TheTutorialWaitsForTheCurtainThatCoversAMove) {
    app.services.ui.fadeInTransitionOverlay();
    tutorial.ShowMessageDelayed({message("Tutorial", "Late.")});
    app.advance(1);
    EXPECT_FALSE(tutorial.IsVisible());
    app.services.ui.fadeOutTransitionOverlay();
    app.advance(1);
    EXPECT_TRUE(tutorial.IsVisible());
}

// Catches a card on its way to the dialog and a lesson that is still waiting. Clearing the stack
// and setting up a new game must cancel both, or the old company's news would open in the new one.
TEST_F(MessagesTest, ANewCompanyHearsNothingThatWasMeantForTheLast) {
    send(letter());
    app.advance(2);
    app.tap("buttonCard");
    ASSERT_TRUE(stack.IsNotificationPending());
    tutorial.ShowMessageDelayed({message("Tutorial", "Late.")});
    app.services.ui.clearSideNotifications();
    manager._setupNewGame();
    app.advance(2);
    EXPECT_FALSE(stack.IsNotificationPending() || tutorial.IsMessagePending());
    EXPECT_FALSE(dialog.IsNotificationVisible() || tutorial.IsVisible());
}

TEST_F(MessagesTest, TheTypewriterCallsBackOnceAndNotAfterItWasStopped) {
    // No message is shown; the panel is made visible only so that its typewriter can be driven
    // directly.
    tutorial.SetVisible(true);
    TextAnimator& typewriter = *tutorial.object().componentInChildren<TextAnimator>();
    int finished = 0;
    typewriter.WriteText("Never typed", [&] { ++finished; });
    typewriter.Stop();
    app.advance(1);
    EXPECT_EQ(finished, 0);

    std::string ninetyLetters;
    for (int letters = 0; letters < 90; ++letters)
        ninetyLetters += "ü";
    typewriter.WriteText(ninetyLetters, [&] { ++finished; });
    app.advance(2.6);
    EXPECT_EQ(finished, 0);
    app.advance(0.3);
    // Whether the typing has just ended or is cut short here, the callback must have run exactly
    // once in total.
    typewriter.FinishAnimation();
    EXPECT_EQ(finished, 1);
}

TEST_F(MessagesTest, TheKeysAreHeardOnlyWhileThePlayerWatchesTheTyping) {
    tutorial.SetVisible(true);
    TextAnimator& typewriter = *tutorial.object().componentInChildren<TextAnimator>();
    const auto heard = [this] { return app.services.audio.playingCount("notificationTyping"); };
    // Long enough that the typing is still going on after the first second.
    typewriter.WriteText(std::string(500, 'x'));
    app.advance(1);
    EXPECT_EQ(heard(), 1);

    app.engine.setFocused(false);
    app.engine.setPaused(true);
    EXPECT_EQ(heard(), 0);
    app.engine.setPaused(false);
    // The engine runs again but still has no focus, so typing may begin while its sound must not.
    // The sound starts when focus returns and stops when the text is complete.
    typewriter.WriteText("Begun while nobody looks");
    EXPECT_EQ(heard(), 0);

    app.engine.setFocused(true);
    EXPECT_EQ(heard(), 1);
    app.advance(2);
    EXPECT_EQ(heard(), 0);
}

class MessagePictures : public MessagesTest, public testing::WithParamInterface<Vec2> {
protected:
    // GetParam() is static, so it can be called here although the parameter base is constructed
    // only after MessagesTest.
    MessagePictures() : MessagesTest(GetParam()) {}

    // The window width becomes part of the file name, so two windows of equal width would share a
    // name.
    void shoot(const std::string& name) { app.screenshot(name + "_" + std::to_string(static_cast<int>(GetParam().x))); }
    void shootDialog(const std::string& name, const NotificationPtr& page) {
        app.services.ui.showDialog(page, {});
        Player::readPage(app);
        app.advance(0.3);
        shoot(name);
        // Index 3 is the last answer of the longest message. Messages with fewer options are
        // passed the same index and must close too, as the next one is shown right after.
        Player::answerDialog(app, 3);
    }
};

TEST_P(MessagePictures, AChallengeWithSlidersShowsThoseOfTheGamesGenre) {
    const GamePtr game = startGame();
    TopicGenreSliderValue sliders;
    // The sliders carry the genre of the current game, since only those of its own genre are to be
    // shown.
    sliders.genre = game->genre->GenreType();
    const NotificationPtr challenge = message("Challenge", STORY, {"Done"});
    challenge->GenrePreferences = {sliders};
    openAtOnce(challenge);
    EXPECT_TRUE(app.isShown("PanelNotifications/sliderPanel"));
    // Checked without reading the page first: with sliders the button is there from the start.
    EXPECT_EQ(shownButtons(), "Done");
    app.advance(7);
    shoot("dialog_genre_sliders");
    Player::answerDialog(app);
    EXPECT_FALSE(manager.isGamePaused());
}

TEST_P(MessagePictures, FocusSlidersStoreThePlayersChoiceBesideTheShows) {
    const GamePtr game = startGame();
    const NotificationPtr focus = message("Focus", "", {}, Icon::Slider);
    // Only x is given a value, and the axis names are left empty.
    focus->FocusValues = {{.xName = {}, .xValue = 0.9f, .yName = {}, .zName = {}}};
    app.services.ui.showGenericNotification(focus);
    EXPECT_TRUE(manager.isGamePaused());
    // Back has to leave the sliders open, because the screenshot and the answer that stores the
    // values still follow.
    app.pressBack();
    shoot("dialog_focus_sliders");
    Player::answerDialog(app);
    // The given values come first, with x at 0.9, and the player's come second, with x at 0.5
    // because no slider was moved.
    ASSERT_EQ(game->FocusPreferences.size(), 2u);
    EXPECT_EQ(game->FocusPreferences[0].xValue, 0.9f);
    EXPECT_EQ(game->FocusPreferences[1].xValue, 0.5f);
    EXPECT_FALSE(manager.isGamePaused() || dialog.IsNotificationVisible());
}

TEST_P(MessagePictures, EveryKindOfMessageCanBeAnswered) {
    shootDialog("dialog_decision", message("Theft", STORY, {"Pay 12K", "No, thanks"}, Icon::IllegalActivities));

    const NotificationPtr launch =
        message("News", "Today the new game platform G64 by Govodore has been released.", {}, Icon::PlatformRelease);
    launch->imageSprite = "cake";
    shootDialog("dialog_picture", launch);

    const std::string answer = "Tell the reporter everything about the game, the team, the sticky space bar and the "
                               "plans for a sequel, and hope for the best";
    // Stretches everything at once: a long title, the story twice, four options of which two are
    // long, and a picture.
    const NotificationPtr longest =
        message("An interview with the editor of a very well-known magazine", std::string(STORY) + "\n\n" + STORY,
                {answer, "Keep it short and friendly", answer, "No comment"}, Icon::EntertainmentNews);
    longest->imageSprite = "cake";
    shootDialog("dialog_longest", longest);

    const NotificationPtr choice = message("Theft", STORY, {"Yes", "No"}, Icon::IllegalActivities);
    const NotificationPtr story = letter();
    story->isStoryAlert = true;
    for (const NotificationPtr& card : {story, choice, letter()})
        stack.Spawn(card);
    app.advance(7);
    // Comes 7 s after the others, so the picture has one recent card beside the older ones.
    stack.Spawn(letter("Ninvento has announced a console with not one but two buttons."));
    app.advance(2);
    shoot("side_cards");

    tutorial.ShowMessage({message("Welcome", STORY), message("Welcome", STORY)});
    app.advance(6);
    shoot("tutorial");
    Player::readMessages(app);
}

// Each picture test runs once per window size, which makes nine runs for the three tests.
INSTANTIATE_TEST_SUITE_P(Windows, MessagePictures,
                         testing::Values(TestApplication::SMALL_WINDOW, TestApplication::LARGE_WINDOW,
                                         Vec2{1024, 768}));

} // namespace
} // namespace bwk
