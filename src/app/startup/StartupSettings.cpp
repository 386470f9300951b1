#include "app/startup/StartupSettings.h"

#include "foundation/json/JsonAssets.h"

namespace bwk {

StartupSettings StartupSettings::Load() {
    return Json::readAsset<StartupSettings>("data/startup.json");
}

void StartupSettings::describe(JsonFields& fields) {
    fields("splashScreens", splashScreens);
    fields.required("sceneSet", sceneSet);
    fields.required("startupGameState", startupGameState);
}

void SplashScreenSettings::describe(JsonFields& fields) {
    fields.required("image", image);
    fields("fadeInDuration", fadeInDuration);
    fields("visibilityDuration", visibilityDuration);
    fields("fadeOutDuration", fadeOutDuration);
}

} // namespace bwk
