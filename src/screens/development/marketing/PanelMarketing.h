#pragma once

#include "ui/lists/SelectionListController.h"
#include "ui/panels/AbstractBWKSelectionPanel.h"
#include "ui/rows/SelectionItemMarketing.h"

namespace bwk {

/// Lets the player buy hype for the game in development.
class PanelMarketing : public AbstractBWKSelectionPanel {
    void OnEnter(const std::any& onEnterParams) override;
    void OnButtonConfirm() override;
    void select(const MarketingMission* action);

    Label& textSubtitle = attach<Label>("textSubtitle");
    SelectionListController<SelectionItemMarketing> selectionListMarketing;
    const MarketingMission* selectedMission = nullptr;
};

} // namespace bwk
