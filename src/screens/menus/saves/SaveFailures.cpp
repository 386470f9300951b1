/*
 * Reports a failed load or save in the notification dialog. Both public functions only put
 * together a title, a text and the callback for OK, and leave it to explain to lift the overlay
 * and show them.
 */
#include "screens/menus/saves/SaveFailures.h"

#include "foundation/BWKExtensions.h"
#include "persistence/AutoSaveService.h"
#include "shell/GameController.h"
#include "shell/PanelRoles.h"
#include "shell/PresentationServices.h"
#include "ui/UI.h"

namespace bwk::SaveFailures {
namespace {

using BWKExtensions::localize;

void explain(PresentationServices& services, SimpleMessage message) {
    services.ui.fadeOutTransitionOverlay();
    services.gameController.panelInRole<INotificationDialog>().ShowNotification(std::move(message));
}

} // namespace

void explainFailedLoad(PresentationServices& services, const std::string& reason, std::function<void()> onOk) {
    explain(services,
            {.title = localize("The game could not be loaded"), .text = localize(reason), .onOk = std::move(onOk)});
}

// The reason is not shown as it stands, as it is after a failed load: AutoSaveService turns it
// into the text.
void explainFailedSave(PresentationServices& services, const std::string& reason, std::function<void()> onOk) {
    explain(services, {.title = localize("The game could not be saved"),
                       .text = AutoSaveService::adviceOnFailure(reason),
                       .onOk = std::move(onOk)});
}

} // namespace bwk::SaveFailures
