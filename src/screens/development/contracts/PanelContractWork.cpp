/*
 * Shows the offers of one contract type and starts the one the player confirms. The type comes
 * from the UI settings and decides the header, the kind of row and which of the two list
 * controllers is filled. Each entry rebuilds the list and drops the old selection, and select() is
 * the one place that sets the chosen offer and the state of the confirm button together.
 */
#include "screens/development/contracts/PanelContractWork.h"

#include "foundation/BWKExtensions.h"
#include "market/contracts/GenericProjectContracts.h"
#include "market/contracts/ProjectContract.h"
#include "market/contracts/ProjectContracts.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"

namespace bwk {

void PanelContractWork::OnEnter(const std::any& onEnterParams) {
    AbstractBWKSelectionPanel::OnEnter(onEnterParams);
    const auto offers =
        BWKExtensions::map(services.projectContracts.getAvailable(services.company(), contractType()),
                           [](const ProjectContract& offer) { return std::make_shared<ProjectContract>(offer); });
    listOffers(offers);
    goNoContracts.setActive(offers.empty());
    buttonConfirm.setActive(!offers.empty());
    // Clears the choice from an earlier visit, which also disables the button until a row is
    // selected.
    select(nullptr);
    // The header depends on the contract type, which may differ from one visit to the next.
    OnInitializeLocalization();
}

void PanelContractWork::OnButtonConfirm() {
    if (!buttonConfirm.IsInteractable())
        return buttonConfirm.Shake();
    buttonConfirm.LockInvokeUnlock([this] {
        // The offer is copied into the delayed call and the manager held by reference, so the call
        // needs nothing from this panel a frame later. The dereference is valid because the button
        // is enabled only with an offer selected.
        ChangeStateNoFade(GameStates::Main);
        // A deal opens the concept screen, which it can do only once this one has closed.
        services.gameController.InvokeDelayedByOneFrame(
            [&manager = services.gameManager, offer = *selectedContract] { manager.startContract(offer); });
    });
}

void PanelContractWork::OnInitializeLocalization() {
    panelHeader->SetText(showsContractWork() ? headerLocaKey : "Publishing Contracts");
}

std::string PanelContractWork::contractType() const {
    // Contract work is the default when no type has been chosen.
    return services.gameManager.uiSettings.selectedContractType.value_or(GenericProjectContracts::TYPE);
}

bool PanelContractWork::showsContractWork() const {
    return contractType() == GenericProjectContracts::TYPE;
}

void PanelContractWork::listOffers(const std::vector<std::shared_ptr<ProjectContract>>& offers) {
    // Both lists share one parent, so both are cleared; otherwise rows of the other type would
    // remain after a change of type.
    widgetSelectionListGeneric.Clear(contentTransform);
    widgetSelectionListProject.Clear(contentTransform);
    list.scrollToStart();
    const auto onSelected = [this](SelectionItemContract& row) { select(row.Content()); };
    if (showsContractWork())
        return widgetSelectionListGeneric.Populate(SelectionItemContractGeneric::LAYOUT, contentTransform, offers,
                                                   itemFadeDelay, onSelected);

    // A licence bought from one row can meet the demands of other deals too, so every row checks
    // again.
    const SelectionItemContractProject::OnLicenseBought checkAllDeals = [this] {
        for (SelectionItemContractProject* row : widgetSelectionListProject.Items(contentTransform))
            row->CheckRequirements();
    };
    widgetSelectionListProject.Populate(SelectionItemContractProject::LAYOUT, contentTransform, offers, itemFadeDelay,
                                        onSelected, {.setContentParams = checkAllDeals});
}

void PanelContractWork::select(std::shared_ptr<ProjectContract> offer) {
    selectedContract = std::move(offer);
    buttonConfirm.SetIsInteractable(selectedContract && !selectedContract->disabled);
}

} // namespace bwk
