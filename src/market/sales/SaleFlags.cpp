/*
 * Looks up sales flags without inserting missing keys, which read as false, and maps them to JSON.
 */
#include "market/sales/SaleFlags.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

bool SaleFlags::GetSaleFlag(const std::string& key) const {
    const auto found = flags.find(key);
    return found != flags.end() && found->second;
}

void SaleFlags::describe(JsonFields& fields) {
    fields("flags", flags);
}

} // namespace bwk
