/*
 * Exercises the two labs of a well-off company: what they cost, what a finished project changes
 * and how a new console's prospects are worked out. The fixture opens both labs, and a test then
 * either lets the clock complete a project or uses build() to complete it on the spot. Console
 * ratings are checked against a platform, features and released games that the tests set up
 * themselves.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "events/EventIds.h"
#include "foundation/BWKExtensions.h"
#include "support/EditableAssets.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::ElementsAre;

class LabsTest : public testing::Test {
protected:
    LabsTest() {
        company.currentLevel = 4;
        company.flags.hwLabUnlocked = company.flags.rndLabUnlocked = true;
        company.setCash(1e9);
        // Has to follow the level and the unlock flags, so that the crew is set up for labs that
        // are already open.
        game.office.refreshLabCrew();
    }

    ResearchItem consoleProject(int techLevel) const {
        ResearchItem project;
        project.id = GameManager::CUSTOM_CONSOLE_ID;
        project.name = "Kestrel";
        project.pointsCost = 100;
        project.techLevel = techLevel;
        project.qF = 0.6;
        return project;
    }

    PlatformPtr build(const ResearchItem& project) {
        // Skips the work itself: the project is finished as soon as it has started, and the new
        // console is then the last platform in the list.
        game.manager.startProject(project);
        game.manager.finishProject(game.manager.currentHwProject);
        return company.licencedPlatforms.back();
    }

    // Must stay the first member, because the two references below are initialised from it.
    HeadlessGame game;
    Company& company = game.company();
    Research& research = game.services.research;
};

TEST_F(LabsTest, BudgetsAreCappedAndChargedMonthly) {
    company.flags.rndBudget = 0.337;
    EXPECT_EQ(game.manager.getLabCostPerMonth(GameManager::RND_LAB_ZONE), 1'010'000);
    // A month has four weeks, so two weeks cost half of 1,010,000, which is 505,000. The third
    // week passes while loading and must add nothing.
    game.advanceWeeks(2);
    game.manager.loadInProgress = true;
    game.advanceWeeks(1);
    EXPECT_NEAR(company.flags.fractionalRndLabCosts, 505'000, 1) << "loading costs nothing";
    EXPECT_EQ(company.flags.fractionalHwLabCosts, 0);

    game.boss().flags.designSpecialist = true;
    // The limit is not fixed: it is 3,000,000 with the boss as design specialist and 2,900,000
    // once a hired specialist joins.
    EXPECT_EQ(game.manager.getMaxHwBudget(), 3'000'000);
    game.hire()->flags.designSpecialist = true;
    EXPECT_EQ(game.manager.getMaxHwBudget(), 2'900'000);
}

TEST_F(LabsTest, AFinishedProjectTakesEffect) {
    company.flags.rndBudget = 1;
    game.manager.startProject(*research.grid);
    ASSERT_TRUE(game.advanceUntil([&] { return !game.manager.currentRnDProject; }, 200));
    EXPECT_TRUE(company.flags.grid);
}

TEST_F(LabsTest, AConsoleIsAnnouncedOnceAndReplacesItsPredecessor) {
    // The first console is finished on the spot, the second by the clock. While the second is in
    // the lab, no further console may be started.
    const PlatformPtr first = build(consoleProject(2));
    company.flags.hwBudget = 1;
    game.manager.startProject(consoleProject(3));
    EXPECT_FALSE(game.manager.canDevelopConsole());
    ASSERT_TRUE(game.advanceUntil([&] { return game.manager.canDevelopConsole(); }));

    EXPECT_EQ(game.ui.timesShown(EventIds::ANNOUNCE_CONSOLE), 1);
    EXPECT_TRUE(first->saleCancelled);
    EXPECT_EQ(company.getLatestCustomConsole()->techLevel, 3);
    EXPECT_GT(company.getLatestCustomConsole()->unitsSold, 0);
}

// Gives "Graphic" a different display text, to show that graphics parts are not recognised by
// their translated name.
struct GraphicTranslated : EditableAssets {
    GraphicTranslated() { write("text/en/original.json", R"({"Graphic": "Grafik"})"); }
};

// Bases are constructed in the order written, so the translation file exists before the fixture
// creates its game. Swapping them would create the game first.
class TranslatedLabsTest : GraphicTranslated, public LabsTest {};

TEST_F(TranslatedLabsTest, AConsolesSuccessComesFromTechnologyQualityAndFeaturesOtherThanGraphics) {
    ASSERT_EQ(BWKExtensions::localize("Graphic"), "Grafik");
    // Tech level and feature values are pinned here, so that the expected factors do not depend on
    // the catalogue's figures.
    company.licencedPlatforms.front()->techLevel = 6;
    research.saveGame->v = 10;
    research.mono->v = 1;
    ResearchItem project = consoleProject(7);
    // Two ordinary features, a graphics part and an id the catalogue does not have. The last two
    // must not upset the factor.
    project.features = {research.saveGame->id, research.mono->id, research.ThreeDGraphicsV5->id, "unknown"};

    const PlatformPtr console = build(project);
    EXPECT_EQ(console->featureFactor, 0.5);
    EXPECT_DOUBLE_EQ(console->successFactor, 1.0075);
    EXPECT_TRUE(console->isGoodTech);
}

TEST_F(LabsTest, AConsolesTastesFollowTheCompanysGames) {
    for (const char* audience : {"young", "young", "everyone", "everyone", "mature"}) {
        const GamePtr made = company.createNewGame();
        made->genre = &game.services.gameGenre.RPG;
        made->targetAudience = audience;
        company.gameLog.push_back(made);
    }
    // The last game now counts for two genres, and two of the six genre weights leave 1. The
    // audiences occur 2, 2 and 1 times, and a single weight drops to 0.8.
    company.gameLog.back()->secondGenre = &game.services.gameGenre.Action;
    EXPECT_THAT(game.manager.getCalculatedPlatformGenreWeightings(), ElementsAre(0.8, 1, 0.7, 1, 1, 1));
    EXPECT_THAT(game.manager.getCalculatedPlatformAudienceWeightings(), ElementsAre(1, 1, 0.8));
}

} // namespace
} // namespace bwk
