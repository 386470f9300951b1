#include "ui/rows/grid/SelectionItemConsoleFeature.h"

#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "ui/rows/grid/SelectionItemFeature.h"

namespace bwk {

namespace {

/// Building a feature in silicon costs this many times as much as adding it to an engine.
constexpr double HARDWARE_COST_FACTOR = 100;

} // namespace

double SelectionItemConsoleFeature::costOf(const ResearchItemPtr& part) {
    return part->getEngineCost() * HARDWARE_COST_FACTOR;
}

void SelectionItemConsoleFeature::OnSetContent(const ResearchItemPtr& item, const std::any&) {
    showOffer(*item, costOf(item));
    multiSelectionGroup = selectionGroupOf(*item);
    if (isGraphicsType(*item))
        toggleModeOverride = ToggleModeOverride::OverrideToFalse;

    const ResearchItems& chosen = services.gameController.selectedConsoleFeatures;
    const bool hasGraphics = std::ranges::find(chosen, "Graphic", &ResearchItem::category) != chosen.end();
    if (!hasGraphics || BWKExtensions::contains(services.gameManager.uiSettings.selectedConsoleFeatures, item->id))
        OnItemClicked();
}

} // namespace bwk
