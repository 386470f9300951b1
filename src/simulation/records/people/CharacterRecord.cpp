/*
 * Lays out staff data as JSON. Each describe hands its members to the JsonFields it is given,
 * paired with their keys, and one list serves reading as well as writing, which is why a few
 * entries are marked as write-only. CharacterRecord is the outermost record: its flags, progress
 * counters, spawned points and visual data have describe methods of their own. The keys belong to
 * the save format, so renaming a member is harmless while renaming its key cuts off data saved
 * earlier.
 */
#include "simulation/records/people/CharacterRecord.h"

#include "catalogue/research/ResearchItem.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

// The names stand in the order of the enumerators, so a new state needs its name at the same
// position. The array is static because the returned span only points at it and must stay valid
// after the call.
JsonEnumNames jsonEnumNames(CharacterState) {
    static constexpr std::string_view names[] = {"Idle",           "Working",  "Researching", "CreateEngine",
                                                 "WorkOnContract", "Training", "Vacation"};
    return names;
}

JsonEnumNames jsonEnumNames(Sex) {
    static constexpr std::string_view names[] = {"male", "female"};
    return names;
}

void CharacterFlagsType::describe(JsonFields& fields) {
    fields("body", body);
    fields("head", head);
    fields("workload", workload);
    fields("gamesContributed", gamesContributed);
    // An empty string means that there is no such id, and this call keeps that case apart from a
    // real one.
    fields.nullWhenEmpty("expert", expert);
    fields.nullWhenEmpty("lastTrainingId", lastTrainingId);
    fields.nullWhenEmpty("secondLastTrainingId", secondLastTrainingId);
    fields("lastTrainingTimestamp", lastTrainingTimestamp);
    fields("designSpecialist", designSpecialist);
    fields("nextVacation", nextVacation);
    fields("needsVacation", needsVacation);
    fields("relaxGained", relaxGained);
    fields.nullWhenEmpty("postMortemGameId", postMortemGameId);
    fields("technologySpecialist", technologySpecialist);
    fields("didWelcomeTraining", didWelcomeTraining);
    fields("hiredTimestamp", hiredTimestamp);
    fields("codingContestDone", codingContestDone);
}

void SpawnedPoint::describe(JsonFields& fields) {
    fields("duration", duration);
    fields("id", id);
    fields("type", type);
    fields("gameTime", gameTime);
    // Written as zero whatever the bubble's delay is, and not read back. Character::refreshPoints
    // likewise sets the delay to zero when it relaunches the bubbles.
    fields.writeOnly("delay", 0.0);
}

void EngineProgressType::describe(JsonFields& fields) {
    fields("points", points);
    fields("research", research);
}

void ContractProgressType::describe(JsonFields& fields) {
    fields("d", d);
    fields("t", t);
    fields("r", r);
}

void CharacterRecord::describe(JsonFields& fields) {
    // The same member is also listed as "state" further down, so both keys carry one value and
    // must go on sharing one member.
    fields("stateInternal", state);
    fields("id", id);
    fields("slot", slot);
    fields("name", name);
    fields("designFactor", designFactor);
    fields("technologyFactor", technologyFactor);
    fields("working", working);
    fields("speedFactor", speedFactor);
    fields("qualityFactor", qualityFactor);
    fields("researchFactor", researchFactor);
    fields("salary", salary);
    fields("engineProgress", engineProgress);
    fields("contractProgress", contractProgress);
    fields("bugFixingDelta", bugFixingDelta);
    fields("relaxDelta", relaxDelta);
    fields("currentResearch", currentResearch);
    fields("currentFeature", currentFeature);
    fields("experience", experience);
    fields("onFire", onFire);
    fields("maxBoostLevel", maxBoostLevel);
    fields("boostRechargeProgress", boostRechargeProgress);
    fields("boostLevel", boostLevel);
    fields("efficiency", efficiency);
    fields("flags", flags);
    fields.nullWhenEmpty("currentAnimation", currentAnimation);
    fields.nullWhenEmpty("nextAnimation", nextAnimation);
    fields("spawnedPoints", spawnedPoints);
    fields("visualData", visualData);
    fields("sex", sex);
    fields("dLeft", dLeft);
    fields("tLeft", tLeft);
    fields("rLeft", rLeft);
    // A second copy under a capitalised key. Being write-only, it cannot override what "name"
    // supplied.
    fields.writeOnly("Name", name);
    fields("state", state);
    // Here a missing experience becomes 0, whereas the "experience" entry above passes the
    // optional itself and so can tell missing from zero.
    fields.writeOnly("Experience", experience.value_or(0));
}

} // namespace bwk
