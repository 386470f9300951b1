/*
 * Measures the work of a single employee to the point, by calling `StaffWork`, `GameExperience`
 * and `Recruitment` directly instead of letting the game run. As nothing else moves the clock, a
 * test advances `gameTime` itself where the work depends on it and passes the same span to the
 * call. The figures hold only for one sequence of luck, so `resetLuck` comes right before the work
 * of each case. One employee serves all cases of a test, which is why points, fire and progress
 * are cleared between them, whereas `startWork` supplies a new game and feature.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "catalogue/topics/TopicType.h"
#include "market/contracts/ProjectContract.h"
#include "simulation/GameExperience.h"
#include "simulation/staff/Recruitment.h"
#include "simulation/staff/StaffWork.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

/// What one employee gets done in a given time, against figures worked out by hand. They have 0.84 for design, 0.7 for
/// technology, 0.63 for speed, 0.56 for research and 0.7 for quality, and the luck of `resetLuck`.
class WorkRateTest : public testing::Test {
protected:
    WorkRateTest() {
        employee.currentAnimation = Character::ANIMATION_NAME_TYPING;
        game.jumpToWeek(10);
    }

    /// Begins a new game's work on an area.
    ResearchItem& startWork(const std::string& area, const std::string& size = "small") {
        // Replaces the game and the feature of the case before, so bugs, hype and points count
        // from zero again. The returned reference belongs to `currentFeature` and ends with the
        // next call.
        made = company.createNewGame();
        made->gameSize = size;
        made->genre = &services.gameGenre.Action;
        made->topic = std::make_shared<TopicType>();
        made->topic->genreWeightings = {0.9, 0.6, 1, 0.7, 0.8, 0.6};
        made->flags.techLevel = 2.5;

        manager.currentFeature = std::make_shared<ResearchItem>();
        ResearchItem& work = *manager.currentFeature;
        work.id = area;
        work.type = "focus";
        work.duration = 1'000;
        return work;
    }

    // Sets the state directly, with no boost being activated. Work then counts 1.75 times, as in
    // 210 × 1.75 = 367.5 engine points.
    void setOnFire() {
        employee.onFire = true;
        employee.boostLevel = 2;
    }

    // Counts the points of one type among those still listed for the employee, which includes
    // earlier cases unless the list has been cleared.
    int bubbles(const char* type) const {
        return static_cast<int>(std::ranges::count(employee.spawnedPoints, type, &SpawnedPoint::type));
    }

    // The members below are built from this one in order. The hire is part of it, so the team has
    // two people before a test begins.
    HeadlessGame game;
    RulesServices& services = game.services;
    GameManager& manager = game.manager;
    Company& company = game.company();
    Character& employee = *game.hire();
    GamePtr made;
};

TEST_F(WorkRateTest, PointsFollowFromTheAreaTheSkillsTheTeamAndItsEnergy) {
    // With level 3 and 0.8 for action, the area is worth 5 × 0.88 + 8.5 / 9 points, half as much again at 50 %, and
    // the feature's 10.08, of which only 83 % fit into a game smaller than AAA. The topic leaves nine tenths.
    BaseMission& area = *services.missions.findById("Engine");
    area.designFactor = 0.4;
    area.technologyFactor = 0.7;
    area.genreWeightings = {0.8, 0.6, 1, 0.7, 0.9, 0.6};
    area.experience = 900;
    area.percentage = 50;
    const auto feature = std::make_shared<ResearchItem>();
    feature->category = "Engine";
    feature->v = 12;
    feature->experience = 350;
    company.setResearchPoints(250);

    struct Case {
        const char* size;
        std::size_t team;
        double efficiency;
        std::array<double, 3> owed;
        std::array<double, 3> madeAtHalfTime;
    };
    // Half the time makes a half of what is owed, times efficiency, divided among a small game's
    // team. With two that is a quarter, 6.3922 / 4 = 1.5981, and with three at half energy a
    // twelfth, 0.5327. Bigger games lose less to a bigger team: five people on a medium one still
    // make 32 %. Teams must grow from case to case, since people are only ever added.
    const Case cases[] = {
        {"small", 2, 1, {6.3922, 6.6791, 1.8385}, {1.5981, 1.6698, 0.4596}},
        {"small", 3, 0.5, {6.3922, 6.6791, 1.7841}, {0.5327, 0.5566, 0.1487}},
        {"medium", 5, 0.8, {6.3922, 6.6791, 1.8699}, {2.0455, 2.1373, 0.5984}},
        {"aaa", 8, 0.9, {7.2813, 7.4200, 2.1903}, {2.8670, 2.9216, 0.8624}},
    };
    for (const Case& expected : cases) {
        SCOPED_TRACE(expected.team);
        const ResearchItem& work = startWork("Engine", expected.size);
        made->features = {feature};
        while (company.staff.size() < expected.team)
            game.hire();
        // Each gets a copy of their own, because a share is written into the item itself.
        for (const CharacterPtr& colleague : company.staff)
            colleague->currentFeature = std::make_shared<ResearchItem>(work);
        employee.efficiency = expected.efficiency;
        // Fractions of points left over from earlier work; they are set anew because the work
        // changes them.
        employee.dLeft = 0.25;
        employee.tLeft = 0.5;
        employee.rLeft = 0.75;
        game.resetLuck();

        StaffWork::takeShareOfWorkItem(services, employee);
        const ResearchItem& share = *employee.currentFeature;
        // The first call, with no time passed, starts the work. The second comes at 500 of the
        // feature's 1,000.
        StaffWork::developGame(services, employee, 0);
        manager.gameTime += 500;
        StaffWork::developGame(services, employee, 500);
        EXPECT_THAT((std::array{share.d, share.t, share.r}),
                    testing::Pointwise(testing::DoubleNear(1e-4), expected.owed));
        EXPECT_THAT((std::array{share.currentDf, share.currentTf, share.currentRf}),
                    testing::Pointwise(testing::DoubleNear(1e-4), expected.madeAtHalfTime));
    }
}

TEST_F(WorkRateTest, OfAHundredPointsSomeAreBugsAndSomeDouble) {
    struct Case {
        double quality;
        bool onFire;
        std::optional<double> workload;
        int points;
        int bugs;
        int freeBugs;
    };
    // One in five is a bug, and one in twenty for a master. Responsibility adds bugs that take no point's place.
    const Case cases[] = {{0.4, false, {}, 81, 19, 0},
                          {0.9, false, {}, 95, 5, 0},
                          {0.4, true, {}, 117, 19, 0},
                          {0.4, false, 300, 84, 19, 3},
                          {0.4, false, 450, 84, 41, 25}};
    for (const Case& expected : cases) {
        SCOPED_TRACE(expected.points);
        startWork("Engine");
        StaffWork::takeShareOfWorkItem(services, employee);
        // Overwrites the share just taken, so that exactly 100 design points are owed and nothing
        // else. It has to follow `takeShareOfWorkItem`, which would replace these numbers.
        employee.currentFeature->d = 100;
        employee.currentFeature->t = employee.currentFeature->r = 0;
        employee.qualityFactor = expected.quality;
        employee.flags.workload = expected.workload;
        if (expected.onFire)
            setOnFire();
        game.resetLuck();

        StaffWork::developGame(services, employee, 0);
        manager.gameTime += 1'000;
        StaffWork::developGame(services, employee, 1'000);
        EXPECT_EQ(bubbles("d"), expected.points);
        EXPECT_EQ(bubbles("b"), expected.bugs);
        EXPECT_EQ(made->freeBugCount, expected.freeBugs);
        // The employee outlives the case, and so would the points and the fire.
        employee.spawnedPoints.clear();
        employee.onFire = false;
    }
}

TEST_F(WorkRateTest, TwoHundredPassesRemoveBugsGiveBackPointsAndPolish) {
    constexpr int MANY = 1'000'000;
    struct Case {
        int bugs;
        int freeBugs;
        const char* size;
        bool onFire;
        /// Bugs removed, design, technology, new bugs.
        std::array<int, 4> spawned;
        double hype;
    };
    // With a million bugs 200 passes cannot run out of them, and hype stays at 100. Only when
    // there is nothing left to fix does polishing cost hype, and a medium game loses 7 where a
    // small one loses 10.
    const Case cases[] = {
        {MANY, 0, "small", false, {182, 18, 20, 2}, 100},  {MANY, 30, "small", false, {184, 10, 18, 2}, 100},
        {MANY, MANY, "small", false, {185, 6, 9, 2}, 100}, {MANY, 0, "small", true, {181, 73, 53, 2}, 100},
        {0, 0, "small", false, {0, 7, 3, 5}, 90},          {0, 0, "medium", false, {0, 7, 5, 5}, 93}};
    // At this speed a pass takes 62.5 ms.
    employee.speedFactor = 8;
    for (const Case& expected : cases) {
        SCOPED_TRACE(testing::Message() << expected.bugs << ' ' << expected.freeBugs << ' ' << expected.size);
        startWork("BugFixing", expected.size);
        made->bugs = expected.bugs;
        made->freeBugCount = expected.freeBugs;
        made->hypePoints = 100;
        if (expected.onFire)
            setOnFire();
        game.resetLuck();

        // A pass is due after 62.5 ms but can only happen on a step, which makes it every third
        // one, at 90 ms. The 600 steps therefore hold 200 passes.
        for (int step = 0; step < 600; ++step) {
            manager.gameTime += 30;
            StaffWork::fixBugs(services, employee, 30);
        }
        EXPECT_THAT((std::array{bubbles("br"), bubbles("d"), bubbles("t"), bubbles("b")}), expected.spawned);
        EXPECT_EQ(made->hypePoints, expected.hype);
        employee.spawnedPoints.clear();
        employee.onFire = false;
    }
}

TEST_F(WorkRateTest, JobsEnginesAndResearchFollowFromSkillsAndEnergy) {
    employee.efficiency = 0.6;
    struct Case {
        double requiredD;
        double requiredT;
        double madeD;
        double madeT;
        int insights;
    };
    // The work of 105 points is shared out, or 147 go to the only kind that is asked for.
    for (const Case& job : {Case{500, 500, 89, 76, 14}, {0, 500, 0, 104, 20}, {500, 0, 125, 0, 20}}) {
        manager.currentContract = std::make_shared<ProjectContract>();
        ProjectContract& contract = *manager.currentContract;
        contract.requiredD = contract.remainingD = job.requiredD;
        contract.requiredT = contract.remainingT = job.requiredT;
        contract.rF = 1.5;
        // Progress is kept with the employee and not with the contract, so it would carry over
        // into the next job.
        employee.contractProgress = {};
        employee.spawnedPoints.clear();
        game.resetLuck();
        StaffWork::workOnContract(services, employee, 150'000);
        EXPECT_EQ(contract.spawnedD, job.madeD);
        EXPECT_EQ(contract.spawnedT, job.madeT);
        EXPECT_EQ(bubbles("r"), job.insights);
    }

    // 210 points, and three quarters as many again with fire in the belly.
    setOnFire();
    employee.spawnedPoints.clear();
    manager.currentEngineDev.emplace().remainingPoints = 1'000;
    StaffWork::buildEngine(services, employee, 150'000);
    EXPECT_EQ(bubbles("e"), 367);
    EXPECT_EQ(bubbles("r"), 25);

    // The same object must be both the employee's and in the manager's list. A tenth of the
    // duration passes, and with the fire still burning progress is 0.14 instead of 0.1.
    employee.currentResearch = std::make_shared<ResearchItem>();
    employee.currentResearch->duration = 10'000;
    employee.currentResearch->staffId = employee.id;
    manager.currentResearches = {employee.currentResearch};
    StaffWork::research(services, employee, 1'000);
    EXPECT_DOUBLE_EQ(employee.currentResearch->progress, 0.14);
}

TEST_F(WorkRateTest, AGameTeachesByFocusSizeNoveltyAndWorkload) {
    ResearchItem& step = startWork("Sound", "medium");
    step.missionType = "mission";
    step.lastUpdate = 7; // Which seeds the gains.
    BaseMission& area = *services.missions.findById("Sound");
    area.percentage = 50;
    const ResearchItemPtr feature = services.research.mono;
    feature->showXPGain = true;
    made->featureLog = {manager.currentFeature};
    made->features = {feature};
    made->flags.isNewTopic = true;
    made->flags.devTime = 1'000;
    // Of a development time of 1,000 the employee was at work for 800, so the credit is for part
    // of the game only.
    made->flags.staffContribution[employee.id] = 800;
    employee.flags.workload = 100;
    // Just below a new level. The credit lifts it to about 1,054.8, and the salary has to follow
    // in the same call.
    employee.experience = 899;
    game.resetLuck();

    GameExperience(services, *made).credit();
    EXPECT_NEAR(area.experience, 157.078, 1e-3);
    EXPECT_NEAR(feature->experience, 295.264, 1e-3);
    EXPECT_NEAR(employee.Experience(), 899 + 155.815, 1e-3);
    EXPECT_EQ(employee.salary, 30'000) << "for the new level";
}

TEST_F(WorkRateTest, ANewcomerBringsTheirOwnSkillsAndTakesUpEveryonesTime) {
    // The search comes first, as the hire concludes it. The skills expected below are the
    // candidate's own and not anything drawn from the search.
    Recruitment::startSearch(services, 2, 0.3, "");
    const CharacterPtr newcomer = Recruitment::hire(services, {.name = "Ada Quill",
                                                               .qualityFactor = 0.65,
                                                               .technologyFactor = 0.5,
                                                               .designFactor = 0.6,
                                                               .researchFactor = 0.7,
                                                               .speedFactor = 0.8,
                                                               .salary = 31'000});
    EXPECT_EQ(newcomer->technologyFactor, 0.5);
    EXPECT_EQ(newcomer->designFactor, 0.6);
    EXPECT_EQ(newcomer->researchFactor, 0.7);
    EXPECT_EQ(newcomer->speedFactor, 0.8);
    EXPECT_EQ(newcomer->getLevel(), 3);
    EXPECT_EQ(newcomer->salary, 31'000);
    // A newcomer starts with hardly any energy, and the colleague drops to 0.6 through the hire as
    // well.
    EXPECT_EQ(newcomer->efficiency, 0.05);
    EXPECT_EQ(employee.efficiency, 0.6);
}

TEST_F(WorkRateTest, TrainingTeachesByItsWeightsUpToItsCap) {
    ResearchItem& course = *services.training.designTraining;
    course.basePoints = 200;
    course.tF = 0.9;
    course.dF = 0.7;
    course.rF = 0.5;
    course.sF = 0.8;
    employee.efficiency = 0.9;

    // Lists what one tick of the course would teach, as skill letter and points, such as "t12 ".
    // The cap is written before the copy is made, since the copy is what gets worked on. Skills at
    // or above the cap have no entry.
    const auto gains = [&](double cap) {
        course.maxP = cap;
        employee.currentResearch = std::make_shared<ResearchItem>(course);
        employee.currentResearch->progress = 0.5;
        employee.currentResearch->lastSpawnTick = 0;
        manager.currentResearches = {employee.currentResearch};
        employee.visualData.currentTraining.reset();
        game.resetLuck();
        StaffWork::research(services, employee, 1);
        std::string text;
        for (const UpdateFactorType& gain : employee.visualData.currentTraining.value().updates)
            text += fmt::format("{}{} ", gain.t, gain.p);
        return text;
    };
    EXPECT_EQ(gains(950), "t12 d28 r70 s45 ");
    // Skills count in five-hundredths here: 0.84 × 500 = 420 is above the cap of 400, while
    // technology at 350, speed at 315 and research at 280 may still grow.
    EXPECT_EQ(gains(400), "t12 r70 s45 ") << "design is at 420 already";
    // Marks the same course as finished only a short while ago, which cuts each gain to less than
    // half.
    employee.finishTraining(&course, manager.gameTime - 10'000);
    EXPECT_EQ(gains(950), "t5 d12 r31 s20 ") << "nobody learns much from the same course twice in a row";

    // Points are added as five-hundredths: 0.7 + 50 / 500 = 0.8, and 0.84 + 100 / 500 = 1.04, so a
    // skill may pass one. The sums start from the original skills, which shows that the gains
    // listed above were only announced and not yet applied.
    for (const auto& [skill, points] : {std::pair{"t", 50.0}, {"d", 100.0}, {"r", 150.0}, {"s", 200.0}})
        employee.applyTrainingUpdate({.p = points, .t = skill});
    EXPECT_DOUBLE_EQ(employee.technologyFactor, 0.8);
    EXPECT_DOUBLE_EQ(employee.designFactor, 1.04);
    EXPECT_DOUBLE_EQ(employee.researchFactor, 0.86);
    EXPECT_DOUBLE_EQ(employee.speedFactor, 1.03);
}

} // namespace
} // namespace bwk
