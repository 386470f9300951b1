/*
 * Settles a slot whose cloud text and device text disagree, whether a write or a load ran into it.
 * Headers are built from both texts, and where they call for it the player picks a side in the
 * mismatch dialogue. The platform is told the choice first; after its answer a load reads the
 * chosen side, while a write either sends the local text again or stores the cloud's text on the
 * device.
 */
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "persistence/DataStore.h"
#include "persistence/records/SaveData.h"
#include "platform/VelmoraSdkMediator.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"

namespace bwk {
namespace {

constexpr Logger logger{"bwk::DataStore"};

} // namespace

// `done` means that the platform has answered, not that it agreed, since the answer is not looked
// at.
void DataStore::resolveConflict(const std::string& id, MismatchResolution answer, Callback done) {
    const bool keepRemote = answer == MismatchResolution::UseCloud;
    services.sdkMediator.ResolveConflict(
        GetProperSlotId(id), keepRemote ? ConflictResolution::KeepRemote : ConflictResolution::KeepLocal,
        // NOLINTNEXTLINE(clang-analyzer-cplusplus.NewDeleteLeaks): the std::function owns it.
        lifetime.guard(
            [done, busy = writeInFlight](const PlatformAnswer&) { CommonExtensions::InvokeSafeNoWarning(done); }));
}

// The slot's file has already been written by `saveSlot`, so the outcome is `SavedLocally`
// wherever the cloud part cannot be settled, such as when either text gives no header to show. The
// local text gets the present time because it was saved just now.
void DataStore::settleWriteConflict(const std::string& key, const std::string& localText, const BlobConflict& conflict,
                                    const std::string& error, SlotSaveCallback done) {
    std::optional<SaveGameData> local = SaveData::headerOf(localText, SaveTime::now().ToString(), services);
    std::optional<SaveGameData> cloud = SaveData::headerOf(conflict.remote.bytes, conflict.remote.timeStamp, services);
    if (!local || !cloud)
        return done(SlotSaveOutcome::SavedLocally, error);
    local->slot = cloud->slot = bareSlotId(key);

    // The text is sent once more after the platform has dropped its side. A second conflict does
    // not open the dialogue again; it counts as a failure.
    const auto keepLocal = [this, key, localText, done] {
        SaveToCloud(key, localText, [done](const std::optional<std::string>& failure, const BlobConflict*) {
            done(failure ? SlotSaveOutcome::SavedLocally : SlotSaveOutcome::Saved, failure.value_or(""));
        });
    };
    // The cloud's text is copied, because `conflict` need not outlive this call and the player may
    // take long to answer.
    const auto keepCloud = [this, key, cloudText = conflict.remote.bytes, cloud, error, done] {
        if (adoptCloudCopy(key, cloudText, *cloud))
            done(SlotSaveOutcome::ReplacedByCloud, {});
        else
            done(SlotSaveOutcome::SavedLocally, error);
    };
    services.ui.showSaveMismatch(*cloud, *local, lifetime.guard([=, this](MismatchResolution answer) {
        // The two lambdas have different types, so one is turned into a `Callback` to give both
        // branches a common type.
        resolveConflict(key, answer, answer == MismatchResolution::UseCloud ? Callback(keepCloud) : keepLocal);
    }));
}

// The header follows only after the file is stored; otherwise the dictionary would describe a text
// that the device does not have.
bool DataStore::adoptCloudCopy(const std::string& key, const std::string& text, SaveGameData header) {
    if (!storeCloudCopy(key, text))
        return false;
    header.slot = bareSlotId(key);
    SetValue(header.slot, header.ToJSON());
    return true;
}

void DataStore::ShowSaveGameMismatch(const std::string& id, SaveGameData cloudHeader, SaveGameData localHeader,
                                     TextCallback success, TextCallback failure) {
    cloudHeader.slot = localHeader.slot = bareSlotId(id);
    services.ui.showSaveMismatch(cloudHeader, localHeader,
                                 lifetime.guard([this, id, success, failure](MismatchResolution answer) {
                                     ProcessSlotLoadConflictResolution(answer, id, success, failure);
                                 }));
}

// The load waits for the platform's answer, since `LoadFromCloud` reports a slot still in conflict
// as a failure.
void DataStore::ProcessSlotLoadConflictResolution(MismatchResolution answer, const std::string& id,
                                                  TextCallback success, TextCallback failure) {
    resolveConflict(GetProperSlotIdWithPrefix(id), answer, [=, this] {
        if (answer == MismatchResolution::UseCloud)
            LoadFromCloud(id, success, failure);
        else
            LoadFromLocal(id, success, failure);
    });
}

void DataStore::ResolutionRequestFromResponse(const std::string& id, const BlobConflict& conflict, TextCallback success,
                                              TextCallback failure) {
    logger.WarnDefault("RESOLVING SAVE SLOT \"" + id + "\" CONFLICT!!");
    const auto cloud = SaveData::headerOf(conflict.remote.bytes, conflict.remote.timeStamp, services);
    const auto local = SaveData::headerOf(conflict.local.bytes, GetKeyLastSaveDate(id).ToString(), services);
    if (cloud && local && (SaveGameData::IsDataDifferent(*cloud, *local) || cloud->level != local->level))
        return ShowSaveGameMismatch(id, *cloud, *local, success, failure);
    // Reached when there is nothing to ask: the two sides match in data and level, or a header is
    // missing. A readable cloud against an unreadable local text takes the cloud; matching sides,
    // or two unreadable ones, take the local.
    const auto answer = cloud && !local ? MismatchResolution::UseCloud : MismatchResolution::UseLocal;
    ProcessSlotLoadConflictResolution(answer, id, success, failure);
}

} // namespace bwk
