#pragma once

#include "simulation/records/RecordsFwd.h"

namespace bwk {

class Company;
struct RulesServices;

/// A ready-made studio, for trying out a screen without playing up to it.
namespace DebugCompany {

/// Makes it the running company: three people in the second office, with every topic, platform and size of game, a
/// shelf of engines and no tutorials left to see.
Company& CreateDebugCompany(RulesServices& services);

/// A reviewed game of the running company. Its number gives it its title, score, week and topic.
GamePtr DebugCreateTestGame(RulesServices& services, int debugId);
/// Adds that many to the running company's released games.
void DebugCreateGameLibrary(RulesServices& services, int count);

} // namespace DebugCompany
} // namespace bwk
