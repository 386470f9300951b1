/*
 * Follows games from concept to release and checks the formulas behind their points, duration and
 * cost. startGame() leaves a game in development, finishGame() carries it to its release, and
 * developGame() covers the whole way, so a test can step in between to add bugs, hype or points.
 * The formula tests instead set the fields of a game by hand and ask General for the resulting
 * number.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/LicenceCatalogue.h"
#include "simulation/General.h"
#include "simulation/records/company/EngineType.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::Ge;
using testing::Le;

TEST(Development, AGameGoesThroughThreeStagesAndBugFixingToItsRelease) {
    HeadlessGame game({.tutorial = true});
    std::vector<std::pair<int, std::size_t>> stages;
    // Subscribed before the game starts, or the first stage would be missed.
    const Subscription watching = game.manager.OnExecuteStage.subscribe(
        [&](int stage, const std::vector<StageMission>& missions) { stages.emplace_back(stage, missions.size()); });

    const GamePtr made = game.startGame({.title = "Moss"});
    // Read at the start, so that the booking is compared with the price the game began with.
    const double price = made->costs;
    game.finishGame();

    using testing::Pair;
    // Stages 1 and 3 each run twice, once without missions. Those two empty runs match the
    // preparation and the bug fixing at either end of featureLog.
    EXPECT_THAT(stages, ElementsAre(Pair(1, 0), Pair(1, 3), Pair(2, 3), Pair(3, 3), Pair(3, 0)));
    EXPECT_THAT(BWKExtensions::map(made->featureLog, &ResearchItem::id),
                ElementsAre("preparation", "Engine", "Gameplay", "Story/Quests", "Dialogs", "Level Design", "AI",
                            "World Design", "Graphic", "Sound", "BugFixing"));
    EXPECT_EQ(game.ui.booked("Moss"), -price);
    // Points, research and release week are checked as ranges, so small shifts in balance do not
    // break the test.
    EXPECT_THAT(made->designPoints + made->technologyPoints, AllOf(Ge(14), Le(45)));
    EXPECT_THAT(game.company().researchPoints(), AllOf(Ge(14), Le(20)));
    EXPECT_THAT(made->releaseWeek, AllOf(Ge(6), Le(12)));
    EXPECT_EQ(made->reviews.size(), 4U);
    EXPECT_THAT(game.company().gameLog, ElementsAre(made));
    EXPECT_TRUE(game.company().researchEnabled);
    EXPECT_FALSE(game.company().currentGame);
    EXPECT_FALSE(game.boss().working);
    EXPECT_EQ(game.manager.spawnedPoints, 0);
}

TEST(Development, PointsCountOnlyWhenTheirBubblesArrive) {
    HeadlessGame game;
    const GamePtr made = game.startGame();
    game.boss().spawnPoints(3, "d");
    // The bubbles are still in flight after 0.25 weeks (1,000 ms) and must have landed after 0.35
    // (1,400 ms).
    game.advanceWeeks(0.25);
    EXPECT_EQ(made->designPoints, 0);
    game.advanceWeeks(0.1);
    EXPECT_EQ(made->designPoints, 3);
}

TEST(Development, BugFixingGoesOnUntilThePlayerReleases) {
    HeadlessGame game;
    const GamePtr made = game.startGame();
    ASSERT_TRUE(game.advanceUntil([&] { return made->flags.releaseReady; }));
    EXPECT_NEAR(game.manager.getCurrentGameProgress(), 1, 1e-6);
    // Ten more bugs give the coming 15 weeks something to work off. Hype must fall meanwhile, and
    // the state must not move on by itself however few bugs remain.
    made->bugs += 10;
    made->hypePoints = 50;

    game.advanceWeeks(15);
    EXPECT_THAT(made->bugs, AllOf(Ge(0), Le(1)));
    EXPECT_LT(made->hypePoints, 50);
    EXPECT_EQ(game.manager.state, GameManagerState::ExecuteWorkItems);
}

TEST(Development, ACancelledConceptCostsNothingAndATrashedGameEarnsNothing) {
    HeadlessGame game;
    // A cancelled concept yields a null game, while a trashed one is still returned and is kept
    // apart from the released games.
    EXPECT_FALSE(game.startGame({.cancel = true}));
    EXPECT_TRUE(game.manager.IsIdle());
    EXPECT_EQ(game.company().cash(), 70'000);

    const GamePtr trashed = game.developGame({.trash = true});
    EXPECT_THAT(game.company().trashedGames, ElementsAre(trashed));
    EXPECT_TRUE(game.company().gameLog.empty());
}

TEST(Development, TheHypeThatWaitsForAGameOutlastsADroppedConcept) {
    HeadlessGame game;
    game.company().conferenceHype = 200;
    game.company().flags.nextGameHypeBonus = 10;
    // Dropping the concept must not use up the waiting hype. The next game takes 200 and 10
    // together, and the bonus is then back to 0.
    game.startGame({.cancel = true});
    EXPECT_EQ(game.company().conferenceHype, 200);
    EXPECT_EQ(game.startGame()->hypePoints, 210);
    EXPECT_EQ(game.company().flags.nextGameHypeBonus, 0);
}

TEST(Development, EveryLicensedShowCanBeMadeIntoAGame) {
    HeadlessGame game;
    // Enough money that no licence or game can fail on its price.
    game.company().setCash(1e9);
    game.hire();
    for (const MovieLicenceData* licence : game.services.licences.MovieLicenses()) {
        // The licence is unlocked before the game that is based on it is planned.
        game.manager.AppendUnlockedMovieLicense(licence);
        const GamePtr made = game.developGame({.licence = licence});
        EXPECT_EQ(made->state, GameState::released) << licence->id;
        EXPECT_EQ(made->FocusPreferences.size(), 2U) << licence->id;
    }
}

TEST(Development, ASecondGameOfAShowIsNoNewCombination) {
    HeadlessGame game;
    game.company().setCash(1e9);
    const GameConcept plan{.licence = game.services.licences.find("gimbrel"),
                           .genre = &game.services.gameGenre.Adventure};
    game.manager.AppendUnlockedMovieLicense(plan.licence);
    // Both calls use the same plan, so the second result can differ only through what the first
    // game left behind.
    EXPECT_TRUE(game.developGame(plan)->flags.isNewCombination);
    EXPECT_FALSE(game.developGame(plan)->flags.isNewCombination);
}

TEST(Development, TheThirdReleaseBringsContractWork) {
    HeadlessGame game;
    game.company().setCash(500'000);
    for (int made = 0; made < 3; ++made) {
        // Checked before each game, so the message must not have appeared right after the first or
        // the second release.
        EXPECT_EQ(game.ui.timesShown("Osric"), 0);
        game.developGame();
    }
    EXPECT_TRUE(game.advanceUntil([&] { return game.company().flags.contractsEnabled; }, 4.2));
}

TEST(Development, SomeTitlesHaveSecrets) {
    HeadlessGame game;
    // The odd capitals show that the title is matched without regard to case.
    game.developGame({.title = "PoNg"});
    EXPECT_TRUE(game.office.figureOf(game.boss()).hasPlayedPong);

    game.developGame({.title = "wumpaxle"});
    // Ten million in debt for four weeks, and the main screen must still be up.
    game.company().setCash(-1e7);
    game.advanceWeeks(4);
    EXPECT_EQ(game.controller.screen, GameStates::Main);
}

TEST(Formulas, SizeAndPlatformsStretchTheWork) {
    HeadlessGame game;
    const General& general = game.services.general;
    Game& made = *game.company().createNewGame();
    const PlatformPtr platform = game.company().licencedPlatforms.front();
    made.gameSize = "large";
    // The empty slot must not count as a platform: the cost factor stays 1 and the duration is 3 ×
    // 16,200 = 48,600 with no surcharge.
    made.platforms = {platform, nullptr};
    EXPECT_EQ(general.getPlannedDuration(made), 3 * 16'200);
    EXPECT_EQ(general.getMultiPlatformCostFactor(made), 1);

    made.platforms = {platform, platform, platform};
    // 2.1025 is 1.45 squared, which fits one factor of 1.45 for each platform beyond the first.
    EXPECT_DOUBLE_EQ(general.getMultiPlatformDurationFactor(made), 2.1025);

    made.platforms.pop_back();
    made.engine = std::make_shared<EngineType>();
    // With two platforms left and this part in the engine, the duration factor is 1 plus half of
    // 0.45, and the cost factor is half of 1.45.
    made.engine->convertedParts = {game.services.research.MultiPlatformOptimized};
    EXPECT_DOUBLE_EQ(general.getMultiPlatformDurationFactor(made), 1.225);
    EXPECT_DOUBLE_EQ(general.getMultiPlatformCostFactor(made), 0.725);
}

TEST(Formulas, BasePointsFollowTheTechLevel) {
    HeadlessGame game;
    Game& made = *game.company().createNewGame();
    // The level is not limited to whole numbers, hence the sample at 2.5.
    for (const auto& [techLevel, points] : {std::pair{0.0, 2.0}, {2.5, 8.5}, {7.0, 40.0}}) {
        made.flags.techLevel = techLevel;
        EXPECT_DOUBLE_EQ(General::getGameBasePoints(made), points);
    }
}

TEST(Formulas, WhoeverIsInChargeOfAnAreaShapesItsPoints) {
    HeadlessGame game;
    Game& made = *game.startGame({.size = "medium"});
    game.services.missions.findById("Engine")->percentage = 40;
    ResearchItem work;
    work.id = "Engine";
    work.type = "focus";
    // The baseline has to be taken before anyone is put in charge, since every factor below is a
    // ratio to it.
    const double unassigned = game.services.general.getT(made, work);
    const CharacterPtr owner = game.hire(3, 1.0);
    // Each call overwrites the responsible person and the workload, then returns the points
    // relative to the baseline. Nothing is reset between calls.
    const auto factor = [&](const std::string& staffId, std::optional<double> workload) {
        made.flags.featureResponsibility["Engine"] = staffId;
        owner->flags.workload = workload;
        return game.services.general.getT(made, work) / unassigned;
    };
    // An id that matches nobody on the staff is worse than having no one assigned: 0.7 of the
    // baseline.
    EXPECT_DOUBLE_EQ(factor("dismissed", 100), 0.7);
    EXPECT_DOUBLE_EQ(factor(owner->id, 100), 1.1);
    // Double the workload leaves a quarter of the owner's 1.1, and no workload leaves three
    // quarters. An unset workload counts like 100.
    EXPECT_DOUBLE_EQ(factor(owner->id, 200), 1.1 * 0.25);
    EXPECT_DOUBLE_EQ(factor(owner->id, 0), 1.1 * 0.75);
    EXPECT_DOUBLE_EQ(factor(owner->id, std::nullopt), 1.1);
    // Comes last because the flag stays set and lifts the factor from 1.1 to 1.25.
    owner->flags.expert = "Engine";
    EXPECT_DOUBLE_EQ(factor(owner->id, 100), 1.25);
}

} // namespace
} // namespace bwk
