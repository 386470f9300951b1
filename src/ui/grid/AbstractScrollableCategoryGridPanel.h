#pragma once

#include "ui/grid/CategoryGridPanel.h"
#include "ui/lists/SelectionListController.h"

namespace bwk {

/// The base of a screen that offers research items in a strip of categories with a tab for each. Its layout has a
/// `CategoryGrids` and a "buttonConfirm", whose action is the screen's to set. Rows toggle.
template <class Row>
class AbstractScrollableCategoryGridPanel : public CategoryGridPanel {
protected:
    explicit AbstractScrollableCategoryGridPanel(Template rowTemplate = Row::LAYOUT)
        : itemTemplate(std::move(rowTemplate)) {
        widgetSelectionList.IsToggleModeEnabled = true;
        listen(widgetSelectionList.OnItemDeselectedCallback, [this](Row& row) { OnItemDeselected(row); });
    }

    virtual void OnItemSelected(Row& row) {
        SetButtonConfirmActive(true);
        lastSelectedItem = row.Content();
    }
    virtual void OnItemDeselected(Row& /*row*/) {
        SetButtonConfirmActive(false);
        lastSelectedItem = std::monostate();
    }

    SelectionListController<Row, ResearchItemPtr> widgetSelectionList;
    Template itemTemplate;

private:
    void fillRows(SceneObject& container, const ResearchItems& items, float delay) final {
        widgetSelectionList.Populate(itemTemplate, container, items, delay, [this](Row& row) { OnItemSelected(row); },
                                     {.stopRunningCoroutines = false, .clearContentChildren = false});
    }
    void takeBackRows(const SceneObject& container) final { widgetSelectionList.Clear(container); }
};

} // namespace bwk
