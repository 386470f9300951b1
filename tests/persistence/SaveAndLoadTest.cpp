#include "SavingTest.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/Research.h"
#include "catalogue/topics/TopicType.h"
#include "engine/system/UnreplayedRandom.h"
#include "events/Notification.h"
#include "foundation/RandomTools.h"
#include "foundation/json/Json.h"
#include "market/contracts/ProjectContract.h"
#include "market/licences/LicenceCatalogue.h"
#include "persistence/AutoSaveService.h"
#include "persistence/flows/UnsavedCompany.h"
#include "persistence/records/SaveData.h"
#include "simulation/BWK.h"
#include "support/ExpectedError.h"

#include <nlohmann/json.hpp>
#include <sys/resource.h>

#include <csignal>
#include <filesystem>
#include <limits>

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::Optional;
using Tree = nlohmann::ordered_json;

/// While it lives, writing a file fails part-way through.
class FullDisk {
public:
    explicit FullDisk(std::size_t largestFile) {
        getrlimit(RLIMIT_FSIZE, &usualLimit);
        const rlimit limit{largestFile, usualLimit.rlim_max};
        setrlimit(RLIMIT_FSIZE, &limit);
    }
    ~FullDisk() {
        setrlimit(RLIMIT_FSIZE, &usualLimit);
        std::signal(SIGXFSZ, usualHandler);
    }

private:
    rlimit usualLimit{};
    void (*usualHandler)(int) = std::signal(SIGXFSZ, SIG_IGN);
};

class SaveAndLoad : public SavingTest {
protected:
    /// Saves, starts the application again and loads: nothing that a save holds may have changed.
    void expectExactReload() {
        settle();
        save();
        const Tree before = Json::parseTree(bodyOf("1"));
        const double nextDraw = company().getRandom();

        restart();
        Tree after;
        double nextDrawAfter = 0;
        const Subscription watching = services().hooks.OnFired.subscribe([&](std::string_view key) {
            if (key == BWK::Saves::LOADED) {
                after = Json::parseTree(manager().GetCurrentGamePersistableDataString());
                nextDrawAfter = company().getRandom();
            }
        });
        load();
        EXPECT_EQ(Tree::diff(before, after).dump(), "[]");
        EXPECT_EQ(nextDrawAfter, nextDraw);
    }

    void editSave(const std::function<void(Tree&)>& edit) {
        Tree tree = Json::parseTree(bodyOf("1"));
        edit(tree);
        Files::write(fileOf("1"), Json::printTree(tree));
    }

    void forget(const std::string& slot) {
        Files::remove(fileOf(slot));
        store().SetValue(slot, "");
        store().commit();
        settle();
    }

    std::optional<std::string> tryLoadFile(const std::string& slot) {
        return run([&](auto done, auto failed) { manager().ReloadGameUsingSlotId(slot, done, failed); });
    }
};

