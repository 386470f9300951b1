#pragma once

#include "ui/lists/AbstractSelectionItemResearch.h"

namespace bwk {

class WidgetItemCost;

/// A row of a category grid that has a price, and cannot be selected while the company is short of it.
class PricedResearchRow : public AbstractSelectionItemResearch<> {
public:
    static constexpr char LAYOUT[] = "ui/rows/PricedRow";

    PricedResearchRow();

    bool IsSelectable() override;

protected:
    /// Shows the item's name, the picture of its research category, and a price.
    void showOffer(const ResearchItem& item, double cash, double researchPoints = 0);

private:
    WidgetItemCost& costWidget;
    double cashCost = 0;
    double pointsCost = 0;
};

} // namespace bwk
