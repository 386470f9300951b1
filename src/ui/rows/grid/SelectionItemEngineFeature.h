#pragma once

#include "ui/rows/grid/PricedResearchRow.h"

namespace bwk {

/// A part of a custom engine. It selects itself if it was chosen before.
class SelectionItemEngineFeature : public PricedResearchRow {
    void OnSetContent(const ResearchItemPtr& item, const std::any& setContentParams) override;
};

} // namespace bwk
