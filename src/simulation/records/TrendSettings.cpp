/*
 * Binds a trend and its settings to their JSON keys; the four texts become null when empty, while
 * the strength stays a plain number.
 */
#include "simulation/records/TrendSettings.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void TrendType::describe(JsonFields& fields) {
    fields.nullWhenEmpty("type", type);
    fields.nullWhenEmpty("genre", genre);
    fields.nullWhenEmpty("label", label);
    fields.nullWhenEmpty("audience", audience);
    fields("strength", strength);
}

void TrendSettings::describe(JsonFields& fields) {
    fields("expireBy", expireBy);
    fields("currentTrend", currentTrend);
}

} // namespace bwk
