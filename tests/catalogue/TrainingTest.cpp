/*
 * Tests which trainings a person is offered, which can be started and what finishing or ticking
 * them changes. A course can be listed without being usable, so several cases ask isListed and
 * isUsable separately. The cases change the skills of boss and the flags and level of the company
 * step by step, then ask again.
 */
#include "catalogue/CatalogueTest.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"

namespace bwk {
namespace {

class Trainings : public CatalogueTest {
protected:
    bool isListed(const std::string& id, const Character& staff) {
        return BWKExtensions::contains(BWKExtensions::map(training.getAvailableTraining(staff), &ResearchItem::id), id);
    }

    bool isUsable(const std::string& id, const Character& staff) {
        return training.findById(id)->canUseTraining(staff, company);
    }

    // Bound when the fixture is built, so the company must already have its first staff member by
    // then.
    Character& boss = *company.staff.front();
};

TEST_F(Trainings, TheFounderStartsWithBooksAndTheTiersOpenByFlag) {
    EXPECT_EQ(training.getAvailableTraining(boss), training.GetByCategory(TrainingCategory::BookStudies));
    company.flags.trainingV2Enabled = true;
    EXPECT_TRUE(isListed("techTraining2", boss));
    EXPECT_FALSE(isListed("techTraining3", boss));
    company.flags.trainingV3Enabled = true;
    EXPECT_TRUE(isListed("techTraining3", boss));
}

TEST_F(Trainings, TheManagementCourseLetsTheBossHire) {
    company.currentLevel = 2;
    EXPECT_FALSE(isListed("managementL1", hire()));
    ASSERT_TRUE(isListed("managementL1", boss));
    training.managementL1->completeTraining(boss);
    EXPECT_EQ(company.maxStaff, 5);
    EXPECT_EQ(company.notifications.back()->header, "Training Complete");
    EXPECT_FALSE(isListed("managementL1", boss));
}

TEST_F(Trainings, OnlyANewcomerCanBeWelcomed) {
    Character& newcomer = hire();
    // The welcome lasts 30'000 from hiring: at 30'999 only 29'999 have passed, and at 31'000 the
    // offer is gone. A tick of 10'000 raises efficiency by 0.4, from 0.2 to 0.6.
    newcomer.flags.hiredTimestamp = 1'000;
    newcomer.efficiency = 0.2;
    services.gameManager.gameTime = 30'999;
    EXPECT_TRUE(isListed("WelcomeTraining", newcomer));
    EXPECT_FALSE(isListed("WelcomeTraining", boss));
    training.WelcomeTraining->tick(newcomer, 10'000);
    EXPECT_DOUBLE_EQ(newcomer.efficiency, 0.6);
    services.gameManager.gameTime = 31'000;
    EXPECT_FALSE(isListed("WelcomeTraining", newcomer));
}

TEST_F(Trainings, BoostsAreShownAsAGoalBeforeTheSkillIsThere) {
    boss.experience = LevelCalculator::getXpForIntLevel(6);
    EXPECT_TRUE(isListed("boostL1", boss));
    EXPECT_FALSE(isUsable("boostL1", boss));
    EXPECT_FALSE(isListed("boostL2", boss));

    boss.technologyFactor = 1;
    EXPECT_TRUE(isUsable("boostL1", boss));
    training.boostL1->completeTraining(boss);
    // The first boost is stored as level 0, not 1, and the next tier takes its place in the list.
    EXPECT_EQ(boss.boostLevel, 0);
    EXPECT_FALSE(isListed("boostL1", boss));
    EXPECT_TRUE(isListed("boostL2", boss));
}

TEST_F(Trainings, NobodyIsBothKindsOfSpecialist) {
    company.currentLevel = 4;
    company.flags.dTSpecialistTrainingEnabled = true;
    boss.designFactor = 1.4;
    EXPECT_TRUE(isListed("designSpecialist", boss) && isUsable("designSpecialist", boss));
    EXPECT_TRUE(isListed("techSpecialist", boss) && !isUsable("techSpecialist", boss));
    training.designSpecialist->completeTraining(boss);
    EXPECT_FALSE(isListed("techSpecialist", boss));
}

TEST_F(Trainings, AnExpertNeedsTheStatedSkillsAndHasOneField) {
    const std::string id = "specialization_Engine";
    EXPECT_EQ(training.findById(id)->NameLocalized(), "Engine Specialist (Design\u00a090,\u00a0Technology\u00a0810)");
    EXPECT_FALSE(isListed(id, boss));
    boss.experience = LevelCalculator::getXpForIntLevel(7);
    boss.designFactor = 0.18;
    // Shown skills are 500 times the factor: 0.18 gives 90 and 1.62 gives 810, while 1.619 gives
    // 809.5 and falls short.
    boss.technologyFactor = 1.619;
    EXPECT_TRUE(isListed(id, boss) && !isUsable(id, boss));
    boss.technologyFactor = 1.62;
    EXPECT_TRUE(isUsable(id, boss));

    training.findById(id)->completeTraining(boss);
    EXPECT_EQ(boss.flags.expert, "Engine");
    EXPECT_FALSE(isListed("specialization_Sound", boss));
}

TEST_F(Trainings, APatchInTimeEarnsPraiseAndALateOneHalfTheFans) {
    company.flags.patchData.emplace().fansChange = 101;
    // While the complaint is still among the notifications, the patch rewrites it and attaches the
    // 101 fans to its action, so the fan count stays at 0.
    const auto complaint = company.notifications.emplace_back(std::make_shared<Notification>("News"));
    complaint->flags = NotificationFlags{.isPatchNotification = true};
    training.patchGame->completeTraining(boss);
    EXPECT_NE(complaint->text.find("much-needed patch"), std::string::npos);
    EXPECT_EQ(complaint->actions.at(0).data.amount, 101);
    EXPECT_EQ(company.fans(), 0);

    // With the complaint gone the patch counts as late and brings half the fans at once, 101 / 2 =
    // 50 without the fraction.
    company.notifications.clear();
    training.patchGame->completeTraining(boss);
    EXPECT_EQ(company.notifications.at(0)->previewTextLocaKey, "Patch Release");
    EXPECT_EQ(company.fans(), 50);
}

TEST_F(Trainings, AGameReportYieldsResearchPointsAndOpensItsScreen) {
    Game& game = startGame();
    // The game moves from current to logged, and the log keeps alive the object that game refers
    // to.
    company.gameLog.push_back(std::exchange(company.currentGame, nullptr));
    boss.flags.postMortemGameId = game.id;
    boss.researchFactor = 1;
    const auto work = boss.currentResearch = std::make_shared<ResearchItem>();
    work->duration = 2 * training.postMortem->baseDuration;
    // The 501 ticks run the progress from 0 to 1, both included, so points due at the very end are
    // spawned as well. Only whole points appear: a target of 22.7 gives 22.
    for (int step = 0; step <= 500; ++step) {
        work->progress = step / 500.0;
        training.postMortem->tick(boss, 16);
    }
    EXPECT_TRUE(work->targetRPoints >= 20 && work->targetRPoints <= 25);
    EXPECT_EQ(boss.spawnedPoints.size(), std::floor(work->targetRPoints));

    training.postMortem->completeTraining(boss);
    EXPECT_TRUE(game.flags.postMortemCompleted);
    EXPECT_EQ(company.notifications.back()->header, "{PostMortemComplete}");
    EXPECT_EQ(company.notifications.back()->text, game.id);
}

} // namespace
} // namespace bwk
