#pragma once

#include "config/RemoteSettings.h"
#include "config/SettingsType.h"
#include "engine/core/Lifetime.h"
#include "engine/core/routines/Routine.h"
#include "persistence/records/SaveDataGeneral.h"
#include "persistence/records/SaveGameData.h"
#include "persistence/store/CloudQueue.h"
#include "persistence/store/DataStoreLocal.h"

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

namespace bwk {

struct BlobConflict;
struct BlobReadAnswer;
struct BlobWriteAnswer;
struct RulesServices;

/// How the write of a slot's body ended.
enum class SlotSaveOutcome {
    Saved,
    /// The file was written, the cloud copy was not.
    SavedLocally,
    /// The cloud held another game and the player kept that one; its body and header are now the local ones too.
    ReplacedByCloud,
    /// The file could not be written and still holds what it did.
    Failed,
};

/// The game's one store of texts by key. A value lives in its own file, in the general dictionary and in the cloud;
/// the bodies of slots only in their file and the cloud.
///
/// Keys may be given with or without the player's id. Any callback may be empty, and exactly one of an operation's
/// callbacks runs. An absent value is an empty text.
class DataStore {
public:
    using Callback = std::function<void()>;
    using TextCallback = std::function<void(const std::string&)>;
    using MismatchCallback = std::function<void(MismatchResolution)>;
    using CloudWriteCallback =
        std::function<void(const std::optional<std::string>& error, const BlobConflict* conflict)>;
    using EDataSource = bwk::EDataSource;

    static constexpr const char* SAVE_SLOT_AUTO = "auto";
    static constexpr const char* GENERAL_SLOT_NAME = "general";
    static constexpr const char* SLOT_STR = "slot_";
    static constexpr int MANUAL_SLOT_COUNT = 5;

    explicit DataStore(RulesServices& services) : services(services) {}
    /// Reads the general dictionary and the settings.
    void Initialize();

    // Keys.
    std::string GetProperSlotId(const std::string& id) const;
    std::string GetProperSlotIdWithPrefix(const std::string& id) const;
    std::string GetSlotId(const std::string& prefix, const std::string& id) const {
        return GetProperSlotId(prefix + id);
    }
    std::string SettingsStr() const { return GetProperSlotId("settings"); }
    /// The slot that keeps a company as it was when it moved into an office.
    static std::string snapshotId(const std::string& slot, int level);
    /// A key without its "slot_" and the player's id.
    std::string bareSlotId(const std::string& key) const;

    // Reading: from the cloud's dictionary, else the general dictionary, else the key's file.
    std::string GetValue(const std::string& key);
    std::pair<EDataSource, std::string> GetValueAndSource(const std::string& key);
    bool getValueAsBool(const std::string& key);
    float getValueAsFloat(const std::string& key, float fallback);

    // Reading from one place.
    /// A key that the cloud's dictionary lacks is fetched once, for later lookups.
    std::string GetCloudValue(const std::string& key);
    std::string GetGlobalValue(const std::string& key);
    /// A file that cannot be read is logged, and counts as absent.
    std::string TryGetValueFromLocalCache(const std::string& key) const;
    SaveTime GetKeyLastSaveDate(const std::string& key) const;

    // Writing. A file that cannot be written is logged, and its value holds for this run.
    void SetValue(const std::string& key, const std::string& value, bool updateCloudCopy = true);
    void setValue(const std::string& key, int value);
    void setValue(const std::string& key, float value);
    void setValue(const std::string& key, bool value);
    void SaveToLocal(const std::string& key, const std::string& text);
    /// Writes the general dictionary if it has changed. It calls back whether or not that worked.
    void commit(Callback callback = {}, bool toCloud = true);

    // Slots. Writing starts on the next turn of the main loop.
    /// A header is stored as soon as the body's file is, since the game may close before the cloud has answered.
    void saveSlot(const std::string& slot, std::string text, std::optional<std::string> header,
                  std::function<void(SlotSaveOutcome, const std::string& error)> done);
    /// Fails when either the file or the cloud copy could not be written.
    void SaveToSlotAsync(const std::string& slot, std::string text, Callback callback, TextCallback failure = {});
    void SaveToLocalSlotAsync(const std::string& slot, std::string text, Callback callback, TextCallback failure = {});
    /// A slot without a body gives an empty text.
    void LoadSlot(const std::string& slot, TextCallback success, TextCallback failure);
    void LoadFromLocal(const std::string& slot, const TextCallback& success, const TextCallback& failure) const;
    /// The file of that very key if it holds anything, else the body of the slot of that name.
    void LoadLocalSlotAsync(const std::string& id, const TextCallback& success, const TextCallback& failure) const;
    /// Reads the slot's file two frames from now.
    void LoadFromLocalAsync(const std::string& slot, TextCallback success, TextCallback failure);
    void LoadKnowledge(const TextCallback& success, const Callback& failure) const;
    void LoadAchievements(std::function<void(const std::string& local, const std::string& cloud)> success,
                          TextCallback failure);

