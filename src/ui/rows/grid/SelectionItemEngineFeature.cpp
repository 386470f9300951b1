/*
 * Offers an engine part at its engine cost and clicks the row if the part's id is among the saved
 * choices.
 */
#include "ui/rows/grid/SelectionItemEngineFeature.h"

#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"

namespace bwk {

void SelectionItemEngineFeature::OnSetContent(const ResearchItemPtr& item, const std::any&) {
    showOffer(*item, item->getEngineCost());
    // Grouped by its own id, not by the item's group.
    multiSelectionGroup = item->id;
    if (BWKExtensions::contains(services.gameManager.uiSettings.selectedEngineParts, item->id))
        OnItemClicked();
}

} // namespace bwk
