#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/research/Research.h"
#include "foundation/BWKExtensions.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "persistence/AutoSaveService.h"
#include "persistence/DataStore.h"
#include "persistence/records/SaveData.h"
#include "platform/achievements/Achievements.h"
#include "simulation/BWK.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameController.h"
#include "simulation/records/company/Company.h"

namespace bwk {
namespace {

using CommonExtensions::InvokeSafeNoWarning;

constexpr Logger logger{"bwk::GameManager"};

} // namespace

void GameManager::Save(const std::string& slot, Callback callback, FailureCallback failure, bool commit,
                       bool saveKnowledge) {
    if (!company)
        return InvokeSafeNoWarning(callback);
    if (!saveKnowledge)
        return SaveAction(slot, callback, failure, commit);

    // The slot was chosen for this company, and must not receive one that replaces it in the meantime.
    // NOLINTNEXTLINE(clang-analyzer-cplusplus.NewDeleteLeaks): the std::function owns it.
    services.knowledge.SavePlayerKnowledge(lifetime.guard([=, this, intended = std::weak_ptr(company)] {
        if (company && company == intended.lock())
            SaveAction(slot, callback, failure, commit);
        else
            InvokeSafeNoWarning(failure, "The game ended before it could be saved.");
    }));
    services.achievements.SavePlayerAchievements();
}

void GameManager::SaveAction(const std::string& slot, Callback callback, FailureCallback failure, bool commit) {
    const auto fail = [=, this](const std::string& reason) {
        services.autoSave.noteFailure(reason, failure != nullptr);
        InvokeSafeNoWarning(failure, reason);
    };
    services.autoSave.withdrawWarning();
    SaveGameData header;
    std::string body;
    try {
        const SaveData data = getCurrentGamePersistableData();
        services.hooks.fire(BWK::Saves::SAVING);
        header = data.ToSaveGameData().value();
        body = data.ToJSON(services);
    } catch (const std::exception& error) {
        logger.WarnDefault(std::string("Caught exception when trying to serialize save data. Exception: ") +
                           error.what());
        return fail(error.what());
    }
    writeSlot(slot, std::move(body), std::move(header), callback, fail, commit);
}

void GameManager::writeSlot(const std::string& slot, std::string body, SaveGameData header, Callback callback,
                            FailureCallback failure, bool commit) {
    header.slot = slot;
    // Continuing takes the latest save, which has to be this one.
    header.saveTime = SaveTime::nowAfter(GetGameToContinue().value_or(SaveGameData()).saveTime);
    DataStore& dataStore = services.dataStore;
    const auto onWritten = [=, this, &dataStore](SlotSaveOutcome outcome, const std::string& error) {
        if (outcome == SlotSaveOutcome::Failed)
            return InvokeSafeNoWarning(failure, error);
        services.autoSave.noteSaved();
        const bool reachedCloud = outcome != SlotSaveOutcome::SavedLocally;
        if (!reachedCloud)
            logger.WarnDefault(error);
        if (commit)
            dataStore.commit(callback, reachedCloud);
        else
            InvokeSafeNoWarning(callback);
    };
    dataStore.saveSlot(slot, std::move(body), header.ToJSON(), onWritten);
}

void GameManager::AutoSave(Callback callback) {
    Save(DataStore::SAVE_SLOT_AUTO, std::move(callback));
}

void GameManager::saveActualGame() {
    if (company && !company->slot.empty())
        Save(company->slot);
}

void GameManager::testSaveLoad(Callback callback) {
    AutoSave([this, callback] { ReloadGameUsingSlotId(DataStore::SAVE_SLOT_AUTO, callback, {}); });
}

SaveData GameManager::getCurrentGamePersistableData() {
    SaveData data;
    data.version = VERSION;
    if (!company)
        return data;

    data.slot = company->slot;
    data.company = company->save();
    data.flags = flags;
    data.state = state;
    data.uiSettings = uiSettings;

    data.gameTime = gameTime;
    data.playerPause = playerPause;
    data.isBankrupt = services.controller.isBankrupt();
    static_cast<WorkInProgress&>(data) = *this;

    for (const BaseMission* mission : services.missions.AllMissions())
        data.missionXP.push_back({mission->id, mission->percentage, mission->experience});
    data.featureXP = FeatureSerializer::save(BWKExtensions::filter(
        services.research.getAllItems(), [](const ResearchItemPtr& item) { return item->experience > 0; }));
    return data;
}

std::string GameManager::GetCurrentGamePersistableDataString() {
    return getCurrentGamePersistableData().ToJSON(services);
}

} // namespace bwk
