#pragma once

namespace bwk {
class Company;
class Game;
} // namespace bwk

/// The letters that players send in Pirate Mode, pieced together at random and delivered some weeks later.
namespace bwk::PlayerMail {

/// A paying customer complains about the copy protection.
void spawnDrmStory(Company& company, const Game& game);
/// A pirate explains why they did not pay.
void spawnPirateStory(Company& company, const Game& game);

} // namespace bwk::PlayerMail
