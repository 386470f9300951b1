#pragma once

#include "ui/rows/grid/PricedResearchRow.h"

namespace bwk {

/// A part of a custom console. It selects itself if it was chosen before, or while the console has no graphics.
class SelectionItemConsoleFeature : public PricedResearchRow {
    void OnSetContent(const ResearchItemPtr& item, const std::any& setContentParams) override;
};

} // namespace bwk
