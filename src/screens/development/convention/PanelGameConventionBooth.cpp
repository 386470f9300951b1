/*
 * Lets the player hire a booth for the convention. Entering drops any earlier booking, and only
 * confirming writes a new one, so leaving without a choice leaves no booth booked. The booking is
 * the booth's stand factor, stored in the company.
 */
#include "screens/development/convention/PanelGameConventionBooth.h"

#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"

namespace bwk {

void PanelGameConventionBooth::OnEnter(const std::any& onEnterParams) {
    AbstractBWKSelectionPanel::OnEnter(onEnterParams);
    Company& company = services.company();
    company.conferenceStandFactor.reset();
    buttonConfirm.SetIsInteractable(false);
    // The booth without a description is the company's own convention, which is not for hire.
    const auto forHire =
        BWKExtensions::filter(company.booths, [](const Booth& booth) { return !booth.description.empty(); });
    selectionListGameBooths.Populate(SelectionItemGameBooth::LAYOUT, contentTransform, forHire, itemFadeDelay,
                                     [this](SelectionItemGameBooth&) { buttonConfirm.SetIsInteractable(true); });
}

void PanelGameConventionBooth::OnButtonConfirm() {
    SelectionItemGameBooth* row = selectionListGameBooths.SelectedItem();
    // Selecting any row enables the button, so whether that row may be taken is tested here.
    if (!row || !row->IsSelectable())
        return buttonConfirm.Shake();
    // The booth is captured as a copy, so the action does not depend on the row.
    buttonConfirm.LockInvokeUnlock([this, booth = row->Content()] {
        services.company().conferenceStandFactor = booth.standFactor;
        services.company().adjustCash(-static_cast<double>(booth.cost), booth.name);
        ChangeStateNoFade(GameStates::Main);
    });
}

void PanelGameConventionBooth::OnInitializeLocalization() {
    AbstractBWKSelectionPanel::OnInitializeLocalization();
    // The booth texts belong to the company, so they are skipped while there is none.
    if (services.gameManager.company)
        services.company().LocalizeBoothTexts();
}

} // namespace bwk
