/*
 * Answers each question afresh from the data store's settings and keeps no copy, while the setters
 * change those settings first and save afterwards, so that the save finds the new value.
 */
#include "config/SettingsGameplay.h"

#include "foundation/Logger.h"
#include "persistence/DataStore.h"
#include "simulation/GameFlags.h"
#include "simulation/RulesServices.h"

namespace bwk {
namespace {

constexpr Logger logger{"bwk::SettingsGameplay"};

constexpr char PERFORMANCE_MODE[] = "performance";

} // namespace

std::optional<std::string> SettingsGameplay::getAnimationMode() const {
    return services.dataStore.settings.animationMode;
}

bool SettingsGameplay::isFrameSkipEnabled() const {
    // An unset mode equals no text, so without the game flag it leaves frame skipping off.
    return services.gameFlags.SKIP_FRAME || getAnimationMode() == PERFORMANCE_MODE;
}

std::optional<std::string> SettingsGameplay::getTutorialMode() const {
    return services.dataStore.settings.tutorialMode;
}

bool SettingsGameplay::isTutorialOff() const {
    return getTutorialMode() == tutorialModeDisabled;
}

bool SettingsGameplay::alwaysShowTutorials() const {
    return getTutorialMode() == tutorialModeEnabled;
}

void SettingsGameplay::setTutorialMode(int index) {
    // The order must match the captions in `tutorialModes`: index 1 is "Show all tutorials" and
    // stores "always".
    static constexpr std::array modes{tutorialModeOnlyNew, tutorialModeEnabled, tutorialModeDisabled};
    // Only 0 to 2 pass; any other index leaves the stored mode as it was and saves nothing.
    if (index < 0 || index >= std::ssize(modes)) {
        logger.ErrorServices("Unknown tutorial mode :" + std::to_string(index));
        return;
    }
    services.dataStore.settings.tutorialMode = modes[static_cast<std::size_t>(index)];
    services.dataStore.saveSettings();
}

void SettingsGameplay::setAppRatingEnabled(bool value) {
    services.dataStore.settings.isAppRatingEnabled = value;
    services.dataStore.saveSettings();
}

} // namespace bwk
