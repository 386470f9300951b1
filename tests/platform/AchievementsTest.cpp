#include "platform/achievements/Achievements.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/topics/Topics.h"
#include "config/SettingsType.h"
#include "persistence/DataStore.h"
#include "platform/CompanyNames.h"
#include "platform/VelmoraSdkMediator.h"
#include "platform/achievements/AchievementMapping.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/staff/Recruitment.h"
#include "support/HeadlessGame.h"
#include "support/UnreliablePlatform.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Ids = std::vector<std::string>;
using Mood = UnreliablePlatform::Mood;

class AchievementsTest : public testing::Test {
protected:
    AchievementsTest() { restart(); }

    void restart(Mood mood = Mood::Prompt, const std::function<void()>& prepare = {}) {
        game.reset();
        const auto usePlatform = [&](RulesServices& services) {
            services.sdkMediator.useSdk(std::unique_ptr<IPlatformSdk>(platform = new UnreliablePlatform));
            platform->mood = mood;
            if (prepare)
                prepare();
        };
        game = std::make_unique<HeadlessGame>(HeadlessOptions{.beforeInitialize = usePlatform});
        settle();
    }

    void settle() { game->engine.frames(30); }
    Achievements& achievements() { return game->services.achievements; }
    Company& company() { return game->company(); }

    /// A game on sale that earns nothing as it stands.
    Game& release(const std::string& title = "Plain") {
        const auto released = std::make_shared<Game>(game->services, company());
        released->title = title;
        released->nextSalesCash = 1;
        return *company().gameLog.emplace_back(released);
    }

    void earn(const std::string& id) {
        achievements().activate(id);
        game->manager.checkAchievements();
    }

    Ids newlyEarned() {
        Ids ids;
        for (const AchievementType* achievement : achievements().checkForNew(&company()))
            ids.push_back(achievement->id);
        return ids;
    }

    Ids stored() {
        Ids ids;
        for (const StoredAchievement& entry : game->services.dataStore.GetStoredAchievements().achieved)
            ids.push_back(entry.id);
        return ids;
    }

    std::unique_ptr<HeadlessGame> game;
    UnreliablePlatform* platform = nullptr;
};

