/*
 * Steps through the pages by position, which is worked out from the current page on each call, so
 * direct jumps need no extra bookkeeping.
 */
#include "ui/pages/ControllerForPages.h"

#include "foundation/Logger.h"

namespace bwk {

namespace {

constexpr Logger logger{"bwk::ControllerForPages"};

} // namespace

void ControllerForPages::ChangeToNextPage() {
    if (IsFinalPage())
        return logger.WarnDefault("Final page reached");
    // With no current page, -1 + 1 opens page 0.
    ChangeToSubPanel(*GetSubPanels()[PageId() + 1]);
}

bool ControllerForPages::IsFinalPage() const {
    return PageId() + 1 == std::ssize(GetSubPanels());
}

int ControllerForPages::PageId() const {
    const std::vector<AbstractSubPanel*> pages = GetSubPanels();
    const auto current = std::ranges::find(pages, CurrentSubPanel());
    return current == pages.end() ? -1 : static_cast<int>(current - pages.begin());
}

} // namespace bwk
