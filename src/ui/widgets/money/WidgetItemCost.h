#pragma once

#include "ui/UIComponent.h"

#include <optional>

namespace bwk {

class WidgetCostDisplay;

/// A price in cash and research points, on an `ItemCost` of a layout. What the company cannot pay stands out in red.
class WidgetItemCost : public UIComponent {
public:
    enum class CostType { Cash, Research };

    WidgetItemCost();

    /// For what the company cannot pay, in place of the game's own colour.
    std::optional<Color> cantAffordColor;

    /// An amount of 0 is not shown.
    void UpdateCost(double cost, double research = 0);
    bool CanAfford(CostType type, double cost) const;
    /// Whether the company can pay both. The heads-up display shakes whatever it is short of.
    bool CheckCanAffordAndAnimate(double cost, double research = 0);
    /// Null when the layout has no place for that amount.
    WidgetCostDisplay* GetCostWidget(CostType type) const { return type == CostType::Cash ? costCash : costResearch; }

private:
    void showAmount(CostType type, double amount);

    WidgetCostDisplay* costCash;
    WidgetCostDisplay* costResearch;
};

} // namespace bwk
