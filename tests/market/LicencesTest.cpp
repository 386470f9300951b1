/*
 * Plays games under one made-up licence, the lighthouse show, and checks what the catalogue and
 * the licensing service make of it. The show is written as asset files first, so the catalogue
 * loads it like any other data. The tests then either run a headless game that answers questions
 * as they appear, or call the service and the catalogue directly. Expected prices follow from the
 * figures in the show: a game started here multiplies them by seven, a medium one by eleven.
 */
#include "LighthouseShow.h"
#include "MarketTest.h"
#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "foundation/StringExtensions.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/licences/MovieLicenseService.h"
#include "support/EditableAssets.h"

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

/// Swaps the shipped shows for the lighthouse.
class LighthouseAssets : protected EditableAssets {
protected:
    LighthouseAssets() {
        write("data/licences.json", R"({"shows": ["lighthouse"]})");
        write("data/licences/lighthouse.json", LighthouseShow::DATA);
        write("text/en/movie_license.json", LighthouseShow::LICENCE_TEXTS);
        write("text/en/license_challenge.json", LighthouseShow::CHALLENGE_TEXTS);
    }
};

// The order of the bases matters: they are built from left to right, so the show is written before
// MarketTest creates the headless game. Turned round, the lookup of the lighthouse below would
// come too early.
class LicencesTest : protected LighthouseAssets, public MarketTest {
protected:
    LicencesTest() {
        company().setCash(1'000'000);
        // Questions with an effect source get their first option, so the lamp is answered with
        // Brass and the launch with Yes. Other pages get their default.
        headless.ui.choose = [](const Notification& page) { return page.effectSource ? 0 : page.GetDefaultOption(); };
    }

    void startLicensedGame() {
        company().movieLicenses = {&show};
        headless.startGame({.title = "Moss", .licence = &show});
    }

    // Searches both of the company's lists and gives the first match, or null if there is none.
    NotificationPtr waiting(const std::string& header) {
        const auto all = BWKExtensions::concat(company().notifications, company().activeNotifications);
        const auto found = std::ranges::find(all, header, &Notification::header);
        return found == all.end() ? nullptr : *found;
    }

    bool isWaiting(const std::string& header) { return waiting(header) != nullptr; }

    void saveAndLoad() {
        bool loaded = false;
        headless.manager.testSaveLoad([&] { loaded = true; });
        ASSERT_TRUE(headless.advanceUntil([&] { return loaded; }, 2));
    }

    MovieLicenseService& licensing = services.movieLicenseService;
    MovieLicenceData& show = *services.licences.find("lighthouse");
};

TEST_F(LicencesTest, EveryOptionOfAQuestionNeedsAButtonAndItsGains) {
    // The lamp has two entries in its gainsCollection, so two options pass, while one or five make
    // Initialize throw. Each call sets up a new catalogue to read the changed text.
    const auto isAccepted = [this](const std::string& options) {
        write("text/en/license_challenge.json",
              StringExtensions::Replace(LighthouseShow::CHALLENGE_TEXTS, "Brass ({0})|Tin ({0})", options));
        try {
            LicenceCatalogue(services).Initialize();
            return true;
        } catch (const std::runtime_error&) {
            return false;
        }
    };
    EXPECT_TRUE(isAccepted("Brass|Tin"));
    EXPECT_FALSE(isAccepted("Brass"));
    EXPECT_FALSE(isAccepted("Brass|Tin|Lead|Gold|Ivory"));
}

TEST_F(LicencesTest, AShowIsAnnouncedOnceAndOnlyTheFirstOnADeviceInsists) {
    // The second pass founds another company in the same headless game. The show's date 1/2/4 is
    // week 7, moved to 8: the poll in week 7 finds nothing, week 8 announces it and week 9 must
    // not repeat it.
    for (const bool isFirst : {true, false}) {
        headless.foundCompany();
        // A date in the fourth week of a month comes out as the start of the next.
        for (const int week : {7, 8, 9}) {
            headless.jumpToWeek(week);
            licensing.OnTimeUpdateHandler();
            EXPECT_EQ(licensing.HasTopicId("lighthouse") != nullptr, week >= 8);
        }
        ASSERT_EQ(company().activeNotifications.size(), 1U);
        EXPECT_EQ(company().activeNotifications.front()->isMandatory, isFirst);
        // With nobody reading, the announcement is still open when the state is loaded from its
        // own save string. A callback cannot be stored in that string, so loading has to attach it
        // again.
        headless.ui.isReading = false;
        headless.manager.loadActionData(headless.manager.GetCurrentGamePersistableDataString(), {}, {});
        EXPECT_TRUE(company().activeNotifications.front()->OnCloseAction) << "it leads to the tutorial";
    }
}

