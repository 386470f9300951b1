#include "engine/core/Engine.h"
#include "engine/system/Files.h"
#include "persistence/store/DataStoreLocal.h"
#include "platform/VelmoraSdkMediator.h"
#include "support/ExpectedError.h"
#include "support/UnreliablePlatform.h"

#include <gmock/gmock.h>

#include <filesystem>

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Mood = UnreliablePlatform::Mood;

std::string describe(const CloudFailure& failure) {
    const auto inWords = [](const auto& answer) -> std::string {
        if constexpr (requires { answer.conflict; })
            return answer.conflict ? "conflict" : "error";
        else if constexpr (requires { answer.size(); })
            return answer;
        else
            return "unusable";
    };
    return std::visit(inWords, failure);
}

class Mediator : public testing::Test {
protected:
    Mediator() {
        mediator.useSdk(std::unique_ptr<IPlatformSdk>(&platform));
        mediator.Initialize();
    }

    void settle(double seconds = 0) {
        for (int frame = 0; frame < 4; ++frame) {
            engine.step();
            clock.advance(seconds);
        }
    }
    void save(const std::string& id, const std::string& text) {
        mediator.SaveTextToFile(id, text, [this] { outcomes.push_back("saved"); }, noteFailure());
    }
    void read(const std::string& id) {
        mediator.FindSlotAndReadData(id, [this](const std::string& text) { outcomes.push_back(text); }, noteFailure());
    }
    ICloudDataStore::FailureCallback noteFailure() {
        return [this](const CloudFailure& failure) { outcomes.push_back(describe(failure)); };
    }
    std::vector<std::string> settledOutcomes(double seconds = 0) {
        settle(seconds);
        return std::exchange(outcomes, {});
    }

    SteppedClock clock;
    Engine engine{clock};
    VelmoraSdkMediator mediator;
    UnreliablePlatform& platform = *new UnreliablePlatform;
    std::vector<std::string> outcomes;
};

TEST_F(Mediator, SignsTheSamePlayerInAtEveryStart) {
    EXPECT_EQ(mediator.CurrentUserId().size(), 36);
    EXPECT_EQ(VelmoraSdkMediator().CurrentUserId(), mediator.CurrentUserId());
}

TEST_F(Mediator, KnowsThePlayerByTheirSavesWhenTheIdIsLostOrDamaged) {
    const std::string player = mediator.CurrentUserId();
    const std::string idFile = Files::dataFolder() + "/platform/player-id";
    std::string otherDigit = player;
    otherDigit.back() = otherDigit.back() == '0' ? '1' : '0';
    const std::string zeros(37, '\0');
    Files::write(idFile, zeros);
    EXPECT_THAT(VelmoraSdkMediator().CurrentUserId(), testing::MatchesRegex("[0-9a-f-]+")) << "there are no saves yet";

    Files::write(DataStoreLocal::GetFullFilePath("slot_auto" + player), "{}");
    // Version 1.0 took the damaged id for a new player's, and stored achievements under it.
    Files::write(DataStoreLocal::GetFullFilePath("slot_achievements" + otherDigit), "{}");
    for (const std::string& damaged : {std::string(), zeros, "\xEF\xBB\xBF" + player, otherDigit, player.substr(1)}) {
        Files::write(idFile, damaged);
        EXPECT_EQ(VelmoraSdkMediator().CurrentUserId(), player);
        EXPECT_EQ(Files::read(idFile), player + '\n');
    }
    const ExpectedError unreadable("Cannot");
    for (const char* file : {"/platform/player-id", "/platform/language"}) {
        Files::remove(Files::dataFolder() + file);
        std::filesystem::create_directory(Files::dataFolder() + file); // in its place, where nothing can be read
        EXPECT_EQ(VelmoraSdkMediator().CurrentUserId(), player);
        Files::remove(Files::dataFolder() + file);
        EXPECT_EQ(VelmoraSdkMediator().CurrentUserId(), player);
    }
}

