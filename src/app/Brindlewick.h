#pragma once

#include "app/GamePanels.h"
#include "app/Presentation.h"
#include "app/startup/StartupSettings.h"

namespace bwk {

/// The whole game, inside the engine's current `Application`.
class Brindlewick {
public:
    /// Opens a window and plays until it is closed. Answers the program's exit status.
    static int run();

    /// Builds every service. Nothing is read or shown until `start`.
    Brindlewick() = default;

    /// Loads the data and begins with the opening picture. Throws, naming the file, when a data file is unusable.
    void start(const StartupSettings& settings);
    PresentationServices& services() { return presentation.services(); }

    /// Tests may replace some of these before the start.
    PanelCatalogue panels = gamePanels();

private:
    void buildStartScene(SceneObject& root, const StartupSettings& settings);

    Presentation presentation;
};

} // namespace bwk
