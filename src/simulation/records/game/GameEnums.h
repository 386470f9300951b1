/*
 * Defines a game's size and stage as enums, with an overload for each that returns its JSON names.
 */
#pragma once

#include <span>
#include <string_view>

namespace bwk {

enum class GameSize { small, medium, large, aaa };

enum class GameState { notStarted, inConcept, development, publishing, released };

// The argument only selects the overload; its value is ignored.
std::span<const std::string_view> jsonEnumNames(GameSize);
std::span<const std::string_view> jsonEnumNames(GameState);

} // namespace bwk
