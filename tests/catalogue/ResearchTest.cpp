/*
 * Tests when research comes on offer, what it costs and how its data is imported. The Discovery
 * cases build up the company's state, run checkForNewResearch and then look at availableResearch
 * or the notifications; the state carries over within a case, so the order of steps matters. The
 * LabProjects cases call complete, cancel and canResearch on projects directly. The Features cases
 * cover cost, use and JSON import.
 */
#include "catalogue/CatalogueTest.h"
#include "config/BalancingImporters.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/json/JsonAssets.h"
#include "simulation/records/company/EngineType.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using BWKExtensions::contains;

class Discovery : public CatalogueTest {
protected:
    // Tells whether the item is on offer after a new pass, not whether this pass added it, so an
    // item still listed from earlier counts too.
    bool finds(const ResearchItemPtr& item) {
        research.checkForNewResearch();
        return contains(company.availableResearch, item);
    }

    void learnEngines() { company.researchCompleted.push_back(research.CustomEngine); }

    static void setLevel(double& experience, int level) { experience = LevelCalculator::getXpForIntLevel(level); }

    /// Does all the research and lab work that is on offer, as a studio that masters whatever it learns.
    void researchEverything() {
        // Meeting the conditions is not enough; the project's id must also be among those already
        // shown.
        const auto isOnOffer = [this](const ResearchItemPtr& project) {
            return project->canResearch(company) && contains(company.flags.bigProjectsResearchActiveShown, project->id);
        };
        // Finishing one item can open another, so discovery runs again after each batch. A chain
        // longer than ten rounds would leave items unfinished and fail the test below.
        for (int round = 0; round < 10; ++round) {
            research.checkForNewResearch();
            company.researchCompleted =
                BWKExtensions::concat(company.researchCompleted, std::exchange(company.availableResearch, {}));
            for (const ResearchItemPtr& project : BWKExtensions::filter(research.bigProjectsList, isOnOffer))
                project->complete(company);
            // 2D Graphics V2 stays out of researchCompleted, as the list expected below shows, so
            // it is added by hand to reach level 4 with the rest.
            for (const ResearchItemPtr& item :
                 BWKExtensions::concat(company.researchCompleted, {research.TwoDGraphicsV2}))
                setLevel(item->experience, 4);
        }
    }
};

TEST_F(Discovery, AThrivingStudioFindsEverythingThatCanBeResearched) {
    learnEngines();
    for (BaseMission* area : missions.DevMissions())
        setLevel(area->experience, 9);
    company.currentWeek = Date{20, 1, 1}.weekNumber();
    company.setFans(1'000'000);
    while (company.staff.size() < 5)
        hire();
    company.engines.assign(10, std::make_shared<EngineType>());
    company.scheduledStoriesShown = {"TargetAudiences", "MarketingStory"};
    CompanyFlagsType& flags = company.flags;
    flags.pirateMode = flags.visoriusAnnounced = flags.multiPlatformOptimizeResearchAvailable = true;
    flags.rndLabUnlocked = flags.hwLabUnlocked = true;
    Game& hit = startGame();
    hit.gameSize = "large";
    hit.score = 10;
    hit.flags.mmo = true;
    hit.nextSalesCash = 1;
    hit.currentSalesCash = 1;
    hit.totalSalesCash = 2;
    // The log takes the game before startGame runs again, so the object behind hit lives on when
    // the aaa game becomes the current one.
    company.gameLog.push_back(company.currentGame);
    startGame().gameSize = "aaa";

    researchEverything();

    // The rest is known from the start, handed out as a reward, or not on offer.
    EXPECT_EQ(
        BWKExtensions::map(BWKExtensions::except(research.allItems, company.researchCompleted), &ResearchItem::id),
        (std::vector<std::string>{"New Topic", "saveGame", "linearStory", "verticalDesign", "adversarySystem",
                                  "inclusiveCharacters", "Text Based", "2D Graphics V1", "2D Graphics V2",
                                  "Basic Sound", "soundTrack", "ProductPlacement1"}));
    EXPECT_EQ(flags.bigProjectsResearchActiveShown.size(), research.bigProjectsList.size());
    for (const ResearchItemPtr& project : research.bigProjectsList)
        EXPECT_FALSE(project->canResearch(company)) << project->id;
}

