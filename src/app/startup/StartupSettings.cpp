#include "app/startup/StartupSettings.h"

#include "engine/system/Assets.h"
#include "foundation/json/Json.h"

namespace bwk {

StartupSettings StartupSettings::Load() {
    const std::string asset = "data/startup.json";
    try {
        return Json::read<StartupSettings>(Assets::read(asset));
    } catch (const JsonError& error) {
        throw JsonError(asset + ": " + error.what());
    }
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
