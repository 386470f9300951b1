#pragma once

#include "engine/canvas/widgets/Picture.h"

namespace bwk {

class JsonFields;

/// One opening picture, and its seconds on the screen.
struct SplashScreenSettings {
    std::string image;
    float fadeInDuration = 0;
    float visibilityDuration = 0;
    float fadeOutDuration = 0;

    void describe(JsonFields& fields);
};

/// Fades the opening pictures in and out, one after another, and then starts the game.
class StartupSplashScreen : public Component {
public:
    StartupSplashScreen(std::vector<SplashScreenSettings> splashScreens, std::function<void()> startGame);

    void start() override { startRoutine(Show()); }

private:
    Routine Show();
    Routine fade(float from, float to, float duration);

    std::vector<SplashScreenSettings> splashScreens;
    std::function<void()> StartGame;
    Picture& foregroundImage = attach<Picture>("foregroundImage");
};

} // namespace bwk