TEST_F(AchievementsTest, EachConditionHoldsFromItsThresholdOn) {
    const GameGenre& genres = game->services.gameGenre;
    const auto sell = [&](double copies) { release().unitsSold = copies; };
    const auto sellWithPack = [&](double copies) {
        Game& expanded = release();
        expanded.id = "expanded";
        expanded.unitsSold = copies;
        Game& pack = release();
        pack.flags.isExtensionPack = true;
        pack.sequelTo = expanded.id;
    };
    const auto buildEngine = [&](double costs) {
        company().engines.emplace_back(std::make_shared<EngineType>())->costs = costs;
    };
    const auto review = [&](const std::vector<int>& scores) {
        Game& reviewed = release();
        for (const int score : scores)
            reviewed.reviews.emplace_back().score = score;
    };
    const auto hire = [&](const std::vector<Sex>& sexes) {
        for (const Sex sex : sexes)
            game->hire()->sex = sex;
    };
    const auto succeedIn = [&](std::vector<int> genreIndexes) {
        for (const int index : genreIndexes) {
            Game& hit = release();
            hit.genre = genres.GetFromIndex(index);
            hit.score = 7;
        }
    };
    const auto makeGameAboutGames = [&](const std::string& title) {
        Game& made = release(title);
        made.topic = game->services.topics.findById("Game Dev");
        made.genre = &genres.Simulation;
    };
    const auto setTopScore = [&](int count) {
        release().flags.topScore = true;
        company().topScoreAchievements = count;
    };

    const std::vector<std::pair<std::function<void()>, Ids>> cases{
        {[&] {}, {}},
        {[&] { sell(499'999); }, {}},
        {[&] { sell(500'000); }, {"gold"}},
        {[&] { sell(1e8); }, {"gold", "platinum", "diamond", "unobtainium"}},
        {[&] { sell(1e8), company().gameLog.back()->flags.royaltyRate = 0.1; }, {}},
        {[&] { sellWithPack(1e6); }, {"gold", "platinum"}},
        {[&] { buildEngine(100'000); }, {}},
        {[&] { buildEngine(1'000'001); }, {"engine100K", "engine500K", "engine1M"}},
        {[&] { review({11, 9, 10, 10}); }, {"perfectGame"}},
        {[&] { review({11, 10, 10, 10}); }, {"perfectGame11"}},
        {[&] { game->hire(5), game->hire(10); }, {"professional", "legend"}},
        {[&] { game->hire(6); }, {}},
        {[&] { hire({Sex::female}); }, {}},
        {[&] { hire({Sex::male, Sex::female}); }, {"diversity"}},
        {[&] { hire(std::vector(6, Sex::female)); }, {"fullHouse"}},
        {[&] { succeedIn({0, 1, 2, 3, 5}); }, {}},
        {[&] { succeedIn({4, 3, 2, 1, 0}); }, {"versatile"}},
        {[&] { makeGameAboutGames("brindlewick"); }, {"goodCombo"}},
        {[&] { makeGameAboutGames("Brindlewick"); }, {"goodCombo", "inception"}},
        {[&] { setTopScore(3); }, {"cult"}},
        {[&] { setTopScore(4); }, {}},
        {[&] { company().flags.pirateMode = true, company().currentLevel = 2; }, {"piracyLevel2"}},
    };
    for (std::size_t index = 0; index < cases.size(); ++index) {
        company().gameLog.clear();
        company().engines.clear();
        company().staff.resize(1);
        cases[index].first();
        EXPECT_EQ(newlyEarned(), cases[index].second) << "case " << index;
    }
}

TEST_F(AchievementsTest, FamousTakesAFamousHire) {
    for (const bool isFamous : {false, true}) {
        Recruitment::startSearch(game->services, 1, 0.3, "");
        Recruitment::hire(game->services, {.name = "Ada Quill", .isFamous = isFamous});
        EXPECT_EQ(newlyEarned(), isFamous ? Ids{"hireSomeoneFamous"} : Ids{});
    }
}

TEST_F(AchievementsTest, APosterIsEarnedInItsOwnOfficeAndThenGrantsDetective) {
    company().flags.rndLabUnlocked = true;
    const std::tuple<const char*, int, const char*> posters[] = {
        {"Wing Commander", 2, "lvl2Poster1"}, {"DOOM", 2, "lvl2Poster2"},   {"Half-LIFE", 3, "lvl3Poster1"},
        {"theme hospital", 3, "lvl3Poster2"}, {"Halo 2", 4, "lvl4Poster1"}, {"Star Fox", 4, "lvl4Poster2"},
        {"Ōkami", 4, "lvl4Poster3"},          {"大神", 4, "lvl4Poster3"}};
    for (const auto& [title, level, id] : posters) {
        release(title);
        company().currentLevel = level - 1;
        EXPECT_THAT(newlyEarned(), IsEmpty());
        company().currentLevel = level;
        EXPECT_THAT(newlyEarned(), ElementsAre(id));
    }
    game->manager.checkAchievements();
    EXPECT_THAT(newlyEarned(), ElementsAre("easterEggs"));
}

TEST_F(AchievementsTest, AllAreStoredOnceAndSurviveARestart) {
    const Ids all = AchievementMapping::shipped().nativeIds();
    int points = 0;
    for (const AchievementType& achievement : achievements().AllAchievements()) {
        achievements().activate(achievement.id);
        points += achievement.value;
    }
    EXPECT_EQ(points, 719);
    game->manager.checkAchievements();
    settle();
    EXPECT_EQ(stored(), all);

    restart();
    achievements().LoadPlayerAchievements();
    achievements().LoadNativeAchievements();
    settle();
    EXPECT_EQ(stored(), all);
    EXPECT_THAT(game->ui.achievements, IsEmpty());
}

TEST_F(AchievementsTest, ThePlatformAndTheGameCatchUpWithEachOther) {
    platform->mood = Mood::Failing;
    earn("cake");
    settle();
    platform->mood = Mood::Prompt;
    platform->unlockAchievement("gold", [](auto) {});
    platform->unlockRequests.clear();
    game->engine.advance(12);
    EXPECT_THAT(platform->unlockRequests, ElementsAre("cake"));

    achievements().LoadNativeAchievements();
    settle();
    EXPECT_THAT(stored(), ElementsAre("cake", "gold"));
}

TEST_F(AchievementsTest, ASaveBeforeTheFirstLoadLosesNothing) {
    earn("cake");
    settle();
    game->services.dataStore.GetStoredAchievements().achieved.clear();
    game->services.sdkMediator.RequestGameReloadEvent();
    achievements().OnApplicationFocus(false);
    settle();
    restart();
    EXPECT_THAT(stored(), ElementsAre("cake"));
}

TEST_F(AchievementsTest, SavingGoesOnAfterTheCloudHasRefused) {
    game->services.sdkMediator.Disable();
    earn("cake");
    settle();
    earn("fanBoy");
    settle();
    restart();
    EXPECT_THAT(stored(), testing::UnorderedElementsAre("cake", "fanBoy"));
}

TEST_F(AchievementsTest, TheNextPlayerInheritsNothing) {
    platform->mood = Mood::Failing;
    earn("cake");
    achievements().activate("admirer");
    game->engine.frames(3);
    platform->mood = Mood::Prompt;
    platform->changePlayer("the-second-player-of-this-device");
    platform->unlockRequests.clear();
    game->engine.advance(12);
    game->foundCompany();
    EXPECT_THAT(stored(), IsEmpty());
    EXPECT_THAT(newlyEarned(), IsEmpty());
    EXPECT_THAT(platform->unlockRequests, IsEmpty());
}

TEST_F(AchievementsTest, ASharedSaveWithoutAchievementsEarnsNone) {
    game->manager.flags.achievementsDisabled = true;
    release().unitsSold = 1e6;
    earn("cake");
    EXPECT_THAT(stored(), IsEmpty());
}

TEST_F(AchievementsTest, NoRivalIsARealStudio) {
    const CompanyNames& names = game->services.companyNames;
    EXPECT_EQ(names.InGameCompanyNames.size(), 12);
    for (const std::string& rival : names.InGameCompanyNames)
        EXPECT_THAT(names.RealCompanyNames, testing::Not(testing::Contains(rival)));
}

using Telemetry = AchievementsTest;

TEST_F(Telemetry, FirstStepsAreSentOncePerDeviceExceptTheFirstGame) {
    for (const std::size_t expected : {3, 1}) {
        restart();
        platform->events.clear();
        AnalyticsServiceProvider& telemetry = game->services.telemetry;
        telemetry.OnFtueGameStarted();
        telemetry.OnFtueGameFinished();
        telemetry.OnFtueResearchCompleted();
        EXPECT_EQ(platform->events.size(), expected);
    }
}

TEST_F(Telemetry, DetailsKeepTheirOrderAndFitThirtyTwoBits) {
    game->services.telemetry.OnMovieLicenseEvent(
        {.licenseId = "show", .score = 7.3F, .gameLength = "Fast_30", .date = "3/11/2", .balance = 5e12, .fans = 9});
    EXPECT_EQ(platform->events.back().json,
              R"({"licenseId":"show","score":7.3,"gameLength":"Fast_30","date":"3/11/2","numberOfIssues":0,)"
              R"("balance":2147483647,"fans":9,"rewards":"[]"})");
}

} // namespace
} // namespace bwk
