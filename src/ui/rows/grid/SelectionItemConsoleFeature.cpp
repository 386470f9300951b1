/*
 * Fills the row of a console part with its design cost and clicks it according to the earlier
 * choice and the graphics now selected.
 */
#include "ui/rows/grid/SelectionItemConsoleFeature.h"

#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "shell/GameController.h"
#include "simulation/ConsoleDesign.h"
#include "simulation/GameManager.h"
#include "simulation/WorkItems.h"
#include "ui/rows/grid/SelectionItemFeature.h"

namespace bwk {

void SelectionItemConsoleFeature::OnSetContent(const ResearchItemPtr& item, const std::any&) {
    showOffer(*item, ConsoleDesign::costOf(item));
    multiSelectionGroup = selectionGroupOf(*item);
    if (isGraphicsType(*item))
        toggleModeOverride = ToggleModeOverride::OverrideToFalse;

    const ResearchItems& chosen = services.gameController.selectedConsoleFeatures;
    // Read afresh for each row, so the result depends on what is selected when this row is filled,
    // not on its own item.
    const bool hasGraphics = std::ranges::find(chosen, WorkItems::GRAPHIC, &ResearchItem::category) != chosen.end();
    if (!hasGraphics || BWKExtensions::contains(services.gameManager.uiSettings.selectedConsoleFeatures, item->id))
        OnItemClicked();
}

} // namespace bwk
