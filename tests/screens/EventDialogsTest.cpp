// The game's own events and challenges, answered by taps in the real dialog.

#include "events/DecisionNotifications.h"
#include "events/Notification.h"
#include "events/actions/DecisionActionFactory.h"
#include "market/licences/LicenceCatalogue.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/GameApplication.h"
#include "support/player/Messages.h"

#include <gtest/gtest.h>

#include <set>

namespace bwk {
namespace {

// Prepares a game but does not hand it to the company. Each test decides whether it is the current
// project or a released game, since events depend on that.
class EventDialogs : public testing::Test {
protected:
    EventDialogs() {
        game->title = "Moss";
        game->topic = company.topics.at(0);
        game->genre = manager.GetAvailableGenres().at(0);
        game->platforms = {company.licencedPlatforms.at(0)};
    }

    // Raises the event as a notification at once instead of waiting for the simulation to choose
    // it. The animation is skipped so that the tests can answer without waiting for it.
    void open(const char* eventId) {
        const auto message = app.services.decisionNotifications.event(eventId).getNotification(company);
        message->skipAnimation = true;
        manager.ScheduleActiveNotification(message);
        manager.showPendingNotifications();
    }

    // The next page may take a few frames to open after an answer. A brace left in the text would
    // mean that a placeholder was not filled in.
    void expectAnotherPage() {
        app.frames(3);
        ASSERT_TRUE(Player::isDialogOpen(app));
        Player::readPage(app);
        EXPECT_EQ(app.textOf("PanelNotifications").find('{'), std::string::npos) << app.textOf("PanelNotifications");
    }

    std::string pageShown() {
        Player::readPage(app);
        return app.textOf("PanelNotifications");
    }

    // Holds for every test here: the last page must have been answered, and closing it must let
    // the clock run again. That is why tests end with an answer even when nothing more is checked.
    void TearDown() override {
        app.frames(3);
        EXPECT_FALSE(Player::isDialogOpen(app));
        EXPECT_FALSE(manager.isGamePaused());
    }

    GameApplication app;
    Company& company = app.foundCompany();
    GameManager& manager = app.services.gameManager;
    GamePtr game = std::make_shared<Game>(app.services, company);
};

TEST_F(EventDialogs, AnInterviewRunsFromTheEnquiryToTheThanksWithTheClockStopped) {
    company.currentGame = game;
    open(EventIds::GAME_INTERVIEW);
    // Two answers lead from the enquiry to the thanks, and a third closes them. The clock has to
    // stay stopped between pages, not only while the first one is open.
    for (int page = 0; page < 2; ++page) {
        Player::answerDialog(app);
        expectAnotherPage();
        EXPECT_TRUE(manager.isGamePaused());
    }
    EXPECT_EQ(app.textOf("PanelNotifications/message"), "Thank you for your time.");
    Player::answerDialog(app);
}

TEST_F(EventDialogs, TheReplyToAPaidChoiceStandsUnderTheCashThatIsLeft) {
    company.setCash(90'000);
    open(EventIds::SECURITY_UPGRADE);
    Player::answerDialog(app);
    expectAnotherPage();
    // The upgrade costs 50'000, so 40K of the 90'000 is left. The display must already show this
    // while the reply is still open.
    EXPECT_EQ(app.textOf("textCash"), "40K");
    app.screenshot("reply-to-a-paid-choice");
    Player::answerDialog(app);
}

TEST_F(EventDialogs, AFilmFeeIsPaidAsItsReceiptCloses) {
    game->id = "hit";
    game->score = 9;
    game->currentSalesCash = game->totalSalesCash = 1'000'000;
    company.gameLog.push_back(game);
    const double cash = company.cash();
    open(EventIds::GAME_MOVIE_OFFER);
    Player::answerDialog(app);
    expectAnotherPage();
    // Accepting the offer pays nothing yet. The fee arrives with the second answer, so cash is
    // compared on both sides of it.
    EXPECT_EQ(company.cash(), cash);
    Player::answerDialog(app);
    EXPECT_EQ(company.cash(), cash + company.flags.gameMovieIncome);
}

TEST_F(EventDialogs, AShowsFollowUpQuestionTakesTheDialogAndHasItsGains) {
    game->LicenseId = "gimbrel";
    company.currentGame = game;
    const double experience = company.staff.front()->Experience();
    DecisionType followUp;
    followUp.abilityType = EAbility::DialogView;
    followUp.stringKey = "challenge_gimbrel_coat_header";
    // The factory returns a callable, which is run at once, as if the player had picked the option
    // leading to this question.
    DecisionActionFactory(app.services).CreateDecisionAction(followUp)();

    expectAnotherPage();
    Player::answerDialog(app);
    EXPECT_EQ(company.staff.front()->Experience(), experience + 300);
    EXPECT_EQ(game->CompletedLicenseChallenges.size(), 1u);
}

TEST_F(EventDialogs, EveryFollowUpQuestionOfAShowOutlastsAQuit) {
    company.currentGame = game;
    company.gameLog.push_back(std::make_shared<Game>(app.services, company));
    // Taken before any question is asked, so that each round below can go back to a state with
    // none pending.
    const std::string before = manager.GetCurrentGamePersistableDataString();

    std::vector<OptionAction> followUps;
    const auto collectFrom = [&](const OptionActions& question) {
        // Only actions that open another dialogue are kept; other effects of an option do not
        // matter here.
        for (const auto& [option, actions] : question)
            std::ranges::copy_if(actions, std::back_inserter(followUps), [](const OptionAction& action) {
                return action.kind == OptionAction::Kind::Dialogue;
            });
    };
    LicenceCatalogue& shows = app.services.licences;
    const DecisionActionFactory factory(app.services);
    for (const MovieLicenceData* show : shows.MovieLicenses()) {
        for (const ChallengeEventData* challenge : shows.ChallengesByTopicId(show->id, 1))
            collectFrom(factory.GetActions(*challenge));
        collectFrom(factory.GetActions(*shows.GetInitialInterviewConfigsByTopicId(show->id)));
    }

    std::set<std::string> questions;
    for (const OptionAction& ask : followUps) {
        ask();
        const std::string question = pageShown();
        questions.insert(question);
        // Saving and loading while the question is open stands for quitting. The dialog must close
        // with the load, then come back by itself within five seconds with the same text.
        manager.loadActionData(manager.GetCurrentGamePersistableDataString(), {}, {});
        ASSERT_FALSE(Player::isDialogOpen(app));
        ASSERT_TRUE(app.advanceUntil([&] { return Player::isDialogOpen(app); }, 5)) << question;
        EXPECT_EQ(pageShown(), question);
        // Clears the question of this round. Without it the next one would start with a dialog
        // pending, and TearDown would find the last one open.
        manager.loadActionData(before, {}, {});
    }
    // The set counts distinct texts, so a question reached from several options counts once.
    EXPECT_EQ(questions.size(), 16u);
}

} // namespace
} // namespace bwk
