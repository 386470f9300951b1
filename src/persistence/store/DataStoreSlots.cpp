/*
 * Saves slots to the device first and then to the cloud, and loads them back. A save notes the
 * body it replaces, writes the file, sets the header and queues the cloud write, whose answer
 * decides the outcome passed to `done`. Loads read the device's file, but `LoadSlot` first
 * compares the headers in the two dictionaries, and `LoadAchievements` fetches the cloud's text as
 * well. The counter `slotWritesStarted` tells cloud reads that a save has begun meanwhile.
 */
#include "engine/core/Engine.h"
#include "engine/system/Files.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "persistence/DataStore.h"
#include "persistence/store/CloudAnswers.h"
#include "persistence/store/UnsentSaves.h"
#include "platform/VelmoraSdkMediator.h"
#include "simulation/RulesServices.h"

// NOLINTBEGIN(clang-analyzer-cplusplus.NewDeleteLeaks): the analyser loses sight of what a std::function owns.
namespace bwk {
namespace {

using CommonExtensions::InvokeSafeNoWarning;

constexpr Logger logger{"bwk::DataStore"};

constexpr const char* KNOWLEDGE_SLOT = "knowledge";
constexpr const char* ACHIEVEMENTS_SLOT = "achievements";

} // namespace

// The copy of `writeInFlight` lives in the posted function, from this call until that function has
// run and is destroyed.
void DataStore::onNextTurn(Callback write) {
    Engine::current().mainThread.post(lifetime.guard([write = std::move(write), busy = writeInFlight] { write(); }));
}

void DataStore::SaveToLocalSlotAsync(const std::string& slot, std::string text, Callback callback,
                                     TextCallback failure) {
    // Counted now and not when the file is written, so that a cloud read answered in between
    // already sees the change and starts again.
    ++slotWritesStarted;
    onNextTurn([this, key = GetProperSlotIdWithPrefix(slot), text = std::move(text), callback, failure] {
        try {
            localStore.saveSlot(key, text);
        } catch (const FileError& error) {
            reportError(std::string("Save failed. Exception: ") + error.what());
            return InvokeSafeNoWarning(failure, error.what());
        }
        InvokeSafeNoWarning(callback);
    });
}

void DataStore::saveSlot(const std::string& slot, std::string text, std::optional<std::string> header,
                         SlotSaveCallback done) {
    const std::string key = GetProperSlotIdWithPrefix(slot);
    // The callbacks are copied many times on their way, and a late save is large.
    const auto body = std::make_shared<const std::string>(text);
    const auto onCloudAnswer = [this, key, body, done](const auto& error, const BlobConflict* conflict) {
        // Comes before the conflict is settled, because adopting the cloud's copy changes the
        // file, and the notes are cleared only while the file still equals this body.
        UnsentSaves::noteAnswered(key, *body);
        if (!error)
            return done(SlotSaveOutcome::Saved, {});
        const std::string message = "Could not save to cloud. Slot: " + bareSlotId(key) + ". Error [" + *error + "]";
        if (conflict)
            return settleWriteConflict(key, *body, *conflict, message, done);
        done(SlotSaveOutcome::SavedLocally, message);
    };
    // Runs only after the file is written, so neither the header nor the cloud gets ahead of the
    // device. Without a header the dictionary entry stays as it is.
    const auto onFileWritten = [=, this, headerKey = GetProperSlotId(bareSlotId(key))] {
        if (header)
            SetValue(headerKey, *header);
        SaveToCloud(key, *body, onCloudAnswer);
    };
    // The note is a digest of the body still on disk, so it has to be posted ahead of the write
    // that replaces that body, and posted work has to run in order.
    onNextTurn([key] { UnsentSaves::noteReplacing(key); });
    SaveToLocalSlotAsync(key, std::move(text), onFileWritten,
                         [done](const std::string& error) { done(SlotSaveOutcome::Failed, error); });
}

// Only the error text decides. A save that reached the file but not the cloud goes to `failure`,
// while one replaced by the cloud's copy has no error and counts as a success.
void DataStore::SaveToSlotAsync(const std::string& slot, std::string text, Callback callback, TextCallback failure) {
    saveSlot(slot, std::move(text), std::nullopt, [callback, failure](SlotSaveOutcome, const std::string& error) {
        if (error.empty())
            InvokeSafeNoWarning(callback);
        else
            InvokeSafeNoWarning(failure, error);
    });
}

// Calls one of the two callbacks before it returns. `LoadKnowledge` and `LoadAchievements` pass
// lambdas that refer to their own locals, so this must not become a delayed call. A key without a
// file is a success with empty text.
void DataStore::LoadFromLocal(const std::string& slot, const TextCallback& success, const TextCallback& failure) const {
    const std::string key = GetProperSlotIdWithPrefix(slot);
    std::string text;
    try {
        text = localStore.TryGetValueFromLocalCache(key);
    } catch (const FileError& error) {
        logger.WarnDefault("Load failed. Exception:[" + key + "] " + error.what());
        return InvokeSafeNoWarning(failure, error.what());
    }
    InvokeSafeNoWarning(success, text);
}

void DataStore::LoadLocalSlotAsync(const std::string& id, const TextCallback& success,
                                   const TextCallback& failure) const {
    if (const std::string text = TryGetValueFromLocalCache(id); !text.empty())
        InvokeSafeNoWarning(success, text);
    else
        LoadFromLocal(id, success, failure);
}

void DataStore::LoadFromLocalAsync(const std::string& slot, TextCallback success, TextCallback failure) {
    const auto read = [=, this] { LoadFromLocal(slot, success, failure); };
    // Two turns, so that a save asked for right after this call is still written first: its write
    // is posted behind the first step but ahead of the second, which does the reading.
    onNextTurn([this, read] { onNextTurn(read); });
}

/// Only then can the dictionaries know of a cloud copy that the slot's file has never seen.
bool DataStore::holdsEveryFormOf(const std::string& slot) {
    // Each form may be in either dictionary, and a key with an empty value counts too.
    const std::array keys{slot, GetProperSlotId(slot), SLOT_STR + GetProperSlotId(slot)};
    return std::ranges::all_of(keys, [this](const std::string& key) {
        return general().data.contains(key) || (cloudDictionary && cloudDictionary->data.contains(key));
    });
}

void DataStore::LoadSlot(const std::string& slot, TextCallback success, TextCallback failure) {
    // The second check is needed because the general dictionary alone may hold every form, and
    // `value()` throws without a cloud dictionary.
    if (holdsEveryFormOf(slot) && cloudDictionary) {
        const auto local = SaveGameData::FromJSON(GetGlobalValue(slot));
        const auto cloud = SaveGameData::FromJSON(cloudDictionary.value().valueOf(GetProperSlotId(slot)));
        if (local && cloud &&
            (SaveGameData::IsDataDifferent(*cloud, *local) || SaveGameData::HasSaveConflict(local, cloud)))
            return ShowSaveGameMismatch(GetProperSlotIdWithPrefix(slot), *cloud, *local, success, failure);
    }
    LoadFromLocal(slot, success, failure);
}

void DataStore::LoadKnowledge(const TextCallback& success, const Callback& failure) const {
    LoadFromLocal(
        KNOWLEDGE_SLOT,
        [&](const std::string& text) {
            if (text.empty())
                InvokeSafeNoWarning(failure);
            else
                InvokeSafeNoWarning(success, text);
        },
        [&](const std::string&) { InvokeSafeNoWarning(failure); });
}

// Passes on both texts and leaves combining them to `success`. One is enough: local text with an
// empty cloud text still succeeds, and `failure` is called only when both are empty.
void DataStore::LoadAchievements(std::function<void(const std::string&, const std::string&)> success,
                                 TextCallback failure) {
    const std::string key = GetProperSlotIdWithPrefix(ACHIEVEMENTS_SLOT);
    const auto finish = [this, key, success, failure](const std::string& cloudText, std::string error) {
        std::string localText;
        LoadFromLocal(
            key, [&](const std::string& text) { localText = text; },
            [&](const std::string& reason) { error += reason; });
        if (localText.empty() && cloudText.empty())
            InvokeSafeNoWarning(failure, error);
        else
            InvokeSafeNoWarning(success, localText, cloudText);
    };

    if (!services.sdkMediator.IsOnline()) {
        const std::string offline =
            "Internet Is Not Available Ate The Moment. The Slot " + key + " is not reachable at the moment.";
        logger.InfoDefault(offline);
        return finish({}, offline);
    }
    LoadFromCloudNoResolve(key, [finish](const BlobReadAnswer& answer) {
        // A conflict or an error counts as having no cloud text. The message is passed along in
        // either case, but `finish` uses it only when both texts are empty.
        const bool usable = answer.blob && !answer.error && !answer.conflict;
        finish(usable ? CloudAnswers::valueOf(answer.blob->bytes) : "", "EMPTY ACHIEVEMENTS SLOT LOAD ATTEMPT");
    });
}

} // namespace bwk
// NOLINTEND(clang-analyzer-cplusplus.NewDeleteLeaks)
