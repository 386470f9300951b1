/*
 * Binds a booth to a row and ties its selection to the price. The cost widget gets the price when
 * the content is set, and is asked again with the same cost whenever the row is about to be
 * selected.
 */
#pragma once

#include "engine/canvas/widgets/Label.h"
#include "simulation/records/company/Company.h"
#include "ui/lists/AbstractSelectionItem.h"
#include "ui/widgets/booths/WidgetBoothPicture.h"
#include "ui/widgets/money/WidgetItemCost.h"

namespace bwk {

/// A booth that can be booked. It cannot be selected while the company is short of its price.
class SelectionItemGameBooth : public AbstractSelectionItem<Booth> {
public:
    static constexpr char LAYOUT[] = "ui/rows/BoothRow";

    // More than a query: the widget can animate when the money is short, so ask only in answer to
    // a tap.
    bool IsSelectable() override { return widgetCost.CheckCanAffordAndAnimate(static_cast<double>(Content().cost)); }

private:
    void OnSetContent(const Booth& booth, const std::any&) override {
        picture.Setup(booth);
        textName.setPlainText(booth.name);
        textDescription.setPlainText(booth.description);
        widgetCost.UpdateCost(static_cast<double>(booth.cost));
    }

    WidgetBoothPicture& picture = attach<WidgetBoothPicture>("picture");
    Label& textName = attach<Label>("textName");
    Label& textDescription = attach<Label>("textDescription");
    WidgetItemCost& widgetCost = attach<WidgetItemCost>("widgetCost");
};

} // namespace bwk
