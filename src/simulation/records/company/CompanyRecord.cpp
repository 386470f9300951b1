/*
 * Ties the amount and label of a waiting cash change to their JSON keys.
 */
#include "simulation/records/company/CompanyRecord.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void CashLogEntry::describe(JsonFields& fields) {
    fields("amount", amount);
    fields("label", label);
}

} // namespace bwk
