/*
 * Checks how missions are weighted for a game's topic and genres, and what marketing does to hype,
 * cash and costs. The FocusAreas test works out a factor from overrides, genres and experience.
 * The Marketing tests measure each action as the change in the game's hype, with the random
 * numbers restarted so that runs can be compared.
 */
#include "catalogue/CatalogueTest.h"
#include "support/ExpectedError.h"

namespace bwk {
namespace {

using FocusAreas = CatalogueTest;

TEST_F(FocusAreas, ATopicOverridesOnlyTheCellsItNames) {
    Game& game = startGame();
    game.topic = std::make_shared<TopicType>();
    // The row is for Action, the first genre. Its 0 leaves Engine at the genre's own weighting of
    // 1, while 0.6 replaces the one for GAMEPLAY.
    game.topic->missionOverrides.data = {{0, 0.6}};
    BaseMission& gameplay = *missions.getMissionWithId("GAMEPLAY");
    EXPECT_EQ(missions.getGenreWeighting(gameplay, game), 0.6);
    EXPECT_EQ(missions.getGenreWeighting(*missions.findById("Engine"), game), 1);

    game.secondGenre = &genres.Strategy;
    gameplay.experience = LevelCalculator::getXpForIntLevel(3);
    // The first genre counts twice and the second once: (2 * 0.6 + 1) / 3 is about 0.733, and
    // level 3 brings the factor 1.1, making about 0.807.
    EXPECT_DOUBLE_EQ(missions.getGeneralFactor(company, gameplay), 1.1 * (2 * 0.6 + 1) / 3);
    EXPECT_EQ(missions.getGeneralFactor(company, missions.BugFixingMission), 1);
}

class Marketing : public CatalogueTest {
protected:
    /// The hype that the action brings to a game on which work has not begun, with the same luck every time.
    double advertise() {
        company.randomCalled = 0;
        company.restartRandom();
        const double before = game.hypePoints;
        missions.executePublishingMission(company, action);
        return game.hypePoints - before;
    }

    Game& game = startGame();
    MarketingMission& action = missions.MarketingMissions.back();
};

TEST_F(Marketing, IsPaidForAndWearsOutUntilItDoesHarm) {
    action.marketingFactor = 5;
    const double cash = company.cash();
    const double costs = game.costs;
    // The tolerances leave room for luck: 58 to 65 the first time, 31 to 35 the second. The third
    // time the loss is exactly 5.
    EXPECT_NEAR(advertise(), 61.5, 3.5);
    EXPECT_EQ(company.cash(), cash - action.cost);
    EXPECT_EQ(game.costs, costs + action.cost);
    EXPECT_NEAR(advertise(), 33, 2);
    EXPECT_EQ(advertise(), -5);
}

TEST_F(Marketing, FansJudgeASequelByItsTimingAndEngine) {
    struct Case {
        bool tooClose, sameEngine, betterEngine;
        double factor;
    };
    const double plain = advertise();
    game.sequelTo = "earlier game";
    for (const Case& sequel :
         {Case{false, false, false, 1.2}, Case{false, true, false, 1.1}, Case{true, true, false, 0.6},
          Case{true, false, true, 1.2}, Case{false, false, true, 1.24}}) {
        // Each case has to start as the plain run did; otherwise the wear from earlier uses would
        // mix with the sequel's factor.
        game.featureLog.clear();
        game.flags.sequelsTooClose = sequel.tooClose;
        game.flags.usesSameEngineAsSequel = sequel.sameEngine;
        game.flags.hasBetterEngineThanSequel = sequel.betterEngine;
        EXPECT_NEAR(advertise(), plain * sequel.factor, 1e-9);
    }
}

TEST_F(Marketing, AnUnknownActionCostsNothing) {
    MarketingMission unknown = action;
    // Engine is a real mission but not a marketing one, so the lookup fails before any money is
    // spent.
    unknown.id = "Engine";
    const double cash = company.cash();
    const ExpectedError expected("Failed to find marketing mission with id Engine");
    missions.executePublishingMission(company, unknown);
    EXPECT_EQ(company.cash(), cash);
}

} // namespace
} // namespace bwk
