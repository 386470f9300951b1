#pragma once

#include "events/Notification.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "support/GameApplication.h"
#include "ui/UI.h"

#include <gmock/gmock.h>

namespace bwk {

/// The whole game, in which a test may put screens of its own in the place of real ones before `start`.
class InterfaceFixture : public testing::Test {
protected:
    template <class Panel>
    void replace(std::string_view testLayout) {
        app.game.panels.replace<Panel>(TestApplication::testLayout(testLayout));
    }

    /// Ends on the main screen, with a new company and nothing due.
    void start() {
        app.start();
        app.foundCompany();
        due().clear();
    }

    NotificationList& due() { return services.company().activeNotifications; }
    NotificationPtr makeDue(std::string header, std::string text = {}) {
        return due().emplace_back(std::make_shared<Notification>(std::move(header), std::move(text)));
    }
    /// Shows what is due, and counts in `chainsEnded` how often its callback runs.
    void showDue() {
        ui.showNotifications([this] { ++chainsEnded; });
    }
    bool isPaused() const { return manager.isGamePaused(); }

    /// At both reference sizes.
    void screenshot(const std::string& name) {
        app.advance(0.5);
        app.screenshot(name);
        app.canvas().resizeWindow(TestApplication::LARGE_WINDOW);
        app.frames(2);
        app.screenshot(name + "_large");
        app.canvas().resizeWindow(TestApplication::SMALL_WINDOW);
        app.frames(2);
    }

    GameApplication app{GameApplication::Start::Later};
    PresentationServices& services = app.services;
    GameManager& manager = services.gameManager;
    UI& ui = services.ui;
    int chainsEnded = 0;
};

} // namespace bwk
