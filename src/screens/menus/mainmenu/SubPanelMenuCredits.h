#pragma once

#include "ui/layout/AutoScrollVertical.h"
#include "ui/pages/AbstractSubPanel.h"

namespace bwk {

/// Rolls the credits, which its layout holds.
class SubPanelMenuCredits : public AbstractSubPanel {
private:
    void OnEnter() override { autoScrollVertical.ResetPositionToStart(); }

    AutoScrollVertical& autoScrollVertical = attach<AutoScrollVertical>("credits");
};

} // namespace bwk
