/*
 * Declares the main record types and their shared-pointer aliases, so that headers can name them
 * without including the definitions.
 */
#pragma once

#include <memory>
#include <vector>

namespace bwk {

class Character;
class Company;
class Game;
class JsonFields;
struct EngineType;
struct RulesServices;

using CharacterPtr = std::shared_ptr<Character>;
using EnginePtr = std::shared_ptr<EngineType>;
using GamePtr = std::shared_ptr<Game>;
using GameList = std::vector<GamePtr>;

} // namespace bwk
