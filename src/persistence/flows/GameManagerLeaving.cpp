// Leaving one company for another.

#include "persistence/DataStore.h"
#include "persistence/flows/UnsavedCompany.h"
#include "persistence/records/SaveData.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

namespace bwk {

std::string GameManager::bodyIn(const std::string& slot) const {
    DataStore& dataStore = services.dataStore;
    return dataStore.TryGetValueFromLocalCache(dataStore.GetProperSlotIdWithPrefix(slot));
}

std::optional<UnsavedCompany> GameManager::findUnsavedCompany(const std::string& nextSlot) {
    const auto read = [this](const std::string& slot) { return SaveData::tryFromJSON(bodyIn(slot), services); };
    const auto leaving =
        isFounded() ? std::make_shared<SaveData>(getCurrentGamePersistableData()) : read(DataStore::SAVE_SLOT_AUTO);
    if (!leaving || leaving->isBankrupt || leaving->state == GameManagerState::GameStarting)
        return std::nullopt;

    // Headers have no id, and two companies may share a name.
    const auto saveIn = [&](const std::string& slot) -> std::optional<SaveGameData> {
        const auto saved = slot.empty() ? nullptr : read(slot);
        return saved && saved->company->uid == leaving->company->uid ? saved->ToSaveGameData() : std::nullopt;
    };
    const SaveGameData latest = leaving->ToSaveGameData().value();
    const auto inOwnSlot = saveIn(leaving->slot);
    const auto inNextSlot = saveIn(nextSlot);
    for (const auto& save : {inOwnSlot, inNextSlot}) {
        if (save && !SaveGameData::IsDataDifferent(*save, latest))
            return std::nullopt;
    }
    // The game may have been killed between a save and the next autosave.
    const auto timeOf = [this](const std::string& slot) {
        const auto header = SaveGameData::FromJSON(services.dataStore.GetValue(slot));
        return header ? header->saveTime : SaveTime();
    };
    if (!isFounded() && inOwnSlot && timeOf(leaving->slot) > timeOf(DataStore::SAVE_SLOT_AUTO))
        return std::nullopt;
    const auto weekOf = [](const std::optional<SaveGameData>& save) { return save ? save->currentWeek : -1; };
    // The player may have gone back to an earlier day, which must not take the later one's place.
    const bool canBeSaved = inOwnSlot && !inNextSlot && inOwnSlot->currentWeek <= latest.currentWeek;
    return UnsavedCompany{latest, std::ranges::max(inOwnSlot, inNextSlot, {}, weekOf), canBeSaved};
}

std::optional<SaveGameData> GameManager::findSaveToLose() const {
    const auto saved = SaveData::tryFromJSON(bodyIn(company->slot), services);
    // Where the file is damaged, the cloud's copy would be lost.
    const auto header =
        saved ? saved->ToSaveGameData() : SaveGameData::FromJSON(services.dataStore.GetValue(company->slot));
    const bool isAnother = saved && saved->company.value().uid != company->uid;
    return header && (isAnother || header->currentWeek > company->currentWeek) ? header : std::nullopt;
}

void GameManager::saveToOwnSlot(Callback callback, FailureCallback failure) {
    if (isFounded())
        return Save(company->slot, std::move(callback), std::move(failure));
    const std::string body = bodyIn(DataStore::SAVE_SLOT_AUTO);
    const SaveGameData header = SaveData::FromJSON(body, services).ToSaveGameData().value();
    writeSlot(header.slot, body, header, std::move(callback), std::move(failure), /*commit=*/true);
}

} // namespace bwk
