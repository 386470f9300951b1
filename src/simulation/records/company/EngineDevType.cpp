/*
 * Maps an engine under construction to its save keys. The parts and the current part go in as
 * research items, not as the ids that a finished engine keeps.
 */
#include "simulation/records/company/EngineDevType.h"

#include "catalogue/research/ResearchItem.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

void EngineDevType::describe(JsonFields& fields) {
    fields("name", name);
    fields("progress", progress);
    fields("cost", cost);
    fields("technologyPoints", technologyPoints);
    fields("remainingPoints", remainingPoints);
    fields("remainingPointsDisplay", remainingPointsDisplay);
    fields("parts", parts);
    fields("currentPart", currentPart);
}

} // namespace bwk
