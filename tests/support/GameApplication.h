#pragma once

#include "app/Brindlewick.h"
#include "shell/PresentationServices.h"
#include "support/TestApplication.h"

namespace bwk {

/// The whole real game, offscreen and on a stepped clock. One exists at a time; a test may start one after another,
/// and each finds the data folder as the one before left it.
class GameApplication : public TestApplication {
public:
    enum class Start {
        /// Skips the opening picture, and runs until the first screen is up.
        Now,
        /// Only builds the services, so that the test can change the platform or replace a panel before `start`.
        Later,
    };

    explicit GameApplication(Start when = Start::Now, Vec2 windowSize = SMALL_WINDOW, float dpi = 96);

    void start();
    /// Lets the title screen ready the data store, the sound and the game's clock.
    void activate();
    /// Founds a company past the welcome screens, with no tutorials, and enters the main screen.
    Company& foundCompany();
    /// Closes the window, and lets the last save finish.
    void quit();

    // Screens, by the names of `GameStates`.
    std::string screen() const;
    /// Changes to a screen directly.
    void open(const std::string& stateName, std::any onEnterParams = {});
    [[nodiscard]] bool advanceToScreen(std::string_view stateName, double limitSeconds = 30);

    /// Throws when the game has no such panel.
    template <class Panel>
    Panel& panel() const {
        if (Panel* found = scene().find<Panel>())
            return *found;
        throw SceneError("There is no " + className(typeid(Panel)));
    }

    Brindlewick game;
    PresentationServices& services = game.services();
};

} // namespace bwk
