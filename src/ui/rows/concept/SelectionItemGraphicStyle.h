#pragma once

#include "catalogue/CatalogueFwd.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// A graphics feature and what it adds to the game's cost. The row of the feature given as its parameter picks itself.
class SelectionItemGraphicStyle : public AbstractSelectionItem<ResearchItemPtr> {
public:
    static constexpr char LAYOUT[] = "ui/rows/concept/GraphicStyleRow";

private:
    void OnSetContent(const ResearchItemPtr& feature, const std::any& setContentParams) override;

    Label& textTitle = attach<Label>("text");
    Picture& imageIcon = attach<Picture>("icon");
    Label& textCost = attach<Label>("textCost");
};

} // namespace bwk
