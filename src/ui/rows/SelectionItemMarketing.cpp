/*
 * Shows a marketing action with its price and lets the cost widget decide whether it can be
 * selected.
 */
#include "ui/rows/SelectionItemMarketing.h"

#include "catalogue/missions/BaseMission.h"
#include "foundation/BWKExtensions.h"
#include "ui/widgets/money/WidgetItemCost.h"

namespace bwk {

// Attached here and not in the header, where WidgetItemCost is only declared and not yet defined.
SelectionItemMarketing::SelectionItemMarketing() : widgetCost(attach<WidgetItemCost>("widgetCost")) {}

bool SelectionItemMarketing::IsSelectable() {
    return widgetCost.CheckCanAffordAndAnimate(Content()->cost, 0);
}

void SelectionItemMarketing::OnSetContent(const ContentType& action, const std::any&) {
    textName.setText(BWKExtensions::localize(action->name));
    textDescription.setText(BWKExtensions::localize(action->description));
    widgetCost.UpdateCost(action->cost, 0);
    object().set("action", action->id);
}

} // namespace bwk