TEST_F(LicencesTest, OnlyTheFirstGameMeetsChallengesReviewAndInterview) {
    for (int attempt = 0; attempt < 2; ++attempt) {
        startLicensedGame();
        headless.finishGame();
        headless.advanceWeeks(8);
    }
    for (const char* once : {"Which lamp for Moss?", "Ready? Bright.", "Are you sure", "On Moss.", "A chat"})
        EXPECT_EQ(headless.ui.timesShown(once), 1) << once;

    // The first game holds the answers. Brass costs 100 × 7 = 700, and having chosen it adds the
    // conditional 0.5 at the launch, whose Yes also opens the third question.
    const Game& game = *company().gameLog.front();
    EXPECT_THAT(BWKExtensions::map(game.CompletedLicenseChallenges, &LicenseChallengeSaveData::ChallengeId),
                ElementsAre("lamp", "launch", "sure"));
    EXPECT_EQ(game.CompletedLicenseChallenges.front().CashGain, -700);
    EXPECT_EQ(game.bonusScore, 0.5);
    EXPECT_EQ(show.NumberOfIssues, 2);
}

TEST_F(LicencesTest, ThePressDoesNotOverlookAnMMO) {
    startLicensedGame();
    headless.finishGame()->flags.mmo = true;
    headless.advanceWeeks(8);
    for (const char* once : {"On Moss.", "A chat"})
        EXPECT_EQ(headless.ui.timesShown(once), 1) << once;
}

TEST_F(LicencesTest, AnAbandonedLicenceLeavesTheNextGameAlone) {
    licensing.SetActiveLicense(&show);
    newGame();
    licensing.OnStageExecutionHandler(1, true);
    licensing.OnGameReleased();
    EXPECT_FALSE(isWaiting("The lamp") || isWaiting("The launch") || licensing.HasActiveChallenge());
}

TEST_F(LicencesTest, WaitingQuestionsKeepTheirPictureAndEffectsThroughALoad) {
    startLicensedGame();
    ASSERT_TRUE(headless.advanceUntil([&] { return isWaiting("The lamp"); }));
    saveAndLoad();
    EXPECT_EQ(waiting("The lamp")->imageSprite, show.icon);
    headless.finishGame();
    EXPECT_EQ(headless.ui.booked("The lamp"), -700);

    ASSERT_TRUE(headless.advanceUntil([&] { return isWaiting("A chat"); }));
    saveAndLoad();
    EXPECT_EQ(waiting("A chat")->imageSprite, show.icon);
    Game& game = *company().gameLog.back();
    game.score = 9;
    game.totalSalesCash = 1'000'000;
    // Closing the review must act on the game as loaded, which is why the game is fetched after
    // the load. Here it adds 15 percent.
    const auto review = std::ranges::find(company().notifications, "Game Review", &Notification::previewTextLocaKey);
    (*review)->OnCloseAction();
    EXPECT_EQ(game.totalSalesCash, 1'150'000);

    headless.advanceWeeks(6);
    EXPECT_EQ(headless.ui.booked("A chat"), -350);
    EXPECT_EQ(headless.ui.timesShown("On Moss."), 1);
}

TEST_F(LicencesTest, TheFinishingQuestionStillHoldsUpTheReleaseAfterALoad) {
    startLicensedGame();
    // The UI stops reading once the game is ready, so the launch question is saved unanswered. The
    // bonus of 0.5 at the end needs the earlier choice of Brass to survive too.
    const Subscription looksAway = headless.manager.OnGameReady.subscribe([&] { headless.ui.isReading = false; });
    ASSERT_TRUE(headless.advanceUntil([&] { return isWaiting("The launch"); }));
    saveAndLoad();
    EXPECT_TRUE(licensing.HasActiveChallenge());

    headless.ui.isReading = true;
    headless.finishGame();
    EXPECT_EQ(headless.ui.timesShown("Are you sure"), 1);
    EXPECT_EQ(company().gameLog.back()->bonusScore, 0.5);
}

