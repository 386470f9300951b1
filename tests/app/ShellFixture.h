#pragma once

#include "app/GameController.h"
#include "app/PanelRoles.h"
#include "support/GameApplication.h"

#include <gmock/gmock.h>

namespace bwk::blank {

// Empty panels under the names of the real ones, so that the shell is tested without any screen's own behaviour.
struct PanelSplashScreen : AbstractUIPanel {};
struct PanelGameStats : AbstractUIPanel {};
struct PanelTutorial : AbstractUIPanel {};
struct PanelLoading : AbstractUIPanel {};

struct PanelStats : AbstractUIPanel, IStatsBar {
    void SetIsOffsetForCloseButton(bool value) override { isOffset = value; }
    bool isOffset = false;
};

struct PanelNotifications : AbstractUIPanel, IMessageBox {
    bool IsNotificationVisible() const override { return isOpen; }
    bool isOpen = false;
};

/// The real services around those panels. A test may change the platform or the settings before it calls `start`.
class ShellFixture : public testing::Test {
protected:
    ShellFixture() {
        app.game.panels.clear();
        add<PanelSplashScreen, PanelGameStats, PanelTutorial, PanelLoading, PanelStats, PanelNotifications>();
    }

    /// Goes as far as the title screen does, but leaves the game's clock standing.
    void startAndActivate() {
        app.start();
        bool isReady = false;
        controller.OnAppActivated([&isReady] { isReady = true; });
        ASSERT_TRUE(app.advanceUntil([&isReady] { return isReady; }));
    }

    GameApplication app{GameApplication::Start::Later, GameApplication::SMALL_WINDOW, 96,
                        GameApplication::Ports::StandIns};
    PresentationServices& services = app.services;
    GameController& controller = services.gameController;

private:
    template <class... Panels>
    void add() {
        (app.game.panels.add<Panels>("app/PanelRoot"), ...);
    }
};

} // namespace bwk::blank
