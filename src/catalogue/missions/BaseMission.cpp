/*
 * Looks up a mission's translated name and ties the fields of missions to their JSON names.
 */
#include "catalogue/missions/BaseMission.h"

#include "engine/system/Unicode.h"
#include "foundation/StringExtensions.h"
#include "foundation/helpers/Localize.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

// The name doubles as the key of the term: "A/B" is looked up as "a_b" among the "categories".
std::string BaseMission::NameLocalized() const {
    return BWKExtensions::LocalizeTerm(Unicode::toLower(StringExtensions::Replace(name, "/", "_")), "categories");
}

void BaseMission::describe(JsonFields& fields) {
    fields("id", id);
    fields("name", name);
    fields("description", description);
    fields("level", level);
    fields("experience", experience);
    fields("technologyFactor", technologyFactor);
    fields("designFactor", designFactor);
    fields("percentage", percentage);
    fields("genreWeightings", genreWeightings);
    fields("missionType", missionType);
}

// Not virtual: called through a `BaseMission`, `describe` covers the shared fields only.
void MarketingMission::describe(JsonFields& fields) {
    BaseMission::describe(fields);
    fields("shortName", shortName);
    fields("marketingFactor", marketingFactor);
    fields("cost", cost);
}

} // namespace bwk
