/*
 * Builds the cheat menu, fills it with pages and raises the start signal. `InitView` needs a
 * parent object, and it creates the register on the view's own object before any page is
 * registered. From there one of two paths leads to the signal: a menu opened at the start gives it
 * when hidden, a hidden one after the next frame.
 */
#include "debug/cheats/CheatsInstaller.h"

#include "debug/cheats/CheatService.h"
#include "debug/cheats/pages/GameCheatPages.h"
#include "debug/cheats/views/CheatScreenView.h"
#include "framework/signals/Signals.h"

namespace bwk {

void CheatsInstaller::InitView() {
    SceneObject& parent = *object().parent();
    CheatViewBuilder& builder = CheatViewBuilder::create(parent);
    MainCheatView = builder.BuildView<CheatScreenView>(parent, {}, builder);
    // Without a view there is no register either, so no pages are shown and no signal is raised.
    if (!MainCheatView)
        return;
    registry =
        &MainCheatView->object().add<CheatService>([&services = service<PresentationServices>()](CheatService& cheats) {
            return gameCheatPages(services, cheats);
        });
    MainCheatView->DisplayQuickAccess(registry->QuickAccessRegister);
    RegisterCheats();

    if (registry->ShowOnStart()) {
        MainCheatView->Show();
        listen(MainCheatView->OnShow, [this](bool show) {
            if (!show)
                announceInitialization();
        });
    } else {
        MainCheatView->HideView();
        startRoutine(WaitForTheInitialization());
    }
}

void CheatsInstaller::RegisterCheats() {
    MainCheatView->DisplayCheats(registry->RegisterCheats(std::nullopt));
}

void CheatsInstaller::UnregisterCheats() {
    MainCheatView->HideCheats(registry->UnregisterCheats(std::nullopt));
}

void CheatsInstaller::announceInitialization() {
    if (signal)
        signal->Dispatch();
}

Routine CheatsInstaller::WaitForTheInitialization() {
    co_await nextFrame();
    // The signal goes out before the object that runs this routine may be destroyed.
    announceInitialization();
    if (!cheatSettings.EnableCheats)
        object().destroy();
}

} // namespace bwk
