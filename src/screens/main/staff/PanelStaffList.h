#pragma once

#include "engine/canvas/widgets/ScrollView.h"
#include "screens/main/staff/SelectionItemCharacter.h"
#include "ui/lists/SelectionListController.h"
#include "ui/panels/AbstractBWKSelectionPanel.h"

namespace bwk {

/// Lists the staff, each with their skills, their salary and a way to fire them.
class PanelStaffList : public AbstractBWKSelectionPanel {
    void OnEnter(const std::any& onEnterParams) override;
    void OnButtonConfirm() override;

    ScrollView& list = attach<ScrollView>("list");
    SelectionListController<SelectionItemCharacter> widgetSelectionList;
};

} // namespace bwk
