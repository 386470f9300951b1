/*
 * Blurs the office camera and switches the company, project and events displays together. All
 * access goes through the services passed in, and no state is kept here, so whoever hides the
 * displays must show them again.
 */
#include "screens/menus/OfficeBackdrop.h"

#include "office/VisualsManager.h"
#include "shell/GameController.h"
#include "shell/PanelRoles.h"
#include "shell/PresentationServices.h"

namespace bwk::OfficeBackdrop {
namespace {

void setStatusDisplaysVisible(PresentationServices& services, bool visible) {
    services.gameController.panelInRole<ICompanyHud>().panel().SetVisible(visible);
    services.gameController.panelInRole<IProjectHud>().panel().SetVisible(visible);
    services.gameController.panelInRole<IEventsHud>().panel().SetVisible(visible);
}

} // namespace

void setBlurred(PresentationServices& services, bool blurred) {
    services.visualsManager.gameCamera.SetIsBlurEnabled(blurred);
}

// The reference is used again after the wait, so the services must outlive this routine.
Routine hideStatusDisplays(PresentationServices& services) {
    setStatusDisplaysVisible(services, false);
    co_await endOfFrame();
    setStatusDisplaysVisible(services, false);
}

void showStatusDisplays(PresentationServices& services) {
    setStatusDisplaysVisible(services, true);
}

} // namespace bwk::OfficeBackdrop
