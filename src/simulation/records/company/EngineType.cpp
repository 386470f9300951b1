/*
 * Maps a finished engine to its save keys. Only the ids of its parts are described, so
 * `convertedParts` has to be filled separately after reading.
 */
#include "simulation/records/company/EngineType.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void EngineType::describe(JsonFields& fields) {
    fields("progress", progress);
    fields("id", id);
    fields.nullWhenEmpty("name", name);
    fields("techLevel", techLevel);
    fields("costs", costs);
    fields("releaseWeek", releaseWeek);
    fields("partsIds", partsIds);
    fields("isSold", isSold);
    // The same text under a second key, which is not read back.
    fields.writeOnly("Name", name);
}

} // namespace bwk
