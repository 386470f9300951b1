#include "RunningStudio.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "catalogue/topics/TopicType.h"
#include "config/GameConfig.h"
#include "platform/achievements/Achievements.h"
#include "screens/main/commands/Commands.h"
#include "screens/main/commands/PanelMain.h"
#include "simulation/General.h"
#include "support/player/Concept.h"
#include "support/player/History.h"
#include "support/player/Office.h"
#include "support/player/SideProjects.h"
#include "support/player/Stages.h"

#include <array>

namespace bwk {
namespace {

using Names = std::vector<std::string>;

class MainScreenTest : public RunningStudio {
protected:
    Names commandsOfRoom() {
        Player::tapRoom(app);
        return readAndClose();
    }

    Names commandsOf(const Character& person) {
        Player::tapPerson(app, person);
        return readAndClose();
    }

    Names readAndClose() {
        const Names offered = Player::offeredCommands(app);
        if (!offered.empty())
            Player::closeMenu(app);
        return offered;
    }

    /// Reads every message and confirms every stage on the way.
    bool playUntil(const std::function<bool()>& goal) {
        for (int step = 0; step < 2000 && !goal(); ++step) {
            Player::readMessages(app);
            if (app.screen() == GameStates::DevelopmentStage)
                Player::confirmStage(app);
            else if (app.screen() == GameStates::GameComplete)
                Player::releaseFinishedGame(app);
            else if (app.screen() == GameStates::Reviews)
                Player::readReviews(app);
            app.advance(0.1);
        }
        return goal();
    }

    bool isFree(const Character& person) { return person.isIdle() && !manager.isGamePaused(); }

    void expectBackAtWork() {
        EXPECT_EQ(app.screen(), GameStates::Main);
        EXPECT_FALSE(manager.isGamePaused());
    }

    void reload() {
        const auto displays = [this] {
            return std::array{app.isShown("projectCard/progress"), app.isShown("PanelGameEvents/hype")};
        };
        bool isLoaded = false;
        const auto finish = [&, before = displays()] {
            isLoaded = true;
            // A message that was open comes back at once, and stops the clock before any work is done.
            EXPECT_EQ(displays(), before);
        };
        manager.loadActionData(manager.GetCurrentGamePersistableDataString(), finish, {});
        ASSERT_TRUE(app.advanceUntil([&] { return isLoaded; }));
        app.advance(0.5);
    }

