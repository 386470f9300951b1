/*
 * Offers a training course to the member of staff selected in the settings. The row takes name and
 * price from showOffer, adds the training picture and the known hints, and asks shortfall whether
 * the trainee is refused. The same method is asked again on selection, to shake the skills that
 * are too low.
 */
#include "ui/rows/grid/SelectionItemTraining.h"

#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/research/Training.h"
#include "config/GameConfig.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "ui/facade/ITraineeCard.h"

namespace bwk {

void SelectionItemTraining::OnSetContent(const ResearchItemPtr& item, const std::any&) {
    showOffer(*item, item->getResearchCost(), item->getPointsCost());
    // Must follow showOffer, which puts a research category's picture in the same place.
    imageIcon.setSource(services.gameConfig.GetSVGForTrainingCategory(Training::GetCategory(*item)));
    showHints();
    SetIsInteractable(!shortfall().isRefused);
}

bool SelectionItemTraining::IsSelectable() {
    const Shortfall lacks = shortfall();
    auto& card = services.gameController.panelInRole<ITraineeCard>();
    if (lacks.design)
        card.ShakeCharacterStatDesign();
    if (lacks.technology)
        card.ShakeCharacterStatTechnology();
    return PricedResearchRow::IsSelectable() && !lacks.isRefused;
}

void SelectionItemTraining::showHints() {
    // All hints are hidden before the early returns, so those of an earlier course cannot stay
    // visible.
    for (SceneObject* hint : child("hints").children())
        hint->setActive(false);
    if (!Content()->isSkillTraining || !services.gameManager.areHintsEnabled())
        return;
    const auto known = services.knowledge.getTrainingKnowledgeHtml(*Content());
    if (!known)
        return;

    for (const TrainingWeightingHintType& hint : *known) {
        if (hint.value) {
            child(hint.key).setActive(true);
            attach<Label>(hint.key + "/text").setText(*hint.value);
        }
    }
}

// Without a trainee, or a rule on the course, nothing is refused. A refusal need not come from a
// skill, so both skill flags may stay false. With 80 design points against a requiredD of 100, and
// enough technology, a refused trainee gets only the design flag.
SelectionItemTraining::Shortfall SelectionItemTraining::shortfall() const {
    const Company& company = services.company();
    const CharacterPtr trainee = company.getStaffById(services.gameManager.uiSettings.selectedChar.value_or(""));
    const ResearchItem& course = *Content();
    if (!trainee || !course.canUseTraining || course.canUseTraining(*trainee, company))
        return {};
    return {.isRefused = true,
            .design = trainee->getDesignSkillPoints() < course.requiredD,
            .technology = trainee->getTechnologySkillPoints() < course.requiredT};
}

} // namespace bwk
