#include "CompanyScreensFixture.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "config/GameConfig.h"
#include "engine/scene/Scene.h"
#include "events/tutorial/TutorialMessages.h"
#include "foundation/BWKExtensions.h"
#include "market/contracts/ProjectContracts.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/licences/MovieLicenceData.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/Streamer.h"
#include "market/streamers/StreamersController.h"
#include "persistence/DataStore.h"
#include "platform/achievements/Achievements.h"
#include "screens/main/hud/PanelGameEvents.h"
#include "screens/main/hud/PanelGameStats.h"
#include "screens/main/staff/SelectionItemApplicant.h"
#include "screens/main/streamers/SelectionItemStreamer.h"
#include "simulation/GameTrends.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/ApplicantPool.h"
#include "simulation/staff/Recruitment.h"
#include "support/player/Concept.h"
#include "support/player/Endings.h"
#include "support/player/Menus.h"
#include "support/player/Office.h"
#include "ui/facade/EnterParams.h"
#include "ui/rows/SelectionItemAchievement.h"
#include "ui/rows/SelectionItemContract.h"
#include "ui/rows/SelectionItemGameBooth.h"
#include "ui/rows/SelectionItemGameHistory.h"
#include "ui/rows/SelectionItemHelp.h"
#include "ui/rows/SelectionItemMarketing.h"
#include "ui/rows/SelectionItemProject.h"
#include "ui/rows/concept/SelectionItemEngine.h"
#include "ui/rows/concept/SelectionItemGenre.h"
#include "ui/rows/concept/SelectionItemGraphicStyle.h"
#include "ui/rows/concept/SelectionItemMovieLicense.h"
#include "ui/rows/concept/SelectionItemPlatform.h"
#include "ui/rows/concept/SelectionItemTopic.h"
#include "ui/rows/grid/SelectionItemConsoleFeature.h"
#include "ui/rows/grid/SelectionItemEngineFeature.h"
#include "ui/rows/grid/SelectionItemFeature.h"
#include "ui/rows/grid/SelectionItemResearch.h"
#include "ui/rows/grid/SelectionItemTraining.h"

#include <map>
#include <set>

namespace bwk {

namespace {

// As long as their fields allow, and rich in wide letters.
constexpr char LONGEST_NAME[] = "Wilhelmina Wommbacom";
constexpr char LONGEST_TITLE[] = "The Wonderful Moles of Mount Wombat";

/// A list shows only what one company has on offer. These give its rows everything that they could ever hold.
class LongestRowsTest : public CompanyScreensFixture {
protected:
    LongestRowsTest() { manager.uiSettings.selectedChar = Character::BOSS_ID; }

    /// Expects no text to be cut off in a row of the open screen, and takes a picture of the longest contents.
    template <class Row>
    void expectAllToFit(const std::string& pictureName, const std::vector<typename Row::ContentType>& contents,
                        const std::any& params = {}) {
        app.advance(2);
        std::vector<Row*> rows = app.scene().canvas().componentsInChildren<Row>();
        std::erase_if(rows, [](const Row* row) { return !row->isActiveInHierarchy(); });
        ASSERT_FALSE(rows.empty()) << pictureName;

        std::multimap<std::size_t, typename Row::ContentType, std::greater<>> longestFirst;
        std::set<std::string> cutOff;
        for (const auto& content : contents) {
            rows.front()->SetContent(content, params);
            rows.front()->object().relayout();
            collectCutOffTexts(rows.front()->object(), cutOff);
            longestFirst.emplace(app.textOf(rows.front()->object()).size(), content);
        }
        EXPECT_EQ(cutOff, std::set<std::string>()) << pictureName;

        auto longest = longestFirst.begin();
        for (auto row = rows.begin(); row != rows.end() && longest != longestFirst.end(); ++row, ++longest)
            (*row)->SetContent(longest->second, params);
        screenshot("longest_" + pictureName);
    }