TEST_F(Mediator, KeepsBlobsUnderThePlayersIdAndNeverAnswersInsideTheCall) {
    const std::string player = mediator.CurrentUserId();
    platform.receiveRemoteBlob("generalSomeoneElse", "theirs");
    save("general", "mine");
    EXPECT_THAT(outcomes, IsEmpty());
    EXPECT_THAT(settledOutcomes(), ElementsAre("saved"));
    save("empty" + player, "");
    Files::write(Files::dataFolder() + "/platform/blobs/general" + player + ".sha256", "the player's own");
    settle();
    outcomes.clear();

    read("general");
    read("empty" + player);
    read("absent");
    read("../player-id");
    EXPECT_THAT(outcomes, IsEmpty());
    EXPECT_THAT(settledOutcomes(), ElementsAre("mine", "null", "error", "error"));

    mediator.Initialize({}, {});
    EXPECT_THAT(mediator.SlotsList(), testing::UnorderedElementsAre("general" + player, "empty" + player));
}

TEST_F(Mediator, AConflictFailsReadsAndWritesUntilItIsResolved) {
    const std::string id = "slot_1" + mediator.CurrentUserId();
    for (const auto& [resolution, kept] :
         {std::pair(ConflictResolution::KeepLocal, "here"), std::pair(ConflictResolution::KeepRemote, "there")}) {
        platform.receiveRemoteBlob(id, "before");
        platform.receiveRemoteBlob(id, "there");
        save(id, "here");
        settle();
        read(id);
        EXPECT_THAT(settledOutcomes(), ElementsAre("conflict", "conflict"));
        mediator.ResolveConflict(id, resolution, {});
        read(id);
        EXPECT_THAT(settledOutcomes(), ElementsAre(kept));
    }
}

TEST_F(Mediator, AWriteEndsOnceAndFreesTheLockWhateverThePlatformDoes) {
    for (const Mood mood : {Mood::Failing, Mood::Throwing, Mood::Slow}) {
        platform.mood = mood;
        save("general", "text");
        EXPECT_THAT(settledOutcomes(VelmoraSdkMediator::TIME_LIMIT), ElementsAre("error"));
        EXPECT_TRUE(mediator.IsSaveAllowed());
        platform.answerHeldRequests();
        EXPECT_THAT(settledOutcomes(), IsEmpty());
    }
}

TEST_F(Mediator, RefusalsLeaveAWriteAloneAndDisablingEndsItOnce) {
    platform.mood = Mood::Slow;
    save("general", "first");
    save("", "no id");
    save("general", "second");
    EXPECT_THAT(settledOutcomes(), ElementsAre("unusable", "Another save attempt is already in progress."));

    mediator.Disable();
    platform.answerHeldRequests();
    EXPECT_THAT(settledOutcomes(), ElementsAre("Cloud service disabled"));
    save("general", "third");
    EXPECT_THAT(outcomes, ElementsAre("Cloud service disabled"));
}

TEST_F(Mediator, AChangeOfPlayerReloadsTheGameBeforeTheLanguageChanges) {
    Lifetime listening;
    listening.keep(mediator.RequestGameReloadEvent.subscribe([&] { outcomes.push_back(mediator.CurrentUserId()); }));
    listening.keep(mediator.OnUserLocaleChanged.subscribe([&](const auto& code) { outcomes.push_back(*code); }));
    platform.changePlayer("second-player", "de");
    platform.onPlayerChanged(nullptr, nullptr);
    EXPECT_THAT(outcomes, ElementsAre("second-player", "de"));
}

TEST_F(Mediator, ScaledTimeStandsStillWithoutFocus) {
    engine.setFocused(false);
    EXPECT_EQ(engine.timeScale, 0);
    engine.setFocused(true);
    EXPECT_EQ(engine.timeScale, 1);
}

TEST_F(Mediator, TelemetryStaysInASmallFileAndEndsWithTheOptOut) {
    LocalPlatform local;
    for (int count = 0; count < 100; ++count)
        local.logEvent({.json = std::string(10'000, 'x')});
    EXPECT_LT(Files::size(local.telemetryFile()), LocalPlatform::TELEMETRY_LIMIT + 11'000);

    mediator.InGameEventNewGame();
    mediator.OptOutOfTelemetry();
    mediator.InGameEventNewGame();
    EXPECT_EQ(platform.events.size(), 1);
}

} // namespace
} // namespace bwk
