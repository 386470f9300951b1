/*
 * Writes a price into its cash and research displays, and answers whether the company can pay it.
 * UpdateCost paints both amounts through showAmount, while CheckCanAffordAndAnimate repaints
 * nothing and only tests and shakes. Both rest on CanAfford, which reads the balance at the moment
 * of the call, so a painted price keeps its colour until UpdateCost runs again.
 */
#include "ui/widgets/money/WidgetItemCost.h"

#include "config/GameConfig.h"
#include "shell/GameController.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"
#include "ui/widgets/money/WidgetCostDisplay.h"

namespace bwk {
namespace {

/// Two displays that shake one after the other are both noticed.
constexpr float SECONDS_BETWEEN_SHAKES = 0.25f;

} // namespace

WidgetItemCost::WidgetItemCost()
    : costCash(attachOptional<WidgetCostDisplay>("costCash")),
      costResearch(attachOptional<WidgetCostDisplay>("costResearch")) {}

void WidgetItemCost::UpdateCost(double cost, double research) {
    showAmount(CostType::Cash, cost);
    showAmount(CostType::Research, research);
}

void WidgetItemCost::showAmount(CostType type, double amount) {
    WidgetCostDisplay* display = GetCostWidget(type);
    if (!display)
        return;
    // Also brings back a display that an earlier amount of 0 had switched off.
    display->SetEnabled(amount != 0);
    if (amount == 0)
        return;
    display->SetText(UI::getShortNumberString(amount));
    display->SetIsAffordable(CanAfford(type, amount), cantAffordColor.value_or(services.gameConfig.colorCostsTooHigh));
}

bool WidgetItemCost::CanAfford(CostType type, double cost) const {
    const Company& company = services.company();
    return cost <= (type == CostType::Cash ? company.cash() : company.researchPoints());
}

bool WidgetItemCost::CheckCanAffordAndAnimate(double cost, double research) {
    // An amount of 0 is never lacking. Without this test a balance of -50 would fail 0 <= -50 and
    // block something that costs no cash.
    const bool lacksCash = cost != 0 && !CanAfford(CostType::Cash, cost);
    const bool lacksResearch = research != 0 && !CanAfford(CostType::Research, research);
    if (lacksCash)
        services.ui.ShakeCashWidget();
    // If both are short, research shakes 0.25 seconds after cash; alone, it has no delay. The
    // callback holds the UI and not this widget.
    if (lacksResearch)
        services.gameController.InvokeDelayedBySeconds([&ui = services.ui] { ui.ShakeResearchWidget(); },
                                                       lacksCash ? SECONDS_BETWEEN_SHAKES : 0);
    return !lacksCash && !lacksResearch;
}

} // namespace bwk
