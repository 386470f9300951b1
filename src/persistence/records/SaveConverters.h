#pragma once

#include "foundation/json/JsonContext.h"

#include <string>
#include <vector>

namespace bwk {

struct RulesServices;

namespace SaveConverters {

/// Stores platforms, topics and licensed shows by id, and the company's own consoles whole. Reading gives the
/// catalogue's own records, and null for an id that it no longer has.
JsonContext forCatalogue(RulesServices& services);

/// Writes a list of texts; reads a list up to its first null, or a single text as a list of one.
void textOrList(JsonValue& value, std::vector<std::string>& texts);

} // namespace SaveConverters
} // namespace bwk
