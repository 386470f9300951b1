#include "app/startup/StartupSplashScreen.h"

#include "engine/core/Engine.h"

#include <algorithm>

namespace bwk {

StartupSplashScreen::StartupSplashScreen(std::vector<SplashScreenSettings> splashScreens,
                                         std::function<void()> startGame)
    : splashScreens(std::move(splashScreens)), StartGame(std::move(startGame)) {
    foregroundImage.object().setOpacity(0);
}

Routine StartupSplashScreen::Show() {
    for (const SplashScreenSettings& splash : splashScreens) {
        foregroundImage.setSource(splash.image);
        co_await fade(0, 1, splash.fadeInDuration);
        co_await waitScaled(splash.visibilityDuration);
        co_await fade(1, 0, splash.fadeOutDuration);
    }
    StartGame();
}

Routine StartupSplashScreen::fade(float from, float to, float duration) {
    for (float elapsed = 0; elapsed <= duration;) {
        elapsed += Engine::current().deltaTime();
        const float progress = duration > 0 ? std::min(elapsed / duration, 1.0f) : 1;
        foregroundImage.object().setOpacity(std::lerp(from, to, progress));
        co_await nextFrame();
    }
}

} // namespace bwk
