/*
 * Binds the running game's flags to their JSON keys for loading and saving; an empty game id is
 * exchanged as null.
 */
#include "simulation/records/GameManagerFlags.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void GameManagerFlags::describe(JsonFields& fields) {
    fields("selectGameActive", selectGameActive);
    fields("createPack", createPack);
    fields("gameLengthModifier", gameLengthModifier);
    fields("sequel", sequel);
    fields.nullWhenEmpty("selectedGameId", selectedGameId);
    fields("achievementsDisabled", achievementsDisabled);
}

} // namespace bwk
