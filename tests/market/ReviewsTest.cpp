/*
 * Checks how a finished game is turned into a score and then into the verdicts of four reviewers.
 * An appraisal gives the game's quality and its raw points from design, technology, focus and
 * fits; rating sets these points against the company's top score barrier and then applies bonuses,
 * limits and luck. The fixture therefore builds games whose points are known and sets the barrier
 * by hand. The last test takes a whole game from development to the end of its sales.
 */
#include "market/reviews/Reviews.h"

#include "MarketTest.h"
#include "catalogue/missions/MissionSettings.h"
#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/licences/MovieLicenceData.h"
#include "market/reviews/Appraisal.h"

#include <set>

namespace bwk {
namespace {

using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::Ge;
using testing::Lt;

class ReviewsTest : public MarketTest {
protected:
    /// An action game in the golden ratio of 1.8, with a strong focus on its engine: a quality of 0.2.
    Game& soundGame(int designPoints) {
        // Takes the place of the current game. The points should be a multiple of five, since the
        // division is in integers: 25 design points give 45 for technology, 70 in all.
        Game& game = newGame();
        game.designPoints = designPoints;
        game.technologyPoints = designPoints * 9 / 5;
        focus(game, "Engine", 0.5);
        return game;
    }

    // The share refers to three base durations, so 0.5 logs one and a half of them. A bigger game
    // has more work in all, and the same entry then weighs less.
    void focus(Game& game, const std::string& area, double share) {
        auto entry = std::make_shared<ResearchItem>();
        entry->id = area;
        entry->missionType = "mission";
        entry->duration = share * 3 * services.missionSettings.BASE_DURATION;
        game.featureLog.push_back(entry);
    }

    // The barrier is the number of points worth a ten, so 31.92 points against 38 score 8.4.
    void setBarrier(double points) { company().lastTopScore = points; }
    Appraisal appraise(Game& game) { return {services, company(), game}; }

    // rateGame works on the company's current game, so a game must not be released before this
    // call.
    double rate() {
        reviews.rateGame(company());
        return company().currentGame->score;
    }

