#pragma once

#include "app/GamePanels.h"
#include "app/Presentation.h"
#include "app/startup/StartupSettings.h"
#include "engine/system/FolderLock.h"
#include "engine/system/WriteBlock.h"

#include <optional>

namespace bwk {

/// The whole game, inside the engine's current `Application`.
class Brindlewick {
public:
    /// Opens a window and plays until it is closed. Answers the program's exit status.
    static int run();

    /// Builds every service. Nothing is read or shown until `start`.
    Brindlewick() = default;

    /// Loads the data and begins with the opening picture. Throws, naming the file, when a data file is unusable.
    /// While another copy of the game has the player's data, it only says so, and writes nothing.
    void start(const StartupSettings& settings);
    PresentationServices& services() { return presentation.services(); }

    /// Tests may replace some of these before the start.
    PanelCatalogue panels = gamePanels();

private:
    void buildStartScene(SceneObject& root, const StartupSettings& settings);

    std::optional<FolderLock> dataLock;
    std::optional<WriteBlock> noWriting;
    Presentation presentation;
};

} // namespace bwk
