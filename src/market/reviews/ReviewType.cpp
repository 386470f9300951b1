/*
 * Binds a verdict's reviewer, score and message to their JSON field names.
 */
#include "market/reviews/ReviewType.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void ReviewType::describe(JsonFields& fields) {
    fields("reviewerName", reviewerName);
    fields("score", score);
    fields("message", message);
}

} // namespace bwk