    Reviews& reviews = services.reviews;
};

TEST_F(ReviewsTest, TheScoreIsTheWeighedPointsOverTheBarrier) {
    Game& game = soundGame(25);
    game.bugs = 7;
    // The bonus is added to the finished score and not to the points, so the barrier does not
    // scale it.
    game.bonusScore = 0.25;
    setBarrier(42);
    // 70 points count half, gain a fifth and lose 8 % to the bugs, 5 % to the platform and 20 % to the
    // audience: 29.3664 of 42.
    EXPECT_FLOAT_EQ(rate(), 6.992F + 0.25F);
}

TEST_F(ReviewsTest, AShowRewardsWhatTheReviewersWriteAndNotTheHiddenScore) {
    const MovieLicenceData* show = services.licences.MovieLicenses().front();
    company().movieLicenses = {show};
    for (int release = 0; release < 40; ++release) {
        // These games stay out of the log, so an earlier reward starts no cooldown. 31.92 points
        // of 45 are about 7.1, and the alternating bonus keeps the hidden score close to the limit
        // of 7, where it and the reviewers' average can disagree.
        Game& game = soundGame(25);
        game.LicenseId = show->id;
        game.bonusScore = release % 2 == 0 ? 0.25 : -0.25;
        setBarrier(45);
        reviews.reviewGame(company());
        EXPECT_NEAR(game.score, 7, 0.5);
        EXPECT_EQ(game.awardedMovieLicenceRewardForThisRelease,
                  BWKExtensions::average(game.reviews, &ReviewType::score) >= 7)
            << game.score;
    }

    Game& rewarded = releasedGame(0);
    rewarded.LicenseId = show->id;
    rewarded.awardedMovieLicenceRewardForThisRelease = true;
    Game& next = soundGame(25);
    next.LicenseId = show->id;
    next.topic->icon = "lighthouse";
    // Enough for a reward in itself; the rewarded release of the same show just before withholds
    // it.
    next.bonusScore = 2;
    reviews.reviewGame(company());
    EXPECT_THAT(company().notifications,
                Contains(testing::Pointee(testing::Field(&Notification::image, "lighthouse"))));
    EXPECT_FALSE(next.awardedMovieLicenceRewardForThisRelease) << "so soon";
}

TEST_F(ReviewsTest, EveryFitCounts) {
    // Each call starts from a new sound game, so the changes do not add up. Unchanged, 35 × 1.2 =
    // 42 points lose 5 % to the platform and 20 % to the audience.
    const auto pointsOf = [this](const std::function<void(Game&)>& adjust) {
        Game& game = soundGame(25);
        adjust(game);
        return appraise(game).rawScore();
    };
    EXPECT_NEAR(pointsOf([](Game&) {}), 42 * 0.95 * 0.8, 1e-9);
    EXPECT_NEAR(pointsOf([](Game& game) { game.targetAudience = "mature"; }), 42 * 0.95, 1e-9);
    EXPECT_NEAR(pointsOf([](Game& game) { game.platforms[0]->genreWeightings.reset(); }), 42 * 0.8, 1e-9);
    // More work to go round leaves no strong focus.
    EXPECT_NEAR(pointsOf([](Game& game) { game.gameSize = "medium"; }), 35 / 1.2 * 0.95 * 0.95 * 0.8, 1e-9);
    // Two platforms also cost the strong focus, so the quality is -0.05 instead of 0.2. The last
    // factor, 0.9, is for consoles two generations apart.
    EXPECT_NEAR(pointsOf([](Game& game) { game.platforms = {platform("Old", 3), platform("New", 5)}; }),
                35 * 0.95 * 0.95 * 0.8 * 0.9, 1e-9);
    // Forty of each kind of point are too little technology for an action game.
    EXPECT_NEAR(pointsOf([](Game& game) { game.designPoints = game.technologyPoints = 40; }), 40 * 0.95 * 0.8, 1e-9);
    // The trend stays with the company, so this case has to come last.
    company().flags.trends = TrendSettings{1e9, TrendType{"genre", "Action", "", "Action"}};
    EXPECT_NEAR(pointsOf([](Game&) {}), 42 * 0.95 * 0.8 * 1.2, 1e-9);
}

TEST_F(ReviewsTest, FocusMovesTheQuality) {
    struct Case {
        std::vector<std::pair<const char*, double>> shares;
        bool mmo;
        double quality;
    };
    // Engine, AI and graphics matter to an action game; story, dialogues and world do not. An MMO also needs a perfect
    // topic.
    const Case cases[] = {
        {{}, false, -0.15},
        {{}, true, -0.45},
        {{{"Engine", 0.5}, {"AI", 0.5}}, false, 0.2},
        {{{"Engine", 0.5}, {"Graphic", 0.1}}, false, -0.05},
        {{{"Engine", 0.5}, {"Dialogs", 0.5}}, false, 0},
        {{{"Engine", 0.5}, {"Dialogs", 0.5}, {"Story/Quests", 0.5}}, false, -0.1},
        {{{"Engine", 0.5}, {"Dialogs", 0.5}, {"Story/Quests", 0.5}, {"World Design", 0.5}}, false, 0.1},
    };
    // The topic of newGame fits an action game with only 0.9, which costs an MMO a further 0.3:
    // -0.15 becomes -0.45.
    for (const auto& [shares, mmo, quality] : cases) {
        Game& game = newGame();
        game.flags.mmo = mmo;
        for (const auto& [area, share] : shares)
            focus(game, area, share);
        EXPECT_NEAR(appraise(game).quality, quality, 1e-9) << shares.size();
    }
}

TEST_F(ReviewsTest, AHastySequelOfTheSameConceptIsPunishedTwice) {
    const Game& first = releasedGame(0);
    headless.jumpToWeek(39);
    Game& sequel = soundGame(25);
    sequel.topic = first.topic;
    sequel.sequelTo = first.id;

    // The shared topic and the release 39 weeks ago each take 0.4 off the sound game's 0.2. The
    // appraisal also writes both findings into the game's flags.
    const Appraisal appraisal = appraise(sequel);
    EXPECT_NEAR(appraisal.quality, 0.2 - 0.4 - 0.4, 1e-9);
    EXPECT_THAT(appraisal.negativeRemarks, Contains("Didn't we just play Moss recently?"));
    EXPECT_TRUE(sequel.flags.sameGenreTopic && sequel.flags.sequelsTooClose);
}

TEST_F(ReviewsTest, ConsolesOfDifferentGenerationsCostPointsAndThePCDoesNot) {
    Game& game = soundGame(25);
    game.platforms = {platform("PC", 1), platform("Old", 3), platform("New", 5)};
    // The gap is 5 - 3 between the consoles; counting the PC would make it 4. Without the newest
    // one, a single console is left and there is no gap.
    EXPECT_EQ(appraise(game).technologyGap, 2);
    game.platforms.pop_back();
    EXPECT_EQ(appraise(game).technologyGap, 0);
}

TEST_F(ReviewsTest, APoorTopicHalvesWhatLiesAboveSix) {
    soundGame(25).topic->genreWeightings = {0.7, 1, 1, 1, 1, 1};
    setBarrier(38);
    // 6 + (8.4 - 6) / 2 = 7.2.
    EXPECT_FLOAT_EQ(rate(), 7.2F); // From 8.4.
}

TEST_F(ReviewsTest, APlatformWhoseOwnersAreOfAnotherAgeKeepsAGameFromTheTop) {
    soundGame(25).platforms.front()->audienceWeightings = {1, 0.6, 1};
    setBarrier(38);
    // The whole score is multiplied by the platform's 0.6 for everyone.
    EXPECT_FLOAT_EQ(rate(), 5.04F); // From 8.4.
}

TEST_F(ReviewsTest, AWellMadeFlopIsLiftedAndASlumpLowersTheRecord) {
    for (int flop = 0; flop < 4; ++flop)
        releasedGame(0).score = 3;
    Game& game = soundGame(25);
    game.platforms = {platform("Old", 1), platform("New", 2)};
    setBarrier(210);
    // Has to be read before rating uses up the draw.
    const double luck = nextDraws(1)[0];

    // Six for the team and a half for its balance, less a fifth for the audience and two for the older platform.
    EXPECT_FLOAT_EQ(rate(), 4.3 - luck);
    // The points are 35 × 0.95 × 0.95 × 0.8 × 0.95 = 24.0065, the last factor being for one
    // generation between the consoles; of 210 that is 1.143. After four flops the record falls to
    // these points.
    EXPECT_NEAR(game.flags.scoreWithoutBrackets, 1.143167, 1e-6);
    EXPECT_DOUBLE_EQ(company().lastTopScore, 24.0065);
}

TEST_F(ReviewsTest, ANewcomerKeepsAGameFromTheExtremes) {
    Character& newcomer = *headless.hire();
    newcomer.flags.gamesContributed = 1;
    for (const auto& [barrier, score] : {std::pair{0.0, 8.22249F}, {210.0, 6.22369F}}) {
        Game& game = soundGame(25);
        game.flags.devTime = 1'000;
        game.flags.staffContribution[newcomer.id] = 1'000;
        // The first pass leaves a record behind. Clearing its week and increase and resetting the
        // luck lets both passes differ in the barrier alone.
        company().lastTopScoreWeek.reset();
        company().lastTopScoreIncrease = 0;
        setBarrier(barrier);
        headless.resetLuck();
        EXPECT_NEAR(rate(), score, 1e-5);
    }
}

TEST_F(ReviewsTest, EarlyTensAreDampedAndTheThirdTopScoreIsPerfect) {
    soundGame(25);
    EXPECT_THAT(rate(), AllOf(Ge(8.5), Lt(8.96)));
    EXPECT_EQ(company().topScoreAchievements, 1);
    EXPECT_DOUBLE_EQ(company().lastTopScore, 31.92);

    // Pretends that two top scores came before and removes the climb left by the first rating, so
    // that 31.92 of 35 points gives 9.12 before the lift.
    company().topScoreAchievements = 2;
    company().lastTopScoreWeek.reset();
    company().lastTopScoreIncrease = 0;
    setBarrier(35);
    soundGame(25);
    EXPECT_EQ(rate(), 10); // From 9.12.
}

TEST_F(ReviewsTest, TheBarrierClimbsToItsTargetAfterARecord) {
    newGame();
    EXPECT_EQ(reviews.getCurrentTopScoreBarrier(company()), 20);
    reviews.updateTopScore(company(), 30);
    // From 23.33 to 30 + 1.15 × 10 in 15 weeks; from year 7 the target is 30 + 1.2 × 10.
    for (const auto& [week, barrier] : {std::pair{0, 23}, {5, 29}, {15, 41}, {6 * 48, 42}, {23 * 48, 41}}) {
        headless.jumpToWeek(week);
        // The barrier is cut to a whole number: after 5 of 15 weeks it is 23.33 + 18.17 / 3 =
        // 29.39, which gives 29. By year 24 it is back at 41.
        EXPECT_EQ(reviews.getCurrentTopScoreBarrier(company()), barrier) << week;
    }
    company().currentLevel = 2;
    reviews.updateTopScore(company(), 90);
    // The points rise by 60, but only 6 are recorded as the increase.
    EXPECT_DOUBLE_EQ(company().lastTopScoreIncrease, 6);
}

TEST_F(ReviewsTest, BigGamesNeedTechnologyAndExpertsForATen) {
    Game& game = newGame("aaa");
    game.flags.techLevel = 4;
    headless.boss().flags.expert = "Engine";
    // The AI is assigned to an id that belongs to nobody on the staff, which the search for
    // experts must cope with.
    game.flags.featureResponsibility = {{"Engine", "0"}, {"AI", "someone who was fired"}};
    EXPECT_DOUBLE_EQ(reviews.getMaxScorePossible(company(), game), 10 - 1 - 1.2);
    EXPECT_FALSE(game.flags.psEnabled);
    EXPECT_EQ(reviews.getMaxScorePossible(company(), newGame("medium")), 9);
}

TEST_F(ReviewsTest, FourReviewersStayNearTheScoreAndNeverRepeatEachOther) {
    Game& game = newGame();
    game.flags.hasCustomName = false;
    for (int round = 0; round < 500; ++round) {
        const int score = 1 + round % 10;
        const auto verdicts = reviews.getReviews(game, score, {"Good point."}, {"Bad point."});
        std::set<std::string> lines;
        for (const ReviewType& verdict : verdicts) {
            // In the middle of the scale a reviewer may stray by two points, elsewhere by one.
            // Without the expert flag even a ten stays at ten.
            EXPECT_NEAR(verdict.score, score, score == 5 || score == 6 ? 2 : 1);
            EXPECT_LE(verdict.score, 10);
            lines.insert({verdict.reviewerName, verdict.message});
        }
        // Four names and four messages make eight entries, so one repeat would shrink the set.
        ASSERT_EQ(lines.size(), 8U);
    }
}

TEST_F(ReviewsTest, OnlyTheLastReviewerOfAnExpertGameGivesEleven) {
    Game& game = newGame();
    game.flags.psEnabled = true;
    std::set<std::vector<int>> withEleven;
    // An eleven depends on chance, hence the many rounds. The set keeps each distinct row of
    // scores once, and a single row may remain: three tens and then the eleven.
    for (int round = 0; round < 200; ++round) {
        const auto scores = BWKExtensions::map(reviews.getReviews(game, 10, {}, {}), &ReviewType::score);
        if (BWKExtensions::contains(scores, 11))
            withEleven.insert(scores);
    }
    EXPECT_THAT(withEleven, ElementsAre(ElementsAre(10, 10, 10, 11)));
}

TEST_F(ReviewsTest, AFirstGameIsReviewedAnnouncedAndSoldUntilItLeavesTheMarket) {
    // The title looks like a line break code. In shown text it loses its braces, so it cannot act
    // as one, while the sales are booked under the title as given.
    const GamePtr game = headless.developGame({.title = "{n}Moss"});
    ASSERT_TRUE(headless.advanceUntil([&] { return game->soldOut; }));
    headless.advanceWeeks(0.5);

    const std::vector<std::string> road = {"Game Review", "{Reviews}", "News", "First Week of Sales!",
                                           "Off the Market"};
    const auto headers = BWKExtensions::map(headless.ui.shown, &Notification::header);
    EXPECT_THAT(headers, testing::IsSupersetOf(road));
    // IsSupersetOf ignores the order, so the announcement coming before the reviews is checked
    // separately.
    EXPECT_LT(std::ranges::find(headers, "Game Review"), std::ranges::find(headers, "{Reviews}"));
    EXPECT_EQ(headless.ui.timesShown("released game, nMoss, came in"), 1);
    EXPECT_EQ(game->reviews.size(), 4U);
    EXPECT_GT(game->revenue, 0);
    EXPECT_EQ(headless.ui.booked("{n}Moss Sales"), game->revenue);
    EXPECT_TRUE(headless.ui.salesCards.empty());
}

} // namespace
} // namespace bwk
