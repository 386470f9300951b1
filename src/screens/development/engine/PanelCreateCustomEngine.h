#pragma once

#include "ui/controls/BWKInputFieldRich.h"
#include "ui/grid/AbstractScrollableCategoryGridPanel.h"
#include "ui/rows/grid/SelectionItemEngineFeature.h"
#include "ui/widgets/money/WidgetTotalCost.h"

namespace bwk {

/// Lets the player put an engine together from the parts that the company has researched.
class PanelCreateCustomEngine : public AbstractScrollableCategoryGridPanel<SelectionItemEngineFeature> {
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;
    void OnButtonClose() override;
    void OnPopulate() override;
    void OnItemSelected(SelectionItemEngineFeature& row) override;
    void OnItemDeselected(SelectionItemEngineFeature& row) override;

    void updateEngineCost();
    void OnButtonCreateEngine();
    void createEngineClick();

    BWKInputFieldRich& inputName = attach<BWKInputFieldRich>("inputName", GameConfig::TextInputLimit::EngineName);
    WidgetTotalCost& textCost = attach<WidgetTotalCost>("totalCost");
    /// In the order in which they were ticked, which is the order in which they are built.
    ResearchItems selectedEngineParts;
};

} // namespace bwk
