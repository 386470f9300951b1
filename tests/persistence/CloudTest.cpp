/*
 * Plays saving and loading against a platform that answers promptly, slowly or with failure, and
 * against saves that come from another device. The disk and the cloud each hold a copy of a slot,
 * and the tests tell the copies apart by their cash, so the amount found later shows which one
 * won. mismatchAnswer stands for the player's choice and is set before the step that may ask.
 * Values checked after restart have to come from a stored copy.
 */
#include "SavingTest.h"
#include "engine/core/routines/Scheduler.h"
#include "persistence/AutoSaveService.h"

namespace bwk {
namespace {

using Mood = UnreliablePlatform::Mood;

class Cloud : public SavingTest {
protected:
    /// Leaves 2,000 in the slot's file, while the cloud still has 1,000.
    void letTheCloudFallBehind() {
        saveWithCash(1'000);
        platform->mood = Mood::Failing;
        saveWithCash(2'000);
        restart();
    }

    /// Another device has saved the company with 5,000.
    void receiveConflictingSave() {
        // The remote text is taken while the company has 5,000, before saveWithCash sets it to
        // 1,000. The blob then arrives without this game's having read it, which is what makes its
        // next write or load a conflict.
        company().setCash(5'000);
        const std::string remote = manager().GetCurrentGamePersistableDataString();
        saveWithCash(1'000);
        platform->receiveRemoteBlob(keyOf("1"), remote);
    }

    double listedCash() { return manager().GetGameToContinue().value().cash; }
};

TEST_F(Cloud, SavingAndLoadingEndWhateverItDoes) {
    for (const Mood mood : {Mood::Failing, Mood::Slow, Mood::Prompt}) {
        platform->mood = mood;
        // A different amount for each mood, and then 0 in the running company, so that neither an
        // earlier round's save nor the cash still in memory can pass for the loaded one.
        const double cash = 1'000 + static_cast<int>(mood);
        saveWithCash(cash);
        company().setCash(0);
        load();
        EXPECT_EQ(company().cash(), cash);
        EXPECT_EQ(listedCash(), cash);
    }
}

TEST_F(Cloud, ItsSilenceDoesNotKeepTheLastSaveFromTheDisk) {
    saveWithCash(1'000);
    platform->mood = Mood::Slow;
    company().setCash(2'000);
    // Losing the focus starts the automatic save. Three frames are all it gets while the cloud is
    // slow, so the 2,000 found after the restart must have come from the disk.
    services().autoSave.OnApplicationFocus(false);
    game->engine.frames(3);

    restart();
    EXPECT_EQ(listedCash(), 2'000);
    load("auto");
    EXPECT_EQ(company().cash(), 2'000);
}

TEST_F(Cloud, SavesThatWereCutShortRaiseNoQuestionUnlessAnotherDeviceHasSavedSince) {
    company().setCash(5'000);
    const std::string foreign = manager().GetCurrentGamePersistableDataString();
    saveWithCash(1'000);
    // Each round ends while the slow cloud may still be busy, leaving the file ahead of it. No
    // mismatchAnswer is set until the other device's text has been written, since up to then no
    // question is expected.
    for (const double cash : {2'000, 3'000}) {
        platform->mood = Mood::Slow;
        company().setCash(cash);
        manager().Save("1");
        game->engine.frames(3);
        restart();
        load();
        EXPECT_EQ(company().cash(), cash);
    }

    platform->writeBlob(keyOf("1"), foreign, [](const BlobWriteAnswer&) {});
    mismatchAnswer = MismatchResolution::UseCloud;
    load();
    EXPECT_EQ(company().cash(), 5'000);
}

TEST_F(Cloud, ADirectWriteReportsThePlatformsOwnAnswer) {
    for (const Mood mood : {Mood::Prompt, Mood::Failing}) {
        platform->mood = mood;
        std::string written;
        bool failed = false;
        store().SaveToCloud("note", "text", [&](const std::string& id, const BlobWriteAnswer& answer) {
            written = id;
            failed = answer.error.has_value();
        });
        game->engine.advance(1);
        EXPECT_EQ(written, store().GetProperSlotId("note"));
        EXPECT_EQ(failed, mood == Mood::Failing);
    }
}

TEST_F(Cloud, SavingWorksOnceItIsDisabled) {
    store().DisableCloudStore();
    saveWithCash(1'000);
    restart();
    load();
    EXPECT_EQ(company().cash(), 1'000);
}

TEST_F(Cloud, OverlappingSavesAndLoadsNeverLookLikeAMismatch) {
    saveWithCash(0, "auto");
    // The number of frames grows from 0 to 15, so the load catches the two saves before it at
    // different stages.
    for (int frames = 0; frames < 16; ++frames) {
        company().adjustCash(100);
        services().autoSave.OnApplicationFocus(false);
        manager().saveActualGame();
        game->engine.frames(frames);
        load("auto");
        const auto loadThenSave = [&](auto done, auto failed) {
            manager().reloadGameComparingCopies("auto", done, failed);
            company().adjustCash(100);
            manager().Save("auto", {}, {}, true, frames % 2 == 0);
        };
        run(loadThenSave);
    }
    restart();
    load("auto");
    load("1");
}

TEST_F(Cloud, ANewerFileIsListedAndIsNotOverwrittenUnasked) {
    letTheCloudFallBehind();
    EXPECT_EQ(listedCash(), 2'000);
    const std::string newer = bodyOf("1");
    mismatchAnswer = MismatchResolution::UseLocal;
    load();
    EXPECT_EQ(company().cash(), 2'000);
    EXPECT_EQ(bodyOf("1"), newer);
}

TEST_F(Cloud, ItsCopyReplacesTheFileWhenChosen) {
    letTheCloudFallBehind();
    mismatchAnswer = MismatchResolution::UseCloud;
    load();
    EXPECT_EQ(company().cash(), 1'000);
    EXPECT_EQ(listedCash(), 1'000);
    load();
}

TEST_F(Cloud, ItsCopyRescuesADamagedFile) {
    saveWithCash(1'000);
    const std::string sound = bodyOf("1");
    Files::write(fileOf("1"), sound.substr(0, 100));
    load();
    EXPECT_EQ(bodyOf("1"), sound);
}

TEST_F(Cloud, ItsDamagedCopyGivesWayToTheFile) {
    saveWithCash(1'000);
    platform->writeBlob(keyOf("1"), "{\"company\":", [](const BlobWriteAnswer&) {});
    company().setCash(0);
    load();
    EXPECT_EQ(company().cash(), 1'000);
}

TEST_F(Cloud, AWriteConflictIsSettledByThePlayer) {
    for (const auto& [answer, cash] :
         {std::pair{MismatchResolution::UseCloud, 5'000}, {MismatchResolution::UseLocal, 2'000}}) {
        receiveConflictingSave();
        mismatchAnswer = answer;
        saveWithCash(2'000);
        EXPECT_EQ(listedCash(), cash);
        load();
        EXPECT_EQ(company().cash(), cash);
    }
}

TEST_F(Cloud, AReadConflictIsAskedAboutOnce) {
    receiveConflictingSave();
    mismatchAnswer = MismatchResolution::UseCloud;
    load();
    EXPECT_EQ(company().cash(), 5'000);
    save();
}

TEST_F(Cloud, AConflictOutsideTheSaveSlotsIsAPlainFailure) {
    const auto write = [this](auto done, auto failed) { store().SaveToSlotAsync("achievements", "[]", done, failed); };
    run(write);
    platform->receiveRemoteBlob(keyOf("achievements"), "[1]");
    // run gives the failure's reason, or nullopt for success. Outside the save slots no
    // mismatchAnswer is involved: the write reports the conflict through failed.
    EXPECT_NE(run(write), std::nullopt);
}

TEST_F(Cloud, VerifyingTheRunningGameOffersTheOtherDevicesSave) {
    receiveConflictingSave();
    mismatchAnswer = MismatchResolution::UseCloud;
    // The subscription sits in the lambda object, which lasts until run returns, while a local
    // would end before the company has been initialised. The pointer lets it be assigned although
    // captures are const here.
    run([this, watching = std::make_shared<Subscription>()](auto done, auto) {
        *watching = manager().OnCompanyInitialized.subscribe(done);
        services().autoSave.RequestSavesStatusVerification();
    });
    EXPECT_EQ(company().cash(), 5'000);
}

TEST_F(Cloud, ANewDeviceFetchesWhatItLacks) {
    saveWithCash(1'000, "1");
    saveWithCash(2'000, "2");
    const std::string body = bodyOf("2");
    for (const std::string& name : Files::list(Files::dataFolder())) {
        if (name.starts_with("local_"))
            Files::remove(Files::dataFolder() + "/" + name);
    }
    // Not a valid save on purpose: the sync has to leave a file that is there alone and fetch only
    // the missing slot 2.
    Files::write(fileOf("1"), "kept");
    restart();
    game->engine.engine.scheduler.start(store().SyncWithRemoteStorageCoroutineNoReplace());
    game->engine.advance(2);

    EXPECT_EQ(listedCash(), 2'000);
    EXPECT_EQ(bodyOf("2"), body);
    EXPECT_EQ(bodyOf("1"), "kept");
}

} // namespace
} // namespace bwk
