#pragma once

#include "ui/facade/ITraineeCard.h"
#include "ui/grid/AbstractScrollableCategoryGridPanel.h"
#include "ui/rows/grid/SelectionItemTraining.h"

namespace bwk {

class WidgetCharacterStats;

/// Shows the selected member of staff beside the courses that are open to them, and starts one.
class PanelTraining : public AbstractScrollableCategoryGridPanel<SelectionItemTraining>, public ITraineeCard {
public:
    PanelTraining();

    void ShakeCharacterStatDesign() override;
    void ShakeCharacterStatTechnology() override;

private:
    using Base = AbstractScrollableCategoryGridPanel;

    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnButtonClose() override;
    void OnButtonConfirm();

    void OnPopulate() override;
    void OnItemSelected(SelectionItemTraining& row) override;
    void OnItemDeselected(SelectionItemTraining& row) override;
    void UpdateButtonConfirm();

    WidgetCharacterStats& characterPanel;
};

} // namespace bwk
