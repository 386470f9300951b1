#include "ui/panels/AbstractBWKSelectionPanel.h"

#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "ui/UI.h"

namespace bwk {

void AbstractBWKSelectionPanel::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    buttonConfirm.SetCallback([this] { OnButtonConfirm(); });
}

void AbstractBWKSelectionPanel::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    enterParams = paramsAs<UIModalEnterParams>(onEnterParams);
    services.ui.offsetStatsBar(true);
}

void AbstractBWKSelectionPanel::OnLeave() {
    AbstractBWKPanel::OnLeave();
    const UIModalEnterParams closed = std::exchange(enterParams, std::nullopt).value_or(UIModalEnterParams());
    services.ui.removeDueNotification(closed.notification);
    // A change of player drops the company while the screen is open, and with it whatever was to follow.
    if (closed.callback && services.gameManager.company)
        closed.callback();
}

void AbstractBWKSelectionPanel::OnButtonClose() {
    ChangeStateNoFade(GameStates::Main);
}

} // namespace bwk
