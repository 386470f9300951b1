#pragma once

#include "shell/PanelRoles.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

/// Covers everything, and swallows all taps, while a game loads or the company moves.
class PanelLoading : public AbstractBWKPanel, public ILoadingOverlay {
public:
    /// Hiding takes two frames, so that what lies beneath is ready; showing it again meanwhile calls that off.
    void SetVisible(bool visible) override;

private:
    RoutineHandle pendingHide;
};

} // namespace bwk
