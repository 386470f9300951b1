#pragma once

#include "shell/GameController.h"
#include "support/GameApplication.h"

#include <gmock/gmock.h>

namespace bwk::blank {

/// An empty title screen, which leaves it to the test when the game is activated.
struct PanelSplashScreen : AbstractUIPanel {};

/// The whole game behind that title screen. A test may change the platform or the settings before it calls `start`.
class ShellFixture : public testing::Test {
protected:
    ShellFixture() { app.game.panels.replace<PanelSplashScreen>("app/PanelRoot"); }

    /// Goes as far as the title screen does, but leaves the game's clock standing.
    void startAndActivate() {
        app.start();
        bool isReady = false;
        controller.OnAppActivated([&isReady] { isReady = true; });
        ASSERT_TRUE(app.advanceUntil([&isReady] { return isReady; }));
    }

    GameApplication app{GameApplication::Start::Later};
    PresentationServices& services = app.services;
    GameController& controller = services.gameController;
};

} // namespace bwk::blank
