#pragma once

#include "engine/canvas/widgets/ScrollView.h"
#include "ui/lists/SelectionListController.h"
#include "ui/pages/AbstractSubPanel.h"
#include "ui/rows/concept/SelectionItemTopic.h"

namespace bwk {

/// All topics in the company's order: to pick a game's topic or, on the research screen, one to research.
class SubPanelGameTopic : public AbstractSubPanel {
public:
    /// How the page reads and changes the research screen's selection.
    struct ResearchMode {
        std::function<TopicPtr()> selectedTopic{};
        std::function<void(const TopicPtr&)> selectTopic{};
    };

    void useForResearch(ResearchMode mode) { research = std::move(mode); }

private:
    void OnEnter() override;
    SelectionItemTopic::SetContentParams rowParameters() const;
    void scrollTo(const TopicPtr& topic);
    void OnItemSelected(const SelectionItemTopic& row);
    void toggleTopicOfGame(const TopicPtr& topic);

    SelectionListController<SelectionItemTopic> widgetSelectionList;
    ScrollView& scrollRect = attach<ScrollView>("list");
    SceneObject& rows = child("rows");
    std::optional<ResearchMode> research;
    float itemFadeDelay = tuning<float>("itemFadeDelay");
};

} // namespace bwk
