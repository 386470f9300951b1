/*
 * Looks up and changes small text values by key, with a version that moves on at each change.
 */
#include "persistence/records/SaveDataGeneral.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

std::string SaveDataGeneral::valueOf(const std::string& key) const {
    const auto found = data.find(key);
    return found == data.end() ? std::string() : found->second;
}

void SaveDataGeneral::change(const std::string& key, const std::string& value) {
    data[key] = value;
    // Adding one to the largest `int` would overflow, so the count starts again at 1.
    version = version == std::numeric_limits<int>::max() ? 1 : version + 1;
}

void SaveDataGeneral::describe(JsonFields& fields) {
    fields("version", version);
    fields("data", data);
}

} // namespace bwk
