/*
 * Fills the texts, icon and hint of a focus slider for an area of the current game, an aspect of a
 * licensed show, or a bare name. Each of these ways passes through the label setter, which blanks
 * the rest, so a widget used again carries nothing over. The share is not part of that and is
 * written on its own.
 */
#include "screens/development/stage/WidgetDevelopmentSlider.h"

#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/missions/BaseMission.h"
#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/records/LevelCalculator.h"
#include "ui/UI.h"
#include "ui/widgets/ratings/HintText.h"

namespace bwk {

using namespace BWKExtensions;

void WidgetDevelopmentSlider::Populate(const BaseMission& mission) {
    // Has to come first: it also blanks level and icon and hides the hint, so later it would wipe
    // what follows.
    SetSliderLabel(mission.NameLocalized());
    textLevel.setPlainText(localize("Lvl. ") + toText(FloorToInt(LevelCalculator::getMissionLevel(mission))));
    imageIcon.setSource(services.gameConfig.GetSVGForResearchCategory(Research::GetCategory(mission.name)));

    if (!services.gameManager.areHintsEnabled())
        return;
    if (const auto known = services.knowledge.getMissionWeightingHint(mission, *services.gameManager.CurrentGame()))
        showHint(known->hint, known->exactMatch);
}

void WidgetDevelopmentSlider::PopulateSimple(const BaseMission& aspect) {
    SetSliderLabel(aspect.name);
    if (services.gameManager.areHintsEnabled() &&
        Knowledge::HasMissionWeightingKnowledge(aspect.id, services.gameManager))
        showHint(aspect.description, true);
}

void WidgetDevelopmentSlider::SetSliderLabel(const std::string& name) {
    textFeature.setPlainText(name);
    textLevel.setPlainText("");
    imageIcon.setSource("");
    containerHint.setActive(false);
}

void WidgetDevelopmentSlider::ShowShare(float share) {
    textShare.setPlainText(UI::getPercentNumberString(RoundToInt(share)));
}

void WidgetDevelopmentSlider::showHint(const std::string& hint, bool isCertain) {
    // An empty hint hides the container, even where the player has the knowledge.
    containerHint.setActive(!hint.empty());
    textHint.setText(hintText(isCertain ? hint : hint + " ?"));
    containerHint.set("certain", isCertain);
}

} // namespace bwk
