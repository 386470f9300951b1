/*
 * Fills a topic row for one of two uses, picking a topic for a game or picking one to research, as
 * isResearch in the parameter says. Two flags are worked out from what the company owns and is
 * researching: whether the topic can be chosen and whether its name is shown. Lock, button and
 * audience hints follow from these.
 */
#include "ui/rows/concept/SelectionItemTopic.h"

#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "config/GameConfig.h"
#include "foundation/helpers/Lists.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "ui/facade/EnterParams.h"

namespace bwk {

void SelectionItemTopic::OnSetContent(const TopicPtr& topic, const std::any& setContentParams) {
    const SetContentParams params = paramsAs<SetContentParams>(setContentParams).value_or(SetContentParams());
    const bool isOwned = BWKExtensions::contains(services.company().topics, topic);
    const bool isTaken = isOwned || isBeingResearched(*topic);
    // For a game, owned topics alone are choosable, and one still under research stays a "?". For
    // research, a topic must be on offer and not taken; a taken one keeps its name but cannot be
    // clicked.
    const bool isChoosable =
        params.isResearch ? !isTaken && BWKExtensions::contains(params.topicsAvailableForResearch, topic) : isOwned;
    const bool isVisible = isChoosable || (params.isResearch && isTaken);

    text.setPlainText(isVisible ? topic->NameLocalized() : "?");
    icon.setSource(services.gameConfig.GetTopicIconSprite(topic->id));
    SetIsLocked(!isVisible);
    SetIsInteractable(isChoosable);
    showAudienceHints(*topic, isChoosable);
    SetIsSelected(topic == params.selectedTopic);
}

bool SelectionItemTopic::isBeingResearched(const TopicType& topic) const {
    return std::ranges::any_of(services.gameManager.currentResearches,
                               [&](const ResearchItemPtr& research) { return research->topicId == topic.id; });
}

void SelectionItemTopic::SetIsLocked(bool locked) {
    object().set("undiscovered", locked);
    text.setActive(!locked);
}

void SelectionItemTopic::showAudienceHints(const TopicType& topic, bool isChoosable) {
    const Company& company = services.company();
    if (isChoosable && services.gameManager.areHintsEnabled() &&
        Knowledge::hasTopicAudienceWeightingKnowledge(company, topic))
        pegiRating.ApplyRating(Knowledge::getTopicAudienceHtml(company, topic));
    else
        pegiRating.Disable();
}

} // namespace bwk
