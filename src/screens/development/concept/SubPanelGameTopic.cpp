/*
 * Fills one topic list for two uses: without a `ResearchMode` a pick changes the current game,
 * with one it goes to that mode's callback. `rowParameters` and `OnItemSelected` both branch on
 * `research` and must agree.
 */
#include "screens/development/concept/SubPanelGameTopic.h"

#include "market/licences/MovieLicenseService.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/game/Game.h"

namespace bwk {

void SubPanelGameTopic::OnEnter() {
    const SelectionItemTopic::SetContentParams params = rowParameters();
    const TopicList topics = services.general.GetTopicOrder(services.company());
    SelectionListParams<TopicPtr> options{.setContentParams = params};
    // Late in a career the topics still to research lie far down the list.
    const TopicList& onOffer = params.topicsAvailableForResearch;
    // Runs once the rows exist, since `scrollTo` searches them. The topic is captured by value
    // because `onOffer` refers to a local of this method.
    if (!onOffer.empty())
        options.OnPopulateFinished = [this, first = onOffer.front()] { scrollTo(first); };
    scrollRect.scrollToStart();
    // With topics to research the fade delay is 0, so that rows do not trickle in ahead of the
    // jump.
    widgetSelectionList.Populate(
        SelectionItemTopic::LAYOUT, rows, topics, onOffer.empty() ? itemFadeDelay : 0,
        [this](SelectionItemTopic& row) { OnItemSelected(row); }, options);
}

void SubPanelGameTopic::scrollTo(const TopicPtr& topic) {
    for (const SelectionItemTopic* row : widgetSelectionList.Items(rows))
        if (row->Content() == topic)
            scrollRect.snapTo(row->object());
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
    // A topic picked here replaces any film licence, so both the service's active licence and the
    // game's own are cleared, even when the pick only empties the topic.
    services.movieLicenseService.SetActiveLicense(nullptr);
    game.topic = game.topic == topic ? nullptr : topic;
    ConceptRules::removeLicence(game);
}

} // namespace bwk
