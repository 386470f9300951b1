/*
 * Fills in the name tag of a staff member, with the shortened name, the icon for the field of
 * expertise and a position that suits the way the figure faces.
 */
#include "office/figures/SceneCharacterOverlay.h"

#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "office/VisualsManager.h"
#include "simulation/records/people/Character.h"

namespace bwk {

void SceneCharacterOverlay::refreshName(const Character& character) {
    const std::string& field = character.flags.expert;
    textName.setPlainText(character.IsBoss() ? "" : character.GetShortenedName());
    // The category is looked up only for a character who has a field.
    iconExpert.setSource(field.empty() ? ""
                                       : services.gameConfig.GetSVGForResearchCategory(Research::GetCategory(field)));

    // The tag keeps clear of the desk.
    const FigurePlan& plan = services.visualsManager.stage.plan.figure;
    // Figures facing SE have the tag above; every other orientation puts it below.
    transformName.setPosition(character.getOrientation() == CharacterOrientation::SE ? plan.labelAbove
                                                                                     : plan.labelBelow);
}

} // namespace bwk
