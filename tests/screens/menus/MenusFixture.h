#pragma once

#include "persistence/DataStore.h"
#include "platform/VelmoraSdkMediator.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "support/GameApplication.h"
#include "support/UnreliablePlatform.h"
#include "support/player/Menus.h"
#include "support/player/Messages.h"

#include <gmock/gmock.h>

namespace bwk {

/// The real game on a platform that a test can make misbehave. It can be closed and started again.
class MenusFixture : public testing::Test {
protected:
    /// Builds the game, so that the test can set the platform's mood before `app().start()`.
    void prepare() {
        if (application)
            application->quit();
        application.emplace(GameApplication::Start::Later);
        auto sdk = std::make_unique<UnreliablePlatform>();
        platform = sdk.get();
        services().sdkMediator.useSdk(std::move(sdk));
    }

    void launch() {
        prepare();
        app().start();
        Player::awaitTitle(app());
    }

    /// In the office of a company that has slot 1, with nothing left to read.
    void launchIntoOffice() {
        launch();
        Player::startFirstCompany(app());
        app().advance(2);
        Player::readMessages(app());
    }

    void press(std::string_view control) {
        app().tap(control);
        app().advance(0.5);
    }

    void openMenu() { Player::openMainMenu(app()); }
    bool isGreyedOut(std::string_view button) { return app().find(button).get<bool>("inactive"); }

    /// At both sizes.
    void screenshot(const std::string& name) {
        app().advance(0.5);
        app().screenshot(name);
        app().canvas().resizeWindow(TestApplication::LARGE_WINDOW);
        app().frame();
        app().screenshot(name + "_large");
        app().canvas().resizeWindow(TestApplication::SMALL_WINDOW);
        app().frame();
    }

    void saveTo(const std::string& slot) {
        services().gameManager.Save(slot);
        app().advance(1);
    }

    /// Four more companies join the one in slot 1, and the last of them goes on.
    void fillEverySlot() {
        const char* names[] = {"Wandering Moth Works", "Pixel & Pine", "Nightjar Interactive", "Big Red Button"};
        for (int other = 0; other < 4; ++other) {
            company().uid = Company::getGUID();
            company().name = names[other];
            company().slot = std::to_string(other + 2);
            company().setCash(other == 1 ? -48'200 : 1'250'000.0 * (other + 1));
            company().setFans(4'300 * (other + 1));
            company().flags.pirateMode = other == 1;
            saveTo(company().slot);
            Player::readMessages(app());
        }
    }

    std::string bodyKey(const std::string& slot) { return services().dataStore.GetProperSlotIdWithPrefix(slot); }
    GameApplication& app() { return application.value(); }
    PresentationServices& services() { return app().services; }
    Company& company() { return services().company(); }

    UnreliablePlatform* platform = nullptr;

private:
    std::optional<GameApplication> application;
};

} // namespace bwk
