#pragma once

#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

class WidgetItemCost;
struct MarketingMission;

/// One way to market a game. It cannot be selected while the company is short of its price.
class SelectionItemMarketing : public AbstractSelectionItem<const MarketingMission*> {
public:
    static constexpr char LAYOUT[] = "ui/rows/MarketingRow";

    SelectionItemMarketing();

    bool IsSelectable() override;

private:
    void OnSetContent(const ContentType& action, const std::any& setContentParams) override;

    Label& textName = attach<Label>("textName");
    Label& textDescription = attach<Label>("textDescription");
    WidgetItemCost& widgetCost;
};

} // namespace bwk
