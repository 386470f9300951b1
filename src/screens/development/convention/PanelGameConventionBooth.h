#pragma once

#include "ui/lists/SelectionListController.h"
#include "ui/panels/AbstractBWKSelectionPanel.h"
#include "ui/rows/SelectionItemGameBooth.h"

namespace bwk {

/// Invites the company to book a booth at the coming convention. Leaving without one books nothing.
class PanelGameConventionBooth : public AbstractBWKSelectionPanel {
    void OnEnter(const std::any& onEnterParams) override;
    void OnButtonConfirm() override;
    void OnInitializeLocalization() override;

    SelectionListController<SelectionItemGameBooth> selectionListGameBooths;
};

} // namespace bwk
