#pragma once

#include "engine/core/Event.h"
#include "engine/core/Lifetime.h"
#include "engine/core/routines/Scheduler.h"
#include "platform/ICloudDataStore.h"
#include "platform/sdk/PlatformEvent.h"

#include <memory>

namespace bwk {

class IPlatformSdk;

/// The game's one way to the publisher's platform: the player, the cloud, achievements and telemetry. It also stops
/// the engine's scaled time while the player is away.
///
/// No request blocks. Its callback runs on a later pass of the main-thread queue, exactly once: a platform that fails
/// or stays silent for `TIME_LIMIT` gives an answer with an error.
class VelmoraSdkMediator : public ICloudDataStore {
public:
    template <class... Answer>
    using Handler = std::function<void(const Answer&...)>;

    static constexpr const char* MESSAGE_DISABLED = "Cloud service disabled";
    static constexpr const char* NULL_STR = "null";
    /// In seconds of real time.
    static constexpr float TIME_LIMIT = 20;

    /// Talks to the `LocalPlatform`, unless it is given another before `Initialize()`.
    VelmoraSdkMediator();
    ~VelmoraSdkMediator() override;
    void useSdk(std::unique_ptr<IPlatformSdk> other);
    void Initialize();

    // The platform.
    bool IsInitialized() const { return sdk != nullptr; }
    bool IsOnline() const;
    std::string GetSdkVersion() const;
    void ShowVelmoraUi();
    void HideVelmoraUi();

    // The player.
    /// Empty while nobody is signed in.
    std::string CurrentUserId();
    bool IsAuthenticated() { return !CurrentUserId().empty(); }
    void SetCurrentProfile();
    /// Fetches the profile afresh and asks the game to start over.
    void ReloadGame();
    Event<> RequestGameReloadEvent;

    // The player's language.
    std::optional<std::string> CurrentUserLocale() const;
    void SetCurrentUserLocale(const std::optional<std::string>& languageCode);
    void SetLocale(const std::string& languageCode);
    Event<const std::optional<std::string>&> OnUserLocaleChanged;

    // Achievements. A list that could not be fetched is empty.
    void GetAchievements(Handler<std::vector<PlatformAchievement>> callback);
    void UnlockAchievement(const std::string& achievementName, std::function<void(bool)> callback);
    void ShowAchievementPanel();

    // Telemetry. Once the player has opted out, nothing is sent from this device any more.
    void LogInGameEvent(const PlatformEvent& event);
    void InGameEventNewGame();
    bool HasOptedOutOfTelemetry() const;
    void OptOutOfTelemetry();

    // The data store's cloud.
    bool IsSaveAllowed() const override { return !pendingSave; }
    std::vector<std::string> SlotsList() override;
    void Initialize(Callback callback, FailureCallback callbackError) override;
    void SaveTextToFile(const std::string& slotId, const std::string& data, Callback callback,
                        FailureCallback callbackError) override;
    void FindSlotAndReadData(const std::string& slotId, TextCallback callback, FailureCallback callbackError) override;
    void FindSlotAndReadDataNoResolve(const std::string& slotId, ReadCallback onJobDone) override;
    void Disable() override;
    bool IsEnabled() const { return enabled; }

    // Single blobs, by their whole id.
    void GetSlotIds(Handler<BlobListAnswer> onCompleteAction);
    void ReadSlot(const std::string& slotId, Handler<BlobReadAnswer> onCompleteAction);
    /// Does nothing, and does not call back, for an id that lacks the player's.
    void SaveSlot(const std::string& slotId, const std::string& slotData,
                  Handler<std::string, BlobWriteAnswer> onCompleteAction);
    /// Calls back with the answer, or with none and the reason for refusing. While offline it only logs a warning.
    void DeleteSlot(const std::string& slotId, Handler<std::optional<BlobWriteAnswer>, std::string> onCompleteAction);
    void ResolveConflict(const std::string& slotId, ConflictResolution resolution,
                         Handler<PlatformAnswer> onCompleteAction);

    /// The text that was read: the remote copy's in a conflict, and empty if the answer holds no blob.
    static std::string GetStringDataFromTaskResult(const BlobReadAnswer& answer);
    /// A blob without bytes reads as `NULL_STR`.
    static std::string ByteArrayToString(const std::string& bytes);

    // The main-thread queue.
    enum class MessageType { Info = 1, Warning, Error };
    void DispatchOnMainThread(Callback action);
    void LogMessage(const std::string& message, MessageType messageType);

private:
    struct PendingSave {
        Callback callback;
        FailureCallback callbackError;
    };

    /// Starts a request and calls `settled` once, the moment it is answered, fails or runs out of time.
    template <class Answer>
    void request(const std::function<void(std::function<void(Answer)>)>& start, std::function<void(Answer)> settled);
    /// The same, with the answer handed over through the main-thread queue.
    template <class Answer>
    void requestQueued(const std::function<void(std::function<void(Answer)>)>& start, Handler<Answer> handler);

    void watchForPlayerChanges();
    void playerChanged(const PlatformProfile* previous, const PlatformProfile* current);
    std::string blobId(const std::string& slotId);
    void finishSave(std::shared_ptr<PendingSave> save, std::optional<CloudFailure> failure);

    std::unique_ptr<IPlatformSdk> sdk;
    std::optional<PlatformProfile> currentProfile;
    std::optional<std::string> currentUserLocale;
    std::vector<std::string> slotsList;
    std::shared_ptr<PendingSave> pendingSave;
    bool enabled = true;
    Lifetime lifetime;
    RoutineGroup routines;
};

} // namespace bwk
