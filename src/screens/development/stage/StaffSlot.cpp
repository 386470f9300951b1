/*
 * Puts a person, or nobody when given null, into a slot, and renews face, name and the `occupied`
 * flag together.
 */
#include "screens/development/stage/StaffSlot.h"

#include "config/GameConfig.h"
#include "simulation/records/people/Character.h"

namespace bwk {

void StaffSlot::AssignToSlot(const CharacterPtr& person) {
    member = person;
    imageFace.setSource(person ? services.gameConfig.GetFace(*person) : "");
    nameText.setPlainText(person ? person->GetShortenedName() : "");
    object().set("occupied", person != nullptr);
}

} // namespace bwk
