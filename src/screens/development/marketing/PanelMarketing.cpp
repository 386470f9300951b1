/*
 * Offers the marketing missions as a list and runs the one the player confirms. Choosing a row
 * only remembers the mission and enables the button; whether the company can pay is not checked
 * until the button is pressed.
 */
#include "screens/development/marketing/PanelMarketing.h"

#include "catalogue/missions/Missions.h"
#include "foundation/BWKExtensions.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {

using namespace BWKExtensions;

void PanelMarketing::OnEnter(const std::any& onEnterParams) {
    AbstractBWKSelectionPanel::OnEnter(onEnterParams);
    // Drops the choice of an earlier visit, which would otherwise still be there to confirm.
    select(nullptr);
    const GamePtr game = services.gameManager.CurrentGame();
    textSubtitle.setPlainText(format(localize("How do you want to market {0}?"), game ? game->title : ""));

    // The rows and the selection point into the mission list itself, so it must not be rebuilt
    // while the panel is in use.
    const auto actions =
        map(services.missions.MarketingMissions, [](const MarketingMission& action) { return &action; });
    selectionListMarketing.Populate(SelectionItemMarketing::LAYOUT, contentTransform, actions, itemFadeDelay,
                                    [this](SelectionItemMarketing& row) { select(row.Content()); });
}

void PanelMarketing::OnButtonConfirm() {
    // Cash equal to the cost is enough. Too little cash only shakes the button and keeps the
    // selection.
    if (!selectedMission || services.company().cash() < selectedMission->cost) {
        buttonConfirm.Shake();
        return;
    }
    buttonConfirm.LockInvokeUnlock([this] {
        services.missions.executePublishingMission(services.company(), *selectedMission);
        ChangeStateNoFade(GameStates::Main);
        services.telemetry.OnFtueMarketingCampaignStarted();
    });
}

void PanelMarketing::select(const MarketingMission* action) {
    selectedMission = action;
    buttonConfirm.SetIsInteractable(action != nullptr);
}

} // namespace bwk
