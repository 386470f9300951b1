/*
 * Maps both interview records to JSON keys, with the optional source nested inside the record of
 * the claim.
 */
#include "market/sales/InterviewSource.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void InterviewSource::describe(JsonFields& fields) {
    fields("name", name);
    fields("author", author);
    fields("type", type);
}

void InterviewHypedType::describe(JsonFields& fields) {
    fields("done", done);
    fields("decision", decision);
    fields("source", source);
}

} // namespace bwk
