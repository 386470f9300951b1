/*
 * Adds a character's face and speciality to a level row, whose name and progress are set
 * separately through the base class.
 */
#include "ui/widgets/results/WidgetGameCompleteStaff.h"

#include "config/GameConfig.h"
#include "ui/widgets/SpecialityPicture.h"

namespace bwk {

void WidgetGameCompleteStaff::SetCharacter(const Character& character) {
    staffIcon.setSource(services.gameConfig.GetFace(character));
    imageSpeciality.setSource(specialityPicture(character, services.gameConfig));
}

} // namespace bwk
