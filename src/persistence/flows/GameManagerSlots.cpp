#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "persistence/AutoSaveService.h"
#include "persistence/DataStore.h"
#include "persistence/records/SaveData.h"
#include "platform/VelmoraSdkMediator.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/GameStates.h"
#include "simulation/ports/IGameController.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/records/company/Company.h"

namespace bwk {
namespace {

/// The latest of the slot's three headers, the cloud's on a tie. The other two are brought up to date with it.
std::optional<SaveGameData> refreshedHeader(RulesServices& services, const std::string& slot) {
    DataStore& dataStore = services.dataStore;
    const std::pair<EDataSource, std::string> candidates[] = {
        {EDataSource::Cloud, dataStore.GetCloudValue(slot)},
        {EDataSource::Local, dataStore.TryGetValueFromLocalCache(slot)},
        {EDataSource::Global, dataStore.GetGlobalValue(slot)},
    };
    std::optional<SaveGameData> latest;
    for (const auto& [source, text] : candidates) {
        std::optional<SaveGameData> header = SaveGameData::FromJSON(text);
        if (header)
            header->DataSource = source;
        latest = SaveGameData::GetFreshSaveData(latest, header);
    }
    if (!latest) { // The player may have copied the save back without its header.
        const std::string key = dataStore.GetProperSlotIdWithPrefix(slot);
        latest = SaveData::headerOf(dataStore.TryGetValueFromLocalCache(key),
                                    dataStore.GetKeyLastSaveDate(key).ToString(), services);
        // A copied file is dated by its copying. That must not make it the game that was played last.
        const auto autosave = latest && slot != DataStore::SAVE_SLOT_AUTO
                                  ? refreshedHeader(services, DataStore::SAVE_SLOT_AUTO)
                                  : std::nullopt;
        if (autosave)
            latest->saveTime = std::min(latest->saveTime, autosave->saveTime);
    }
    if (!latest)
        return std::nullopt;

    latest->slot = slot;
    const std::string latestText = latest->ToJSON();
    const bool isCloudKnown = dataStore.cloudSlot().has_value();
    const auto isBehind = [&](const auto& candidate) {
        return candidate.second != latestText && (candidate.first != EDataSource::Cloud || isCloudKnown);
    };
    if (std::ranges::any_of(candidates, isBehind))
        dataStore.SetValue(slot, latestText);
    return latest;
}

} // namespace

std::vector<SaveGameData> GameManager::GetSaveGames() {
    std::vector<SaveGameData> saves;
    for (int number = 1; number <= DataStore::MANUAL_SLOT_COUNT; ++number) {
        if (const auto header = refreshedHeader(services, std::to_string(number)))
            saves.push_back(*header);
    }
    std::ranges::stable_sort(saves, std::greater(), &SaveGameData::saveTime);
    if (const auto autosave = refreshedHeader(services, DataStore::SAVE_SLOT_AUTO))
        saves.insert(saves.begin(), *autosave);
    return saves;
}

std::optional<SaveGameData> GameManager::GetGameToContinue() {
    std::optional<SaveGameData> newest;
    for (const SaveGameData& header : GetSaveGames())
        newest = SaveGameData::GetFreshSaveData(newest, header);
    return newest;
}

std::optional<std::string> GameManager::FindEmptySlot(const std::vector<SaveGameData>& saves) {
    for (int number = 1; number <= DataStore::MANUAL_SLOT_COUNT; ++number) {
        const std::string slot = std::to_string(number);
        if (std::ranges::count(saves, slot, &SaveGameData::slot) == 0)
            return slot;
    }
    return std::nullopt;
}

void GameManager::OpenSaveView(Callback callback) {
    services.sdkMediator.HideVelmoraUi();
    services.ui.showSaveView(GetSaveGames(), std::move(callback));
}

void GameManager::openLoadView() {
    services.ui.showLoadView(GetSaveGames());
}

void GameManager::offerOtherSaves(const std::string& failedSlot, const std::string& reason) {
    const auto offer = [this, failedSlot](const NotificationPtr&, int) {
        const auto isAnother = [&failedSlot](const SaveGameData& save) { return save.slot != failedSlot; };
        const bool hasOthers = std::ranges::any_of(GetSaveGames(), isAnother);
        services.controller.changeScreen(hasOthers ? GameStates::MainMenu : GameStates::WelcomeNewGame);
        if (hasOthers)
            openLoadView();
    };
    services.ui.fadeOutTransitionOverlay({});
    services.ui.showDialog(std::make_shared<Notification>(BWKExtensions::localize("The game could not be loaded"),
                                                          BWKExtensions::localize(reason)),
                           lifetime.guard(offer));
}

void GameManager::VerifySavesStatus() {
    if (!company || company->slot.empty())
        return;
    if (!isGamePaused())
        services.sdkMediator.HideVelmoraUi();
    services.ui.fadeInTransitionOverlay({});
    const auto onAnswer = [this, verified = std::weak_ptr(company)](const BlobReadAnswer& answer) {
        services.ui.fadeOutTransitionOverlay({});
        if (company && company == verified.lock())
            verifyAgainstCloud(answer);
    };
    DataStore& dataStore = services.dataStore;
    dataStore.LoadFromCloudNoResolve(dataStore.GetProperSlotIdWithPrefix(company->slot), lifetime.guard(onAnswer));
}

void GameManager::verifyAgainstCloud(const BlobReadAnswer& answer) {
    DataStore& dataStore = services.dataStore;
    const Blob blob = answer.conflict ? answer.conflict->remote : answer.blob.value_or(Blob{});
    const std::shared_ptr<SaveData> cloudCopy = SaveData::tryFromJSON(blob.bytes, services);
    if (!cloudCopy)
        return;
    const std::string slot = company->slot;
    const std::string key = dataStore.GetProperSlotIdWithPrefix(slot);
    const SaveGameData cloud = cloudCopy->ToSaveGameData(blob.timeStamp).value();
    std::optional<SaveGameData> header = SaveGameData::FromJSON(dataStore.GetGlobalValue(slot));
    if (answer.conflict || !header)
        header = getCurrentGamePersistableData().ToSaveGameData(dataStore.GetKeyLastSaveDate(key).ToString());
    const SaveGameData& local = header.value();
    if (!answer.conflict && !SaveGameData::IsDataDifferent(cloud, local) && cloud.slot == local.slot)
        return;

    const auto follow = [this, slot](MismatchResolution choice) {
        if (choice == MismatchResolution::UseLocal) {
            services.controller.changeScreen(GameStates::Main);
            saveActualGame();
            services.autoSave.RequestAutoSave();
            return;
        }
        services.dataStore.CopyAllSlotsFromRemote([this, slot] {
            services.dataStore.ProcessCloudSaveLoadData();
            ReloadGame(slot);
        });
    };
    const auto onAnswer = [this, key, follow](MismatchResolution choice) {
        services.dataStore.resolveConflict(key, choice, [follow, choice] { follow(choice); });
    };
    services.ui.showSaveMismatch(cloud, local, lifetime.guard(onAnswer));
}

} // namespace bwk
