/*
 * Shows an item with its price and remembers that price, so that IsSelectable can check it against
 * what the company can afford.
 */
#include "ui/rows/grid/PricedResearchRow.h"

#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "ui/widgets/money/WidgetItemCost.h"

namespace bwk {

PricedResearchRow::PricedResearchRow() : costWidget(attach<WidgetItemCost>("widgetCost")) {}

bool PricedResearchRow::IsSelectable() {
    return costWidget.CheckCanAffordAndAnimate(cashCost, pointsCost);
}

void PricedResearchRow::showOffer(const ResearchItem& item, double cash, double researchPoints) {
    // IsSelectable reads these, so until showOffer has run both prices are zero.
    cashCost = cash;
    pointsCost = researchPoints;
    text.setText(item.NameLocalized());
    imageIcon.setSource(services.gameConfig.GetSVGForResearchCategory(Research::GetCategory(item)));
    costWidget.UpdateCost(cash, researchPoints);
}

} // namespace bwk
