#pragma once

#include "ui/pages/AbstractSubPanelController.h"

namespace bwk {

/// Leads through a screen's pages in their order.
class ControllerForPages : public AbstractSubPanelController {
public:
    /// Stays on the last page.
    void ChangeToNextPage();
    bool IsFinalPage() const;
    /// The current page's place in the order; -1 while there is none.
    int PageId() const;
};

} // namespace bwk