    void lookAtLab(int zone) {
        company.flags.hwLabUnlocked = company.flags.rndLabUnlocked = true;
        company.flags.enterHwLab = company.flags.enterRndLab = true;
        moveToOffice(4);
        services.visualsManager.gameCamera.scrollToZone(zone, false);
    }
};

TEST_F(MainScreenTest, ANewPlayerIsShownWhereToTapAndFindsTheFirstGameThere) {
    app.advance(0.5);
    EXPECT_TRUE(app.isShown("tapHint"));
    photograph("main-new-company");

    ASSERT_TRUE(Player::tapRoom(app));
    EXPECT_EQ(Player::offeredCommands(app), Names{"icon_game_new"});
    EXPECT_FALSE(app.isShown("tapHint"));
    Player::chooseCommand(app, "icon_game_new");
    EXPECT_EQ(app.screen(), GameStates::DevelopNewGame);
    EXPECT_FALSE(app.isShown("contextMenu"));
}

TEST_F(MainScreenTest, TheDisplaysFollowAGameFromItsStartToTheMarketAndSurviveLoading) {
    ASSERT_TRUE(Player::giveCommand(app, "icon_game_new"));
    Player::designGame(app, {.title = "Orbit Raiders"});
    manager.CurrentGame()->hypePoints = 500;
    ASSERT_TRUE(playUntil([&] { return manager.getCurrentGameProgress() > 0.05; }));
    reload(); // While the game is being prepared, it shows neither its progress nor its hype.
    ASSERT_TRUE(playUntil([&] { return manager.getCurrentGameProgress() > 0.4; }));
    photograph("main-developing");
    ASSERT_TRUE(playUntil([&] { return app.reads(app.find("textState"), "Artificial Intelligence"); }));
    app.advance(0.1);
    reload();
    EXPECT_EQ(app.textOf("textState"), "Artificial Intelligence");
    EXPECT_EQ(app.textOf("textGameName"), "Orbit Raiders");
    EXPECT_EQ(app.textOf("counterDesign/count"), std::to_string(manager.CurrentGame()->designPoints));

    ASSERT_TRUE(playUntil([&] { return Player::canFinishGame(app); }));
    app.advance(0.5);
    photograph("main-ready");
    Player::finishGame(app);
    const auto weeksOnSale = [&] { return services.company().gameLog.front()->salesCashLog.size(); };
    ASSERT_TRUE(playUntil([&] { return app.isShown("salesCard") && weeksOnSale() == 5; }));
    app.advance(0.8);
    EXPECT_EQ(app.textOf("projectCard/textDetail"), "No Project");
    photograph("main-selling");
    reload();
    EXPECT_EQ(app.textOf("salesCard/textTitle"), "Orbit Raiders");
    EXPECT_EQ(app.find("salesChart/columns").children().size(), weeksOnSale());
    EXPECT_TRUE(playUntil([&] { return !app.isShown("salesCard"); }));
}

TEST_F(MainScreenTest, AContractsTimeLeftIsShownAsSoonAsItIsLoaded) {
    company.flags.contractsEnabled = true;
    ASSERT_TRUE(Player::giveCommand(app, "icon_contract"));
    ASSERT_TRUE(Player::acceptContract(app));
    reload();
}

TEST_F(MainScreenTest, TheMenuStopsTimeUntilATapBesideItOrTheBackKey) {
    ASSERT_TRUE(Player::tapRoom(app));
    EXPECT_TRUE(manager.isGamePaused());
    Player::closeMenu(app);
    EXPECT_FALSE(app.isShown("contextMenu"));
    EXPECT_FALSE(manager.isGamePaused());

    ASSERT_TRUE(Player::tapRoom(app));
    app.pressBack();
    EXPECT_FALSE(app.panel<PanelMain>().isMenuOpen());
    EXPECT_FALSE(manager.isGamePaused());
    EXPECT_EQ(app.screen(), GameStates::Main);
    app.pressBack();
    EXPECT_TRUE(app.advanceToScreen(GameStates::MainMenu, 1));
}

TEST_F(MainScreenTest, AMenuWithNothingOnOfferStaysShut) {
    manager.state = GameManagerState::ExecuteWorkItems;
    EXPECT_FALSE(Player::tapRoom(app));
    EXPECT_FALSE(manager.isGamePaused());
}

TEST_F(MainScreenTest, NoGameIsBegunWhileAFinishedOneWaitsForItsRelease) {
    company.createNewGame()->flags.devCompleted = true;
    EXPECT_FALSE(Player::tapRoom(app));
}

TEST_F(MainScreenTest, NoGameIsBegunDuringAContractWhenSomebodyComesBackFromAHoliday) {
    company.flags.contractsEnabled = true;
    ASSERT_TRUE(Player::giveCommand(app, "icon_contract"));
    ASSERT_TRUE(Player::acceptContract(app));
    company.staff.front()->state = CharacterState::Idle;
    EXPECT_FALSE(Commands(services).isStudioIdle());
}

TEST_F(MainScreenTest, TheLongestMenuStaysInTheWindow) {
    services.gameConfig.isRelease = false;
    services.gameConfig.isMenuFullyUnlocked = true;
    app.advance(0.2);
    app.tapAt(app.canvas().size() - Vec2{30, 60});
    app.advance(1);
    EXPECT_EQ(Player::offeredCommands(app).size(), 16u);
    const Rect card = app.find("menuCard").canvasRect();
    EXPECT_GE(card.y, 0);
    EXPECT_LE(card.right(), app.canvas().size().x);
    EXPECT_LE(card.bottom(), app.canvas().size().y);
    photograph("main-menu-of-everything");
}

TEST_F(MainScreenTest, TheGarageOffersTheCompanysAndTheFoundersCommandsTogether) {
    addOldGame("Orbit Raiders");
    company.researchEnabled = company.flags.contractsEnabled = true;
    company.researchCompleted.push_back(services.research.Sequels);
    company.flags.patchData = PatchDataType{.patchCost = 9000, .patchAvailableUntil = 1e9, .gameName = "Orbit Raiders"};
    app.advance(4);

    ASSERT_TRUE(Player::tapRoom(app));
    EXPECT_EQ(Player::offeredCommands(app), (Names{"icon_game_new", "icon_sequel", "icon_contract", "icon_game_history",
                                                   "icon_patch", "icon_research", "icon_game_report"}));
    EXPECT_EQ(app.textOf("icon_patch"), "Develop Patch (9K)");
    photograph("main-commands");

    const double cash = company.cash();
    Player::chooseCommand(app, "icon_patch");
    EXPECT_EQ(company.cash(), cash - 9000);
    EXPECT_FALSE(manager.isGamePaused());
    EXPECT_EQ(commandsOfRoom(), Names{"icon_game_history"});
}

TEST_F(MainScreenTest, InAnOfficeEachPersonHasTheirOwnCommands) {
    const CharacterPtr ada = hire("Ada Quill");
    ada->flags.needsVacation = true;
    moveToOffice(2);

    EXPECT_EQ(commandsOfRoom(), (Names{"icon_game_new", "icon_staff"}));
    EXPECT_EQ(commandsOf(*company.PlayerCharacter()), Names{"icon_train"});
    ASSERT_TRUE(Player::tapPerson(app, *ada));
    EXPECT_EQ(Player::offeredCommands(app), (Names{"icon_train", "icon_vacation", "icon_staff_fire"}));
    photograph("main-commands-of-a-person");

    Player::chooseCommand(app, "icon_vacation");
    EXPECT_EQ(ada->state, CharacterState::Vacation);
    EXPECT_FALSE(manager.isGamePaused());
    EXPECT_EQ(commandsOf(*ada), Names{"icon_staff_fire"});
}

TEST_F(MainScreenTest, EachCommandOpensItsScreenAndTheBackKeyLetsTimeRunOn) {
    addOldGame("Orbit Raiders");
    const CharacterPtr ada = hire("Ada Quill");
    moveToOffice(2);
    services.gameConfig.isRelease = false;
    services.gameConfig.isMenuFullyUnlocked = true;
    const struct {
        const char* command;
        const char* screen;
        const Character* person = nullptr;
    } cases[] = {
        {"icon_engine", GameStates::CreateCustomEngine},          {"icon_contract", GameStates::ContractWork},
        {"icon_publishingdeal", GameStates::ContractWork},        {"icon_staff", GameStates::StaffList},
        {"icon_game_history", GameStates::GameHistory},           {"icon_streamers", GameStates::Streamers},
        {"icon_research", GameStates::Research, ada.get()},       {"icon_train", GameStates::Training, ada.get()},
        {"icon_staff_fire", GameStates::FireEmployee, ada.get()},
    };
    for (const auto& [command, screen, person] : cases) {
        SCOPED_TRACE(command);
        ASSERT_TRUE(Player::giveCommand(app, command, person));
        EXPECT_EQ(app.screen(), screen);
        EXPECT_TRUE(manager.isGamePaused());
        app.pressBack();
        app.advance(0.6);
        expectBackAtWork();
    }
}

TEST_F(MainScreenTest, AGameInDevelopmentIsAdvertisedFromTheMenu) {
    company.researchCompleted.push_back(services.research.Marketing);
    company.setCash(1e6);
    ASSERT_TRUE(Player::giveCommand(app, "icon_game_new"));
    Player::designGame(app, {.title = "Orbit Raiders"});
    ASSERT_TRUE(playUntil([&] { return manager.getCurrentGameProgress() > 0.2; }));

    const double costs = company.currentGame->costs;
    const auto& campaign = services.missions.MarketingMissions.front();
    ASSERT_TRUE(Player::giveCommand(app, "icon_marketing"));
    ASSERT_TRUE(Player::market(app, campaign.name));
    EXPECT_GE(company.currentGame->costs, costs + campaign.cost);
    expectBackAtWork();
}

TEST_F(MainScreenTest, ResearchAnEngineAndACourseAreSeenThroughFromTheMenu) {
    moveToOffice(2);
    const Character& founder = *company.PlayerCharacter();
    const ResearchItemPtr part = services.research.engineItems().front();
    company.researchEnabled = true;
    company.researchCompleted.push_back(services.research.CustomEngine);
    company.availableResearch = {part};
    company.setResearchPoints(500);

    ASSERT_TRUE(Player::giveCommand(app, "icon_research", &founder));
    ASSERT_TRUE(Player::research(app, part->NameLocalized()));
    ASSERT_TRUE(playUntil([&] { return company.hasResearched(part) && isFree(founder); }));

    ASSERT_TRUE(Player::giveCommand(app, "icon_engine"));
    ASSERT_TRUE(Player::createEngine(app, {part->NameLocalized()}));
    ASSERT_TRUE(playUntil([&] { return !company.engines.empty() && isFree(founder); }));

    ASSERT_TRUE(Player::giveCommand(app, "icon_train", &founder));
    ASSERT_TRUE(Player::train(app, services.training.managementL1->NameLocalized()));
    EXPECT_TRUE(playUntil([&] { return company.maxStaff > 1; }));
}

TEST_F(MainScreenTest, ABookedStreamerIsWatched) {
    services.gameConfig.isAllStreamersUnlocked = true;
    company.setCash(1e6);
    ASSERT_TRUE(Player::giveCommand(app, "icon_game_new"));
    Player::designGame(app, {.title = "Orbit Raiders"});
    ASSERT_TRUE(playUntil([&] { return Player::canFinishGame(app); }));
    ASSERT_TRUE(Player::giveCommand(app, "icon_streamers"));
    ASSERT_TRUE(Player::bookStreamers(app));
    ASSERT_TRUE(playUntil([&] { return Player::canFinishGame(app); }));
    Player::finishGame(app);

    ASSERT_TRUE(playUntil([&] { return app.screen() == GameStates::WatchStream; }));
    Player::watchCrowd(app);
    app.advance(0.6);
    Player::readMessages(app);
    expectBackAtWork();
}

TEST_F(MainScreenTest, AConsoleIsBuiltSoldAndRepairedAlsoAfterLoading) {
    lookAtLab(GameManager::HW_LAB_ZONE);
    company.setCash(500e6);
    company.flags.hwBudget = 1;
    company.researchCompleted.push_back(services.research.CustomEngine);
    for (const ResearchItemPtr& graphics : services.research.GetByCategory(ResearchCategory::Graphic))
        if (graphics->consolePart.value_or(false))
            company.researchCompleted.push_back(graphics);
    ASSERT_TRUE(Player::giveCommand(app, "icon_console"));
    ASSERT_TRUE(Player::developConsole(app, 0, {company.researchCompleted.back()->NameLocalized()}));
    ASSERT_NE(manager.currentHwProject, nullptr);
    manager.currentHwProject->remainingPoints = 3;

    const auto console = [&]() -> const PlatformType& { return *services.company().licencedPlatforms.back(); };
    const auto isRepairedInWeek = [&](std::size_t week) {
        return console().repairPointsLog.size() >= week && console().repairPointsLog.back() > 0;
    };
    ASSERT_TRUE(playUntil([&] { return isRepairedInWeek(3); }));
    EXPECT_GT(console().satisFaction, 1);
    services.ui.showAchievements({&services.achievements.AllAchievements().front()});
    app.advance(1);
    photograph("main-console-on-sale");
    EXPECT_EQ(app.find("backlogChart/first").canvasRect().width, app.find("backlogChart/second").canvasRect().width);

    company.licencedPlatforms.back()->repairPointsLog.pop_back();
    reload();
    ASSERT_TRUE(playUntil([&] { return isRepairedInWeek(5); }));
    EXPECT_EQ(app.find("backlogChart/columns").children().size(), console().maintenanceLog.size());
    EXPECT_EQ(app.textOf("textBacklog"),
              "Backlog: " + std::to_string(std::lround(console().maintenancePoints.value())));
}

TEST_F(MainScreenTest, AnExpansionPackIsBoundToItsGameAndLeavingThePickStartsNothing) {
    const GamePtr world = addOldGame("Endless Meadow");
    company.researchCompleted.push_back(services.research.expansionPack);
    world->flags.mmo = true;
    world->soldOut = false;
    world->releaseWeek = 100;
    world->topic = std::make_shared<TopicType>(*world->topic);
    world->topic->Restrictions = TopicPreference{.allowOnlyOneGenre = true};

    ASSERT_TRUE(Player::giveCommand(app, "icon_expansion_pack"));
    app.pressBack();
    app.advance(0.5);
    EXPECT_EQ(company.currentGame, nullptr);
    EXPECT_FALSE(manager.isGamePaused());

    ASSERT_TRUE(Player::giveCommand(app, "icon_expansion_pack"));
    Player::pickFromHistory(app, "Endless Meadow");
    ASSERT_TRUE(app.advanceToScreen(GameStates::DevelopNewGame, 2));
    const Game& pack = *company.currentGame;
    EXPECT_EQ(pack.sequelTo, world->id);
    EXPECT_EQ(pack.platforms, world->platforms);
    const LockedSettingsType& locked = pack.flags.lockedSettings.value();
    EXPECT_TRUE(pack.flags.mmo && locked.topic && locked.platform && locked.secondGenre);

    app.pressBack();
    app.advance(0.5);
    world->topic->Restrictions.reset();
    world->secondGenre = &services.gameGenre.RPG;
    ASSERT_TRUE(Player::giveCommand(app, "icon_expansion_pack"));
    Player::pickFromHistory(app, "Endless Meadow");
    ASSERT_TRUE(app.advanceToScreen(GameStates::DevelopNewGame, 2));
    EXPECT_TRUE(company.currentGame->flags.lockedSettings.value().secondGenre) << "it has the genres of its game";
}

TEST_F(MainScreenTest, AGameIsPickedForAReportAndThenForASequel) {
    const GamePtr base = addOldGame("Orbit Raiders");
    company.researchCompleted.push_back(services.research.Sequels);
    app.advance(4);
    ASSERT_TRUE(Player::giveCommand(app, "icon_game_report"));
    Player::pickFromHistory(app, base->title);
    app.advance(0.6);
    EXPECT_EQ(company.PlayerCharacter()->flags.postMortemGameId, base->id);
    ASSERT_TRUE(playUntil([&] { return base->flags.postMortemCompleted; }));
    app.advance(3);
    Player::readMessages(app);

    ASSERT_TRUE(Player::giveCommand(app, "icon_sequel"));
    Player::pickFromHistory(app, base->title);
    ASSERT_TRUE(app.advanceToScreen(GameStates::DevelopNewGame, 2));
    EXPECT_EQ(company.currentGame->sequelTo, base->id);
    EXPECT_EQ(company.currentGame->topic, base->topic);
    EXPECT_FALSE(company.currentGame->flags.mmo);
}

TEST_F(MainScreenTest, ALabStartsAndCancelsProjects) {
    lookAtLab(GameManager::RND_LAB_ZONE);
    const ResearchItems projects = services.general.getAvailableProjects(company, GameManager::RND_LAB_ZONE);
    ASSERT_FALSE(projects.empty());

    ASSERT_TRUE(Player::giveCommand(app, "icon_project_start"));
    app.tap("PanelProject/buttonConfirm");
    app.advance(0.5);
    EXPECT_EQ(app.screen(), GameStates::Project);
    photograph("lab-projects");
    Player::startLabProject(app, projects.front()->NameLocalized());
    ASSERT_NE(manager.currentRnDProject, nullptr);
    EXPECT_FALSE(manager.isGamePaused());

    ASSERT_TRUE(Player::giveCommand(app, "icon_project_cancel"));
    app.advance(0.5);
    photograph("lab-cancel-project");
    EXPECT_FALSE(app.isShown("contextMenu"));
    EXPECT_TRUE(manager.isGamePaused());
    EXPECT_EQ(app.textOf("PanelPromptYesNo/question"), "Note: All progress on the project will be lost!");
    EXPECT_TRUE(app.find("PanelPromptYesNo").get<bool>("warns"));
    app.pressBack();
    app.advance(0.6);
    EXPECT_NE(manager.currentRnDProject, nullptr);
    EXPECT_EQ(app.screen(), GameStates::Main);
    EXPECT_FALSE(manager.isGamePaused());

    ASSERT_TRUE(Player::giveCommand(app, "icon_project_cancel"));
    app.tap("PanelPromptYesNo/buttonYes");
    EXPECT_EQ(manager.currentRnDProject, nullptr);
    EXPECT_FALSE(manager.isGamePaused());
}

TEST_F(MainScreenTest, TheFreeDeskOpensTheSearchAndThenShowsItsProgress) {
    company.maxStaff = 5;
    moveToOffice(2);
    photograph("main-free-desk");
    app.tap("buttonFillPosition");
    EXPECT_TRUE(app.advanceToScreen(GameStates::FindStaff, 1));

    app.open(GameStates::Main);
    manager.uiSettings.findStaffData.emplace().targetWeek = company.currentWeek + 2;
    app.advance(2);
    EXPECT_TRUE(app.isShown("staffSearch"));
    EXPECT_FALSE(app.isShown("buttonFillPosition"));
}

TEST_F(MainScreenTest, TheFreeDeskExplainsAtOnceWhatHiringTakes) {
    company.maxStaff = 1;
    moveToOffice(2);
    app.tap("buttonFillPosition");
    EXPECT_TRUE(Player::isTutorialOpen(app));
    app.tapAgain();
    app.advance(1);
    EXPECT_TRUE(Player::isTutorialOpen(app));
    EXPECT_FALSE(app.isShown("textPage")) << "a double click gives it twice";
}

TEST_F(MainScreenTest, ADoubleClickOnAPersonOnlyOpensTheirMenu) {
    const Vec2 person = app.canvas().size() / 2;
    app.advance(0.2);
    app.tapAt(person);
    app.advance(0.2);
    ASSERT_TRUE(app.isShown("contextMenu"));
    app.tapAgain();
    app.advance(0.5);
    EXPECT_EQ(app.screen(), GameStates::Main);
    ASSERT_FALSE(Player::offeredCommands(app).empty());

    // Once the player has seen the menu, its lines are as quick as ever.
    Player::chooseCommand(app, Player::offeredCommands(app).front());
    EXPECT_TRUE(Player::offeredCommands(app).empty());
}

TEST_F(MainScreenTest, ASecondTryCountsOnACardThatAClickHasBroughtAndOnNoOther) {
    const auto opensTopicsAfter = [&](const std::function<void()>& firstClick) {
        EXPECT_TRUE(app.advanceToScreen(GameStates::DevelopNewGame, 1));
        app.moveTo(app.find("buttonTopic").canvasRect().center());
        firstClick();
        EXPECT_TRUE(app.isShown("pageConcept")) << "the card is still arriving";
        app.advance(0.3);
        app.tapAgain();
        app.advance(0.6);
        return !app.isShown("pageConcept");
    };
    ASSERT_TRUE(Player::tapRoom(app));
    app.tap("contextMenu/icon_game_new");
    EXPECT_TRUE(opensTopicsAfter([&] { app.tapAgain(); }));

    app.open(GameStates::Main);
    manager.transitionToState(GameManagerState::CreateGame);
    EXPECT_FALSE(opensTopicsAfter([&] { app.tapAt(app.find("buttonTopic").canvasRect().center()); }));
}

TEST_F(MainScreenTest, ClickingALabsCardNeverSetsItsBudget) {
    lookAtLab(GameManager::OFFICE_ZONE);
    company.flags.rndBudget = 0.9;
    app.advance(0.5);
    const Vec2 title = app.find("rndCard/textZoneName").canvasRect().center();
    for (int click = 0; click < 3; ++click) {
        app.tapAt(title);
        app.advance(1);
    }
    EXPECT_EQ(company.flags.currentZone, GameManager::RND_LAB_ZONE);

    manager.startProject(*services.general.getAvailableProjects(company, GameManager::RND_LAB_ZONE).front());
    app.advance(0.1);
    app.tapAt(title);
    EXPECT_TRUE(app.isShown("rndCard/textProjectTitle"));
    EXPECT_EQ(app.find("rndCard/textZoneName").canvasRect().center(), title) << "whether or not a project runs";
    EXPECT_EQ(company.flags.rndBudget, 0.9);
}

} // namespace
} // namespace bwk
