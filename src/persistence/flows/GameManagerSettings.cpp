#include "persistence/DataStore.h"
#include "platform/VelmoraSdkMediator.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameController.h"

namespace bwk {
namespace {

constexpr const char* HINTS_ENABLED_STR = "hintsEnabled";
constexpr const char* SETTINGS_KEY_RECORDING_TOOLS = "recordingToolsEnabled";
constexpr const char* LANGUAGE_KEY = "language";

/// A switch starts out on, and is stored the first time it is read.
bool isBoolSettingEnabled(DataStore& dataStore, const std::string& key) {
    if (dataStore.GetValue(key).empty())
        dataStore.setValue(key, true);
    return dataStore.getValueAsBool(key);
}

} // namespace

bool GameManager::areHintsEnabled() {
    return isBoolSettingEnabled(services.dataStore, HINTS_ENABLED_STR);
}

void GameManager::setHintsEnabled(bool enabled) {
    services.dataStore.setValue(HINTS_ENABLED_STR, enabled);
}

bool GameManager::areRecordingToolsEnabled() {
    return isBoolSettingEnabled(services.dataStore, SETTINGS_KEY_RECORDING_TOOLS);
}

void GameManager::setRecordingToolsEnabled(bool enabled) {
    services.dataStore.setValue(SETTINGS_KEY_RECORDING_TOOLS, enabled);
}

std::string GameManager::getPreferredLanguage() {
    if (preferredLanguage.empty())
        preferredLanguage = services.dataStore.GetValue(LANGUAGE_KEY);
    if (preferredLanguage.empty())
        setPreferredLanguage(services.sdkMediator.CurrentUserLocale().value_or(services.controller.deviceLanguage()));
    return preferredLanguage;
}

void GameManager::setPreferredLanguage(const std::string& languageCode) {
    preferredLanguage = languageCode;
    services.dataStore.SetValue(LANGUAGE_KEY, languageCode);
    SaveSettings();
}

void GameManager::SaveSettings() {
    services.dataStore.saveSettings();
}

} // namespace bwk
