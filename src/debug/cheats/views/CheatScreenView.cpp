/*
 * Switches the cheat menu between its main page and the pages opened from it, all built under one
 * root. A press on a page's button arrives as OnPageSelected, and the back button sends null
 * through the same handler. Opening and closing touch only the main panel, so the selected page
 * stays as it was.
 */
#include "debug/cheats/views/CheatScreenView.h"

#include "debug/cheats/views/CheatPageViews.h"
#include "engine/canvas/widgets/Button.h"
#include "engine/scene/Scene.h"

namespace bwk {

CheatScreenView::CheatScreenView(CheatViewBuilder& builder) : builder(builder) {
    object().setDrawOrder(tuning<int>("preferredSortingOrder"));
    mainPageView = builder.BuildView<CheatMainPageView>(root, {}, builder);
    if (!mainPageView)
        throw SceneError("The cheat menu has no main page");
    listen(mainPageView->OnPageSelected, [this](const std::shared_ptr<CheatPage>& page) { PageSelectedHandler(page); });
    listen(activator.OnActivate, [this] { Show(); });
    attach<Button>("cheatBack").setAction([this] { PageSelectedHandler(nullptr); });
    attach<Button>("cheatClose").setAction([this] { HideView(); });
    PageSelectedHandler(nullptr);
}

void CheatScreenView::DisplayCheats(CheatPages pages) {
    // The list is a copy, so the caller's order is untouched, and pages with equal SortingOrder
    // keep their relative order.
    std::ranges::stable_sort(pages, {}, &CheatPage::SortingOrder);
    mainPageView->CreateCheatViews(pages);
}

void CheatScreenView::HideCheats(const CheatPages& pages) {
    mainPageView->DisposeCheatViews(pages);
}

void CheatScreenView::DisplayQuickAccess(const CheatPage& page) {
    mainPageView->CreateQuickAccess(page);
}

void CheatScreenView::setShown(bool shown) {
    mainPanel.setActive(shown);
    OnShow(shown);
}

void CheatScreenView::CloseView() {
    if (auto* menu = Scene::current().find<CheatScreenView>())
        menu->HideView();
}

void CheatScreenView::lateUpdate() {
    if (!mainPanel.isActiveSelf())
        activator.Update();
}

void CheatScreenView::PageSelectedHandler(const std::shared_ptr<CheatPage>& page) {
    // A page whose view could not be built is not stored, so the next visit tries again.
    if (page && !pageViews.contains(page)) {
        if (auto* view = builder.BuildView<CheatPageView>(root, {page->ColorScheme}, *page, builder))
            pageViews[page] = view;
    }
    // Null matches no key, so going back hides every page view.
    for (const auto& [visited, view] : pageViews)
        view->setActive(visited == page);
    mainPageView->setActive(!page);
    backButton.setActive(page != nullptr);
    scrollView.set("offset", 0.0);
}

} // namespace bwk
