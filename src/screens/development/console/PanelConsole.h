#pragma once

#include "screens/development/console/SubPanelConsoleMain.h"
#include "simulation/ConsoleDesign.h"
#include "ui/grid/AbstractScrollableCategoryGridPanel.h"
#include "ui/pages/ControllerForPages.h"
#include "ui/rows/grid/SelectionItemConsoleFeature.h"
#include "ui/widgets/money/WidgetTotalCost.h"

namespace bwk {

/// The second page of the console screen. The panel fills its grids.
class SubPanelConsoleFeatures : public AbstractSubPanel {};

/// Lets the player design a console, and hands it to the hardware lab.
class PanelConsole : public AbstractScrollableCategoryGridPanel<SelectionItemConsoleFeature> {
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnBackRequested() override;
    void OnLeave() override;
    void OnPopulate() override;
    void OnItemSelected(SelectionItemConsoleFeature& row) override;
    void OnItemDeselected(SelectionItemConsoleFeature& row) override;

    ConsoleDesign design() const;
    void updateConsoleCost();
    void saveSelectedConsoleSettings();
    void MenuControllerOnSubPanelChanged();
    void OnButtonNext();
    void OnButtonDone();

    SubPanelConsoleMain& subPanelConsoleMain = attach<SubPanelConsoleMain>("pageMain");
    BWKButtonContainer& buttonNext = attach<BWKButtonContainer>("buttonNext");
    WidgetTotalCost& textBudgetCost = attach<WidgetTotalCost>("totalCost");
    ControllerForPages menuController;
};

} // namespace bwk