TEST_F(SaveAndLoad, ANewCompanyOwesNothingToTheLastOne) {
    const auto found = [this] {
        UnreplayedRandom::seed(1);
        RandomTools::SetSeed(1);
        manager().startNewGame();
        return Json::parseTree(manager().GetCurrentGamePersistableDataString());
    };
    restart();
    const Tree first = found();
    EXPECT_EQ(company().cash(), 70'000);
    EXPECT_EQ(company().topics.size(), 4u);
    EXPECT_THAT(company().features, testing::Contains(services().research.findById("Text Based")));
    EXPECT_THAT(company().seed, Optional(testing::AllOf(testing::Ge(0), testing::Le(65'535))));

    game->foundCompany();
    game->developGame();
    game->hire();
    game->startGame();
    ASSERT_TRUE(game->advanceUntil([this] { return !manager().plannedFeatures.empty(); }));
    company().setCash(5'000'000);
    company().setResearchPoints(500);
    manager().uiSettings.selectedChar = Character::BOSS_ID;
    manager().doResearch(*services().research.CustomEngine, "research");
    manager().startProject(*services().research.opportunityInternet);
    manager().startProject(*services().research.AAACustomHardware);
    manager().createEngine("Loom", services().research.StartEngineParts());
    ProjectContract offer;
    offer.requiredD = 6;
    offer.weeksToFinish = 10;
    manager().startContract(offer);
    manager().flags.achievementsDisabled = true;
    manager().loadInProgress = true;
    EXPECT_EQ(Tree::diff(first, found()).dump(), "[]");
    EXPECT_FALSE(manager().loadInProgress);
}

TEST_F(SaveAndLoad, ACompanyWithoutASlotIsAutosavedAndMovesIntoTheFirstThatIsFree) {
    company().slot.clear();
    save("auto");
    for (const char* taken : {"1", "2", "3", "4", "5"})
        save(taken);
    load("auto");
    EXPECT_EQ(company().slot, "");
    company().setCash(4'321);
    services().autoSave.AutoSave();
    settle();

    forget("5");
    game->controller.setBankrupt(true);
    save("auto");
    load("auto");
    EXPECT_EQ(company().slot, "") << "a bankrupt company has nothing left to save";
    game->controller.setBankrupt(false);
    save("auto");
    restart();
    load("auto");
    EXPECT_EQ(company().cash(), 4'321);
    EXPECT_EQ(company().slot, "5");
    for (const std::string& slot : {std::string("5"), DataStore::snapshotId("5", 1)})
        EXPECT_THAT(bodyOf(slot), testing::HasSubstr("4321")) << slot;
}

TEST_F(SaveAndLoad, AGameInDevelopmentIsFinishedAfterALoad) {
    game->developGame({.title = "First"});
    game->hire();
    game->startGame({.title = "Second \"ünï\""});
    game->advanceWeeks(2.5);
    company().notifications.push_back(std::make_shared<Notification>("Waiting", "One{n}Two", "OK", 3));
    company().currentGame->bonusScore = 0.5;
    company().currentGame->missionToCheck = "Sound";
    company().gameLog.front()->confAmount = 0;
    company().gameLog.front()->gameMovieGame = true;
    expectExactReload();

    EXPECT_EQ(company().currentGame->bonusScore, 0.5);
    EXPECT_EQ(company().currentGame->missionToCheck, "Sound");
    EXPECT_EQ(company().gameLog.front()->confAmount, 0);
    EXPECT_TRUE(company().gameLog.front()->gameMovieGame);
    EXPECT_THAT(company().topics, testing::Contains(company().currentGame->topic));
    EXPECT_GT(game->finishGame()->score, 0);
}

TEST_F(SaveAndLoad, ReadingAGameLeavesTheExperienceWithItsFeaturesAlone) {
    const GamePtr made = game->developGame();
    const ResearchItemPtr feature = made->features.at(0);
    feature->experience = 90;
    Game::load(services(), made->save(), company());
    EXPECT_EQ(feature->experience, 90);
}

TEST_F(SaveAndLoad, AnExpansionPackThatJoinedARetiredGameGoesOnSaleAfterAll) {
    const Game& base = *game->developGame({.title = "Endless Meadow"});
    Game& pack = *game->developGame({.title = "More Sheep"});
    pack.flags.isExtensionPack = true;
    pack.sequelTo = base.id;
    const auto weeksBetween = static_cast<std::size_t>(pack.releaseWeek - base.releaseWeek);
    save();
    for (const bool joinedInTime : {false, true}) {
        editSave([&](Tree& save) {
            Tree& games = save["company"]["gameLog"];
            for (Tree& made : games)
                made["so"] = true;
            games[0]["currentSales"] = 50'000;
            games[0]["totalSales"] = 2'055'000;
            games[0]["packReleaseWeek"] = games[1]["releaseWeek"];
            games[0]["maintenanceLog"] = std::vector(weeksBetween + (joinedInTime ? 1 : 0), 100);
        });
        load();
        const GameList& games = company().gameLog;
        EXPECT_EQ(games[0]->totalSalesCash, joinedInTime ? 2'055'000 : 50'000);
        EXPECT_TRUE(games[0]->soldOut);
        EXPECT_EQ(games[1]->soldOut, joinedInTime);
    }
}

TEST_F(SaveAndLoad, AGameCanBeSavedAtAnyMomentOfItsDevelopment) {
    game->startGame();
    for (int reloads = 0; company().gameLog.empty(); ++reloads) {
        ASSERT_LT(reloads, 150) << "development has stalled";
        // Unevenly, since a pose that is saved as it ends takes another turn, and could be caught there every time.
        game->advanceWeeks(0.3 + 0.05 * (reloads % 3));
        if (const GamePtr& current = company().currentGame; current && current->flags.releaseReady)
            manager().ReleaseGame();
        save();
        load();
    }
    game->advanceWeeks(2);
    EXPECT_EQ(company().gameLog.size(), 1u);
    EXPECT_TRUE(manager().IsIdle());
}

TEST_F(SaveAndLoad, ResearchAndLabWorkGoOn) {
    company().setResearchPoints(500);
    company().setCash(5'000'000);
    manager().uiSettings.selectedChar = Character::BOSS_ID;
    company().availableResearch.push_back(services().research.CustomEngine);
    manager().doResearch(*services().research.CustomEngine, "research");
    manager().startProject(*services().research.opportunityInternet);
    game->advanceWeeks(0.5);
    expectExactReload();

    ASSERT_EQ(manager().currentResearches.size(), 1u);
    EXPECT_EQ(game->boss().currentResearch, manager().currentResearches.front());
    EXPECT_TRUE(manager().currentRnDProject);
    EXPECT_TRUE(game->advanceUntil([this] { return company().canDevelopEngine(); }));
}

TEST_F(SaveAndLoad, AnEngineAndAContractGoOn) {
    manager().createEngine("Loom", services().research.StartEngineParts());
    game->advanceWeeks(0.7);
    expectExactReload();
    ASSERT_TRUE(game->advanceUntil([this] { return !company().engines.empty(); }));
    game->advanceWeeks(1);

    ProjectContract offer;
    offer.name = "Odd job";
    offer.isGenericContract = true;
    offer.requiredD = offer.requiredT = 6;
    offer.dF = offer.tF = 1;
    offer.weeksToFinish = 10;
    manager().startContract(offer);
    game->advanceWeeks(0.7);
    expectExactReload();
    EXPECT_EQ(company().engines.front()->convertedParts, services().research.StartEngineParts());
    EXPECT_TRUE(game->advanceUntil([this] { return !manager().currentContract; }));
}

TEST_F(SaveAndLoad, OwnConsolesAndLicensedTopicsAreKept) {
    const auto console = std::make_shared<PlatformType>(*company().licencedPlatforms.front());
    console->id = console->name = "Hearth";
    console->isCustom = true;
    company().licencedPlatforms.push_back(console);
    LicensedShow show;
    show.licence.id = "puppets";
    const auto licence = &services().licences.add(show);
    company().movieLicenses.push_back(licence);
    const GamePtr current = game->startGame();
    current->platforms = {console};
    current->topic = licence->ToTopic();
    current->topic->audienceWeightings = AudienceWeightings{0.1, 0.2, 0.3};
    current->NpcCharacterForChallenge = game->hire();
    save();
    load();

    const Game& loaded = *company().currentGame;
    EXPECT_NE(&loaded, current.get());
    EXPECT_EQ(loaded.NpcCharacterForChallenge->id, company().staff.back()->id);
    EXPECT_THAT(loaded.platforms, ElementsAre(company().getLatestCustomConsole()));
    EXPECT_THAT(loaded.topic->audienceWeightings.value().weights, ElementsAre(0.1, 0.2, 0.3));
    EXPECT_THAT(company().movieLicenses, ElementsAre(licence));
}

TEST_F(SaveAndLoad, AnOlderSaveIsRepaired) {
    game->developGame();
    save();
    editSave([this](Tree& tree) {
        tree["playerPause"] = true;
        Tree& saved = tree["company"];
        saved["uid"] = "";
        saved["maxStaff"] = saved["currentLevel"] = 0;
        saved["topics"].push_back({{"id", "gone"}});
        saved["licencedPlatforms"].push_back({{"id", "gone"}});
        saved["researchCompleted"] = Tree::array({"gone", services().research.MMO->id});
        saved["staff"][0]["experience"] = nullptr;
        saved["activeNotifications"] = Tree::array({{{"header", "{GameDefinition}"}}});
        Tree& released = saved["gameLog"][0];
        released["currentSales"] = released["totalSales"] = 5'000;
        released["amountSold"] = 10.5;
        released["initialSalesRank"] = -1;
        released["topSalesRank"] = 12;
        released.erase("revenue");
        released.erase("so");
    });
    ASSERT_EQ(tryLoadFile("1"), std::nullopt);

    EXPECT_FALSE(manager().isGamePaused()) << "nothing could end the pause";
    EXPECT_FALSE(company().uid.empty());
    EXPECT_EQ(company().maxStaff, 1);
    EXPECT_EQ(company().currentLevel, 1);
    EXPECT_THAT(company().topics, testing::Each(testing::NotNull()));
    EXPECT_THAT(company().licencedPlatforms, testing::Each(testing::NotNull()));
    EXPECT_THAT(company().researchCompleted, ElementsAre(services().research.MMO));
    EXPECT_TRUE(game->boss().experience);
    EXPECT_THAT(company().activeNotifications, testing::IsEmpty());
    const Game& released = *company().gameLog.front();
    EXPECT_TRUE(released.soldOut);
    EXPECT_EQ(released.revenue, std::floor(10.5 * released.unitPrice));
    EXPECT_EQ(released.initialSalesRank, 12);
}

TEST_F(SaveAndLoad, AFinishedGameIsReleasedWhateverTheMomentOfTheSave) {
    for (const GameManagerState savedState : {GameManagerState::ReleaseGame, GameManagerState::Idle}) {
        const std::size_t released = company().gameLog.size();
        const GamePtr made = game->startGame();
        ASSERT_TRUE(game->advanceUntil([&made] { return made->flags.releaseReady; }));
        manager().ReleaseGame();
        ASSERT_TRUE(game->advanceUntil([&made] { return made->flags.devCompleted; }));
        manager().playerPause = true;
        manager().state = savedState;
        company().notifications.clear();
        game->boss().startWorking();
        save();
        load();
        manager().playerPause = false;
        game->advanceWeeks(4);
        EXPECT_EQ(company().gameLog.size(), released + 1);
        EXPECT_TRUE(manager().IsIdle());
    }
}

TEST_F(SaveAndLoad, ADamagedSaveIsRefusedAndHarmsNothing) {
    game->developGame();
    game->startGame();
    ASSERT_TRUE(game->advanceUntil([this] { return !company().currentGame->featureLog.empty(); }));
    save();
    const std::string sound = bodyOf("1");
    const auto edited = [&sound](const char* path, const Tree& value) {
        Tree tree = Json::parseTree(sound);
        tree[Tree::json_pointer(path)] = value;
        return Json::printTree(tree);
    };
    Tree workWithoutGame = Json::parseTree(sound);
    workWithoutGame["state"] = GameManagerState::Idle;
    workWithoutGame["company"]["currentGame"] = nullptr;
    workWithoutGame["currentFeature"] = Tree::object();
    const std::string damaged[] = {
        "",
        "{}",
        sound.substr(0, sound.size() / 2),
        std::string(100'000, '['),
        edited("/company/cash", "much"),
        edited("/company/name", std::string(1'000, 'm')),
        edited("/company/staff/0/name", std::string(200'000, 'm')),
        edited("/company/randomCalled", 2'000'000'000),
        edited("/company/seed", -4),
        edited("/company/currentLevel", 9),
        edited("/company/staff", Tree::array()),
        edited("/company/staff/0/slot", 99),
        edited("/company/notifications", Tree::array({nullptr})),
        edited("/company/notifications/0/options", Tree::array({"One", "Two", "Three", "Four", "Five"})),
        edited("/company/gameLog/0/missionLog", nullptr),
        edited("/gameTime", 1e300),
        edited("/spawnedPoints", std::numeric_limits<int>::max()),
        edited("/state", 17),
        edited("/state", GameManagerState::GameDefinition),
        edited("/company/staff/0/dLeft", 1e300),
        edited("/company/staff/0/currentFeature", {{"currentRf", 47e12}}),
        edited("/company/rndCrew/0/state/progressF", -1e300),
        edited("/company/fansChange", -1e300),
        edited("/company/currentGame", nullptr),
        edited("/company/currentGame/topic", "gone"),
        edited("/company/currentGame/designPoints", std::numeric_limits<int>::max()),
        edited("/company/currentGame/platforms/0", "gone"),
        edited("/currentFeature", {{"id", "gone"}, {"type", "focus"}}),
        Json::printTree(workWithoutGame),
    };
    ExpectedError withoutCompany("JSON[{}]");
    manager().playerPause = true;
    const std::string running = manager().GetCurrentGamePersistableDataString();
    for (const std::string& text : damaged) {
        Files::write(fileOf("2"), text);
        EXPECT_EQ(tryLoad("2"), SaveData::CORRUPT_SLOT);
    }
    EXPECT_EQ(manager().GetCurrentGamePersistableDataString(), running);
    EXPECT_FALSE(manager().loadInProgress);
    EXPECT_EQ(bodyOf("1"), sound);
}

TEST_F(SaveAndLoad, AFailedWriteIsReportedAndLeavesThePreviousSave) {
    saveWithCash(1'000);
    {
        const FullDisk fullDisk(bodyOf("1").size() / 2);
        ExpectedError expected("Save failed");
        company().setCash(2'000);
        EXPECT_NE(trySave("1"), std::nullopt);
    }
    restart();
    EXPECT_EQ(manager().GetGameToContinue().value().cash, 1'000);
    load();
    EXPECT_EQ(company().cash(), 1'000);
}

TEST_F(SaveAndLoad, ASlotNeverReceivesTheCompanyThatReplacedItsOwn) {
    const auto saveThenStartAnew = [this](auto done, auto failed) {
        manager().Save("1", done, failed);
        game->foundCompany();
    };
    EXPECT_NE(run(saveThenStartAnew), std::nullopt);
    EXPECT_EQ(bodyOf("1"), "");
}

TEST_F(SaveAndLoad, LoadingTheAutosaveLeavesTheManualSaveAlone) {
    saveWithCash(1'000);
    saveWithCash(2'000, "auto");
    const std::string manual = bodyOf("1");
    run([this](auto done, auto failed) {
        manager().ReloadGameUsingSlotData(manager().GetSaveGames().front(), done, failed);
    });
    EXPECT_EQ(company().cash(), 2'000);
    EXPECT_EQ(company().slot, "1");
    EXPECT_EQ(bodyOf("1"), manual);
    EXPECT_FALSE(manager().isGamePaused());
}

TEST_F(SaveAndLoad, WhatLeavingACompanyWouldLose) {
    const auto become = [this](const std::string& uid, const std::string& slot) {
        company().uid = uid;
        company().slot = slot;
        company().currentWeek = 50;
        save(slot);
    };
    become("neighbour", "2");
    become("own", "1");
    save("auto");

    // By the slot that is about to be loaded; the first is for founding a new company.
    const auto losses = [this] {
        std::vector<std::string> answers;
        for (const char* next : {"", "1", "2", "auto"}) {
            const auto unsaved = manager().findUnsavedCompany(next);
            answers.push_back(!unsaved              ? "nothing"
                              : unsaved->canBeSaved ? "unless saved"
                              : unsaved->remaining  ? "some"
                                                    : "all");
        }
        return answers;
    };
    EXPECT_THAT(losses(), ElementsAre("nothing", "nothing", "nothing", "nothing"));
    company().setCash(1'000);
    EXPECT_THAT(losses(), ElementsAre("unless saved", "some", "unless saved", "some"));

    company().currentWeek = 40;
    save("auto");
    company().currentWeek = 45;
    EXPECT_THAT(losses(), ElementsAre("some", "some", "some", "some")) << "the slot holds a later day";
    EXPECT_EQ(manager().findUnsavedCompany("auto").value().remaining.value().currentWeek, 50);

    company().currentWeek = 50;
    save("auto");
    restart();
    EXPECT_THAT(losses(), ElementsAre("unless saved", "some", "unless saved", "nothing"));
    game->manager._startNewGame();
    EXPECT_THAT(losses(), ElementsAre("unless saved", "some", "unless saved", "nothing"));
    const std::string ownSave = bodyOf("1");
    for (const std::string& lostSlot : {std::string(), bodyOf("2")}) {
        Files::write(fileOf("1"), lostSlot);
        EXPECT_THAT(losses(), ElementsAre("all", "all", "all", "nothing"));
    }
    Files::write(fileOf("1"), ownSave);
    EXPECT_EQ(run([this](auto done, auto failed) { manager().saveToOwnSlot(done, failed); }), std::nullopt);
    EXPECT_THAT(losses(), ElementsAre("nothing", "nothing", "nothing", "nothing"));
    restart();
    load("1");
    EXPECT_EQ(company().cash(), 1'000);
}

TEST_F(SaveAndLoad, TheListBeginsWithTheAutosaveAndContinueTakesTheNewest) {
    saveWithCash(1, "auto");
    saveWithCash(2, "4");
    game->engine.clock.origin -= std::chrono::days(1);
    saveWithCash(3, "2");
    saveWithCash(4, DataStore::snapshotId("2", 1));
    restart();
    std::vector<std::string> slots;
    std::ranges::transform(manager().GetSaveGames(), std::back_inserter(slots), &SaveGameData::slot);
    EXPECT_THAT(slots, ElementsAre("auto", "2", "4"));

    manager().continueGame();
    EXPECT_EQ(company().cash(), 3);
}

TEST_F(SaveAndLoad, ContinuingTakesTheNewestEvenAfterTheLastMomentOfTheCalendar) {
    const auto saveAfter = [this](const char* endOfTime) {
        saveWithCash(1, "2");
        Tree header = Json::parseTree(store().GetValue("2"));
        header["saveTime"] = endOfTime;
        store().SetValue("2", Json::printTree(header));
        saveWithCash(2, "auto");
        saveWithCash(3);
        restart();
        EXPECT_EQ(manager().GetSaveGames().size(), 3u) << endOfTime;
    };
    for (const char* endOfTime : {"9998-12-31T23:59:59.9999999", "9999-12-31T23:59:59.9999999",
                                  "9999-12-31T23:59:59-12:00", "10000-01-01T00:00:00Z"}) {
        saveAfter(endOfTime);
        EXPECT_EQ(manager().GetGameToContinue().value().cash, 3);
        load();
    }
    // Nothing can follow this one, but all that come later can still be read.
    saveAfter("10000-12-31T23:59:59.9999999");
}

TEST_F(SaveAndLoad, AfterRestartingALevelNoKillLeadsBackToTheBankruptcy) {
    saveWithCash(5'000, DataStore::snapshotId("1", company().currentLevel));
    game->controller.setBankrupt(true);
    saveWithCash(-60'000, "auto");
    manager().restartLevel();
    game->engine.advance(2);

    restart();
    manager().continueGame();
    game->engine.advance(2);
    EXPECT_FALSE(game->controller.isBankrupt());
    EXPECT_EQ(company().cash(), 5'000);
}

TEST_F(SaveAndLoad, NoLevelIsRestartedWithThePreviousCompanyOfTheSlot) {
    save(DataStore::snapshotId("1", company().currentLevel));
    company().uid = "successor";
    manager().restartLevel();
    game->engine.advance(2);
    game->frame();
    EXPECT_EQ(company().uid, "successor");
    EXPECT_EQ(game->ui.timesShown("missing or damaged"), 1);
}

TEST_F(SaveAndLoad, SavesThatAreCopiedBackWithoutTheirHeadersKeepTheirSlots) {
    saveWithCash(1'000);
    save("3");
    const std::string folder = Files::dataFolder() + "/";
    Files::remove(folder + "platform");
    for (const std::string& file : Files::list(folder))
        if (!file.starts_with("local_slot_"))
            Files::remove(folder + file);
    restart();
    EXPECT_EQ(GameManager::FindEmptySlot(manager().GetSaveGames()), "2");
    EXPECT_EQ(manager().GetGameToContinue().value().cash, 1'000);
    load();
}

TEST_F(SaveAndLoad, ASaveThatIsCopiedIntoAFreeSlotIsNotTheGameThatWasPlayedLast) {
    saveWithCash(1'000);
    save(DataStore::SAVE_SLOT_AUTO);
    Files::write(fileOf("2"), bodyOf("1"));
    restart();
    EXPECT_EQ(manager().GetGameToContinue().value().slot, DataStore::SAVE_SLOT_AUTO);
    EXPECT_EQ(GameManager::FindEmptySlot(manager().GetSaveGames()), "3");
}

TEST_F(SaveAndLoad, AFailedAutosaveIsMentionedOnceUntilASaveHasSucceeded) {
    const ExpectedError refused("Save failed");
    NotificationList& messages = company().notifications;
    messages.clear();
    const auto messagesAfterSaving = [&] {
        services().autoSave.AutoSave();
        settle();
        return messages.size();
    };
    const std::string file = fileOf("auto");
    EXPECT_EQ(messagesAfterSaving(), 0u);
    for (int round = 0; round < 2; ++round) {
        Files::remove(file);
        std::filesystem::create_directory(file); // in the file's place, where nothing can be written
        EXPECT_EQ(messagesAfterSaving(), 1u);
        EXPECT_EQ(messagesAfterSaving(), 1u);
        messages.front()->runShowAction();
        messages.clear();
        EXPECT_EQ(messagesAfterSaving(), 0u);
        Files::remove(file);
        EXPECT_EQ(messagesAfterSaving(), 0u);
    }

    // One that was still unread when a save succeeded is withdrawn.
    Files::remove(file);
    std::filesystem::create_directory(file);
    EXPECT_EQ(messagesAfterSaving(), 1u);
    Files::remove(file);
    EXPECT_EQ(messagesAfterSaving(), 0u);
    EXPECT_EQ(bodyOf("auto").find("could not be saved"), std::string::npos);
}

TEST_F(SaveAndLoad, AFailedContinueIsExplainedBeforeTheOtherSavesAreOfferedOrANewGame) {
    platform->mood = UnreliablePlatform::Mood::Failing;
    save("2");
    save();
    Files::write(fileOf("1"), "{");
    for (const char* offer : {GameStates::MainMenu, GameStates::WelcomeNewGame}) {
        restart();
        manager().continueGame();
        game->engine.frames(5);
        EXPECT_EQ(game->controller.screen, GameStates::Main);
        game->frame();
        EXPECT_EQ(game->ui.timesShown("is damaged"), 1);
        EXPECT_EQ(game->controller.screen, offer);
        forget("2");
    }
}

TEST_F(SaveAndLoad, AutosavesAreSpacedUnlessThePlayerLeaves) {
    AutoSaveService& autoSave = services().autoSave;
    int saves = 0;
    const Subscription counting =
        services().hooks.OnFired.subscribe([&saves](std::string_view key) { saves += key == BWK::Saves::SAVING; });
    const auto savesAfter = [&](double seconds, const std::function<void()>& request) {
        game->engine.advance(seconds);
        saves = 0;
        request();
        settle();
        return saves;
    };
    EXPECT_EQ(savesAfter(0, [&] { autoSave.OnApplicationFocus(true); }), 0);
    EXPECT_EQ(savesAfter(0, [&] { autoSave.RequestAutoSave(); }), 1);
    EXPECT_EQ(savesAfter(2, [&] { autoSave.RequestAutoSave(); }), 0);
    EXPECT_EQ(savesAfter(0, [&] { autoSave.RequestAutoSave(true); }), 1);
    EXPECT_EQ(savesAfter(5, [&] { autoSave.RequestAutoSave(); }), 1);
    EXPECT_EQ(savesAfter(0, [&] { autoSave.OnApplicationFocus(false); }), 1);
    EXPECT_EQ(savesAfter(2, [&] { autoSave.OnApplicationFocus(true); }), 1);
    EXPECT_EQ(savesAfter(65, [&] { autoSave.OnApplicationFocus(true); }), 0);
}

} // namespace
} // namespace bwk
