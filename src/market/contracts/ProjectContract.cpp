/*
 * Lists a contract's fields under their JSON names.
 */
#include "market/contracts/ProjectContract.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

// One list serves both contract work and publishing deals, so each kind also carries the other's
// fields at their defaults. The quoted names are the keys of the data, so renaming a member must
// leave them alone.
void ProjectContract::describe(JsonFields& fields) {
    fields("name", name);
    fields("description", description);
    fields("requiredD", requiredD);
    fields("requiredT", requiredT);
    fields("spawnedD", spawnedD);
    fields("spawnedT", spawnedT);
    fields("payment", payment);
    fields("penalty", penalty);
    fields("weeksToFinish", weeksToFinish);
    fields("tF", tF);
    fields("dF", dF);
    fields("rF", rF);
    // Needed together with the index: GenericProjectContracts uses the two to mark the right offer
    // as done.
    fields.nullWhenEmpty("size", size);
    fields("id", id);
    fields("index", index);
    fields("skip", skip);
    // Empty for contract work, so null there tells it from a publishing deal.
    fields.nullWhenEmpty("type", type);
    fields("minScore", minScore);
    fields("remainingD", remainingD);
    fields("remainingT", remainingT);
    fields("visualDRemaining", visualDRemaining);
    fields("visualTRemaining", visualTRemaining);
    fields("startTime", startTime);
    // For these requirements, an empty text means that the player may choose.
    fields.nullWhenEmpty("topic", topic);
    fields.nullWhenEmpty("genre", genre);
    fields.nullWhenEmpty("secondGenre", secondGenre);
    fields.nullWhenEmpty("platform", platform);
    fields.nullWhenEmpty("gameAudience", gameAudience);
    fields.nullWhenEmpty("gameSize", gameSize);
    fields("refNumber", refNumber);
    fields("royaltyRate", royaltyRate);
    fields.nullWhenEmpty("publisher", publisher);
    fields("isGenericContract", isGenericContract);
    fields("disabled", disabled);
}

} // namespace bwk