TEST_F(Discovery, FeaturesWaitForTheEngineTheirLevelAndTheirYear) {
    setLevel(missions.findById("Engine")->experience, 6);
    EXPECT_FALSE(finds(research.BasicPhysics));
    learnEngines();
    EXPECT_TRUE(finds(research.BasicPhysics));
    EXPECT_FALSE(finds(research.OnlinePlay));
    EXPECT_FALSE(finds(research.saveToCloud));
    EXPECT_FALSE(finds(research.DRMV1));
    company.currentWeek = Date{13, 1, 1}.weekNumber();
    EXPECT_TRUE(finds(research.saveToCloud));
}

TEST_F(Discovery, AbilitiesComeByTheUnstretchedCalendarAndTheStudiosSize) {
    // A modifier other than 1 shows that the date for sequels is not scaled: 8/5/4 is one week too
    // early and the next week is enough, while a date stretched by 1.4 would lie years later.
    services.gameManager.flags.gameLengthModifier = 1.4F;
    company.currentWeek = Date{8, 5, 4}.weekNumber();
    EXPECT_FALSE(finds(research.Sequels));
    ++company.currentWeek;
    EXPECT_TRUE(finds(research.Sequels));

    EXPECT_FALSE(finds(research.MediumSizeGames));
    hire();
    EXPECT_TRUE(finds(research.MediumSizeGames));
    while (company.staff.size() < 5)
        hire();
    // The staff is complete by now, so only the fans decide. Exactly 140'000 fails and 140'001
    // passes, so the limit itself does not count.
    company.setFans(140'000);
    EXPECT_FALSE(finds(research.LargeSizeGames));
    company.setFans(140'001);
    EXPECT_TRUE(finds(research.LargeSizeGames));
}

TEST_F(Discovery, OneNoticeListsSevenNamesToAPageAndIsNotRepeated) {
    learnEngines();
    setLevel(missions.findById("Dialogs")->experience, 9);
    setLevel(missions.findById("Sound")->experience, 4);
    research.checkForNewResearch();
    research.checkForNewResearch();

    ASSERT_EQ(company.notifications.size(), 1U);
    const Notification& notice = *company.notifications.front();
    EXPECT_EQ(notice.iconType, NotificationIconType::Unlock);
    EXPECT_TRUE(notice.text.starts_with("New research available:\nPolished Dialogues\n")) << notice.text;
    // Dialogs and Sound together give more names than a page holds. The {n} breaks the text after
    // Performance Capture, and the two sound items move to the next page.
    EXPECT_TRUE(notice.text.ends_with("Performance Capture...{n}...\nMono Sound\nStereo Sound")) << notice.text;
}

TEST_F(Discovery, LabProjectsAreAnnouncedOnceThereIsALab) {
    research.checkForNewResearch();
    EXPECT_TRUE(company.notifications.empty());
    company.flags.rndLabUnlocked = true;
    research.checkForNewResearch();
    research.checkForNewResearch();
    ASSERT_EQ(company.notifications.size(), 1U);
    EXPECT_EQ(company.notifications.front()->text, "New research available: \n\nInternet Opportunities\nHardware");

    startGame().gameSize = "aaa";
    company.flags.hwLabUnlocked = true;
    research.checkForNewResearch();
    // Index 0 still holds the notice from the first half. The last pass adds one notice per lab,
    // R&D before hardware.
    EXPECT_EQ(company.notifications.at(1)->header, "R&D Lab");
    EXPECT_EQ(company.notifications.at(2)->header, "Hardware Lab");
}

using LabProjects = CatalogueTest;

TEST_F(LabProjects, ReportsTakeNoticeOfTheCompany) {
    // Returns a copy of the newest text, so a project can be completed again after one change to
    // the company and give a different report.
    const auto reportOf = [this](const ResearchItemPtr& project) {
        project->complete(company);
        return company.notifications.back()->text;
    };
    EXPECT_TRUE(reportOf(research.hardware).ends_with("this should be our priority."));
    company.staff.front()->flags.technologySpecialist = true;
    EXPECT_TRUE(reportOf(research.hardware).ends_with("the Playsystem!"));

    EXPECT_NE(reportOf(research.grid).find("market share of the PC"), std::string::npos);
    company.licencedPlatforms.emplace_back(std::make_shared<PlatformType>())->isCustom = true;
    EXPECT_NE(reportOf(research.grid).find("whichever is doing better"), std::string::npos);
}

TEST_F(LabProjects, AConventionThatIsOrganizedIsNotOfferedAgainInAnyYear) {
    for (const int year : {22, 23}) {
        // Fans, date and flag are set anew for each year, so the second round shows that a past
        // convention does not block the next one.
        company.setFans(1'000'000);
        company.currentWeek = Date{year, 1, 1}.weekNumber();
        company.flags.customConference = false;
        EXPECT_TRUE(research.ownConvention->canResearch(company)) << year;
        research.ownConvention->complete(company);
        EXPECT_FALSE(research.ownConvention->canResearch(company)) << year;
    }
}

TEST_F(LabProjects, ACancelledAaaExtraIsNotOfferedAgainForThatGame) {
    startGame().gameSize = "aaa";
    EXPECT_FALSE(research.AAACustomHardware->canResearch(company));
    ASSERT_TRUE(research.AAAMarketingCampaign->canResearch(company));
    research.AAAMarketingCampaign->cancel(company);
    EXPECT_FALSE(research.AAAMarketingCampaign->canResearch(company));
}

using Features = CatalogueTest;

TEST_F(Features, CostMoreInBiggerGamesRoundedDownToThousands) {
    Game& game = startGame();
    game.gameSize = "medium";
    game.platforms = {platform("PC"), platform("G64")};
    // A result of 14'000 stands for any unrounded cost from 14'000 to just under 15'000. Without a
    // game the size and platforms play no part and 5'000 remains.
    EXPECT_EQ(research.getDevCost(*research.textGraphics, &game), 14'000);
    EXPECT_EQ(research.getDevCost(*research.textGraphics, nullptr), 5'000);
}

TEST_F(Features, Stereoscopic3DNeedsGoodEnoughGraphics) {
    Game& game = startGame();
    game.features = {research.ThreeDGraphicsV2};
    EXPECT_FALSE(research.stereoScopic3D->canUse(&game));
    game.features = {research.ThreeDGraphicsV3};
    EXPECT_TRUE(research.stereoScopic3D->canUse(&game));
    EXPECT_FALSE(research.stereoScopic3D->canUse(nullptr));
}

TEST_F(Features, AllStandInTheListsThatOfferThem) {
    std::vector<std::string> inNoList;
    for (const auto& [key, item] : Json::readAsset<std::map<std::string, ResearchItem>>("data/research.json")) {
        // An item counts as offered if either lookup finds its id. The keys are collected first,
        // so a failure names every stray at once.
        if (!research.findById(item.id) && !research.findProjectById(item.id))
            inNoList.push_back(key);
    }
    EXPECT_EQ(inNoList, std::vector<std::string>{"simpleAI"});
}

TEST_F(Features, AnImportNamesTheItemWhoseClassHasNoPrice) {
    EXPECT_THAT([] { Json::read<ResearchImportable>(R"({"saveGame": {"id": "saveGame", "v": 7}})"); },
                testing::ThrowsMessage<JsonError>(testing::HasSubstr("saveGame")));
}

TEST_F(Features, AnImportNamesTheItemsThatItsFileLacks) {
    Research imported(services);
    // ToImportedType fills the given Research and returns the names it found no entry for. An item
    // that the JSON lacks, such as MMO, ends up as nullptr.
    const auto missing =
        Json::read<ResearchImportable>(R"({"AAA": {"id": "AAA", "pointsCost": 150}})").ToImportedType(imported);
    EXPECT_EQ(imported.AAA->pointsCost, 150);
    EXPECT_EQ(imported.MMO, nullptr);
    EXPECT_FALSE(contains(missing, "AAA"));
    EXPECT_TRUE(contains(missing, "ThreeDGraphicsV7PRoject"));
}

} // namespace
} // namespace bwk
