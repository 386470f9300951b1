#pragma once

#include "ui/widgets/tabs/WidgetCategoryLabeledTabButton.h"

namespace bwk {

struct TabData {
    std::string Icon;
    /// A term of the category "ui".
    std::string LabelString;
};

/// A row of `TabButton`s of which one is marked.
class WidgetTabBar : public UIComponent {
public:
    using VisibilityTest = std::function<bool(int tabIndex)>;

    /// Takes a record for every tab button.
    WidgetTabBar(std::vector<TabData> tabs, VisibilityTest isTabVisible);

    void SetVisibility(bool shouldBeVisible, int activeTabIdx = 0);
    void RepaintTabs(int activeTabIdx);

    /// With the index of the tab that was pressed, before that is marked.
    Event<int> OnTabSelected;

private:
    void OnLocaChanged();

    std::vector<WidgetCategoryLabeledTabButton*> tabButtons = attachAll<WidgetCategoryLabeledTabButton>("tabButton");
    std::vector<TabData> tabsData;
    VisibilityTest tabPredicateCondition;
};

} // namespace bwk
