#pragma once

#include "catalogue/CatalogueFwd.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// Whether a feature is a kind of graphics, of which every game and console has exactly one.
bool isGraphicsType(const ResearchItem& feature);
/// Of the features that share this name, only one can be chosen.
const std::string& selectionGroupOf(const ResearchItem& feature);

/// A feature that can be added to the game in a stage. It selects itself if the player chose it the last time.
class SelectionItemFeature : public AbstractSelectionItem<ResearchItemPtr> {
public:
    static constexpr char LAYOUT[] = "ui/rows/FeatureRow";

private:
    void OnSetContent(const ResearchItemPtr& feature, const std::any& setContentParams) override;
    void OnTapped() override;
    bool isChosenByDefault() const;

    Label& textTitle = attach<Label>("text");
    SceneObject& containerCosts = child("costs");
    Label& textCost = attach<Label>("costs/text");
};

} // namespace bwk
