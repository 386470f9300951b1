#include "OfficeFixture.h"
#include "office/GameStatusBar.h"
#include "simulation/records/game/Game.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

/// What can happen to the office while a bubble or a skill gain is under way.
enum class Upheaval { None, Hire, Move, SaveAndLoad };

class UpheavalTest : public OfficeFixture, public testing::WithParamInterface<Upheaval> {
protected:
    UpheavalTest() { moveTo(2); }

    void upheave() {
        switch (GetParam()) {
            case Upheaval::None: break;
            case Upheaval::Hire:
                hire();
                office.refreshTrainingOverlays();
                break;
            case Upheaval::Move:
                company().currentLevel = std::min(4, company().currentLevel + 1);
                office.NextLevel();
                app.advance(2.1);
                break;
            case Upheaval::SaveAndLoad: saveAndLoad(); break;
        }
    }

    void saveAndLoad() {
        bool isLoaded = false;
        manager.loadActionData(
            manager.GetCurrentGamePersistableDataString(), [&] { isLoaded = true; },
            [](const std::string& reason) { ADD_FAILURE() << reason; });
        ASSERT_TRUE(app.advanceUntil([&] { return isLoaded; }));
    }
};

TEST_P(UpheavalTest, EveryPointCountsExactlyOnce) {
    const int before = company().researchPoints();
    boss().spawnPoints(3, "r");
    app.advance(0.8);
    boss().spawnPoints(2, "r", 200);
    upheave();
    app.advance(3);

    EXPECT_EQ(company().researchPoints(), before + 5);
    EXPECT_EQ(manager.spawnedPoints, 0);
    EXPECT_TRUE(boss().spawnedPoints.empty());
    EXPECT_FALSE(app.isShown("bubble"));
}

TEST_P(UpheavalTest, EverySkillGainIsAppliedExactlyOnce) {
    const double before = boss().designFactor;
    office.figureOf(boss()).animateTrainingProgress({{.p = 10, .t = "d"}});
    app.advance(0.5);
    office.figureOf(boss()).animateTrainingProgress({{.p = 5, .t = "d"}});
    app.advance(0.3);
    upheave();
    app.advance(1);
    upheave();
    app.advance(1);
    EXPECT_DOUBLE_EQ(boss().designFactor, before + 15 / Character::SKILL_POINTS_PER_FACTOR);
}

INSTANTIATE_TEST_SUITE_P(Office, UpheavalTest,
                         testing::Values(Upheaval::None, Upheaval::Hire, Upheaval::Move, Upheaval::SaveAndLoad));

using BubblesTest = OfficeFixture;

TEST_F(BubblesTest, PointsOfAKindShareABubbleWhileItRises) {
    boss().spawnPoints(10, "d");
    boss().spawnPoints(1, "t");
    app.advance(0.55);
    const std::vector<SceneObject*> shown = app.findAll("bubble");
    ASSERT_EQ(shown.size(), 2u);
    EXPECT_EQ(app.textOf(*shown[0]), "10");
    EXPECT_EQ(app.textOf(*shown[1]), "");
    EXPECT_NEAR(shown[0]->toCanvas({}).y, onCanvas(boss()).y - 100, 20);

    app.advance(0.1);
    boss().spawnPoints(1, "d");
    EXPECT_EQ(office.bubbles.all().size(), 3u);
}

TEST_F(BubblesTest, ABubbleFliesToItsCounterAndCountsOnlyThere) {
    const int before = company().researchPoints();
    const Vec2 counter = services.gameStatusBar.getGlobalLocationOfPointsDisplay("r");
    boss().spawnPoints(2, "r");
    app.advance(1.18);
    const float wholeWay = (onCanvas(boss()) - counter).length();
    EXPECT_LT((app.find("bubble").toCanvas({}) - counter).length(), wholeWay / 10);
    EXPECT_EQ(company().researchPoints(), before);
    app.advance(0.05);
    EXPECT_EQ(company().researchPoints(), before + 2);
}

TEST_F(BubblesTest, ThePointsOfSomeoneWhoIsDismissedStillArrive) {
    moveTo(2);
    const int before = company().researchPoints();
    hire()->spawnPoints(2, "r");
    company().staff.back()->fire();
    app.advance(1.3);
    EXPECT_EQ(company().researchPoints(), before + 2);
}

TEST(StaffPoses, SomeoneSavedBetweenTwoPosesGoesBackToWork) {
    HeadlessGame game;
    game.boss().currentAnimation = Character::ANIMATION_NAME_TYPING;
    game.office.reset();
    EXPECT_GT(game.developGame()->designPoints, 0);
}

TEST(StaffPoses, WorkGoesThroughTypingThinkingAndSketchingAndEndsLeaningBack) {
    HeadlessGame game;
    std::set<std::string> seen;
    for (int games = 0; games < 3; ++games) {
        const GamePtr made = game.startGame();
        ASSERT_TRUE(game.advanceUntil([&] {
            seen.insert(game.boss().currentAnimation);
            return made->flags.releaseReady;
        }));
        game.finishGame();
    }
    game.advanceWeeks(1);
    EXPECT_THAT(seen, testing::UnorderedElementsAre("sitBack", "typing", "thinking", "drawNotepad"));
    EXPECT_EQ(game.boss().currentAnimation, "sitBack");
}

} // namespace
} // namespace bwk
