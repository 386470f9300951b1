/*
 * Runs the two pages on which a console is put together: name, look and budget first, then the
 * parts. The chosen parts live in the game controller and the rest in the first page, and design()
 * joins them into one value whenever a price or the finished project is needed. Each change of a
 * part, the look, the budget or the page leads to updateConsoleCost, which sets the shown price
 * and enables the buttons. Done pays for the design, starts the project and closes the panel.
 */
#include "screens/development/console/PanelConsole.h"

#include "catalogue/research/Research.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"

namespace bwk {

using namespace BWKExtensions;

namespace {

// The position here is also the tab id given to PopulateCategory: Graphic gets 0, Engine 1,
// Gameplay 2 and Sound 3.
constexpr ResearchCategory CATEGORY_ORDER[] = {ResearchCategory::Graphic, ResearchCategory::Engine,
                                               ResearchCategory::Gameplay, ResearchCategory::Sound};

} // namespace

void PanelConsole::OnInitOnce() {
    CategoryGridPanel::OnInitOnce();
    widgetSelectionList.IsGroupSelectionModeEnabled = true;
    menuController.Initialize({&subPanelConsoleMain, &attach<SubPanelConsoleFeatures>("pageFeatures")}, *this);
    listen(menuController.OnSubPanelChanged, [this] { MenuControllerOnSubPanelChanged(); });
    listen(subPanelConsoleMain.OnChanged, [this] { updateConsoleCost(); });
    panelHeader->buttonBack.SetCallback([this] { menuController.ChangeToStart(); });
    buttonNext.SetCallback([this] { OnButtonNext(); });
    buttonConfirm.SetCallback([this] { OnButtonDone(); });
}

void PanelConsole::OnEnter(const std::any& onEnterParams) {
    CategoryGridPanel::OnEnter(onEnterParams);
    menuController.ChangeToStart();
    subPanelConsoleMain.Populate();
}

void PanelConsole::OnBackRequested() {
    if (menuController.GetIsInStartPanel())
        OnButtonClose();
    else
        panelHeader->buttonBack.button.click();
}

void PanelConsole::OnLeave() {
    CategoryGridPanel::OnLeave();
    // Stores the ids of the parts before the current page is set to null.
    saveSelectedConsoleSettings();
    menuController.ChangeSubPanelInternal(nullptr, 0);
}

void PanelConsole::OnPopulate() {
    // The selection outlives the panel in the game controller, so it is emptied here before the
    // grids are filled; otherwise parts from an earlier visit would still count towards the cost.
    services.gameController.selectedConsoleFeatures.clear();
    const ResearchItems parts = services.general.getAvailableFeaturesForConsole();
    int tabId = 0;
    for (const ResearchCategory category : CATEGORY_ORDER) {
        const auto belongs = [category](const ResearchItemPtr& part) {
            return Research::GetCategory(part) == category;
        };
        PopulateCategory(filter(parts, belongs), tabId++, category);
    }
}

void PanelConsole::OnItemSelected(SelectionItemConsoleFeature& row) {
    services.gameController.selectedConsoleFeatures.push_back(row.Content());
    updateConsoleCost();
}

void PanelConsole::OnItemDeselected(SelectionItemConsoleFeature& row) {
    std::erase(services.gameController.selectedConsoleFeatures, row.Content());
    updateConsoleCost();
}

// Can be called before a look is chosen, in which case a default one stands in so that a price can
// be worked out. Next stays disabled until there is a real one.
ConsoleDesign PanelConsole::design() const {
    return {.name = subPanelConsoleMain.Name(),
            .look = subPanelConsoleMain.currentConsole.value_or(ConsoleType()),
            .budget = subPanelConsoleMain.Budget(),
            .parts = services.gameController.selectedConsoleFeatures};
}

void PanelConsole::updateConsoleCost() {
    // Without a current page there is nothing to price. Events can arrive in that state, because
    // OnLeave sets the page to null.
    if (!menuController.CurrentSubPanel())
        return;
    const ConsoleDesign console = design();
    // The first page shows and checks the base cost alone; the total, parts included, counts on
    // the final page.
    const bool isAffordable =
        textBudgetCost.ShowAndWarn(menuController.IsFinalPage() ? console.totalCost() : console.baseCost());
    buttonNext.SetIsInteractable(isAffordable && subPanelConsoleMain.currentConsole);
    // Cash equal to the total is enough, but a console needs at least one part.
    buttonConfirm.SetIsInteractable(console.totalCost() <= services.company().cash() && !console.parts.empty());
}

void PanelConsole::saveSelectedConsoleSettings() {
    services.gameManager.uiSettings.selectedConsoleFeatures =
        map(services.gameController.selectedConsoleFeatures, &ResearchItem::id);
}

void PanelConsole::MenuControllerOnSubPanelChanged() {
    const bool showsParts = !menuController.GetIsInStartPanel();
    panelHeader->SetIsButtonBackEnabled(showsParts);
    buttonNext.setActive(!showsParts);
    buttonConfirm.setActive(showsParts);
    if (showsParts)
        scrollRect.scrollToStart();
    saveSelectedConsoleSettings();
    updateConsoleCost();
}

void PanelConsole::OnButtonNext() {
    if (!buttonNext.IsInteractable())
        return buttonNext.Shake();
    // Done takes the place of Next, and a double tap must not buy the console.
    buttonNext.LockInvokeUnlock([this] { menuController.ChangeToNextPage(); });
}

void PanelConsole::OnButtonDone() {
    // Brings the button's state up to date with the present cash and parts before it is relied on.
    updateConsoleCost();
    if (!buttonConfirm.IsInteractable())
        return buttonConfirm.Shake();
    buttonConfirm.LockInvokeUnlock([this] {
        // One copy of the design serves the payment and the project, so both rest on the same
        // name, parts and budget.
        const ConsoleDesign console = design();
        Company& company = services.company();
        company.adjustCash(-console.totalCost(), format(localize("{0} costs"), console.name));
        services.gameManager.startProject(console.toProject(company));
        OnButtonClose();
    });
}

} // namespace bwk
