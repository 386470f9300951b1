#include "screens/development/concept/SubPanelGameTopic.h"

#include "market/licences/MovieLicenseService.h"
#include "screens/development/concept/ConceptRules.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/Game.h"

namespace bwk {

void SubPanelGameTopic::OnEnter() {
    const SelectionItemTopic::SetContentParams params = rowParameters();
    const TopicList topics = services.general.GetTopicOrder(services.company());
    SelectionListParams<TopicPtr> options{.setContentParams = params};
    // Late in a career the topics still to research lie far down the list.
    if (!params.topicsAvailableForResearch.empty()) {
        options.autoScrollToItem = params.topicsAvailableForResearch.front();
        options.scrollRect = &scrollRect;
    }
    widgetSelectionList.Populate(
        SelectionItemTopic::LAYOUT, rows, topics, itemFadeDelay,
        [this](SelectionItemTopic& row) { OnItemSelected(row); }, options);
    scrollRect.scrollToStart();
}

SelectionItemTopic::SetContentParams SubPanelGameTopic::rowParameters() const {
    if (!research)
        return {.selectedTopic = services.gameManager.CurrentGame()->topic};
    return {.topicsAvailableForResearch = services.general.GetTopicsAvailableForResearch(services.company()),
            .selectedTopic = research->selectedTopic(),
            .isResearch = true};
}

void SubPanelGameTopic::OnItemSelected(const SelectionItemTopic& row) {
    if (research)
        research->selectTopic(row.Content());
    else
        toggleTopicOfGame(row.Content());
    ChangeToStart();
}

void SubPanelGameTopic::toggleTopicOfGame(const TopicPtr& topic) {
    Game& game = *services.gameManager.CurrentGame();
    services.movieLicenseService.SetActiveLicense(nullptr);
    game.topic = game.topic == topic ? nullptr : topic;
    ConceptRules::removeLicence(game);
}

} // namespace bwk
