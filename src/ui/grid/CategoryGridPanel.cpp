#include "ui/grid/CategoryGridPanel.h"

#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "engine/canvas/Canvas.h"
#include "engine/core/Curve.h"
#include "foundation/Logger.h"
#include "foundation/scene/Interpolation.h"
#include "foundation/scene/SceneObjectExtensions.h"
#include "shell/Sound.h"
#include "simulation/GameManager.h"
#include "simulation/WorkItems.h"
#include "simulation/ports/GameStates.h"
#include "ui/UI.h"
#include "ui/lists/SelectionList.h"

namespace bwk {

namespace {

constexpr Logger logger{"bwk::CategoryGridPanel"};

/// A category counts as reached this many units before its edge is.
constexpr float IN_VIEW_TOLERANCE = 10;

} // namespace

void CategoryGridPanel::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    scrollRect.object().onSignal("offsetChanged", [this] { OnScrollViewChanged(); });
    listen(Canvas::current().onResized, [this] {
        if (isActiveInHierarchy())
            arrange();
    });
}

void CategoryGridPanel::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    enterParams = paramsAs<UIModalEnterParams>(onEnterParams);
    notification = enterParams ? enterParams->notification : nullptr;

    SetButtonConfirmActive(false);
    Clear();
    OnPopulate();
    arrange();
    scrollRect.scrollToStart();
    OnScrollViewChanged();
}

void CategoryGridPanel::OnLeave() {
    AbstractBWKPanel::OnLeave();
    SelectionList::StopAllCoroutines();
}

void CategoryGridPanel::OnButtonClose() {
    services.sound.click();
    if (!notification)
        logger.ErrorDefault("notification == null. Make sure this field is properly assigned to the calling "
                            "notification that opened this panel.");
    services.ui.removeDueNotification(notification);
    // A change of player drops the company while the screen is open, and with it whatever was to follow.
    if (const auto callback = enterParams ? enterParams->callback : nullptr; callback && services.gameManager.company)
        callback();
    ChangeStateNoFade(GameStates::Main);
}

void CategoryGridPanel::Clear() {
    snapping.stop();
    for (WidgetResearchCategoryGrid* grid : std::exchange(categoryGrids, {})) {
        takeBackRows(grid->rows);
        grid->object().destroy();
    }
    for (WidgetCategoryTabButton* tab : tabButtons) {
        tab->SetIsSelected(false);
        tab->SetInteractive(false);
        tab->IsTabEnabled = false;
        tab->button.ClearCallback();
    }
    lastSelectedItem = std::monostate();
}

WidgetResearchCategoryGrid& CategoryGridPanel::PopulateCategory(const ResearchItems& items, int tabId,
                                                                ResearchCategory category) {
    WidgetResearchCategoryGrid& grid = PopulateCategory(items, tabId, Research::GetCategoryDisplayName(category),
                                                        services.gameConfig.GetSVGForResearchCategory(category));
    grid.category = category;
    return grid;
}

WidgetResearchCategoryGrid& CategoryGridPanel::PopulateCategory(const ResearchItems& items, int tabId,
                                                                const std::string& categoryName,
                                                                const std::string& icon) {
    auto& grid = contentTransform.spawn<WidgetResearchCategoryGrid>(gridCategoryTemplate);
    grid.setActive(!items.empty());
    grid.object().set("count", static_cast<int>(items.size()));
    grid.background.SetTextCategory(categoryName);
    grid.background.SetImageCategory(icon);
    categoryGrids.push_back(&grid);
    if (tabId >= 0 && tabId < std::ssize(tabButtons)) {
        if (!icon.empty())
            tabButtons[tabId]->SetImageIcon(icon);
        linkTab(*tabButtons[tabId], grid, !items.empty());
    }
    fillRows(grid.rows, items, layoutOfGrids.get<float>("itemFadeDelay"));
    return grid;
}

