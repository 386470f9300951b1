#pragma once

#include "catalogue/research/ResearchCategory.h"
#include "ui/grid/WidgetCategoryBackground.h"
#include "ui/grid/WidgetCategoryTabButton.h"

namespace bwk {

/// One category in the strip of a grid screen.
class WidgetResearchCategoryGrid : public CachedComponentsBehaviour {
public:
    /// Marks its tab, if it has one.
    void SetIsSelected(bool selected) {
        if (TabButton)
            TabButton->SetIsSelected(selected);
    }

    WidgetCategoryBackground& background = attach<WidgetCategoryBackground>("categoryBackground");
    /// The container of its rows.
    SceneObject& rows = child("categoryRows");
    WidgetCategoryTabButton* TabButton = nullptr;
    ResearchCategory category = ResearchCategory::General;
};

} // namespace bwk
