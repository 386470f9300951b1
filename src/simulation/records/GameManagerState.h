#pragma once

#include <span>
#include <string_view>

namespace bwk {

/// Where the company stands on the road of one game. Saves store the number, so the order is fixed.
enum class GameManagerState {
    GameStarting,
    Idle,
    CreateGame,
    GameDefinition,
    PickWorkItems,
    ExecuteWorkItems,
    ReleaseGame,
};

inline std::span<const std::string_view> jsonEnumNames(GameManagerState) {
    static constexpr std::string_view names[] = {
        "GameStarting", "Idle", "CreateGame", "GameDefinition", "PickWorkItems", "ExecuteWorkItems", "ReleaseGame"};
    return names;
}

} // namespace bwk
