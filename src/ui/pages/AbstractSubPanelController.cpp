/*
 * Keeps a screen's pages, of which at most one is current. `Initialize` comes first, as it stores
 * the pages and picks the start page. Switches by page, by id or to the start all end in
 * `ChangeSubPanelInternal`, which leaves the old page, enters the new one and raises the event.
 */
#include "ui/pages/AbstractSubPanelController.h"

#include "foundation/Logger.h"

namespace bwk {

namespace {

constexpr Logger logger{"bwk::AbstractSubPanelController"};

} // namespace

void AbstractSubPanelController::Initialize(std::vector<AbstractSubPanel*> pages, Component& root) {
    // An empty list leaves earlier pages and the start page as they were.
    if (pages.empty())
        return logger.WarnDefault("subPanelsList.Count == 0");
    panelRoot = &root;
    subPanels = std::move(pages);
    // Done before the start page is chosen, so an `OnInit` that changes `isStartPanel` still
    // counts.
    for (AbstractSubPanel* page : subPanels)
        page->Initialize(*this);

    const auto startPages = std::ranges::count_if(subPanels, &AbstractSubPanel::IsStartPanel);
    if (startPages > 1)
        logger.ErrorDefault("More than 1 main subpanel given. This is not supported.");
    if (startPages == 0)
        logger.InfoDefault("No start panel set. Making the first subpanel the start-panel.");
    // If the second and third pages are both marked, the second wins.
    subPanelStart =
        startPages == 0 ? subPanels.front() : *std::ranges::find_if(subPanels, &AbstractSubPanel::IsStartPanel);
}

void AbstractSubPanelController::ChangeToSubPanel(std::string_view pageId, int entryId) {
    const auto page = std::ranges::find(subPanels, pageId, &AbstractSubPanel::Id);
    if (page == subPanels.end())
        return logger.ErrorDefault("There is no page " + std::string(pageId));
    ChangeSubPanelInternal(*page, entryId);
}

void AbstractSubPanelController::ChangeSubPanelInternal(AbstractSubPanel* page, int entryId) {
    if (currentSubPanel)
        currentSubPanel->Leave();
    // Current before it is entered, so that a page which passes straight on to another is left properly.
    currentSubPanel = page;
    if (page)
        page->Enter(entryId);
    // If `Enter` switched pages itself, the event has been raised once already for that inner
    // switch.
    OnSubPanelChanged();
}

std::vector<AbstractSubPanel*> AbstractSubPanelController::GetSubPanels(bool includeStartPanels) const {
    std::vector<AbstractSubPanel*> pages = subPanels;
    if (!includeStartPanels)
        std::erase_if(pages, std::mem_fn(&AbstractSubPanel::IsStartPanel));
    return pages;
}

} // namespace bwk
