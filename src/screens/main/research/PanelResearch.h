#pragma once

#include "ui/grid/AbstractScrollableCategoryGridPanel.h"
#include "ui/pages/ControllerForSubMenus.h"
#include "ui/rows/grid/SelectionItemResearch.h"

namespace bwk {

/// The page that lists what can be researched.
class SubPanelResearch : public AbstractSubPanel {};

/// Lets the player start a piece of research. "New Topic" leads to a second page, which lists the topics.
class PanelResearch : public AbstractScrollableCategoryGridPanel<SelectionItemResearch> {
    using Base = AbstractScrollableCategoryGridPanel;

    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnBackRequested() override;
    void OnButtonClose() override;
    void OnButtonConfirm();

    // The list.
    void OnPopulate() override;
    void OnItemSelected(SelectionItemResearch& row) override;
    void OnItemDeselected(SelectionItemResearch& row) override;
    /// Without what is being researched already.
    ResearchItems GetFilteredResearchItems() const;

    // The topics.
    /// Null unless a topic is selected.
    TopicPtr GetLastSelectedItemAsTopic() const;
    /// Selecting it a second time takes the selection back.
    void SelectTopic(const TopicPtr& topic);
    void MenuControllerOnSubPanelChanged();
    void showSelectedTopic();

    ControllerForSubMenus menuController;
    AbstractSubPanel* pageTopic = nullptr;
    Handle<SelectionItemResearch> SelectionItemNewTopic;
};

} // namespace bwk
