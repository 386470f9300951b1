/*
 * Lists the applicants who answered a search and hires the selected one. Confirm stays disabled
 * until a row is picked; after a successful hire the new employee is set up in the office before
 * the state changes to Main. OnLeave discards the search data and brings the hiring buttons up to
 * date.
 */
#include "screens/main/staff/PanelHireStaff.h"

#include "office/VisualsManager.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/Recruitment.h"
#include "ui/UI.h"

namespace bwk {

void PanelHireStaff::OnEnter(const std::any& onEnterParams) {
    AbstractBWKSelectionPanel::OnEnter(onEnterParams);
    buttonConfirm.SetIsInteractable(false);
    widgetSelectionList.Populate(SelectionItemApplicant::LAYOUT, contentTransform,
                                 Recruitment::generateJobApplicants(services), itemFadeDelay,
                                 [this](SelectionItemApplicant&) { buttonConfirm.SetIsInteractable(true); });
    list.scrollToStart();
}

void PanelHireStaff::OnLeave() {
    // Cleared before the refresh, so that the hiring buttons are updated without this search.
    services.gameManager.uiSettings.findStaffData.reset();
    if (services.gameManager.company)
        services.office.refreshHiringButtons();
    AbstractBWKSelectionPanel::OnLeave();
}

void PanelHireStaff::OnButtonConfirm() {
    if (!widgetSelectionList.SelectedItem())
        return buttonConfirm.Shake();
    buttonConfirm.LockInvokeUnlock([this] {
        // hire may return null; nobody is welcomed then, but the panel still goes back to Main.
        if (const CharacterPtr employee = Recruitment::hire(services, widgetSelectionList.SelectedItem()->Content()))
            welcome(*employee);
        ChangeStateNoFade(GameStates::Main);
    });
}

void PanelHireStaff::welcome(Character& employee) {
    VisualsManager& office = services.visualsManager;
    office.reloadAllCharacters();
    employee.startAnimations();
    office.addComputer(employee);
    office.refreshTrainingOverlays();
    services.ui.reset();
    // The figure is looked up after the characters are reloaded, and may be missing, in which case
    // no icon is set.
    if (IStaffFigure* figure = office.findFigure(employee))
        figure->setIconState(CharacterIconState::NewlyHired);
}

} // namespace bwk
