/*
 * Moves save texts between the device and the platform's cloud slots. At start it reads the
 * dictionary of slot headers from the general slot and fills the gaps in the device's own
 * dictionary from it. Later single slots are written through the `cloudWrites` queue and read
 * through `LoadFromCloudNoResolve`, which puts a read off while the store is busy and repeats it
 * when a slot write began in the meantime. The loading and copying methods build on that read and
 * differ in what they make of a conflict, an error or an empty blob.
 */
#include "engine/core/Engine.h"
#include "engine/system/Files.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "foundation/json/Json.h"
#include "persistence/DataStore.h"
#include "persistence/store/CloudAnswers.h"
#include "platform/VelmoraSdkMediator.h"
#include "simulation/RulesServices.h"

namespace bwk {
namespace {

using CommonExtensions::InvokeSafeNoWarning;

constexpr Logger logger{"bwk::DataStore"};

constexpr int HIGHEST_SNAPSHOT = 5;

// Slot number 0 stands for the autosave. Each slot gives its own key and one for each snapshot
// level, so three manual slots would give (3 + 1) * 6 = 24 keys.
std::vector<std::string> allHeaderKeys() {
    std::vector<std::string> keys;
    for (int number = 0; number <= DataStore::MANUAL_SLOT_COUNT; ++number) {
        const std::string slot = number == 0 ? DataStore::SAVE_SLOT_AUTO : std::to_string(number);
        keys.push_back(slot);
        for (int level = 1; level <= HIGHEST_SNAPSHOT; ++level)
            keys.push_back(DataStore::snapshotId(slot, level));
    }
    return keys;
}

std::string valueOf(const BlobReadAnswer& answer) {
    return CloudAnswers::valueOf(VelmoraSdkMediator::GetStringDataFromTaskResult(answer));
}

} // namespace

// `onComplete` marks the end of the attempt, not its success: a failed initialisation, a missing
// slot, a failed read and a settled conflict lead to it as well.
void DataStore::Init(Callback onComplete) {
    followPlayer();
    const auto complete = [onComplete] { InvokeSafeNoWarning(onComplete); };
    const auto onText = [this, complete](const std::string& text) {
        adoptCloudDictionary(text);
        complete();
    };
    const auto onFailure = [this, complete](const CloudFailure& failure) {
        // The conflict already carries the cloud's text, so it is adopted from there without a
        // second read, and the platform is then told to keep that same side.
        if (const BlobConflict* conflict = CloudAnswers::conflictOf(failure)) {
            adoptCloudDictionary(conflict->remote.bytes);
            return resolveConflict(GENERAL_SLOT_NAME, MismatchResolution::UseCloud, complete);
        }
        if (!CloudAnswers::isMissing(failure))
            logger.WarnDefault("Could not load settings from cloud: " + CloudAnswers::reasonOf(failure));
        complete();
    };
    const auto readDictionary = [this, onText, onFailure] {
        services.sdkMediator.FindSlotAndReadData(GetProperSlotId(GENERAL_SLOT_NAME), lifetime.guard(onText),
                                                 lifetime.guard(onFailure));
    };
    // Put off by a turn, so that `Init` has returned before an answer can reach the caller.
    onNextTurn([this, readDictionary, complete] {
        services.sdkMediator.Initialize(lifetime.guard(readDictionary),
                                        lifetime.guard([complete](const CloudFailure&) { complete(); }));
    });
}

// Empty text and "null" change nothing. Text that cannot be parsed is reported and leaves the
// earlier dictionary in place, because the read throws before the assignment.
void DataStore::adoptCloudDictionary(const std::string& text) {
    followPlayer();
    if (CloudAnswers::valueOf(text).empty())
        return;
    try {
        cloudDictionary = Json::read<SaveDataGeneral>(text);
    } catch (const JsonError& error) {
        return reportError(std::string("Could not load settings from cloud. Exception: ") + error.what());
    }
    // Cloud version 7 against local version 6 clears `isDirty`. Equal versions leave it as it was,
    // and so does a cloud version of 0.
    if (cloudDictionary->version != 0 && cloudDictionary->version != generalDictionary.version)
        isDirty = false;
    ProcessCloudSaveLoadData();
}

// Only fills gaps: `try_emplace` leaves a header that the device already has, so the two
// dictionaries may go on differing, which is what `LoadSlot` looks for.
void DataStore::ProcessCloudSaveLoadData() {
    followPlayer();
    if (!cloudDictionary)
        return;
    for (const std::string& slot : allHeaderKeys()) {
        const std::string key = GetProperSlotId(slot);
        // An empty header must not be added, since `holdsEveryFormOf` counts a key as present
        // whatever its value.
        if (const std::string header = cloudDictionary->valueOf(key); !header.empty())
            generalDictionary.data.try_emplace(key, header);
    }
}

// Starts at most one read in a frame and does not wait for its answer before the next. The list is
// a copy, so it stays the same across the waits.
Routine DataStore::SyncWithRemoteStorageCoroutineNoReplace() {
    co_await endOfFrame();
    const std::vector<std::string> ids = CloudSlotList();
    for (const std::string& id : ids) {
        co_await endOfFrame();
        fillMissingFile(id);
    }
}

// The file is looked for when the answer arrives, not when the read starts, so that one written in
// between is noticed. A failed read gives empty text and writes nothing.
void DataStore::fillMissingFile(const std::string& id) {
    GetRemoteSlotData(id, [this, id](const std::string& text, const std::string&) {
        if (!text.empty() && !DataStoreLocal::HasSave(id))
            storeCloudCopy(id, text);
    });
}

// Writes at once, without a turn's delay. The result tells callers whether the file really holds
// the text, and those that also keep a dictionary entry change it only after true.
bool DataStore::storeCloudCopy(const std::string& key, const std::string& text) {
    try {
        localStore.saveSlot(GetProperSlotId(key), text);
        return true;
    } catch (const FileError& error) {
        reportError(std::string("Save failed. Exception: ") + error.what());
        return false;
    }
}

void DataStore::DebugFetchCloudSaves() {
    services.sdkMediator.Initialize({}, {});
}

void DataStore::DisableCloudStore() {
    services.sdkMediator.Disable();
}

bool DataStore::IsSaveAllowed() const {
    return services.sdkMediator.IsSaveAllowed();
}

std::vector<std::string> DataStore::CloudSlotList() const {
    return services.sdkMediator.SlotsList();
}

// Answers from memory and never waits. The first question about an unknown key puts in an empty
// entry, starts a read and returns empty text; a later call finds what the read brought. The entry
// also stops further calls from starting the same read again.
std::string DataStore::GetCloudValue(const std::string& key) {
    followPlayer();
    if (!cloudDictionary || !services.sdkMediator.IsOnline())
        return {};
    const std::string properKey = GetProperSlotId(key);
    const auto [entry, isNew] = cloudDictionary->data.try_emplace(properKey);
    if (isNew) {
        // The key is looked up anew, since the dictionary may have been replaced during the read.
        // A value that has come in by then is kept.
        services.sdkMediator.ReadSlot(properKey, lifetime.guard([this, properKey](const BlobReadAnswer& answer) {
            if (cloudDictionary && cloudDictionary->valueOf(properKey).empty())
                cloudDictionary->data[properKey] = valueOf(answer);
        }));
    }
    return entry->second;
}

// `done` gets no error after a success, otherwise the reason and, for a conflict, a pointer to it.
// That pointer belongs to the failure being reported, so `done` must copy whatever it needs later.
// The captured `writeInFlight` is not read here; it is held for as long as the request and its
// callbacks exist.
void DataStore::SaveToCloud(const std::string& id, std::string text, CloudWriteCallback done) {
    cloudWrites.add([this, key = GetProperSlotId(id), text = std::move(text), done = std::move(done),
                     busy = writeInFlight](const CloudQueue::Finished& finished) {
        const auto onSuccess = [finished, done, busy] {
            // Releasing the queue first starts the next waiting write before `done` runs, so a
            // write that `done` adds goes behind those already waiting.
            finished();
            done(std::nullopt, nullptr);
        };
        const auto onFailure = [finished, done, busy](const CloudFailure& failure) {
            finished();
            done(CloudAnswers::reasonOf(failure), CloudAnswers::conflictOf(failure));
        };
        // The key was made when the write was queued, and its turn may come much later. For the
        // same player `GetProperSlotId` must return a finished key unchanged, so a difference
        // means that the text belongs to someone else. The refusal also goes through `finished`,
        // or the queue would stop here.
        if (key != GetProperSlotId(key))
            return onFailure("Another player has signed in.");
        services.sdkMediator.SaveTextToFile(key, text, lifetime.guard(onSuccess), lifetime.guard(onFailure));
    });
}

void DataStore::SaveToCloud(const std::string& id, const std::string& text,
                            std::function<void(const std::string&, const BlobWriteAnswer&)> callback) {
    services.sdkMediator.SaveSlot(GetProperSlotId(id), text, std::move(callback));
}

// Hands over the answer as it came, with its conflict or error, for the caller to judge. Each
// retry starts from `id` and so makes the key afresh.
void DataStore::LoadFromCloudNoResolve(const std::string& id, std::function<void(const BlobReadAnswer&)> done) {
    const auto retry = [this, id, done] { LoadFromCloudNoResolve(id, done); };
    // Half-way through a save, a slot's file and its blob differ without anything being wrong.
    if (isBusy())
        return Engine::current().mainThread.post(lifetime.guard(retry));
    services.sdkMediator.FindSlotAndReadDataNoResolve(
        // NOLINTNEXTLINE(clang-analyzer-cplusplus.NewDeleteLeaks): the std::function owns it.
        GetProperSlotId(id), lifetime.guard([this, retry, done, writes = slotWritesStarted](const auto& answer) {
            // If the counter stood at 3 when the read began and is 4 now, a save has started since
            // and the answer may be out of date, so it is dropped and read again.
            if (slotWritesStarted != writes)
                return retry();
            InvokeSafeNoWarning(done, answer);
        }));
}

void DataStore::LoadFromCloud(const std::string& slot, TextCallback success, TextCallback failure) {
    LoadCloudSlotAsync(GetProperSlotIdWithPrefix(slot), std::move(success), std::move(failure));
}

void DataStore::LoadCloudSlotAsync(const std::string& id, TextCallback success, TextCallback failure) {
    LoadFromCloudNoResolve(id, [success, failure](const BlobReadAnswer& answer) {
        // A slot that the cloud does not have is a success with empty text. Other errors and
        // conflicts go to `failure`.
        if (answer.conflict || (answer.error && !CloudAnswers::isMissing(answer)))
            InvokeSafeNoWarning(failure, CloudAnswers::reasonOf(answer));
        else
            InvokeSafeNoWarning(success, valueOf(answer));
    });
}

// A conflict is not treated as an error here: its text is passed on with an empty message. An
// empty blob without a conflict is deleted on the way, and the callback still gets empty text.
void DataStore::GetRemoteSlotData(const std::string& id,
                                  std::function<void(const std::string&, const std::string&)> callback) {
    LoadFromCloudNoResolve(id, [this, key = GetProperSlotId(id), callback](const BlobReadAnswer& answer) {
        if (answer.error && !answer.conflict)
            return InvokeSafeNoWarning(callback, "", answer.error->message);
        if (!answer.conflict && valueOf(answer).empty())
            deleteEmptyBlob(key);
        InvokeSafeNoWarning(callback, valueOf(answer), "");
    });
}

void DataStore::deleteEmptyBlob(const std::string& key) {
    services.sdkMediator.DeleteSlot(
        key, [key](const std::optional<BlobWriteAnswer>& answer, const std::string& refusal) {
            if (answer && !answer->error)
                logger.InfoDefault("Slot Id:" + key + ", was successfully deleted!");
            else
                logger.WarnDefault("VMX Slot Id:" + key +
                                   ", was not deleted: " + (answer ? answer->error->message : refusal));
        });
}

// The callback runs whatever happened, which `CopyAllSlotsFromRemote` needs for its count.
void DataStore::CopyFromCloud(const std::string& id, Callback callback) {
    LoadFromCloudNoResolve(id, [this, key = GetProperSlotId(id), callback](const BlobReadAnswer& answer) {
        const std::string text = valueOf(answer);
        const bool isDictionary = key == GetProperSlotId(GENERAL_SLOT_NAME);
        // The order matters: the general slot's file is written too, and only then does
        // `isDictionary` keep its text from becoming an entry inside the dictionary itself. Empty
        // text leaves the device's file alone.
        if (!text.empty() && storeCloudCopy(key, text) && !isDictionary) {
            generalDictionary.data[key] = text;
            if (cloudDictionary)
                cloudDictionary->data[key] = text;
        }
        InvokeSafeNoWarning(callback);
    });
}

void DataStore::CopyAllSlotsFromRemote(Callback callback) {
    services.sdkMediator.GetSlotIds(lifetime.guard([this, callback](const BlobListAnswer&) {
        const std::vector<std::string> ids = CloudSlotList();
        if (ids.empty())
            return InvokeSafeNoWarning(callback);
        // Set to the full number before the first copy starts, so an early answer cannot bring it
        // to zero too soon. With three slots it goes 3, 2, 1, 0, and the last copy to finish calls
        // back. An empty list would never count down, hence the separate return above.
        const auto remaining = std::make_shared<std::size_t>(ids.size());
        for (const std::string& id : ids) {
            CopyFromCloud(id, [remaining, callback] {
                if (--*remaining == 0)
                    InvokeSafeNoWarning(callback);
            });
        }
    }));
}

} // namespace bwk
