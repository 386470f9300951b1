#include "persistence/records/SaveData.h"

#include "catalogue/research/ResearchItem.h"
#include "foundation/Logger.h"
#include "foundation/json/Json.h"
#include "market/contracts/ProjectContract.h"
#include "persistence/records/SaveConverters.h"
#include "persistence/records/SaveValidation.h"

namespace bwk {
namespace {

constexpr Logger logger{"bwk::SaveData"};

} // namespace

void SavedMission::describe(JsonFields& fields) {
    fields("id", id);
    fields("percentage", percentage);
    fields("xp", xp);
}

std::optional<SaveGameData> SaveData::ToSaveGameData(const std::string& creationTime) const {
    if (!company)
        return std::nullopt;
    SaveGameData header;
    header.slot = company->slot;
    header.companyName = company->name;
    header.cash = company->cash;
    header.fans = company->fans;
    header.currentWeek = company->currentWeek;
    header.level = company->currentLevel;
    header.pirateMode = company->flags.pirateMode;
    if (const std::optional<SaveTime> time = SaveTime::parse(creationTime))
        header.saveTime = *time;
    else if (!creationTime.empty())
        logger.ErrorDefault("The time of a save is not a date: " + creationTime);
    return header;
}

SaveData SaveData::FromJSON(const std::string& text, RulesServices& services) {
    auto data = Json::read<SaveData>(text, SaveConverters::forCatalogue(services));
    SaveValidation::check(data, services);
    return data;
}

std::shared_ptr<SaveData> SaveData::tryFromJSON(const std::string& text, RulesServices& services) {
    try {
        auto data = std::make_shared<SaveData>(FromJSON(text, services));
        return data->company ? data : nullptr;
    } catch (const JsonError&) {
        return nullptr;
    }
}

std::optional<SaveGameData> SaveData::headerOf(const std::string& text, const std::string& timeStamp,
                                               RulesServices& services) {
    const std::shared_ptr<SaveData> data = tryFromJSON(text, services);
    return data ? data->ToSaveGameData(timeStamp) : std::nullopt;
}

std::string SaveData::ToJSON(RulesServices& services) const {
    return Json::write(*this, SaveConverters::forCatalogue(services));
}

void SaveData::describe(JsonFields& fields) {
    fields("currentContract", currentContract);
    fields("currentEngineDev", currentEngineDev);
    fields("currentHwProject", currentHwProject);
    fields("currentResearches", currentResearches);
    fields("currentRnDProject", currentRnDProject);
    fields("flags", flags);
    fields("gameTime", gameTime);
    fields("oldTimeModifier", oldTimeModifier);
    fields("playerPause", playerPause);
    fields.nullWhenEmpty("slot", slot);
    fields("spawnedPoints", spawnedPoints);
    fields("state", state);
    fields("systemPause", systemPause);
    fields("timeModifier", timeModifier);
    fields("uiSettings", uiSettings);
    fields("version", version);
    fields("missionXP", missionXP);
    fields("currentFeature", currentFeature);
    fields("company", company);
    fields("featureXP", featureXP);
    auto plannedSteps = CompanyFeatureSerializer::save(plannedFeatures);
    fields("plannedFeatures", plannedSteps);
    if (fields.reading())
        plannedFeatures = CompanyFeatureSerializer::load(plannedSteps);
    fields("appPlatform", appPlatform);
    fields.whenSet("isBankrupt", isBankrupt);
}

} // namespace bwk
