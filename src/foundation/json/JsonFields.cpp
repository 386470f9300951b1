#include "foundation/json/JsonFields.h"

namespace bwk {

std::optional<JsonValue> JsonFields::field(std::string_view key) {
    return writing() ? object.addEntry(key) : object.findEntry(key);
}

JsonValue JsonFields::requiredField(std::string_view key) {
    const std::optional<JsonValue> value = field(key);
    if (!value || (reading() && value->isNull()))
        fail(key, "is missing");
    return *value;
}

void JsonFields::fail(std::string_view key, std::string_view problem) const {
    JsonValue(*object.node, object, key, 0).fail(problem);
}

} // namespace bwk
