/*
 * Finds or appends the entry for each key a record lists, and remembers the positions found so
 * that leftovers can be refused once the record has been described.
 */
#include "foundation/json/JsonFields.h"

#include <nlohmann/json.hpp>

namespace bwk {

std::optional<JsonValue> JsonFields::field(std::string_view key) {
    if (writing())
        return object.addEntry(key);
    std::optional<JsonValue> value = object.findEntry(key);
    if (value && object.context->refusesUnknownKeys)
        known.insert(value->position);
    return value;
}

void JsonFields::refuseUnknownKeys() {
    if (writing() || !object.context->refusesUnknownKeys)
        return;
    for (std::size_t index = 0; index < object.node->size(); ++index) {
        if (!known.contains(index))
            object.entry(index).fail("is unknown");
    }
}

JsonValue JsonFields::requiredField(std::string_view key) {
    const std::optional<JsonValue> value = field(key);
    // A freshly added entry is null too, so null counts as missing only when reading.
    if (!value || (reading() && value->isNull()))
        fail(key, "is missing");
    return *value;
}

void JsonFields::fail(std::string_view key, std::string_view problem) const {
    // The temporary child exists only for its path, so even an absent key can be named.
    JsonValue(*object.node, object, key, 0).fail(problem);
}

} // namespace bwk
