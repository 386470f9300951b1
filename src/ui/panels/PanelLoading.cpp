/*
 * Shows the overlay at once, but hides it through a delayed routine that a new show can stop.
 */
#include "ui/panels/PanelLoading.h"

#include "simulation/GameManager.h"

namespace bwk {

void PanelLoading::SetVisible(bool visible) {
    if (visible) {
        pendingHide.stop();
        return AbstractBWKPanel::SetVisible(true);
    }
    services.gameManager.SetStaffHighlighting(false);
    // A repeated hide must not restart the wait.
    if (!pendingHide.isRunning())
        pendingHide = schedule(callAfter(waitFrames(2), [this] { AbstractBWKPanel::SetVisible(false); }));
}

} // namespace bwk
