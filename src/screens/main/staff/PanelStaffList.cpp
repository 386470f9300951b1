/*
 * Fills a list with the company's staff and hands each row an action that opens the prompt for
 * firing that person. Selecting a row triggers nothing here, as no callback is passed, and confirm
 * merely closes the panel.
 */
#include "screens/main/staff/PanelStaffList.h"

#include "simulation/GameManager.h"
#include "ui/UI.h"

namespace bwk {

void PanelStaffList::OnEnter(const std::any& onEnterParams) {
    AbstractBWKSelectionPanel::OnEnter(onEnterParams);
    const SelectionItemCharacter::EnterParams rowParams{
        [this](CharacterPtr person) { services.ui.showFireStaffPrompt(std::move(person)); }};
    widgetSelectionList.Populate(SelectionItemCharacter::LAYOUT, contentTransform, services.company().staff,
                                 itemFadeDelay, nullptr, {.setContentParams = rowParams});
    list.scrollToStart();
}

void PanelStaffList::OnButtonConfirm() {
    buttonConfirm.LockInvokeUnlock([this] { OnButtonClose(); });
}

} // namespace bwk
