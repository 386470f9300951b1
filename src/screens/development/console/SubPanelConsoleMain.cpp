/*
 * Holds the inputs of the first page and reports changes of budget or look through OnChanged,
 * which the owner listens to.
 */
#include "screens/development/console/SubPanelConsoleMain.h"

#include "simulation/ConsoleDesign.h"

namespace bwk {

void SubPanelConsoleMain::OnInit() {
    listen(sliderBudget.onChanged, [this](float) { OnChanged(); });
}

void SubPanelConsoleMain::Populate() {
    currentConsole.reset();
    inputConsoleName.SetText(ConsoleDesign::suggestName(services.company()));
    // Set silently, so listeners hear of the fresh start once, from the call at the end, when
    // everything is reset.
    sliderBudget.setValueSilently(0);
    const auto choose = [this](SelectionItemConsole& row) {
        currentConsole = row.Content();
        OnChanged();
    };
    widgetSelectionList.Populate(SelectionItemConsole::LAYOUT, looks,
                                 ConsoleDesign::getUnusedCustomConsoles(services.company()), 0, choose,
                                 {.stopRunningCoroutines = false});
    OnChanged();
}

} // namespace bwk
