#include "screens/menus/OfficeBackdrop.h"

#include "framework/panels/AbstractUIPanel.h"
#include "office/VisualsManager.h"
#include "shell/GameController.h"
#include "shell/PresentationServices.h"

namespace bwk::OfficeBackdrop {
namespace {

void setStatusDisplaysVisible(PresentationServices& services, bool visible) {
    for (const char* className : {"PanelStats", "PanelGameStats", "PanelGameEvents"})
        services.gameController.requirePanel(className).SetVisible(visible);
}

} // namespace

void setBlurred(PresentationServices& services, bool blurred) {
    services.visualsManager.gameCamera.SetIsBlurEnabled(blurred);
}

Routine hideStatusDisplays(PresentationServices& services) {
    setStatusDisplaysVisible(services, false);
    co_await endOfFrame();
    setStatusDisplaysVisible(services, false);
}

void showStatusDisplays(PresentationServices& services) {
    setStatusDisplaysVisible(services, true);
}

} // namespace bwk::OfficeBackdrop
