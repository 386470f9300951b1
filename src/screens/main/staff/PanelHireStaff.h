#pragma once

#include "engine/canvas/widgets/ScrollView.h"
#include "screens/main/staff/SelectionItemApplicant.h"
#include "ui/lists/SelectionListController.h"
#include "ui/panels/AbstractBWKSelectionPanel.h"

namespace bwk {

/// Shows who has answered the search. However it is left, the search is over.
class PanelHireStaff : public AbstractBWKSelectionPanel {
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;
    void OnButtonConfirm() override;

    void welcome(Character& employee);

    ScrollView& list = attach<ScrollView>("list");
    SelectionListController<SelectionItemApplicant> widgetSelectionList;
};

} // namespace bwk
