#pragma once

#include "foundation/json/JsonFields.h"

#include <string>
#include <string_view>

namespace bwk {

/// One member of an enumeration whose numbers have gaps, with the name that data files give it.
template <typename Enum>
struct NamedValue {
    std::string_view name;
    Enum value;
};

/// A field that is saved as its number and that a writer may spell by name. An unknown name is refused.
template <typename Enum, std::size_t Count>
void describeNamed(JsonFields& fields, std::string_view key, Enum& member, const NamedValue<Enum> (&table)[Count]) {
    auto stored = fields.field(key);
    if (!stored)
        return;
    if (fields.writing() || !stored->isString())
        return (*stored)(member);
    std::string name;
    (*stored)(name);
    for (const auto& entry : table) {
        if (entry.name == name) {
            member = entry.value;
            return;
        }
    }
    fields.fail(key, "unknown name " + name);
}

} // namespace bwk
