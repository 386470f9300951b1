/*
 * Maps the patch request to JSON keys, each spelled like its member, through the JsonFields object
 * passed to describe.
 */
#include "market/sales/PatchDataType.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void PatchDataType::describe(JsonFields& fields) {
    fields("patchCost", patchCost);
    fields("patchAvailableUntil", patchAvailableUntil);
    fields("lastPatchEvent", lastPatchEvent);
    fields("gameName", gameName);
    fields("canEarnBonus", canEarnBonus);
    fields("fansChange", fansChange);
}

} // namespace bwk
