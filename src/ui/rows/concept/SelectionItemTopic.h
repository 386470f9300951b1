#pragma once

#include "catalogue/CatalogueFwd.h"
#include "ui/lists/AbstractSelectionItem.h"
#include "ui/widgets/ratings/WidgetPegiRating.h"

namespace bwk {

/// A topic to make a game about or to research. One that is still to be discovered shows only its silhouette.
class SelectionItemTopic : public AbstractSelectionItem<TopicPtr> {
public:
    static constexpr char LAYOUT[] = "ui/rows/concept/TopicRow";

    struct SetContentParams {
        TopicList topicsAvailableForResearch{};
        TopicPtr selectedTopic{};
        bool isResearch = false;
    };

    bool IsSelectable() override { return button->IsInteractable(); }

private:
    void OnSetContent(const TopicPtr& topic, const std::any& setContentParams) override;
    bool isBeingResearched(const TopicType& topic) const;
    void SetIsLocked(bool locked);
    void showAudienceHints(const TopicType& topic, bool isChoosable);

    Label& text = attach<Label>("text");
    Picture& icon = attach<Picture>("icon");
    WidgetPegiRating& pegiRating = attach<WidgetPegiRating>("pegiRating");
};

} // namespace bwk