    /// The same for all that a panel shows as it stands.
    void expectToFit(std::string_view panel, const std::string& pictureName) {
        app.advance(2);
        std::set<std::string> cutOff;
        app.find(panel).relayout();
        collectCutOffTexts(app.find(panel), cutOff);
        EXPECT_EQ(cutOff, std::set<std::string>()) << pictureName;
        screenshot("longest_" + pictureName);
    }

    template <class Record>
    static std::vector<const Record*> addressesOf(const std::vector<Record>& records) {
        return BWKExtensions::map(records, [](const Record& record) { return &record; });
    }

    static bool hasTooManyLines(const SceneObject& label) {
        return label.get<int>("lineCount") > 1 && label.get<float>("contentHeight") > label.size().y + 1;
    }

    static void collectCutOffTexts(const SceneObject& object, std::set<std::string>& texts) {
        if (!object.isActiveSelf())
            return;
        if (object.has("truncated") && (object.get<bool>("truncated") || hasTooManyLines(object)))
            texts.insert(object.get<std::string>("text"));
        for (const SceneObject* child : object.children())
            collectCutOffTexts(*child, texts);
    }

    /// What so many fresh boards offer, each name once. The last board is left standing, and is not empty.
    std::vector<std::shared_ptr<ProjectContract>> manyOffers(const char* type) {
        constexpr int BOARDS = 40;
        std::set<std::string> seen;
        std::vector<std::shared_ptr<ProjectContract>> offers;
        const auto isEmpty = [&] { return services.projectContracts.getAvailable(company, type).empty(); };
        for (int board = 0; board < BOARDS || isEmpty(); ++board) {
            for (const char* size : {"small", "medium", "large", "publisher"})
                services.projectContracts.generateNewSeed(ProjectContracts::getGenericContractsSettings(company, size));
            for (const ProjectContract& offer : services.projectContracts.getAvailable(company, type)) {
                if (seen.insert(offer.name).second)
                    offers.push_back(std::make_shared<ProjectContract>(offer));
            }
        }
        return offers;
    }

    /// Every hint that a row can give is known.
    void learnEverything() {
        manager.setHintsEnabled(true);
        company.researchCompleted.push_back(services.research.CasualGames);
        company.researchCompleted.push_back(services.research.TargetAudience);
        Knowledge& knowledge = services.knowledge;
        for (const char* audience : {"young", "everyone", "mature"}) {
            for (const TopicPtr& topic : services.topics.topics)
                knowledge.setTopicAudienceWeightingKnowledge(company, *topic, audience);
            for (const PlatformPtr& platform : services.platforms.allPlatforms())
                knowledge.setPlatformAudienceWeightingKnowledge(company, *platform, audience);
            for (const MovieLicenceData* show : services.licences.MovieLicenses())
                knowledge.setTopicAudienceWeightingKnowledge(company, *show->ToTopic(), audience);
        }
        for (const GameGenreType* genre : services.gameGenre.getAll()) {
            for (const PlatformPtr& platform : services.platforms.allPlatforms())
                knowledge.setPlatformGenreWeightingKnowledge(company, *platform, genre);
            for (const Streamer* streamer : services.streamersController.FindUnlockedStreamers()) {
                knowledge.SetStreamerGenreWeightingKnowledge(company, *streamer, genre);
                knowledge.SetStreamerTopicKnowledge(company, *streamer);
            }
        }
        for (const ResearchItemPtr& course : services.training.getAllTrainings())
            knowledge.setTrainingKnowledge(*course);
    }

    void openConcept() {
        ASSERT_TRUE(Player::giveCommand(app, "icon_game_new"));
        ASSERT_TRUE(app.advanceToScreen(GameStates::DevelopNewGame));
        app.advance(0.6);
    }

    void goBack() {
        app.pressBack();
        app.advance(0.6);
    }

    void closeScreen() {
        app.tap("buttonClose");
        app.advance(0.6);
    }

