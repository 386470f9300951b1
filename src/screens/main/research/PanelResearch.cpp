#include "screens/main/research/PanelResearch.h"

#include "catalogue/research/Research.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/BWKExtensions.h"
#include "screens/development/concept/SubPanelGameTopic.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"

namespace bwk {

namespace {

std::vector<ResearchCategory> categoryOrder() {
    std::vector<ResearchCategory> order{ResearchCategory::General};
    order.insert(order.end(), Research::categoryOrder.begin(), Research::categoryOrder.end());
    return order;
}

} // namespace

void PanelResearch::OnInitOnce() {
    Base::OnInitOnce();
    buttonConfirm.SetCallback([this] { buttonConfirm.LockInvokeUnlock([this] { OnButtonConfirm(); }); });

    auto& topics = attach<SubPanelGameTopic>("pageTopic");
    topics.useForResearch({.selectedTopic = [this] { return GetLastSelectedItemAsTopic(); },
                           .selectTopic = [this](const TopicPtr& topic) { SelectTopic(topic); }});
    pageTopic = &topics;
    menuController.Initialize({&attach<SubPanelResearch>("pageResearch"), pageTopic}, *this);
    listen(menuController.OnSubPanelChanged, [this] { MenuControllerOnSubPanelChanged(); });
    panelHeader->buttonBack.SetCallback([this] { menuController.ChangeToStart(); });
}

void PanelResearch::OnEnter(const std::any& onEnterParams) {
    SelectionItemNewTopic = nullptr;
    menuController.ChangeToStart();
    Base::OnEnter(onEnterParams);
}

void PanelResearch::OnBackRequested() {
    if (menuController.GetIsInStartPanel())
        OnButtonClose();
    else
        panelHeader->buttonBack.button.click();
}

void PanelResearch::OnButtonClose() {
    lastSelectedItem = std::monostate();
    Base::OnButtonClose();
}

void PanelResearch::OnButtonConfirm() {
    StartResearch();
    OnButtonClose();
}

void PanelResearch::OnPopulate() {
    const ResearchItems available = GetFilteredResearchItems();
    int tabId = 0;
    for (const ResearchCategory category : categoryOrder()) {
        const auto belongs = [category](const ResearchItemPtr& item) {
            return Research::GetCategory(item) == category;
        };
        PopulateCategory(BWKExtensions::filter(available, belongs), tabId++, category);
    }
}

ResearchItems PanelResearch::GetFilteredResearchItems() const {
    const ResearchItems& running = services.gameManager.currentResearches;
    return BWKExtensions::filter(services.company().availableResearch, [&](const ResearchItemPtr& item) {
        return item->id == SelectionItemResearch::NEW_TOPIC_ID ||
               std::ranges::find(running, item->id, &ResearchItem::id) == running.end();
    });
}

void PanelResearch::OnItemSelected(SelectionItemResearch& row) {
    if (!row.isNewTopic()) {
        Base::OnItemSelected(row);
        return;
    }
    SelectionItemNewTopic = row;
    menuController.ChangeToSubPanel(*pageTopic);
}

void PanelResearch::OnItemDeselected(SelectionItemResearch& row) {
    Base::OnItemDeselected(row);
    showSelectedTopic();
}

TopicPtr PanelResearch::GetLastSelectedItemAsTopic() const {
    const TopicPtr* topic = std::get_if<TopicPtr>(&lastSelectedItem);
    return topic ? *topic : nullptr;
}

void PanelResearch::SelectTopic(const TopicPtr& topic) {
    const bool isNewChoice = topic != GetLastSelectedItemAsTopic();
    if (isNewChoice)
        lastSelectedItem = topic;
    else
        lastSelectedItem = std::monostate();
    SetButtonConfirmActive(isNewChoice);
}

void PanelResearch::MenuControllerOnSubPanelChanged() {
    panelHeader->SetIsButtonBackEnabled(!menuController.GetIsInStartPanel());
    if (menuController.GetIsInStartPanel())
        showSelectedTopic();
}

void PanelResearch::showSelectedTopic() {
    if (!SelectionItemNewTopic)
        return;
    const TopicPtr topic = GetLastSelectedItemAsTopic();
    SelectionItemNewTopic->SetText(topic ? topic->NameLocalized() : SelectionItemNewTopic->Content()->NameLocalized());
    SelectionItemNewTopic->SetIsSelected(topic != nullptr);
}

} // namespace bwk