void CategoryGridPanel::arrange() {
    const auto showsEverything = [this] {
        float width = 0;
        for (const WidgetResearchCategoryGrid* grid : categoryGrids)
            width += grid->isActiveSelf() ? grid->object().size().x : 0;
        layoutOfGrids.set("crowded", width > scrollRect.viewportLength());
        scrollRect.object().relayout();
        return scrollRect.contentLength() <= scrollRect.viewportLength();
    };
    // What stands above may only now have got its height.
    object().relayout();
    layoutOfGrids.set("scrolls", false);
    int lanes = layoutOfGrids.get<int>("leastLanes");
    const int mostLanes = layoutOfGrids.get<int>("mostLanes");
    layoutOfGrids.set("lanes", lanes);
    while (!showsEverything() && lanes < mostLanes)
        layoutOfGrids.set("lanes", ++lanes);
    layoutOfGrids.set("scrolls", !showsEverything());
}

void CategoryGridPanel::linkTab(WidgetCategoryTabButton& tab, WidgetResearchCategoryGrid& grid, bool hasItems) {
    tab.IsTabEnabled = hasItems;
    tab.SetInteractive(hasItems);
    if (!hasItems)
        return tab.button.ClearCallback();
    grid.TabButton = &tab;
    tab.button.SetCallback([this, &grid] { OnTabButton(grid); });
}

void CategoryGridPanel::OnTabButton(WidgetResearchCategoryGrid& grid) {
    SnapTo(grid);
    // Also when the strip ends before the category has reached its start.
    SetSelectedCategory(&grid);
    grid.background.AnimateSelection(layoutOfGrids.get<float>("categoryFocusFadeDelay"));
}

void CategoryGridPanel::SnapTo(const WidgetResearchCategoryGrid& grid) {
    snapping.stop();
    scrollRect.object().relayout();
    const float contentWidth = scrollRect.contentLength();
    const float farthest = std::max(contentWidth - scrollRect.viewportLength(), 0.0f);
    const float start = scrollRect.scrollOffset();
    const float end = std::clamp(grid.object().position().x - defaultOffset(), 0.0f, farthest);
    scrollRect.setVelocity(0);
    if (end == start)
        return;

    const float seconds = layoutOfGrids.get<float>("autoScrollDuration") * std::abs(end - start) / contentWidth;
    const auto glide = [this, start, end, easing = Curve::easeInOut()](float progress) {
        scrollRect.setScrollOffset(std::lerp(start, end, easing.evaluate(progress)));
    };
    snapping = startRoutine(BWKExtensions::FromToLerpCoroutineGameTime(0, 1, seconds, 0, glide));
}

void CategoryGridPanel::OnScrollViewChanged() {
    if (snapping.isRunning())
        return;
    const float reached = scrollRect.scrollOffset() + defaultOffset() + IN_VIEW_TOLERANCE;
    const WidgetResearchCategoryGrid* inView = nullptr;
    for (const WidgetResearchCategoryGrid* grid : categoryGrids) {
        const float leftEdge = grid->object().position().x;
        // Of those that share a column, the first.
        if (grid->isActiveSelf() && (!inView || (leftEdge < reached && leftEdge > inView->object().position().x)))
            inView = grid;
    }
    SetSelectedCategory(inView);
}

float CategoryGridPanel::defaultOffset() const {
    return std::floor(scrollRect.viewportLength() * layoutOfGrids.get<float>("scrollOffsetModifyer"));
}

void CategoryGridPanel::SetSelectedCategory(const WidgetResearchCategoryGrid* selected) {
    for (WidgetResearchCategoryGrid* grid : categoryGrids)
        grid->SetIsSelected(grid == selected);
}

void CategoryGridPanel::SetButtonConfirmActive(bool active) {
    SceneObjectExtensions::SetActiveSafe(containerButtonConfirm, active);
}

void CategoryGridPanel::StartResearch() {
    if (const auto* item = std::get_if<ResearchItemPtr>(&lastSelectedItem); item && *item)
        services.gameManager.doResearch(**item, isTraining ? WorkItems::TYPE_TRAINING : WorkItems::TYPE_RESEARCH);
    else if (const auto* topic = std::get_if<TopicPtr>(&lastSelectedItem); topic && *topic)
        services.gameManager.researchTopic(**topic);
}

} // namespace bwk
