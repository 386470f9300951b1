#pragma once

namespace bwk {

class Character;
struct RulesServices;

/// What one person gets done in a slice of game time, for each kind of work. `Character::tick` picks the kind.
/// All chance comes from the company's generator, and the order of the draws must not change.
namespace StaffWork {

/// The kinds of point bubble, as saves spell them.
namespace Point {
inline constexpr char DESIGN[] = "d";
inline constexpr char TECHNOLOGY[] = "t";
inline constexpr char RESEARCH[] = "r";
inline constexpr char ENGINE[] = "e";
inline constexpr char BUG[] = "b";
inline constexpr char BUG_REMOVED[] = "br";
} // namespace Point

// A game.
/// Gives the person their own copy of the current work item, with the points that they owe on it.
void takeShareOfWorkItem(RulesServices& services, Character& person);
void developGame(RulesServices& services, Character& person, double delta);
void fixBugs(RulesServices& services, Character& person, double delta);
/// The chance that a point of this person's is a point and not a bug.
double soundWorkChance(const Character& person);

// Everything else.
void research(RulesServices& services, Character& person, double delta);
void buildEngine(RulesServices& services, Character& person, double delta);
void workOnContract(RulesServices& services, Character& person, double delta);
void relax(Character& person, double delta);

} // namespace StaffWork
} // namespace bwk
