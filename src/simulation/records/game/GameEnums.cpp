/*
 * Supplies the JSON spellings of the two enums, each table in the order of its enumerators.
 */
#include "simulation/records/game/GameEnums.h"

namespace bwk {

std::span<const std::string_view> jsonEnumNames(GameSize) {
    static constexpr std::string_view names[] = {"small", "medium", "large", "aaa"};
    return names;
}

std::span<const std::string_view> jsonEnumNames(GameState) {
    // `concept` is a C++20 keyword, so the enumerator is `inConcept` while the text stays
    // `concept`.
    static constexpr std::string_view names[] = {"notStarted", "concept", "development", "publishing", "released"};
    return names;
}

} // namespace bwk