    /// Whether a write is still on its way. Keep the frames running until it is not before closing the game.
    bool isBusy() const { return writeInFlight.use_count() > 1; }

    // The player's settings.
    SettingsType settings;
    std::optional<RemoteSettings> remoteSettings;
    void InitSettings(bool force);
    bool IsSettingInitialized() const { return settingsLoaded; }
    void saveSettings();
    TutorialSettings& getTutorialSettings();
    AchievementsType& GetStoredAchievements();
    /// Keeps the best score of each company.
    void setScore(const std::string& id, const std::string& companyName, double score);
    std::vector<HighscoreData> getHighScoreList() const;

    // Starting up with the cloud.
    /// Reads the cloud's general dictionary. It completes whether or not that worked.
    void Init(Callback onComplete);
    /// Adopts the cloud's headers of slots that have none here.
    void ProcessCloudSaveLoadData();
    /// Fetches the cloud's copy of every slot that has no file here.
    Routine SyncWithRemoteStorageCoroutineNoReplace();
    void DebugFetchCloudSaves();
    void DisableCloudStore();
    bool IsSaveAllowed() const;
    std::vector<std::string> CloudSlotList() const;

    // Single blobs.
    /// Writes are sent one at a time, in order.
    void SaveToCloud(const std::string& id, std::string text, CloudWriteCallback done);
    /// Writes at once, past those that are waiting, and hands over the platform's own answer.
    void SaveToCloud(const std::string& id, const std::string& text,
                     std::function<void(const std::string& id, const BlobWriteAnswer& answer)> callback);
    /// A conflict is a failure; a blob that is missing or empty gives an empty text.
    void LoadFromCloud(const std::string& slot, TextCallback success, TextCallback failure);
    /// The same for a blob of any name.
    void LoadCloudSlotAsync(const std::string& id, TextCallback success, TextCallback failure);
    /// The answer is never older than this store's own writes.
    void LoadFromCloudNoResolve(const std::string& id, std::function<void(const BlobReadAnswer&)> done);
    /// Takes the cloud's side of a conflict, and deletes a blob that is empty.
    void GetRemoteSlotData(const std::string& id,
                           std::function<void(const std::string& text, const std::string& error)> callback);
    void CopyFromCloud(const std::string& id, Callback callback);
    void CopyAllSlotsFromRemote(Callback callback);

    // Two copies of a slot that disagree.
    /// Asks the player, and reads the copy that was chosen.
    void ShowSaveGameMismatch(const std::string& id, SaveGameData cloudHeader, SaveGameData localHeader,
                              TextCallback success, TextCallback failure);
    void ProcessSlotLoadConflictResolution(MismatchResolution answer, const std::string& id, TextCallback success,
                                           TextCallback failure);
    /// The same for a conflict that the platform reports, without asking when both copies show the same figures.
    void ResolutionRequestFromResponse(const std::string& id, const BlobConflict& conflict, TextCallback success,
                                       TextCallback failure);
    /// Makes the cloud's body of a slot, and its header, the local ones. Tells whether the file could be written.
    bool adoptCloudCopy(const std::string& key, const std::string& text, SaveGameData header);
    /// Tells the platform which copy stays.
    void resolveConflict(const std::string& id, MismatchResolution answer, Callback done);

    // The dictionaries, for looking at.
    const SaveDataGeneral& general();
    const std::optional<SaveDataGeneral>& cloudSlot() const { return cloudDictionary; }

private:
    using SlotSaveCallback = std::function<void(SlotSaveOutcome, const std::string&)>;

    void reportError(const std::string& message) const;
    template <class Record>
    Record readOrStartAfresh(const std::string& text, const std::string& what) const;
    void followPlayer();
    void readGeneral();
    void writeGeneral();
    void adoptCloudDictionary(const std::string& text);
    void fillMissingFile(const std::string& id);
    bool storeCloudCopy(const std::string& key, const std::string& text);
    void deleteEmptyBlob(const std::string& key);
    void onNextTurn(Callback write);
    void settleWriteConflict(const std::string& key, const std::string& localText, const BlobConflict& conflict,
                             const std::string& error, SlotSaveCallback done);
    bool holdsEveryFormOf(const std::string& slot);

    RulesServices& services;
    DataStoreLocal localStore;
    /// Whose dictionaries these are.
    std::optional<std::string> playerId;
    SaveDataGeneral generalDictionary;
    std::optional<SaveDataGeneral> cloudDictionary;
    bool isDirty = false;
    bool settingsLoaded = false;
    CloudQueue cloudWrites;
    /// Every unfinished write holds a copy.
    std::shared_ptr<const void> writeInFlight = std::make_shared<char>();
    int slotWritesStarted = 0;
    Lifetime lifetime;
};

} // namespace bwk
