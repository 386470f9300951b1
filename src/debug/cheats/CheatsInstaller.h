#pragma once

#include "engine/scene/Component.h"

namespace bwk {

class CheatScreenView;
class CheatService;
class SystemInitializationCompleteSignal;

struct CheatSettings {
    /// Without it, the installer goes once it has built the menu.
    bool EnableCheats = false;
};

/// Puts the cheat menu together, under its own object's parent.
class CheatsInstaller : public Component {
public:
    explicit CheatsInstaller(CheatSettings settings = {}, SystemInitializationCompleteSignal* signal = nullptr)
        : cheatSettings(settings), signal(signal) {}

    /// What the game calls as it starts. Players get no cheats, so the installer only removes itself.
    void InstallBindings() { object().destroy(); }
    /// Builds the menu. The signal is raised once the menu is out of the way.
    void InitView();

    // The pages without a context, once the menu is built.
    void RegisterCheats();
    void UnregisterCheats();

private:
    void announceInitialization();
    Routine WaitForTheInitialization();

    CheatSettings cheatSettings;
    SystemInitializationCompleteSignal* signal;
    CheatService* registry = nullptr;
    CheatScreenView* MainCheatView = nullptr;
};

} // namespace bwk
