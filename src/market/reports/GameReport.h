#pragma once

#include "catalogue/knowledge/KnowledgeHints.h"
#include "events/EventsFwd.h"

#include <string>
#include <vector>

namespace bwk {

class Character;
class Game;
struct RulesServices;

/// The analysis that an employee makes of a released game, from which the company learns what works.
namespace GameReport {

/// Sets the employee to work on it. Nothing happens for a game that cannot be analysed.
void start(RulesServices& services, const std::string& gameId, Character* analyst);
/// Schedules the message with the results.
void publish(RulesServices& services, const Game& game);

/// What the analysis finds. Whatever it teaches is recorded at once, so no later report repeats it.
std::vector<Insight> getPostMortemResult(RulesServices& services, const Game& game);
/// The insights as numbered lines, with a new page for each kind and wherever a page is full.
std::string composeBody(const std::vector<Insight>& insights);

} // namespace GameReport
} // namespace bwk
