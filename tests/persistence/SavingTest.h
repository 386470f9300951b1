#pragma once

#include "engine/system/Files.h"
#include "persistence/DataStore.h"
#include "platform/VelmoraSdkMediator.h"
#include "support/HeadlessGame.h"
#include "support/UnreliablePlatform.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace bwk {

/// A company on a platform whose moods the test controls, in a game that can be closed and opened again.
class SavingTest : public testing::Test {
protected:
    /// What the callbacks of one save or load have reported.
    struct Report {
        int successes = 0;
        std::vector<std::string> failures;

        int count() const { return successes + static_cast<int>(failures.size()); }
    };
    using Operation = std::function<void(GameManager::Callback, GameManager::FailureCallback)>;

    SavingTest() {
        restart();
        game->foundCompany();
        company().slot = "1";
    }

    /// Starts the application afresh on the same data folder, as far as the title screen.
    void restart() {
        game.reset();
        HeadlessOptions options{.foundCompany = false};
        options.beforeInitialize = [this](RulesServices& services) {
            auto unreliable = std::make_unique<UnreliablePlatform>();
            platform = unreliable.get();
            services.sdkMediator.useSdk(std::move(unreliable));
        };
        game = std::make_unique<HeadlessGame>(options);
        game->engine.clock.origin += std::chrono::hours(++starts);
        run([this](auto done, auto) { store().Init(done); });
    }

    RulesServices& services() { return game->services; }
    GameManager& manager() { return game->manager; }
    Company& company() { return game->company(); }
    DataStore& store() { return services().dataStore; }

    std::string keyOf(const std::string& slot) { return store().GetProperSlotIdWithPrefix(slot); }
    std::string fileOf(const std::string& slot) { return DataStoreLocal::GetFullFilePath(keyOf(slot)); }
    std::string bodyOf(const std::string& slot) { return Files::read(fileOf(slot)).value_or(""); }

    /// Lets every write finish while the game's own clock stands still.
    void settle() {
        EXPECT_TRUE(game->engine.advanceUntil([this] { return !store().isBusy(); }, 200));
        game->engine.frames(3);
    }

    /// Runs an operation to its end, answering the question which copy to keep if `mismatchAnswer` says how.
    /// Returns the reason of a failure.
    std::optional<std::string> run(const Operation& operation) {
        const auto report = std::make_shared<Report>();
        operation([report] { ++report->successes; },
                  [report](const std::string& reason) { report->failures.push_back(reason); });
        const auto hasEnded = [&] {
            if (const auto answer = std::exchange(game->ui.openMismatch, nullptr)) {
                EXPECT_TRUE(mismatchAnswer) << "the player was asked which copy to keep";
                answer(std::exchange(mismatchAnswer, std::nullopt).value_or(MismatchResolution::UseLocal));
            }
            return report->count() > 0;
        };
        EXPECT_TRUE(game->engine.advanceUntil(hasEnded, 200));
        settle();
        EXPECT_EQ(report->count(), 1);
        EXPECT_FALSE(mismatchAnswer) << "the player was not asked which copy to keep";
        return report->failures.empty() ? std::nullopt : std::optional(report->failures.front());
    }

    std::optional<std::string> trySave(const std::string& slot) {
        return run([&](auto done, auto failed) { manager().Save(slot, done, failed); });
    }
    std::optional<std::string> tryLoad(const std::string& slot) {
        return run([&](auto done, auto failed) { manager().reloadGameComparingCopies(slot, done, failed); });
    }
    void save(const std::string& slot = "1") { EXPECT_EQ(trySave(slot), std::nullopt); }
    void load(const std::string& slot = "1") { EXPECT_EQ(tryLoad(slot), std::nullopt); }
    void saveWithCash(double cash, const std::string& slot = "1") {
        company().setCash(cash);
        save(slot);
    }

    std::unique_ptr<HeadlessGame> game;
    UnreliablePlatform* platform = nullptr;
    std::optional<MismatchResolution> mismatchAnswer;

private:
    int starts = 0;
};

} // namespace bwk
