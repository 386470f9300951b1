#pragma once

namespace bwk {

struct RulesServices;
struct SaveData;

namespace SaveValidation {

/// Throws `JsonError` for a save that is well-formed but would hang or crash the game. No game ever writes one.
void check(const SaveData& data, RulesServices& services);

} // namespace SaveValidation
} // namespace bwk
