/*
 * Plays headless games of staff at work (research, courses, engines, vacations, boosts,
 * dismissals) and checks what the company and its people are left with. A test sets the state up
 * through the fixture's references, starts work through the manager or the `study`, `hire` and
 * `startGame` helpers, and then lets game time run. Waiting is done with `advanceWeeks` for a
 * known span, or with `advanceUntil` for a condition, whose result has to be checked because the
 * condition may not come true. The starting 900,000 and 500 points are what the costs are counted
 * from.
 */
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "catalogue/topics/TopicType.h"
#include "simulation/General.h"
#include "simulation/records/company/EngineType.h"
#include "support/ExpectedError.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::Contains;
using testing::Not;

/// A garage with enough money and research points for anything.
class StaffWorkTest : public testing::Test {
protected:
    StaffWorkTest() {
        company.setCash(900'000);
        company.setResearchPoints(500);
    }

    ResearchItems baseParts() const { return {research.TwoDGraphicsV2, research.linearStory, research.saveGame}; }

    // Has to stay ahead of the two references, which are bound to its contents while the fixture
    // is being constructed.
    HeadlessGame game;
    Company& company = game.company();
    Research& research = game.services.research;
};

TEST_F(StaffWorkTest, ResearchIsPaidForAndBecomesTheCompanys) {
    company.availableResearch = {research.CustomEngine};
    game.study(*research.CustomEngine);
    game.advanceWeeks(0.2);

    EXPECT_TRUE(company.canDevelopEngine());
    EXPECT_THAT(company.availableResearch, Not(Contains(research.CustomEngine)));
    EXPECT_EQ(company.researchPoints(), 500 - research.CustomEngine->getPointsCost());
    EXPECT_EQ(game.ui.timesShown("You have successfully researched"), 1);
    EXPECT_TRUE(game.manager.currentResearches.empty());
    EXPECT_FALSE(game.boss().working);
}

// The price is checked at once, while the work is still going on, so both the points and the offer
// must change at the start of research and not at its end.
TEST_F(StaffWorkTest, ATopicUnderResearchIsNoLongerOnOffer) {
    const General& general = game.services.general;
    const TopicPtr topic = general.GetTopicsAvailableForResearch(company).front();
    company.currentLevel = 2;
    game.manager.uiSettings.selectedChar = game.boss().id;
    game.manager.researchTopic(*topic);
    EXPECT_EQ(company.researchPoints(), 500 - research.ResearchTopicItem->getPointsCost());
    EXPECT_THAT(general.GetTopicsAvailableForResearch(company),
                testing::AllOf(testing::SizeIs(4), Not(Contains(topic))));

    // The topic becomes the company's own only when the work is done, and goes to the end of its
    // list.
    ASSERT_TRUE(game.advanceUntil([&] { return game.boss().isIdle(); }));
    EXPECT_EQ(company.topics.back(), topic);
    EXPECT_THAT(game.office.figureOf(game.boss()).said, Contains("Completed: " + topic->NameLocalized()));
}

// A course carries its skills in brackets after its name, and these are left out of both the
// booking and the call. Cash is raised first because the course alone costs 5,000,000.
TEST_F(StaffWorkTest, ACourseIsBookedAndCalledOutWithoutTheSkillsItTook) {
    company.setCash(9'000'000);
    const ResearchItemPtr course = game.services.training.findById("specialization_AI");
    ASSERT_THAT(course->NameLocalized(), testing::StartsWith("Artificial Intelligence Specialist (Design"));
    game.study(*course);
    EXPECT_EQ(game.ui.booked("Artificial Intelligence Specialist"), -5'000'000);
    EXPECT_THAT(game.office.figureOf(game.boss()).said, Contains("Completed: Artificial Intelligence Specialist"));

    // Brackets are cut from courses only: the name of ordinary research is booked whole, "(SDK)"
    // included.
    research.CustomEngine->name = "Development Kit (SDK)";
    research.CustomEngine->cost = 1000;
    game.manager.uiSettings.selectedChar = game.boss().id;
    game.manager.doResearch(*research.CustomEngine, "research");
    EXPECT_EQ(game.ui.booked("Development Kit (SDK)"), -1'000);
}

// The selected id belongs to nobody on the staff, so the error must come before points or cash are
// taken and before anything is listed as current research.
TEST_F(StaffWorkTest, ResearchWithoutAResearcherCostsNothing) {
    const ExpectedError expected("No worker selected for research");
    game.manager.uiSettings.selectedChar = "dismissed";
    game.manager.doResearch(*research.CustomEngine, "research");

    EXPECT_EQ(company.researchPoints(), 500);
    EXPECT_EQ(company.cash(), 900'000);
    EXPECT_TRUE(game.manager.currentResearches.empty());
}

// The last typing animation ends and new research starts before the next frame. That frame must
// not take the old ending for the end of the new work, so the engine is still unavailable after it
// and comes later.
TEST_F(StaffWorkTest, ResearchBegunAsTheLastWorkEndsIsNotCutShort) {
    company.availableResearch = {research.CustomEngine};
    game.boss().currentAnimation = Character::ANIMATION_NAME_TYPING;
    game.boss().animationEnded(Character::ANIMATION_NAME_TYPING);
    game.manager.uiSettings.selectedChar = game.boss().id;
    game.manager.doResearch(*research.CustomEngine, "research");
    game.frame();
    EXPECT_FALSE(company.canDevelopEngine());
    EXPECT_TRUE(game.advanceUntil([&] { return company.canDevelopEngine(); }));
}

// The employee is away at the start of the game and still earns a share of it, though a smaller
// one than the boss, who was there throughout.
TEST_F(StaffWorkTest, AResearcherJoinsTheGameWhenDone) {
    company.setCash(1e9);
    company.availableResearch = {research.CustomEngine};
    const CharacterPtr employee = game.hire();
    const GamePtr made = game.startGame({.size = "large"});
    game.study(*research.CustomEngine, employee.get());
    game.finishGame();
    EXPECT_GT(made->getRatioWorked(*employee), 0);
    EXPECT_LT(made->getRatioWorked(*employee), made->getRatioWorked(game.boss()));
}

TEST_F(StaffWorkTest, TrainingRaisesTheSkillItTeaches) {
    const ResearchItem& training = *game.services.training.designTraining;
    const CharacterPtr employee = game.hire(1, 0.2);
    game.study(training, employee.get());
    game.advanceWeeks(0.5);

    EXPECT_GT(employee->designFactor, 0.2);
    EXPECT_GT(employee->designFactor, employee->technologyFactor);
    EXPECT_EQ(employee->flags.lastTrainingId, training.id);
}

TEST_F(StaffWorkTest, AnEngineIsBuiltPartByPart) {
    game.manager.createEngine("Loom", baseParts());
    const double cost = game.manager.currentEngineDev.value().cost;
    // An engine is already being built, so this call must change nothing: cash falls by one cost
    // only, and the first engine to appear is "Loom".
    game.manager.createEngine("Second", baseParts());
    EXPECT_EQ(company.cash(), 900'000 - cost);

    // Exactly the points of the first part leave it current; it takes one more to move on to the
    // next.
    game.manager.increaseDisplayEnginePoints(nullptr, research.TwoDGraphicsV2->getEnginePoints());
    EXPECT_EQ(game.manager.currentEngineDev.value().currentPart, research.TwoDGraphicsV2);
    game.manager.increaseDisplayEnginePoints(nullptr, 1);
    EXPECT_EQ(game.manager.currentEngineDev.value().currentPart, research.linearStory);

    ASSERT_TRUE(game.advanceUntil([&] { return !company.engines.empty(); }));
    EXPECT_EQ(company.engines.front()->name, "Loom");
    EXPECT_EQ(company.engineParts, baseParts());
    EXPECT_TRUE(game.boss().isIdle());
    EXPECT_THAT(game.manager.getAvailableGameFeatures(company.engines.front().get()), Contains(research.saveGame));
}

// The copies stand for parts read from a save, equal in content but different objects. The
// comparison is by pointer, so it holds only if finishing the engine swaps them for the
// catalogue's own.
TEST_F(StaffWorkTest, AnEngineFinishedAfterALoadIsMadeOfTheCataloguesParts) {
    ResearchItems copies;
    for (const ResearchItemPtr& part : baseParts())
        copies.push_back(std::make_shared<ResearchItem>(*part));
    game.manager.createEngine("Loom", copies);
    ASSERT_TRUE(game.advanceUntil([&] { return !company.engines.empty(); }));
    EXPECT_EQ(company.engines.front()->convertedParts, baseParts());
    EXPECT_GT(research.TwoDGraphicsV2->efficiency, 0);
}

// Two engine points are still on their way when their maker is dismissed. The engine has to be
// completed after the load all the same. The last condition asks the game for its company again,
// as the fixture's reference was bound before the load.
TEST_F(StaffWorkTest, AnEngineSurvivesASaveJustAfterABuildersDismissal) {
    const CharacterPtr employee = game.hire();
    game.manager.createEngine("Loom", baseParts());
    employee->spawnPoints(2, "e");
    employee->fire();

    bool loaded = false;
    game.manager.playerPause = true;
    game.manager.testSaveLoad([&] { loaded = true; });
    ASSERT_TRUE(game.advanceUntil([&] { return loaded; }, 2));
    game.manager.playerPause = false;
    EXPECT_TRUE(game.advanceUntil([&] { return !game.company().engines.empty(); }));
}

TEST_F(StaffWorkTest, OverdueEmployeesTireUntilTheyTakeAVacation) {
    const CharacterPtr employee = game.hire();
    // Due from week 0, so the vacation is overdue right away; fifteen weeks later a third of the
    // energy is left.
    employee->flags.nextVacation = 0;
    game.advanceWeeks(15);
    EXPECT_TRUE(employee->flags.needsVacation);
    EXPECT_NEAR(employee->efficiency, 1 / 3.0, 0.01);
    EXPECT_EQ(game.boss().efficiency, 1);

    employee->goOnVacation();
    game.advanceWeeks(1);
    EXPECT_EQ(game.office.figureOf(*employee).sitBackAlpha(), 0.5);
    ASSERT_TRUE(game.advanceUntil([&] { return employee->isIdle(); }, 10));
    EXPECT_EQ(employee->efficiency, 1);
}

// Two levels burn for more than 2.4 and at most 2.7 weeks, and the first is back 23 weeks later.
// Full recharge progress then needs only another moment to become the second level.
TEST_F(StaffWorkTest, ABoostBurnsDownAndRecharges) {
    Character& boss = game.boss();
    boss.maxBoostLevel = 2;
    boss.boostLevel = 2;
    boss.activateBoost();
    EXPECT_EQ(boss.getBoostFactor(), 1.75);

    game.advanceWeeks(2.4);
    EXPECT_TRUE(boss.onFire);
    game.advanceWeeks(0.3);
    EXPECT_FALSE(boss.onFire);
    EXPECT_EQ(boss.boostLevel, 0);

    game.advanceWeeks(23);
    EXPECT_EQ(boss.boostLevel, 1);

    boss.adjustBoostRechargeProgress(1);
    game.advanceWeeks(0.1);
    EXPECT_EQ(boss.boostLevel, 2);
}

// With the part beyond one halved, 1.1 stands for 1.2 before the cut: 1 + 0.2 / 2.
TEST_F(StaffWorkTest, QualityBeyondOneCountsHalf) {
    EXPECT_DOUBLE_EQ(game.boss().getCurrentQualityFactor(), 0.8);
    const CharacterPtr employee = game.hire();
    employee->qualityFactor = 0.9;
    EXPECT_DOUBLE_EQ(employee->getCurrentQualityFactor(), 1.1);
}

TEST_F(StaffWorkTest, AGameSurvivesADismissalInTheMiddleOfAStage) {
    const CharacterPtr employee = game.hire();
    game.startGame({.size = "medium"});
    // Waits until a stage is under way and the employee has points not yet delivered, so that the
    // dismissal hits both.
    ASSERT_TRUE(game.advanceUntil(
        [&] { return game.manager.getDevFeatureLogCount() > 1 && !employee->spawnedPoints.empty(); }));
    employee->fire();
    EXPECT_EQ(game.finishGame()->state, GameState::released);
}

} // namespace
} // namespace bwk
