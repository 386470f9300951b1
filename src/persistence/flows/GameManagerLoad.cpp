/*
 * Replaces the running game with one read from a slot, with a ready SaveData, or with whichever of
 * the local and cloud copies is chosen. A load covers the screen, waits out the fade unless told
 * not to, turns text into SaveData and hands that to continueLoad; the outcome comes back through
 * the success or failure callback. Loading by slot turns to the cloud at most for a body that
 * cannot be used, while loading by header weighs both copies first. Where the slot is to be saved
 * again, that waits until the load has succeeded.
 */
#include "engine/core/Engine.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "foundation/json/JsonError.h"
#include "persistence/AutoSaveService.h"
#include "persistence/DataStore.h"
#include "persistence/records/SaveData.h"
#include "persistence/store/UnsentSaves.h"
#include "platform/VelmoraSdkMediator.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/ports/ISound.h"
#include "simulation/records/company/Company.h"

// NOLINTBEGIN(clang-analyzer-cplusplus.NewDeleteLeaks): the analyser loses sight of what a std::function owns.
namespace bwk {
namespace {

using CommonExtensions::InvokeSafeNoWarning;

constexpr Logger logger{"bwk::GameManager"};

constexpr double FADE_SECONDS = 0.8;

} // namespace

void GameManager::coverForLoading(bool noFade) {
    services.sdkMediator.HideVelmoraUi();
    if (!noFade)
        services.ui.fadeInTransitionOverlay({});
}

// With noFade the action runs inside this call, so a caller's callbacks may fire before it
// returns. Otherwise the scheduler runs it after 0.8 seconds of scaled time.
void GameManager::afterFade(bool noFade, Callback action) {
    if (noFade)
        action();
    else
        Engine::current().scheduler.start(callAfter(waitScaled(FADE_SECONDS), lifetime.guard(std::move(action))));
}

void GameManager::ReloadGameUsingSlotId(const std::string& slot, Callback success, FailureCallback failure,
                                        bool noFade) {
    coverForLoading(noFade);
    // The flag doubles as LoadAction's tryCloud: a caller that passes true, having started the
    // fade itself, also gets the cloud's copy in place of a damaged body. A load that does its own
    // fade relies on LoadSlot alone.
    afterFade(noFade, [=, this] { LoadAction(slot, success, failure, noFade); });
}

void GameManager::ReloadGameUsingSaveData(std::shared_ptr<SaveData> data, Callback success, FailureCallback failure,
                                          bool noFade) {
    // Checked before the screen is covered, so a refused load leaves the picture as it was.
    if (!data || !data->company)
        return InvokeSafeNoWarning(failure, SaveData::CORRUPT_SLOT);
    coverForLoading(noFade);
    // The lambda holds its own share of the data, which keeps it alive through the wait even if
    // the caller lets go of it.
    afterFade(noFade, [=, this] { continueLoad(*data, success, failure); });
}

void GameManager::ReloadGame(const std::string& slot) {
    ReloadGameUsingSlotId(
        slot, [this, slot] { ChangeToNoFade(slot); },
        [](const std::string&) { logger.ErrorDefault("EXCEPTION. THE SLOT IS CORRUPTED"); });
}

void GameManager::LoadAction(const std::string& slot, Callback success, FailureCallback failure, bool tryCloud) {
    const auto loadText = [=, this](const std::string& text) { loadActionData(text, success, failure); };
    const auto onLocalText = [=, this](const std::string& text) {
        if (!tryCloud || !services.sdkMediator.IsOnline())
            return loadText(text);
        // A body that gives a SaveData is used at once, without asking the cloud. When the cloud
        // answers with an empty text or an error, the local text goes to loadActionData after all,
        // which reports what is wrong with it.
        if (const auto data = SaveData::tryFromJSON(text, services))
            return continueLoad(*data, success, failure);
        services.dataStore.LoadFromCloud(
            slot, [=](const std::string& cloudText) { loadText(cloudText.empty() ? text : cloudText); },
            [=](const std::string&) { loadText(text); });
    };
    services.dataStore.LoadSlot(slot, onLocalText, [failure](const std::string& reason) {
        logger.WarnDefault("Could not load game. Message: " + reason);
        InvokeSafeNoWarning(failure, reason);
    });
}

void GameManager::loadActionData(const std::string& text, Callback success, FailureCallback failure) {
    SaveData data;
    try {
        data = SaveData::FromJSON(text, services);
    } catch (const JsonError& error) {
        logger.WarnDefault(std::string(SaveData::CORRUPT_SLOT) + " " + error.what());
        return InvokeSafeNoWarning(failure, SaveData::CORRUPT_SLOT);
    }
    // Text can parse and still hold no company. It ends in the same CORRUPT_SLOT message as a
    // parse error, but with no exception to explain it, the first 500 characters are logged
    // instead.
    if (data.company)
        return continueLoad(data, success, failure);
    constexpr std::size_t QUOTED_LENGTH = 500;
    logger.ErrorDefault(std::string(SaveData::CORRUPT_SLOT) + " JSON[" + text.substr(0, QUOTED_LENGTH) + "]");
    InvokeSafeNoWarning(failure, SaveData::CORRUPT_SLOT);
}

void GameManager::reloadGameComparingCopies(const std::string& slot, Callback success, FailureCallback failure,
                                            bool noFade) {
    coverForLoading(noFade);
    const std::string key = services.dataStore.GetProperSlotIdWithPrefix(slot);
    services.dataStore.LoadFromCloudNoResolve(
        key, lifetime.guard([=, this](const BlobReadAnswer& answer) { chooseCopy(key, answer, success, failure); }));
}

/// The player is asked only when both copies are sound, and differ for another reason than an interrupted save. Nothing
/// is written before a copy has loaded.
void GameManager::chooseCopy(const std::string& key, const BlobReadAnswer& answer, Callback success,
                             FailureCallback failure) {
    DataStore& dataStore = services.dataStore;
    // In a conflict the remote side counts as the cloud's copy. A missing blob becomes an empty
    // one, so the parse below decides whether there is a cloud copy at all.
    const Blob blob = answer.conflict ? answer.conflict->remote : answer.blob.value_or(Blob{});
    const auto cloud = answer.error ? nullptr : SaveData::tryFromJSON(blob.bytes, services);
    auto local = SaveData::tryFromJSON(dataStore.TryGetValueFromLocalCache(key), services);
    if (!local && answer.conflict)
        local = SaveData::tryFromJSON(answer.conflict->local.bytes, services);

    const auto loadFile = [=, this](const std::string&) { ReloadGameUsingSlotId(key, success, failure); };
    // Runs only once the cloud's copy has loaded, so cloud is not null here. The local copy is
    // replaced before success is called, because that callback may save the slot again.
    const auto adoptCloudCopy = [=, &dataStore] {
        dataStore.adoptCloudCopy(key, blob.bytes, *cloud->ToSaveGameData(blob.timeStamp));
        InvokeSafeNoWarning(success);
    };
    const auto load = [=, this, inConflict = answer.conflict.has_value()](MismatchResolution choice) {
        if (inConflict)
            services.dataStore.resolveConflict(key, choice, {});
        // A local copy may have come from the conflict and not from the file, so it is loaded from
        // memory. The slot is read afresh when there is no copy to load, or when the cloud's copy
        // fails to load.
        if (choice == MismatchResolution::UseCloud)
            ReloadGameUsingSaveData(cloud, adoptCloudCopy, loadFile);
        else if (local)
            ReloadGameUsingSaveData(local, success, failure);
        else
            loadFile({});
    };
    // With fewer than two usable copies there is nothing to ask. A good cloud blob beside a
    // damaged file gives UseCloud; with neither, UseLocal ends in loadFile.
    if (!cloud || !local)
        return load(cloud ? MismatchResolution::UseCloud : MismatchResolution::UseLocal);

    const SaveGameData cloudHeader = cloud->ToSaveGameData(blob.timeStamp).value();
    const SaveGameData localHeader = local->ToSaveGameData(dataStore.GetKeyLastSaveDate(key).ToString()).value();
    const bool isMerelyBehind = !answer.conflict && UnsentSaves::wasReplaced(key, blob.bytes);
    if (SaveGameData::IsDataDifferent(cloudHeader, localHeader) && !isMerelyBehind)
        services.ui.showSaveMismatch(cloudHeader, localHeader, lifetime.guard(load));
    else
        load(MismatchResolution::UseLocal);
}

void GameManager::ReloadGameUsingSlotData(const SaveGameData& header, Callback success, FailureCallback failure,
                                          bool noFade) {
    // The slot is captured by value, since the header is only a reference and the load may finish
    // after the caller has returned.
    const auto onLoaded = [this, slot = header.slot, success] {
        ChangeToNoFade(slot);
        InvokeSafeNoWarning(success);
        services.ui.showSaving();
    };
    reloadGameComparingCopies(header.slot, onLoaded, failure, noFade);
}

/// Saves to the slot that was loaded: loading the autosave must leave the company's manual save alone.
void GameManager::ChangeToNoFade(const std::string& loadedSlot) {
    services.sound.playBackgroundMusic();
    // The loaded key may carry the "slot_" prefix and the player's id, so both are stripped to
    // give Save a plain slot name.
    Save(services.dataStore.bareSlotId(loadedSlot));
    services.autoSave.RequestAutoSave();
}

} // namespace bwk
// NOLINTEND(clang-analyzer-cplusplus.NewDeleteLeaks)
