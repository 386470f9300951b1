#include "ui/panels/PanelLoading.h"

#include "simulation/GameManager.h"

namespace bwk {

void PanelLoading::SetVisible(bool visible) {
    pendingHide.stop();
    if (visible)
        return AbstractBWKPanel::SetVisible(true);
    services.gameManager.SetStaffHighlighting(false);
    pendingHide = schedule(callAfter(waitFrames(2), [this] { AbstractBWKPanel::SetVisible(false); }));
}

} // namespace bwk
