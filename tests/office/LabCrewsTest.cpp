#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/Research.h"
#include "office/model/ProjectWorkerVisual.h"
#include "simulation/General.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

constexpr int HARDWARE_LAB = GameManager::HW_LAB_ZONE;
constexpr int RESEARCH_LAB = GameManager::RND_LAB_ZONE;

class LabCrewsTest : public testing::Test {
protected:
    LabCrewsTest() {
        company.currentLevel = 4;
        company.flags.hwLabUnlocked = company.flags.rndLabUnlocked = true;
        company.flags.hwBudget = company.flags.rndBudget = 1;
        game.office.refreshLabCrew();
        work(23);
    }

    /// Only the labs' clock runs.
    void work(double seconds) {
        for (int tick = 0; tick < seconds * 20; ++tick) {
            manager.gameTime += 50;
            game.office.tickLabCrews();
        }
    }

    std::ptrdiff_t workersAtWork(int zone) const {
        return std::ranges::count_if(game.office.labCrews.workers(), [zone](const LabCrews::Worker& worker) {
            return worker->zone() == zone && worker->efficiency() > 0;
        });
    }

    ResearchItemPtr start(const std::string& id, int zone, double points) {
        ResearchItem project;
        project.id = project.name = id;
        project.targetZone = zone;
        project.pointsCost = points;
        manager.startProject(project);
        return zone == HARDWARE_LAB ? manager.currentHwProject : manager.currentRnDProject;
    }

    HeadlessGame game;
    GameManager& manager = game.manager;
    Company& company = game.company();
};

TEST_F(LabCrewsTest, TheBudgetDecidesWhoWorks) {
    EXPECT_EQ(workersAtWork(HARDWARE_LAB), 12) << "no budget covers the thirteenth";
    company.flags.hwBudget = 0;
    company.flags.rndBudget = 0.5;
    work(2.7);
    EXPECT_EQ(workersAtWork(HARDWARE_LAB), 12);
    work(0.1);
    EXPECT_EQ(workersAtWork(HARDWARE_LAB), 0);
    work(80);
    EXPECT_EQ(workersAtWork(RESEARCH_LAB), 6);
}

TEST_F(LabCrewsTest, AFullCrewMakes48PointsAWeekOrASeventhAsMuchResearch) {
    const ResearchItemPtr project = start("prototype", HARDWARE_LAB, 1'000);
    const int researchBefore = company.researchPoints();
    work(28);
    EXPECT_NEAR(project->startPoints - project->remainingPoints, 7 * 48, 1);
    EXPECT_NEAR(company.researchPoints() - researchBefore, 48, 1);
    EXPECT_NEAR(project->progress, 0.336, 0.002);
}

TEST_F(LabCrewsTest, AProjectFinishesOnceEvenIfItTakesNoPoints) {
    for (const double points : {0, 5}) {
        const std::size_t platformsBefore = company.licencedPlatforms.size();
        start(GameManager::CUSTOM_CONSOLE_ID, HARDWARE_LAB, points);
        work(3);
        EXPECT_FALSE(manager.currentHwProject);
        EXPECT_EQ(company.licencedPlatforms.size(), platformsBefore + 1);
    }
}

TEST_F(LabCrewsTest, RepairsComeBeforeTheProjectAndTheNewestConsoleFirst) {
    const auto older = std::make_shared<PlatformType>();
    const auto newer = std::make_shared<PlatformType>();
    older->maintenancePoints = newer->maintenancePoints = 20;
    manager.ConsolesToMaintain = {older, newer};
    const ResearchItemPtr project = start("prototype", HARDWARE_LAB, 100);
    work(2);
    EXPECT_EQ(newer->maintenancePoints, 0);
    EXPECT_EQ(older->repairPoints, 4);
    EXPECT_EQ(project->remainingPoints, 100);
}

TEST_F(LabCrewsTest, ACampaignHypesTheGameAndEndsWithIt) {
    const GamePtr promoted = game.startGame();
    const double hypeBefore = promoted->hypePoints;
    const ResearchItemPtr campaign = start(game.services.research.AAAMarketingCampaign->id, RESEARCH_LAB, 200);
    work(2);
    EXPECT_DOUBLE_EQ(promoted->hypePoints - hypeBefore, 100 * campaign->progress);
    start(game.services.research.AAACustomHardware->id, HARDWARE_LAB, 200);
    game.services.general.trashGame(company);
    EXPECT_FALSE(manager.currentRnDProject || manager.currentHwProject);
}

TEST_F(LabCrewsTest, CrewsKeepTheirSpeedThroughASaveButNotWhenHiredAfresh) {
    game.office.storeLabCrews(company);
    game.office.reset();
    EXPECT_EQ(workersAtWork(RESEARCH_LAB), 12);
    game.office.refreshLabCrew();
    EXPECT_EQ(workersAtWork(RESEARCH_LAB), 0);
}

} // namespace
} // namespace bwk