TEST_F(LicencesTest, EveryOptionShowsItsOwnPriceAndThereIsAlwaysAButton) {
    const Game& game = newGame("medium");
    // Times eleven, 100 becomes 1.1K, 10 becomes 110 and the lunch at 50 becomes 550. An interview
    // without options still gets a lone OK.
    EXPECT_THAT(licensing.GetChallengeData("lamp")->LocalizedButtonStrings(&game),
                ElementsAre("Brass (1.1K)", "Tin (110)"));
    EXPECT_THAT(services.licences.InterviewConfigById("chat")->LocalizedButtonStrings(&game),
                ElementsAre("Buy lunch (550)", "Don't"));
    EXPECT_THAT(LicenseInterviewData().ToNotification(game, 0)->options, ElementsAre("OK"));
}

TEST_F(LicencesTest, InterviewsAreFoundByTheirShow) {
    const LicenceCatalogue& licences = services.licences;
    const LicenseInterviewData* chat = licences.InterviewConfigById("chat");
    EXPECT_THAT(licences.InterviewConfigsByTopicId("lighthouse"), ElementsAre(chat));
    EXPECT_THAT(licences.InterviewConfigsByTopicId("windmill"), IsEmpty());
    EXPECT_EQ(licences.InterviewConfigForTitleIds("lighthouse", "chat"), chat);
    EXPECT_EQ(licences.InterviewConfigForTitleIds("windmill", "chat"), nullptr);
}

TEST_F(LicencesTest, TheIndustryReviewRetellsThePlayersChoices) {
    Game& game = newGame();
    // Skips the intro, which is the first piece. The show has bodies and a conclusion for a Strong
    // rating only, so without a score nothing else is left.
    const auto review = [&] { return BWKExtensions::skip(services.licences.GetIndustryReview("lighthouse", game), 1); };
    EXPECT_THAT(review(), IsEmpty());

    game.score = 9;
    game.ChallengeQuiz = {"lighthouse", 2};
    game.CompletedLicenseChallenges.emplace_back().ChallengeId = "lamp";
    EXPECT_THAT(review(), ElementsAre(" Bright.", "The end."));

    game.CompletedLicenseChallenges.front().ChoiceIdx = 1;
    game.RandomGenre = &services.gameGenre.RPG;
    EXPECT_THAT(review(), ElementsAre("Dim.", "The end.Middle\nFit"));

    game.RandomGenre = &services.gameGenre.Strategy;
    game.ChallengeQuiz.Points = 4;
    EXPECT_THAT(review(), ElementsAre("Dim.", "The end.Best\nUnfit"));
    // Only conditionalOptions count as references: the body that requires answer 0 to the lamp
    // does not make this true for 0.
    EXPECT_TRUE(services.licences.HasReviewReference("lamp", 1));
    EXPECT_FALSE(services.licences.HasReviewReference("lamp", 0));
}

TEST_F(LicencesTest, ARewardedReleaseStartsTheCooldown) {
    Game& game = releasedGame(0);
    game.LicenseId = "lighthouse";
    const auto cooldown = [&] { return show.GetMovieLicenceIsOnCooldownWithDate(company()); };
    EXPECT_FALSE(cooldown());
    game.awardedMovieLicenceRewardForThisRelease = true;
    // With 48 weeks to a year and four to a month, 3/3/1 is week 2 × 48 + 2 × 4 = 104. The
    // cooldown lasts through that week.
    headless.jumpToWeek(104.9);
    EXPECT_EQ(cooldown(), (Date{3, 3, 1}));
    headless.jumpToWeek(105);
    EXPECT_FALSE(cooldown());
}

TEST(OfferPlanTest, TheDatesOfAnOfferFollowFromItsFirst) {
    VelmoraLicenses plan;
    // Only the first date is given; the others come out one, five and seven months later.
    plan.licenses.emplace_back().firstOffer = {3, 2, 1};
    plan.GenerateTimelineDates();
    EXPECT_THAT(BWKExtensions::map(plan.GetTimeline(), &TimelineExportElement::Date),
                ElementsAre(Date{3, 2, 1}, Date{3, 3, 1}, Date{3, 7, 1}, Date{3, 9, 1}));
}

} // namespace
} // namespace bwk
