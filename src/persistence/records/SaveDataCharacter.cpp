/*
 * Ties the members of a staff record to their JSON keys in one function, which serves both reading
 * and writing, so that the two directions cannot drift apart. The keys are the format of existing
 * saves and the members are not.
 */
#include "persistence/records/SaveDataCharacter.h"

#include "catalogue/research/ResearchItem.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

void SaveDataCharacter::describe(JsonFields& fields) {
    fields("boostLevel", boostLevel);
    fields("boostRechargeProgress", boostRechargeProgress);
    fields("bugFixingDelta", bugFixingDelta);
    fields("relaxDelta", relaxDelta);
    fields("slot", slot);
    fields("contractProgress", contractProgress);
    fields.nullWhenEmpty("currentAnimation", currentAnimation);
    fields("currentFeature", currentFeature);
    // Some keys are shorter than their members, as `dF` for `designFactor` and `visual` for
    // `visualData`. A member can be renamed freely, but a new key would no longer match older
    // saves.
    fields("dF", designFactor);
    fields("dLeft", dLeft);
    fields("efficiency", efficiency);
    fields("engineProgress", engineProgress);
    fields("experience", experience);
    fields("flags", flags);
    fields("id", id);
    fields("maxBoostLevel", maxBoostLevel);
    fields("name", name);
    fields.nullWhenEmpty("nextAnimation", nextAnimation);
    fields("onFire", onFire);
    fields("qualityF", qualityFactor);
    fields("researchF", researchFactor);
    fields("rLeft", rLeft);
    fields("salary", salary);
    fields("sex", sex);
    fields("speedF", speedFactor);
    fields("state", state);
    fields("tF", technologyFactor);
    fields("tLeft", tLeft);
    fields("visual", visualData);
    fields("working", working);
    fields("spawnedPoints", spawnedPoints);
}

} // namespace bwk
