#include "persistence/DataStore.h"

#include "engine/system/Files.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "foundation/json/Json.h"
#include "platform/VelmoraSdkMediator.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameController.h"

#include <fmt/format.h>

#include <charconv>
#include <cmath>

namespace bwk {
namespace {

using CommonExtensions::InvokeSafeNoWarning;

constexpr Logger logger{"bwk::DataStore"};

constexpr const char* TRUE_TEXT = "True";
constexpr const char* FALSE_TEXT = "False";

} // namespace

void DataStore::reportError(const std::string& message) const {
    logger.ErrorDefault(message);
    services.controller.LogInMemoryConsole(message);
}

/// A text that cannot be read counts as absent, so that one damaged file does not keep the game from starting.
template <class Record>
Record DataStore::readOrStartAfresh(const std::string& text, const std::string& what) const {
    try {
        return text.empty() ? Record() : Json::read<Record>(text);
    } catch (const JsonError& error) {
        reportError("Could not read " + what + ". " + error.what());
        return Record();
    }
}

void DataStore::Initialize() {
    followPlayer();
}

/// Another player has other keys, and must not inherit what was read for the previous one.
void DataStore::followPlayer() {
    const std::string signedIn = services.sdkMediator.CurrentUserId();
    if (playerId == signedIn)
        return;
    playerId = signedIn;
    cloudDictionary.reset();
    isDirty = false;
    readGeneral();
    InitSettings(true);
}

void DataStore::readGeneral() {
    const std::string text = TryGetValueFromLocalCache(GENERAL_SLOT_NAME);
    generalDictionary = readOrStartAfresh<SaveDataGeneral>(text, "the general dictionary");
    if (!DataStoreLocal::HasSave(GetProperSlotId(GENERAL_SLOT_NAME)))
        writeGeneral();
}

void DataStore::writeGeneral() {
    SaveToLocal(GENERAL_SLOT_NAME, Json::write(generalDictionary));
}

const SaveDataGeneral& DataStore::general() {
    followPlayer();
    return generalDictionary;
}

std::string DataStore::GetProperSlotId(const std::string& id) const {
    const std::string player = services.sdkMediator.CurrentUserId();
    return id.find(player) == std::string::npos ? id + player : id;
}

std::string DataStore::GetProperSlotIdWithPrefix(const std::string& id) const {
    const std::string key = GetProperSlotId(id);
    return key.find(SLOT_STR) == std::string::npos ? SLOT_STR + key : key;
}

std::string DataStore::snapshotId(const std::string& slot, int level) {
    return slot + "L" + std::to_string(level);
}

std::string DataStore::bareSlotId(const std::string& key) const {
    const std::string player = services.sdkMediator.CurrentUserId();
    std::string_view id = key;
    if (id.starts_with(SLOT_STR))
        id.remove_prefix(std::string_view(SLOT_STR).size());
    if (id.ends_with(player))
        id.remove_suffix(player.size());
    return std::string(id);
}

std::string DataStore::GetValue(const std::string& key) {
    return GetValueAndSource(key).second;
}

std::pair<EDataSource, std::string> DataStore::GetValueAndSource(const std::string& key) {
    if (std::string value = GetCloudValue(key); !value.empty())
        return {EDataSource::Cloud, std::move(value)};
    if (std::string value = GetGlobalValue(key); !value.empty())
        return {EDataSource::Global, std::move(value)};
    return {EDataSource::Local, TryGetValueFromLocalCache(key)};
}

bool DataStore::getValueAsBool(const std::string& key) {
    return GetValue(key) == TRUE_TEXT;
}

float DataStore::getValueAsFloat(const std::string& key, float fallback) {
    const std::string text = GetValue(key);
    float number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc{} && end == text.data() + text.size() && std::isfinite(number) ? number : fallback;
}

std::string DataStore::GetGlobalValue(const std::string& key) {
    return general().valueOf(GetProperSlotId(key));
}

std::string DataStore::TryGetValueFromLocalCache(const std::string& key) const {
    try {
        return localStore.TryGetValueFromLocalCache(GetProperSlotId(key));
    } catch (const FileError& error) {
        reportError(error.what());
        return {};
    }
}

SaveTime DataStore::GetKeyLastSaveDate(const std::string& key) const {
    return DataStoreLocal::GetKeyLastSaveDate(GetProperSlotId(key));
}

void DataStore::SetValue(const std::string& key, const std::string& value, bool updateCloudCopy) {
    followPlayer();
    const std::string properKey = GetProperSlotId(key);
    generalDictionary.change(properKey, value);
    if (cloudDictionary && updateCloudCopy)
        cloudDictionary->change(properKey, value);
    isDirty = true;
    SaveToLocal(properKey, value);
}

void DataStore::setValue(const std::string& key, int value) {
    SetValue(key, std::to_string(value));
}

void DataStore::setValue(const std::string& key, float value) {
    SetValue(key, fmt::format("{}", value));
}

void DataStore::setValue(const std::string& key, bool value) {
    SetValue(key, value ? TRUE_TEXT : FALSE_TEXT);
}

void DataStore::SaveToLocal(const std::string& key, const std::string& text) {
    try {
        localStore.setValue(GetProperSlotId(key), text);
    } catch (const FileError& error) {
        reportError(std::string("Save failed. Exception: ") + error.what());
    }
}

void DataStore::commit(Callback callback, bool toCloud) {
    followPlayer();
    if (isDirty)
        writeGeneral();
    if (!isDirty || !toCloud)
        return InvokeSafeNoWarning(callback);

    SaveToCloud(GENERAL_SLOT_NAME, Json::write(generalDictionary),
                [this, callback, committed = generalDictionary.version](const auto& error, const BlobConflict*) {
                    if (!error && generalDictionary.version == committed)
                        isDirty = false;
                    InvokeSafeNoWarning(callback);
                });
}

void DataStore::InitSettings(bool force) {
    if (settingsLoaded && !force)
        return;
    settings = readOrStartAfresh<SettingsType>(GetValue(SettingsStr()), "the settings");
    settingsLoaded = true;
}

void DataStore::saveSettings() {
    followPlayer();
    SetValue(SettingsStr(), Json::write(settings));
}

TutorialSettings& DataStore::getTutorialSettings() {
    followPlayer();
    return settings.tutorialSettings ? *settings.tutorialSettings : settings.tutorialSettings.emplace();
}

AchievementsType& DataStore::GetStoredAchievements() {
    followPlayer();
    return settings.achievements ? *settings.achievements : settings.achievements.emplace();
}

void DataStore::setScore(const std::string& id, const std::string& companyName, double score) {
    followPlayer();
    auto& scores = settings.highScore;
    const auto stored = std::ranges::find_if(scores, [&id](const auto& entry) { return entry.first == id; });
    if (stored == scores.end())
        scores.emplace_back(id, HighscoreData{companyName, score});
    else if (score >= stored->second.score)
        stored->second = {companyName, score};
    else
        return;
    saveSettings();
}

std::vector<HighscoreData> DataStore::getHighScoreList() const {
    std::vector<HighscoreData> list;
    for (const auto& [id, entry] : settings.highScore)
        list.push_back(entry);
    return list;
}

} // namespace bwk
