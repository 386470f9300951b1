#pragma once

#include <string>

namespace bwk {

class Game;
struct PresentationServices;

/// How a row shows the platforms that a game was made for.
namespace GamePlatforms {

/// Translated, with commas between them.
std::string names(const Game& game);
/// The first platform as it looked when the game came out. Empty for a game without one.
std::string picture(const Game& game, const PresentationServices& services);

} // namespace GamePlatforms
} // namespace bwk