    const ResearchItems& catalogue = services.research.getAllItems();
};

TEST_F(LongestRowsTest, ResearchCoursesAndEngineParts) {
    company.availableResearch = services.research.engineItems();
    command(Notification::tagResearch);
    expectAllToFit<SelectionItemResearch>("research", catalogue);
    closeScreen();

    learnEverything();
    command(Notification::tagTraining);
    ResearchItems courses = services.training.getAllTrainings();
    expectAllToFit<SelectionItemTraining>("training", courses);
    std::erase_if(courses, [](const ResearchItemPtr& course) { return !course->isSkillTraining; });
    expectAllToFit<SelectionItemTraining>("training_hints", courses);
    closeScreen();

    company.researchCompleted.push_back(services.research.CustomEngine);
    command(Notification::tagCreateEngine);
    expectAllToFit<SelectionItemEngineFeature>("engine_parts", catalogue);
}

TEST_F(LongestRowsTest, StageFeatures) {
    release("Turnip Tycoon");
    company.currentGame = company.gameLog.back();
    company.gameLog.clear();
    Game& game = *company.currentGame;
    game.state = GameState::development;
    game.engine = std::make_shared<EngineType>();
    game.engine->convertedParts = catalogue;
    for (const ResearchItemPtr& part : catalogue)
        game.engine->partsIds.push_back(part->id);
    game.featureLog.push_back(std::make_shared<ResearchItem>());
    game.featureLog.back()->missionType = BaseMission::TYPE_PREPARATION;
    manager.showFeatureList();
    ASSERT_TRUE(app.advanceToScreen(GameStates::DevelopmentStage));
    expectAllToFit<SelectionItemFeature>("features", catalogue);
}

TEST_F(LongestRowsTest, TheChoicesOfAConcept) {
    learnEverything();
    company.topics = services.topics.topics;
    openConcept();
    app.tap("buttonTopic");
    expectAllToFit<SelectionItemTopic>("topics", company.topics);
    goBack();
    app.tap("buttonPlatform");
    expectAllToFit<SelectionItemPlatform>("platforms", services.platforms.allPlatforms());
    goBack();
    app.tap("buttonGenre");
    expectAllToFit<SelectionItemGenre>("genres", services.gameGenre.getAll());
    goBack();

    Player::fillConcept(app, {});
    app.tap("buttonNext");
    company.currentGame->gameSize = "aaa";
    ResearchItems graphics = catalogue;
    std::erase_if(graphics, [](const ResearchItemPtr& item) { return item->group != "graphic-type"; });
    expectAllToFit<SelectionItemGraphicStyle>("graphics", graphics);
}

TEST_F(LongestRowsTest, LicensedShows) {
    learnEverything();
    const std::vector<MovieLicenceData*> shows = services.licences.MovieLicenses();
    for (MovieLicenceData* show : shows)
        show->releaseDate = {1, 1, 1};
    openConcept();
    jumpToWeek(2 * Date::TIME_WEEKS_YEAR);
    app.tap("buttonTopic");
    app.advance(0.6);
    app.tap(*app.findAll("tabsBar/tabButton").at(1));
    expectAllToFit<SelectionItemMovieLicense>("licences", {shows.begin(), shows.end()});
}

TEST_F(LongestRowsTest, Contracts) {
    company.currentLevel = 4;
    company.flags.contractsEnabled = company.flags.mediumContractsEnabled = company.flags.largeContractsEnabled = true;
    company.flags.publishersEnabled = true;

    const auto work = manyOffers("generic");
    manager.uiSettings.selectedContractType = "generic";
    command(Notification::tagFindContractWork);
    expectAllToFit<SelectionItemContractGeneric>("contract_work", work);
    closeScreen();

    const auto deals = manyOffers(ProjectContract::typeGameContract);
    manager.uiSettings.selectedContractType = ProjectContract::typeGameContract;
    command(Notification::tagFindContractWork);
    expectAllToFit<SelectionItemContractProject>("publishing_deals", deals);
}

TEST_F(LongestRowsTest, LabProjects) {
    company.flags.currentZone = GameManager::RND_LAB_ZONE;
    services.ui.showGenericProjectWindow();
    expectAllToFit<SelectionItemProject>("lab_projects", services.research.bigProjects());
}

TEST_F(LongestRowsTest, AHistoryCard) {
    const GamePtr game = release(LONGEST_TITLE);
    game->platforms = services.platforms.allPlatforms();
    std::ranges::sort(game->platforms, std::greater(), [](const PlatformPtr& each) { return each->name.size(); });
    game->platforms.resize(3);
    game->secondGenre = &services.gameGenre.Adventure;
    game->costs = 1'888'800'000;
    game->revenue = game->unitsSold = 888'800'000;
    game->fansChanged = -8'888'888;
    app.open(GameStates::GameHistory, GameHistoryEnterParams{});
    expectAllToFit<SelectionItemGameHistory>("history", {game});
}

TEST_F(LongestRowsTest, EnginesAndConsoleParts) {
    const auto engine = company.engines.emplace_back(std::make_shared<EngineType>());
    engine->name = LONGEST_NAME;
    company.researchCompleted = catalogue;
    company.setCash(1e9);
    command(Notification::tagDevelopConsole);
    app.tap(*Player::listedRows(app, "looks").front());
    app.tap("inputName");
    app.type(std::string(LONGEST_NAME) + "\n");
    expectToFit("PanelConsole", "console_looks");
    app.tap("buttonNext");
    expectAllToFit<SelectionItemConsoleFeature>("console_parts", catalogue);
    closeScreen();

    openConcept();
    app.tap("buttonEngine");
    expectAllToFit<SelectionItemEngine>("engines", {engine});
}

TEST_F(LongestRowsTest, ApplicantsAndStaff) {
    Recruitment::startSearch(services, 1, 1, "");
    company.notifications.clear();
    std::vector<ApplicantData> applicants;
    for (int seed = 0; seed < 40; ++seed)
        std::ranges::move(ApplicantPool(company, 1, {}, seed).draw(), std::back_inserter(applicants));
    command(Notification::tagHireStaff);
    expectAllToFit<SelectionItemApplicant>("applicants", applicants);
    closeScreen();

    Recruitment::startSearch(services, 1, 1, "");
    Recruitment::hire(services, applicants.front())->salary = 888'800;
    company.notifications.clear();
    for (const CharacterPtr& person : company.staff) {
        person->name = LONGEST_NAME;
        person->designFactor = person->technologyFactor = person->speedFactor = person->researchFactor = 3.776;
    }
    services.ui.showStaffList();
    expectToFit("PanelStaffList", "staff");
}

TEST_F(LongestRowsTest, MarketingStreamersAndBooths) {
    services.gameConfig.isAllStreamersUnlocked = true;
    company.name = LONGEST_NAME;
    company.setFans(88'800'000);
    const GamePtr game = release(LONGEST_TITLE);
    game->secondGenre = &services.gameGenre.Adventure;
    company.createNewGame()->title = LONGEST_TITLE;
    jumpToWeek(2);
    command(Notification::tagMarketingList);
    expectAllToFit<SelectionItemMarketing>("marketing", addressesOf(services.missions.MarketingMissions));
    company.currentGame = nullptr;
    closeScreen();

    command(Notification::tagStreamersList);
    expectToFit("PanelStreamers", "streamers");
    learnEverything();
    const std::vector<const Streamer*> streamers = services.streamersController.FindUnlockedStreamers();
    for (const Streamer* each : streamers)
        services.streamersController.RerollAudiencePreferences(each->id, game.get());
    expectAllToFit<SelectionItemStreamer>("streamers_known", streamers, game);
    closeScreen();

    services.ui.showConferenceBoothList(nullptr, {});
    expectAllToFit<SelectionItemGameBooth>("booths", {company.booths.begin(), company.booths.end() - 1});
    closeScreen();

    const Streamer* streamer = std::ranges::max(streamers, {}, [](const Streamer* each) { return each->name.size(); });
    services.streamersController.AddStreamers(*game, {streamer->id});
    command(Notification::tagWatchStream, StreamController::CreateStream(company, streamer->id, game->id));
    app.advance(12);
    expectToFit("PanelWatchStream", "stream");
    goBack();

    company.conferenceStandFactor = company.booths.back().standFactor;
    services.ui.showGenericNotification(
        std::make_shared<Notification>(Notification::tagGameConferenceAnimation, "", "2050000"));
    app.advance(12);
    expectToFit("PanelGameConvention", "convention");
}

TEST_F(LongestRowsTest, TheMenusLists) {
    company.name = LONGEST_NAME;
    company.setCash(8'888'800'000);
    company.setFans(88'800'000);
    manager.Save("1");
    app.advance(1);
    for (int place = 0; place < 10; ++place)
        services.dataStore.setScore(std::to_string(place), LONGEST_NAME, 888'888'888 - place);
    Player::openMainMenu(app);
    app.tap("buttonHighscore");
    expectToFit("PanelMainMenu", "high_scores");
    goBack();
    app.tap("buttonAchievements");
    expectAllToFit<SelectionItemAchievement>("achievements", addressesOf(services.achievements.AllAchievements()));
    goBack();
    app.tap("buttonHelp");
    const std::vector<TutorialMessage> lessons = TutorialMessages::getAll();
    expectAllToFit<SelectionItemHelp>("help", addressesOf(lessons));
    goBack();
    app.tap("buttonSettings");
    app.advance(0.6);
    app.tap("buttonLanguage");
    expectToFit("PanelMainMenu", "languages");
    goBack();
    goBack();
    app.tap("buttonLoad");
    expectToFit("slot_1", "save_slot");
}

TEST_F(LongestRowsTest, HypeAndTrend) {
    constexpr int PERIODS = 1'000;
    company.researchCompleted = catalogue;
    std::map<std::string, TrendType> trendsByLabel;
    TrendSettings& market = services.gameTrends.getSettings(company);
    for (int period = 0; period < PERIODS; ++period) {
        market.expireBy = 0;
        services.gameTrends.updateTrends(company);
        if (market.currentTrend)
            trendsByLabel.emplace(market.currentTrend->label, *market.currentTrend);
    }
    company.notifications.clear();
    manager.playerPause = true;

    const auto widest = std::ranges::max_element(trendsByLabel, {}, [](const auto& one) { return one.first.size(); });
    market.currentTrend = widest->second;
    services.ui.updateStatusBar(company);
    app.panel<PanelGameEvents>().updateHypePoints(8'888);
    app.advance(1);
    app.tap("trend");
    expectToFit("displays", "hype_and_trend");
}

TEST_F(LongestRowsTest, TheStatusBarAndTheFinalScore) {
    company.name = LONGEST_NAME;
    const GamePtr game = release(LONGEST_TITLE);
    game->costs = game->unitsSold = 88'800'000;
    company.setFans(88'800'000);
    company.adjustCash(8'888'800'000, std::string(LONGEST_TITLE) + " sales");
    services.ui.updateStatusBar(company);
    company.currentGame = game;
    game->secondGenre = &services.gameGenre.Adventure;
    game->designPoints = game->technologyPoints = game->bugs = 8'888;
    auto& project = app.panel<PanelGameStats>();
    project.startDevelopment();
    project.updatePoints();
    project.updateResearchPoints(8'888);
    screenshot("longest_status_bar");
    company.currentGame = nullptr;

    app.open(GameStates::GameEnd);
    Player::watchFinalScore(app);
    app.advance(6);
    expectToFit("PanelGameEnd", "final_score");
}

} // namespace

} // namespace bwk
