/*
 * Gives each tab button its icon, caption and press handler, and repaints the row whenever a tab
 * is pressed or the bar is shown. Buttons and records are matched by index alone, so button 2 uses
 * the third record. Captions are looked up again each time the game announces its localization.
 */
#include "ui/widgets/tabs/WidgetTabBar.h"

#include "foundation/helpers/Localize.h"
#include "shell/GameController.h"

namespace bwk {

WidgetTabBar::WidgetTabBar(std::vector<TabData> tabs, VisibilityTest isTabVisible)
    : tabsData(std::move(tabs)), tabPredicateCondition(std::move(isTabVisible)) {
    for (int index = 0; index < std::ssize(tabButtons); ++index) {
        BWKButtonContainer& button = tabButtons[index]->button;
        // Too few records make at() throw here, before OnLocaChanged() reads the same list without
        // a range check.
        button.SetIcon(tabsData.at(index).Icon);
        button.SetCallback([this, index] {
            OnTabSelected(index);
            RepaintTabs(index);
        });
    }
    OnLocaChanged();
    listen(services.gameController.OnInitializeLocalization, [this] { OnLocaChanged(); });
}

void WidgetTabBar::SetVisibility(bool shouldBeVisible, int activeTabIdx) {
    setActive(shouldBeVisible);
    // Hiding leaves the marks as they are; visibility and selection are worked out afresh at the
    // next showing.
    if (shouldBeVisible)
        RepaintTabs(activeTabIdx);
}

void WidgetTabBar::RepaintTabs(int activeTabIdx) {
    for (int index = 0; index < std::ssize(tabButtons); ++index) {
        tabButtons[index]->SetIsVisible(tabPredicateCondition(index));
        tabButtons[index]->SetIsSelected(index == activeTabIdx);
    }
}

void WidgetTabBar::OnLocaChanged() {
    for (std::size_t index = 0; index < tabButtons.size(); ++index)
        tabButtons[index]->button.SetText(BWKExtensions::LocalizeTerm(tabsData[index].LabelString, "ui"));
}

} // namespace bwk
