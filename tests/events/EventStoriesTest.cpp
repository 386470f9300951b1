// Events over time: what happens while an offer waits, and when it comes again.

#include "Studio.h"
#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/Topics.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/MovieLicenseService.h"
#include "market/sales/SalesEvents.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/Streamers.h"
#include "market/streamers/StreamersController.h"
#include "simulation/GameFlags.h"
#include "simulation/General.h"
#include "simulation/staff/Recruitment.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

using namespace EventIds;

// Gives each test a fresh Studio with shortcuts to its company and flags. The tests mostly raise
// an event, change the company while the offer waits, then answer by option index and read the
// pages that follow. Effects may sit on those later pages, which is why many tests call
// readEverything before they look at cash, fans or hype.
class EventStories : public testing::Test {
protected:
    const DecisionNotificationType& event(std::string_view id) {
        return studio.services.decisionNotifications.event(id);
    }

    Studio studio;
    // These references are bound once, in declaration order, so studio has to come first. They
    // suit tests that keep the same company throughout.
    Company& company = studio.company();
    CompanyFlagsType& flags = company.flags;
};

TEST_F(EventStories, TheBankWaitsHalfAYearAfterTheRepaymentBeforeItBailsOutAgain) {
    company.setCash(-60'000);
    studio.answer(studio.raise(BAILOUT), 0);
    EXPECT_FALSE(event(BAILOUT).canUse(company));
    // The limit is exclusive: after exactly 72 weeks the bank still refuses, and 0.1 week later it
    // is ready again.
    studio.pass(48 + 24);
    studio.readEverything();
    EXPECT_FALSE(event(BAILOUT).canUse(company));
    studio.pass(0.1);
    EXPECT_TRUE(event(BAILOUT).canUse(company));
}

TEST_F(EventStories, ADevelopmentCreditIsRepaidWithItsFeeFiveWeeksAfterTheRelease) {
    const GamePtr game = studio.addGameInDevelopment();
    game->flags.miniBailoutAmount = 100'000;
    EXPECT_FALSE(event(IN_DEV_BAILOUT).canUse(company));
    // The second argument is the number of weeks to the release: 2 + 5 gives the delay of 7. The
    // fee is 5%, so 100,000 comes back as 105,000.
    event(IN_DEV_BAILOUT).triggerPayBack(*game, 2);
    EXPECT_EQ(company.notifications.at(0)->weeksUntilFired, 7);
    studio.readEverything();
    EXPECT_EQ(studio.ui.booked("Bailout Payback"), -105'000);
}

TEST_F(EventStories, ADevelopmentCreditIsForTheGameItWasOfferedForAndOwedOnlyIfAccepted) {
    flags.wumpaxle = true; // A refusal is not the end.
    // The refusal goes first, while nothing has been booked yet. Its credit is 0, and so is the
    // repayment computed from it.
    for (const int option : {1, 0}) {
        studio.addGameInDevelopment();
        // The odd amount makes rounding matter: the repayment must be a whole number, the credit
        // times 1.05 rounded to the nearest.
        company.setCash(-60'507.25);
        const auto offer = studio.raise(IN_DEV_BAILOUT);
        EXPECT_FALSE(event(IN_DEV_BAILOUT).canUse(company));
        // The game that the offer was made for is gone before the answer arrives. Whatever the
        // answer, the credit must not be noted on the game that takes its place.
        studio.services.general.trashGame(company);
        studio.addGameInDevelopment();
        studio.answer(offer, option);
        studio.readEverything();
        const double credit = studio.ui.booked("Bailout");
        EXPECT_EQ(credit > 60'500, option == 0);
        EXPECT_EQ(studio.ui.booked("Bailout Payback"), -std::nearbyint(credit * 1.05));
        EXPECT_EQ(studio.ui.timesShown("has been deducted"), option == 0);
        EXPECT_FALSE(company.currentGame->flags.miniBailoutAmount) << "it may yet have an offer of its own";
    }
}

TEST_F(EventStories, AColleagueSpeaksForWhoeverIsDismissed) {
    studio.growTo(2, 2);
    // The id and the names are copied beforehand, because fire removes their owner from the staff
    // and the checks come after that.
    const std::string leaver = studio.employee().id;
    const std::string leaversName = studio.employee().NameLocalized();
    const std::string colleague = company.staff.at(2)->NameLocalized();
    const GamePtr game = studio.addRelease(8, "felgrin");
    game->NpcCharacterForChallenge = company.staff.at(1);
    const auto proposal = studio.raise(SECURITY_UPGRADE);
    proposal->header = leaversName;
    const auto letter = company.notifications.emplace_back(studio.raise(CREDIT_CARD));
    letter->header = leaversName;
    const auto question = company.notifications.emplace_back(studio.raise(CREDIT_CARD));
    // The name is just the start of this header, so the replacement must keep the words behind it.
    question->header = leaversName + " wants it to rain";

    Recruitment::fire(studio.services, leaver);
    EXPECT_EQ(game->NpcCharacterForChallenge->NameLocalized(), colleague);
    EXPECT_EQ(letter->header, colleague);
    EXPECT_EQ(question->header, colleague + " wants it to rain");
    // The answer comes after the dismissal, so the follow-up has to be headed by somebody who
    // still works here.
    studio.answer(proposal, 0);
    EXPECT_EQ(studio.pagesRead().back()->header, colleague);
}

TEST_F(EventStories, ARefusedMoveIsOfferedAgainAfterTwentyWeeks) {
    studio.addRelease();
    studio.play(MOVE_TO_LEVEL_2, 1);
    // The limit is inclusive: 19.5 weeks are too few, while 19.5 + 0.5 = 20 are enough.
    studio.pass(19.5);
    EXPECT_FALSE(studio.isDue(MOVE_TO_LEVEL_2));
    studio.pass(0.5);
    EXPECT_TRUE(studio.isDue(MOVE_TO_LEVEL_2));
    // The wait is over by now, so it is the cash alone that holds the offer back.
    company.setCash(999'999);
    EXPECT_FALSE(studio.isDue(MOVE_TO_LEVEL_2));
}

// Uses its own Studio and asks it for the company anew each time, because a restart loads another
// state and manager.company can be null in between.
TEST(GameOver, RestartingTheLevelGoesBackToTheDayOfTheMove) {
    Studio studio;
    // The slot has to be set before the move, since the restart returns to what was saved there at
    // that time.
    studio.company().slot = "1";
    studio.answer(studio.raise(MOVE_TO_LEVEL_2), 0);
    studio.advanceWeeks(1);
    // Serves as a marker: cash above 1 tells the loop below that the saved state is back.
    studio.company().setCash(1);

    studio.answer(studio.raise(GAME_OVER), 0);
    ASSERT_TRUE(studio.advanceUntil([&] { return studio.manager.company && studio.company().cash() > 1; }, 2));
    EXPECT_EQ(studio.company().currentLevel, 2);
    // The state that comes back already has the 150,000 for the move deducted.
    EXPECT_EQ(studio.company().cash(), Studio::CASH - 150'000);

    studio.company().slot = "2"; // Nothing was ever saved there.
    studio.answer(studio.raise(GAME_OVER), 0);
    EXPECT_TRUE(studio.advanceUntil([&] { return studio.controller.screen == GameStates::WelcomeNewGame; }, 2))
        << "the autosave holds the company's end";
}

TEST_F(EventStories, TheContestLeavesOutWhoeverHasBecomeBusyAndEndsWithOneWinner) {
    studio.growTo(2, 4);
    const auto proposal = studio.raise(CODING_CONTEST);
    // The holiday starts between the proposal and the answer, so the contestants must be chosen
    // when the answer is given. Four employees and the boss make five people, less one on holiday
    // gives the four researches expected below.
    studio.employee().goOnVacation();
    studio.answer(proposal, 0);
    EXPECT_EQ(studio.employee().state, CharacterState::Vacation);
    EXPECT_EQ(studio.manager.currentResearches.size(), 4u);

    // Each contestant has an entry in currentResearches, and the contest is over when the last one
    // goes. Four people finish, yet the winner may be announced just once.
    ASSERT_TRUE(studio.advanceUntil([&] { return studio.manager.currentResearches.empty(); }));
    studio.advanceWeeks(1);
    EXPECT_EQ(studio.ui.timesShown("The winner is"), 1);
}

TEST_F(EventStories, FiringTheLastContestantEndsTheContest) {
    studio.manager.uiSettings.selectedChar = studio.boss().id;
    for (const bool bossTakesPart : {false, true}) {
        // In the first round the boss is already busy with a topic and stays out of the contest;
        // in the second he is free and joins in.
        if (!bossTakesPart)
            studio.manager.researchTopic(*studio.services.topics.topics.back());
        studio.growTo(2, 1);
        studio.play(CODING_CONTEST, 0);
        studio.pass(1);
        // Ends the boss's topic in the first round and his contest entry in the second. Either way
        // the employee's entry is the one left, and the dismissal has to clear it.
        studio.manager.finishResearch(studio.boss());
        EXPECT_EQ(studio.manager.currentResearches.size(), 1u);
        studio.answer(event(FIRE_EMPLOYEE).getNotification(company, &studio.employee()), 0);
        EXPECT_EQ(company.staff.size(), 1u);
        EXPECT_TRUE(studio.manager.currentResearches.empty());
        studio.readEverything();
        // A winner needs somebody who finished. With the boss out, the dismissed employee was the
        // sole contestant and nobody is announced.
        EXPECT_EQ(studio.ui.timesShown("The winner is"), bossTakesPart);
    }
}

TEST_F(EventStories, ARefusedContestDisappointsWhoeverProposedIt) {
    studio.growTo(2, 4);
    // The header holds the proposer's name, which the checks below use to find the one person who
    // should be disappointed.
    const auto proposal = studio.raise(CODING_CONTEST);
    studio.addRelease();
    // Others speak up while the proposal waits.
    for (int message = 0; message < 5; ++message) {
        studio.raise(PIRACY);
        studio.raise(FAN_GAME);
        studio.raise(UNLOCK_RND_LAB);
    }
    // Starting everybody at 1 makes a drop visible as a value below 1.
    for (const auto& person : company.staff)
        person->efficiency = 1;
    studio.answer(proposal, 1);
    for (const auto& person : company.staff)
        EXPECT_EQ(person->efficiency < 1, person->NameLocalized() == proposal->header) << person->name;
    EXPECT_EQ(studio.ui.timesShown(proposal->header + "\nOkay, maybe another time..."), 1);
}

TEST_F(EventStories, ATopicThatTheCompanyTurnsToWhileItIsOnOfferIsNotLearntTwice) {
    const TopicList& topics = studio.services.topics.topics;
    for (const bool isStillRunning : {true, false}) {
        const auto offer = studio.raise(INDUSTRIAL_SPY_TOPIC);
        // Raising the event stores the topic on offer in this flag, so it can be read only after
        // raise.
        const TopicPtr offered = studio.services.topics.findById(flags.industrialSpyTopicRef);
        studio.manager.uiSettings.selectedChar = studio.boss().id;
        studio.manager.researchTopic(*offered);
        // In the first round the research is still running when the offer is accepted; in the
        // second it has already ended.
        if (!isStillRunning)
            studio.manager.finishResearch(studio.boss());
        const std::size_t known = company.topics.size();
        studio.answer(offer, 0);
        // The company gains a topic in both rounds. Where the offered one is known already, the
        // gain has to be a different topic, as the count of 1 below requires.
        EXPECT_EQ(company.topics.size(), known + 1);
        if (isStillRunning)
            studio.manager.finishResearch(studio.boss());
        EXPECT_EQ(std::ranges::count(company.topics, offered), 1);
    }

    // What is being researched is not offered either.
    company.topics = BWKExtensions::skip(topics, 2);
    // All topics but the first two are known and the first is now being researched, which leaves
    // the second as the only one to offer.
    studio.manager.researchTopic(*topics.at(0));
    studio.raise(INDUSTRIAL_SPY_TOPIC);
    EXPECT_EQ(flags.industrialSpyTopicRef, topics.at(1)->id);
}

TEST_F(EventStories, NobodyPaysOrSuffersForAnAirConditionerThatTheMoveHasMadeNeedless) {
    studio.growTo(3, 3);
    for (const int option : {0, 1}) {
        // Pairs each event with the answer that would hurt: accepting the request would cost
        // money, refusing the plea would cost efficiency.
        const auto request = studio.raise(option == 0 ? AIR_CON_REQUEST : AIR_CON_PLEA);
        // The move happens while the request waits, so the need must be checked again when the
        // answer is given.
        company.currentLevel = 4;
        studio.boss().efficiency = 1;
        studio.answer(request, option);
        EXPECT_EQ(company.cash(), Studio::CASH);
        EXPECT_EQ(studio.boss().efficiency, 1);
    }
}

TEST_F(EventStories, InterviewsAnsweredAfterTheGameIsOutHaveNothingToHype) {
    studio.addRelease();
    for (const char* id : {LOCAL_NEWS_PAPER, FIRST_MATURE_GAME, GAME_INTERVIEW}) {
        for (int option : {0, 1}) {
            studio.addGameInDevelopment();
            const auto request = studio.raise(id);
            // Leaves currentGame null while the request is open, so both answers have to cope
            // without a game.
            company.currentGame.reset();
            studio.answer(request, option);
            studio.readEverything();
        }
    }
    // A fresh game must start without hype, which shows that nothing was kept back for the next
    // one.
    EXPECT_EQ(studio.addGameInDevelopment()->hypePoints, 0);
}

TEST_F(EventStories, ThePressWordsItsNextInterviewDifferently) {
    // The question is built directly, without an interview request before it, so its source has to
    // be filled in by hand.
    flags.interviewSource = SalesEvents::getPossibleSources(company).at(0);
    const GamePtr game = studio.addGameInDevelopment();
    // Builds the question anew for the same game, so a different text can come only from the time
    // that has passed.
    const auto question = [&] { return event(GAME_INTERVIEW_Q1).getNotificationGame(company, *game)->text; };
    const std::string first = question();
    studio.pass(81);
    EXPECT_NE(question(), first);
}

TEST_F(EventStories, OnlyTheRightAnswerOnPrioritiesWinsFans) {
    flags.interviewSource = SalesEvents::getPossibleSources(company).at(0);
    // Plays one interview with a new game and returns its hype. The callback gets the index of the
    // right option, 0 or 1, and returns the one to choose; 1 - correct is therefore the wrong one,
    // and 2 is a third that takes no side.
    const auto hypeAfter = [&](int (*choose)(int correct)) {
        const GamePtr game = studio.addGameInDevelopment();
        const auto question = event(GAME_INTERVIEW_Q2).getNotificationGame(company, *game);
        // Building the question stores the right option on the game, so this must follow
        // getNotificationGame.
        studio.answer(question, choose(game->flags.gameInterviewQ2.value().correctOption));
        studio.readEverything();
        return game->hypePoints;
    };
    EXPECT_EQ(hypeAfter([](int) { return 2; }), 0);
    EXPECT_EQ(hypeAfter([](int correct) { return 1 - correct; }), 5);
    // Fans belong to the company and carry over between interviews, so they are checked here,
    // before the right answer adds to them.
    EXPECT_EQ(company.fans(), Studio::FANS);
    EXPECT_GE(hypeAfter([](int correct) { return correct; }), 5);
    EXPECT_GE(company.fans(), Studio::FANS + 200);
}

TEST_F(EventStories, EveryKindOfGameHasAStrongAndAWeakAreaToBeAskedAbout) {
    flags.interviewSource = SalesEvents::getPossibleSources(company).at(0);
    const GamePtr game = studio.addGameInDevelopment();
    const auto genres = studio.services.gameGenre.getAll();
    for (const TopicPtr& topic : studio.services.topics.topics) {
        for (const GameGenreType* genre : genres) {
            for (const GameGenreType* second : genres) {
                game->topic = topic;
                game->genre = genre;
                // The same genre twice stands for a game with a single genre, which is stored as a
                // null second genre.
                game->secondGenre = second == genre ? nullptr : second;
                EXPECT_EQ(event(GAME_INTERVIEW_Q2).getNotificationGame(company, *game)->sourceId, GAME_INTERVIEW_Q2)
                    << topic->id << ", " << game->getGenreDisplayName();
            }
        }
    }
}

TEST_F(EventStories, ASuccessorConsoleIsMeasuredAgainstTheLastOne) {
    // The manager and the test share this object, so the announcement shows up in project.
    const auto project = studio.manager.currentHwProject = std::make_shared<ResearchItem>();
    project->name = "Toaster II";
    project->version = 2;
    studio.play(ANNOUNCE_CONSOLE, 0);
    EXPECT_FALSE(project->announced) << "there is nothing that it succeeds";

    const auto previous = company.licencedPlatforms.emplace_back(std::make_shared<PlatformType>());
    // The predecessor is found among the company's own consoles, here by the name without its
    // number: "Toaster" for "Toaster II".
    previous->name = "Toaster";
    previous->isCustom = true;
    // The values sit on the edges of the bands: 0.69 is still limited, exactly 1.0 still moderate,
    // and anything above it, such as 1.01, sizable.
    for (const auto& [success, verdict] : {std::pair{0.69, "Toaster, which had only limited"},
                                           {1.0, "Toaster, which had moderate"},
                                           {1.01, "Toaster, which had a sizable"}}) {
        previous->successFactor = success;
        studio.play(ANNOUNCE_CONSOLE, 0);
        EXPECT_EQ(studio.ui.timesShown(verdict), 1) << verdict;
    }
    EXPECT_TRUE(project->announced);
}

TEST_F(EventStories, AStreamIsWatchedOrElseRunsUnseen) {
    StreamController& streams = studio.services.streamController;
    const Streamer& streamer = studio.services.streamers.streamers.at(0);
    // The unwatched stream goes first, since a watch message left over from an earlier round would
    // spoil its expected count of 0.
    for (const bool watch : {false, true}) {
        const GamePtr game = studio.addRelease();
        studio.services.streamersController.AddStreamers(*game, {streamer.id});
        streams.CreateStreamerStreamingStory(streamer, *game);
        const NotificationPtr announcement = company.activeNotifications.back();
        studio.services.general.notificationShown(announcement, watch ? 0 : 1, false);

        EXPECT_EQ(streams.IsStreamOver(streamer.id, game->id), !watch);
        // The message may be in either list, so both are searched. It is recognised by its header,
        // which holds a tag instead of a title.
        EXPECT_EQ(std::ranges::count(BWKExtensions::concat(company.activeNotifications, company.notifications),
                                     Notification::tagWatchStream, &Notification::header),
                  watch);
    }
}

TEST(FirstContact, TheFirstStreamersLetterLeadsToTheTutorial) {
    Studio studio;
    // Tutorials have to be on, or the letter would have none to lead to.
    studio.services.gameFlags.TUTORIAL_DISABLED = false;
    studio.answer(studio.raise(STREAMER_FIRST_CONTACT), 0);
    EXPECT_EQ(studio.company().tutorialMessagesShown, std::vector<std::string>{"streamerFirstContact"});
}

TEST_F(EventStories, ABuyBackWaitsUntilTheShareOfferHasBeenAnswered) {
    flags.pirateMode = true;
    flags.sharesSold = 20;
    studio.setYear(3);
    for (int i = 0; i < 3; ++i)
        studio.addRelease()->costs = 1000;
    company.setCash(50'000);
    ASSERT_TRUE(studio.isDue(BUY_BACK_SHARES));

    // A single message comes although the buy-back is due as well. Answering it raises the cash
    // from 50,000 to 53,500, so it is the sale of shares.
    const auto offers = studio.services.decisionNotifications.getNewNotifications(company);
    ASSERT_EQ(offers.size(), 1u);
    // That an offer is still open must survive saving and loading, or the buy-back would come up
    // too early.
    studio.reloadFlagsAndMessages();
    EXPECT_FALSE(studio.isDue(BUY_BACK_SHARES));
    studio.answer(offers.front(), 0);
    EXPECT_EQ(company.cash(), 53'500);
    EXPECT_TRUE(studio.isDue(BUY_BACK_SHARES));
}

TEST_F(EventStories, ASmallStakeIsBoughtBackInProportionAndItsSecondButtonDeclines) {
    studio.addRelease();
    flags.sharesSold = 10;
    // Declining comes first and must be free: the final balance is short of just the 190,000 for
    // the purchase.
    studio.play(BUY_BACK_SHARES, 1);
    EXPECT_EQ(flags.sharesSold, 10);
    studio.play(BUY_BACK_SHARES, 0);
    EXPECT_EQ(flags.sharesSold, 0);
    EXPECT_NEAR(company.cash(), Studio::CASH - 190'000, 0.01);
}

TEST_F(EventStories, TakingLibertiesWithTheFelgrinShowEarnsNoWordOfMouthAndNoWindfall) {
    const GamePtr game = studio.addRelease(8, "felgrin");
    auto& choice = game->CompletedLicenseChallenges.emplace_back();
    choice.ChallengeId = "challenge_felgrin_2_p0_header";
    // This choice is what takes the liberty. It must cancel both rewards: the sales rank stays at
    // 8 and the charts bring no money, so there is nothing to reckon up later.
    choice.ChoiceIdx = 1;
    studio.pass(30);
    studio.play(FELGRIN_FIRST_REACTIONS, 0);
    studio.play(FELGRIN_CHARTS, 0);
    EXPECT_EQ(game->currentSalesRank, 8);
    EXPECT_EQ(company.cash(), Studio::CASH);
    EXPECT_FALSE(studio.isDue(FELGRIN_RECKONING));
}

TEST_F(EventStories, WordOfMouthAboutTheFelgrinGameIsQuotedTwoWeeksLater) {
    const GamePtr game = studio.addRelease(8, "felgrin");
    game->currentSalesRank = 16;
    studio.pass(30);
    studio.play(FELGRIN_FIRST_REACTIONS, 0);
    // The first reactions lift the rank from 16 to 20. The exchange checks that and sets 90 at
    // once, so the 20 quoted below can come only from a remembered value, which also has to
    // survive the reload.
    EXPECT_EQ(std::exchange(game->currentSalesRank, 90), 20);
    studio.reloadFlagsAndMessages();
    EXPECT_NE(studio.raise(FELGRIN_CHARTS)->text.find("puts it at 20."), std::string::npos);
}

TEST_F(EventStories, TheFelgrinStoryFollowsChallengesThatTheShowReallyAsks) {
    // The story refers to these challenges by id. If one were renamed there, the comparison would
    // simply stop matching, without an error.
    for (const char* id : {"challenge_felgrin_1_p3_header", "challenge_felgrin_2_p0_header"})
        EXPECT_TRUE(studio.services.movieLicenseService.GetChallengeData(id)) << id;
}

TEST_F(EventStories, AReckoningWithoutItsOptionsCostsNothing) {
    const auto demand = studio.raise(FELGRIN_RECKONING);
    // With a lone "OK", index 0 no longer means agreeing to pay, so the answer must not be judged
    // by its index alone.
    demand->options = {"OK"};
    studio.answer(demand, 0);
    EXPECT_EQ(company.cash(), Studio::CASH);
}

TEST_F(EventStories, AFilmFeeIsPaidOnceHoweverOftenItsReceiptCloses) {
    studio.addRelease(9);
    studio.play(GAME_MOVIE_OFFER, 0);
    // The receipt has been read and closed once already; this runs its close action a second time.
    studio.pagesRead().back()->OnCloseAction();
    EXPECT_EQ(company.cash(), Studio::CASH + flags.gameMovieIncome);
}

TEST_F(EventStories, AFilmWhoseGameCannotBeFoundIsForgotten) {
    flags.movieGameMovie = flags.moreGameMovieMoney = true;
    // No game was released, so there is no film to report. The event then gives null and clears
    // both flags, and callers have to expect the null.
    EXPECT_EQ(studio.raise(GAME_MOVIE_RELEASE), nullptr);
    EXPECT_FALSE(flags.movieGameMovie || flags.moreGameMovieMoney);
}

TEST_F(EventStories, RefusedLicenceOffersAreCounted) {
    for (int option : {1, 0, 1}) {
        const auto offer = studio.raise(VELMORA_LICENSE_INTRO);
        // Refusals are counted per message id, so all three offers get the same one. Of the
        // answers 1, 0, 1 two are refusals.
        offer->id = "offer";
        studio.answer(offer, option);
    }
    EXPECT_EQ(flags.licenses.at("offer").declinedCount, 2);
}

} // namespace
} // namespace bwk
