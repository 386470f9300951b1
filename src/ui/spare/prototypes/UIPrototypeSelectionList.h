#pragma once

#include "catalogue/research/ResearchItem.h"
#include "foundation/Logger.h"
#include "ui/lists/SelectionListController.h"

namespace bwk {

/// For trying out a row without a screen behind it: fills the part named "rows" with ten made-up research items.
template <class Row>
class UIPrototypeSelectionList : public Component {
public:
    explicit UIPrototypeSelectionList(Template rowTemplate = Row::LAYOUT) : rowTemplate(std::move(rowTemplate)) {}

    void onEnable() override {
        ResearchItems items;
        for (int number = 0; number < ITEM_COUNT; ++number) {
            ResearchItem& item = *items.emplace_back(std::make_shared<ResearchItem>());
            item.id = std::to_string(number);
            item.name = "ResearchItem" + item.id;
        }
        list.Populate(rowTemplate, child("rows"), std::move(items), 0,
                      [](Row& row) { logger.InfoDefault("Selected item: " + row.Content()->name); });
    }

private:
    static constexpr int ITEM_COUNT = 10;
    static constexpr Logger logger{"bwk::UIPrototypeSelectionList"};

    Template rowTemplate;
    SelectionListController<Row, ResearchItemPtr> list;
};

} // namespace bwk
