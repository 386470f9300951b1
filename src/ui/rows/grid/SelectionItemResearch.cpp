#include "ui/rows/grid/SelectionItemResearch.h"

#include "catalogue/research/ResearchItem.h"

namespace bwk {

bool SelectionItemResearch::isNewTopic() const {
    return Content()->id == NEW_TOPIC_ID;
}

void SelectionItemResearch::OnSetContent(const ResearchItemPtr& item, const std::any&) {
    showOffer(*item, item->getResearchCost(), item->getPointsCost());
    // A tap on it always leads to the topics.
    if (isNewTopic())
        toggleModeOverride = ToggleModeOverride::OverrideToFalse;
}

} // namespace bwk
