#pragma once

#include "app/startup/StartupSplashScreen.h"
#include "framework/scenes/MultiSceneController.h"

namespace bwk {

/// How the game starts: the opening pictures, the scenes to load and the first screen.
struct StartupSettings {
    std::vector<SplashScreenSettings> splashScreens;
    MultiSceneSetupData sceneSet;
    std::string startupGameState;

    /// Reads `assets/data/startup.json`. Throws an error that names the file and the key.
    static StartupSettings Load();
    void describe(JsonFields& fields);
};

} // namespace bwk
