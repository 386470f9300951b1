#include "platform/VelmoraSdkMediator.h"

#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/system/Preferences.h"
#include "foundation/CommonExtensions.h"
#include "platform/sdk/LocalPlatform.h"

#include <fmt/format.h>

// NOLINTBEGIN(clang-analyzer-cplusplus.NewDeleteLeaks): the analyser loses sight of what a std::function owns.
namespace bwk {
namespace {

using CommonExtensions::InvokeSafeNoWarning;

constexpr const char* TELEMETRY_OPT_OUT = "telemetryOptOut";

template <class Answer>
Answer failedAnswer(PlatformError::Code code, std::string message) {
    Answer answer;
    answer.error = PlatformError{code, std::move(message)};
    return answer;
}

Routine callOnceAvailable(const std::unique_ptr<IPlatformSdk>* sdk, std::function<void()> action) {
    while (!*sdk || !(*sdk)->hasPlayerServices())
        co_await nextFrame();
    action();
}

} // namespace

VelmoraSdkMediator::VelmoraSdkMediator() : sdk(std::make_unique<LocalPlatform>()) {}

VelmoraSdkMediator::~VelmoraSdkMediator() = default;

void VelmoraSdkMediator::useSdk(std::unique_ptr<IPlatformSdk> other) {
    sdk = std::move(other);
    currentProfile.reset();
}

void VelmoraSdkMediator::Initialize() {
    Engine& engine = Engine::current();
    const auto followPlayer = [&engine](bool) { engine.timeScale = engine.isFocused() && !engine.isPaused() ? 1 : 0; };
    lifetime.keep(engine.onFocusChanged.subscribe(followPlayer));
    lifetime.keep(engine.onPauseChanged.subscribe(followPlayer));
    routines.start(callOnceAvailable(&sdk, [this] { watchForPlayerChanges(); }));
}

// Requests

template <class Answer>
void VelmoraSdkMediator::request(const std::function<void(std::function<void(Answer)>)>& start,
                                 std::function<void(Answer)> settled) {
    const auto waiting = std::make_shared<std::function<void(Answer)>>(std::move(settled));
    const auto settle =
        lifetime.guard([waiting](Answer answer) { InvokeSafeNoWarning(std::exchange(*waiting, {}), answer); });
    try {
        start(settle);
    } catch (const std::exception& failure) {
        settle(failedAnswer<Answer>(PlatformError::Failed, failure.what()));
    }
    if (*waiting) {
        const auto silence = failedAnswer<Answer>(PlatformError::TimedOut, "The platform did not answer in time");
        routines.start(callAfter(waitReal(TIME_LIMIT), [settle, silence] { settle(silence); }));
    }
}

template <class Answer>
void VelmoraSdkMediator::requestQueued(const std::function<void(std::function<void(Answer)>)>& start,
                                       Handler<Answer> handler) {
    request<Answer>(start, [this, handler](Answer answer) {
        DispatchOnMainThread([handler, answer = std::move(answer)] { InvokeSafeNoWarning(handler, answer); });
    });
}

void VelmoraSdkMediator::DispatchOnMainThread(Callback action) {
    Engine::current().mainThread.post(lifetime.guard(std::move(action)));
}

void VelmoraSdkMediator::LogMessage(const std::string& message, MessageType messageType) {
    const LogSeverity severity = messageType == MessageType::Error     ? LogSeverity::Error
                                 : messageType == MessageType::Warning ? LogSeverity::Warning
                                                                       : LogSeverity::Info;
    DispatchOnMainThread([message, severity] { Log::write(severity, message); });
}

// The platform

bool VelmoraSdkMediator::IsOnline() const {
    return sdk && sdk->isOnline();
}

std::string VelmoraSdkMediator::GetSdkVersion() const {
    return sdk->version();
}

void VelmoraSdkMediator::ShowVelmoraUi() {
    sdk->setOverlayButtonShown(true);
}

void VelmoraSdkMediator::HideVelmoraUi() {
    sdk->setOverlayButtonShown(false);
}

// The player

std::string VelmoraSdkMediator::CurrentUserId() {
    if (!currentProfile)
        SetCurrentProfile();
    return currentProfile ? currentProfile->playerId : std::string();
}

void VelmoraSdkMediator::SetCurrentProfile() {
    currentProfile = sdk ? sdk->currentProfile() : std::nullopt;
}

void VelmoraSdkMediator::ReloadGame() {
    SetCurrentProfile();
    RequestGameReloadEvent();
}

void VelmoraSdkMediator::watchForPlayerChanges() {
    lifetime.keep(sdk->onPlayerChanged.subscribe(
        [this](const PlatformProfile* previous, const PlatformProfile* current) { playerChanged(previous, current); }));
    SetCurrentProfile();
}

void VelmoraSdkMediator::playerChanged(const PlatformProfile* previous, const PlatformProfile* current) {
    if (previous != current)
        ReloadGame();
    if (currentProfile)
        SetCurrentUserLocale(currentProfile->preferredLanguage);
}

std::optional<std::string> VelmoraSdkMediator::CurrentUserLocale() const {
    if (currentUserLocale || !currentProfile)
        return currentUserLocale;
    return currentProfile->preferredLanguage;
}

void VelmoraSdkMediator::SetCurrentUserLocale(const std::optional<std::string>& languageCode) {
    if (currentUserLocale && currentUserLocale == languageCode)
        return;
    currentUserLocale = languageCode;
    OnUserLocaleChanged(currentUserLocale);
}

void VelmoraSdkMediator::SetLocale(const std::string& languageCode) {
    sdk->setPreferredLanguage(languageCode);
}

// Achievements

void VelmoraSdkMediator::GetAchievements(Handler<std::vector<PlatformAchievement>> callback) {
    requestQueued<AchievementListAnswer>(
        [&](auto reply) { sdk->listAchievements(reply); },
        [callback](const auto& answer) { InvokeSafeNoWarning(callback, answer.achievements); });
}

void VelmoraSdkMediator::UnlockAchievement(const std::string& achievementName, std::function<void(bool)> callback) {
    requestQueued<PlatformAnswer>([&](auto reply) { sdk->unlockAchievement(achievementName, reply); },
                                  [callback](const auto& answer) { InvokeSafeNoWarning(callback, !answer.error); });
}

void VelmoraSdkMediator::ShowAchievementPanel() {
    sdk->showAchievementPanel();
}

// Telemetry

void VelmoraSdkMediator::LogInGameEvent(const PlatformEvent& event) {
    if (!HasOptedOutOfTelemetry())
        sdk->logEvent(event);
}

void VelmoraSdkMediator::InGameEventNewGame() {
    LogInGameEvent({.kind = PlatformEvent::Kind::NewGameStart});
}

bool VelmoraSdkMediator::HasOptedOutOfTelemetry() const {
    return Preferences::has(TELEMETRY_OPT_OUT);
}

void VelmoraSdkMediator::OptOutOfTelemetry() {
    Preferences::setInt(TELEMETRY_OPT_OUT, 1);
}

// The data store's cloud

std::string VelmoraSdkMediator::blobId(const std::string& slotId) {
    const std::string playerId = CurrentUserId();
    return slotId.find(playerId) == std::string::npos ? slotId + playerId : slotId;
}

std::vector<std::string> VelmoraSdkMediator::SlotsList() {
    std::vector<std::string> own = slotsList;
    std::erase_if(own, [playerId = CurrentUserId()](const auto& id) { return !id.ends_with(playerId); });
    return own;
}

void VelmoraSdkMediator::Initialize(Callback callback, FailureCallback callbackError) {
    if (!sdk || !sdk->hasBlobStore()) {
        InvokeSafeNoWarning(callbackError, CloudUnusable{});
        return;
    }
    request<BlobListAnswer>([&](auto reply) { sdk->listBlobs(reply); },
                            [this, callback](BlobListAnswer answer) {
                                slotsList = std::move(answer.ids);
                                InvokeSafeNoWarning(callback);
                            });
}

void VelmoraSdkMediator::SaveTextToFile(const std::string& slotId, const std::string& data, Callback callback,
                                        FailureCallback callbackError) {
    if (slotId.empty())
        return InvokeSafeNoWarning(callbackError, CloudUnusable{});
    if (!enabled)
        return InvokeSafeNoWarning(callbackError, std::string(MESSAGE_DISABLED));
    if (pendingSave)
        return InvokeSafeNoWarning(callbackError, std::string("Another save attempt is already in progress."));

    pendingSave = std::make_shared<PendingSave>(PendingSave{std::move(callback), std::move(callbackError)});
    DispatchOnMainThread([this, save = pendingSave, id = blobId(slotId), data] {
        request<BlobWriteAnswer>([&](auto reply) { sdk->writeBlob(id, data, reply); },
                                 [this, save](const BlobWriteAnswer& answer) {
                                     const bool failed = answer.error || answer.conflict;
                                     finishSave(save, failed ? std::optional<CloudFailure>(answer) : std::nullopt);
                                 });
    });
}

void VelmoraSdkMediator::finishSave(std::shared_ptr<PendingSave> save, std::optional<CloudFailure> failure) {
    if (!save || save != pendingSave)
        return;
    pendingSave.reset();
    DispatchOnMainThread([save, failure] {
        if (failure)
            InvokeSafeNoWarning(save->callbackError, *failure);
        else
            InvokeSafeNoWarning(save->callback);
    });
}

void VelmoraSdkMediator::Disable() {
    enabled = false;
    finishSave(pendingSave, std::string(MESSAGE_DISABLED));
}

void VelmoraSdkMediator::FindSlotAndReadData(const std::string& slotId, TextCallback callback,
                                             FailureCallback callbackError) {
    ReadSlot(blobId(slotId), [this, callback, callbackError](const BlobReadAnswer& answer) {
        DispatchOnMainThread([callback, callbackError, answer] {
            if (answer.error || answer.conflict || !answer.blob)
                InvokeSafeNoWarning(callbackError, answer);
            else
                InvokeSafeNoWarning(callback, ByteArrayToString(answer.blob->bytes));
        });
    });
}

void VelmoraSdkMediator::FindSlotAndReadDataNoResolve(const std::string& slotId, ReadCallback onJobDone) {
    ReadSlot(blobId(slotId), std::move(onJobDone));
}

// Single blobs

void VelmoraSdkMediator::GetSlotIds(Handler<BlobListAnswer> onCompleteAction) {
    requestQueued<BlobListAnswer>([&](auto reply) { sdk->listBlobs(reply); },
                                  [this, onCompleteAction](const BlobListAnswer& answer) {
                                      slotsList = answer.ids;
                                      InvokeSafeNoWarning(onCompleteAction, answer);
                                  });
}

void VelmoraSdkMediator::ReadSlot(const std::string& slotId, Handler<BlobReadAnswer> onCompleteAction) {
    requestQueued<BlobReadAnswer>([&](auto reply) { sdk->readBlob(slotId, reply); }, std::move(onCompleteAction));
}

void VelmoraSdkMediator::SaveSlot(const std::string& slotId, const std::string& slotData,
                                  Handler<std::string, BlobWriteAnswer> onCompleteAction) {
    if (slotId != blobId(slotId))
        return;
    requestQueued<BlobWriteAnswer>([&](auto reply) { sdk->writeBlob(slotId, slotData, reply); },
                                   [slotId, onCompleteAction](const BlobWriteAnswer& answer) {
                                       InvokeSafeNoWarning(onCompleteAction, slotId, answer);
                                   });
}

void VelmoraSdkMediator::DeleteSlot(const std::string& slotId,
                                    Handler<std::optional<BlobWriteAnswer>, std::string> onCompleteAction) {
    DispatchOnMainThread([this, slotId, onCompleteAction] {
        if (!IsOnline()) {
            Log::warning(fmt::format(
                "Internet Is Not Available Ate The Moment. The Slot {} cannot be deleted at the moment.", slotId));
        } else if (!enabled) {
            InvokeSafeNoWarning(onCompleteAction, std::nullopt, "Cloud Save Is Disabled. Slot Deletion is not allowed");
        } else {
            requestQueued<BlobWriteAnswer>([&](auto reply) { sdk->deleteBlob(slotId, reply); },
                                           [onCompleteAction](const BlobWriteAnswer& answer) {
                                               InvokeSafeNoWarning(onCompleteAction, answer, "");
                                           });
        }
    });
}

void VelmoraSdkMediator::ResolveConflict(const std::string& slotId, ConflictResolution resolution,
                                         Handler<PlatformAnswer> onCompleteAction) {
    requestQueued<PlatformAnswer>([&](auto reply) { sdk->resolveConflict(slotId, resolution, reply); },
                                  std::move(onCompleteAction));
}

std::string VelmoraSdkMediator::GetStringDataFromTaskResult(const BlobReadAnswer& answer) {
    if (answer.conflict)
        return ByteArrayToString(answer.conflict->remote.bytes);
    return answer.blob ? ByteArrayToString(answer.blob->bytes) : std::string();
}

std::string VelmoraSdkMediator::ByteArrayToString(const std::string& bytes) {
    return bytes.empty() ? NULL_STR : bytes;
}

} // namespace bwk
// NOLINTEND(clang-analyzer-cplusplus.NewDeleteLeaks)
