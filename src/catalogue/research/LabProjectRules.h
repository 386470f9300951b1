#pragma once

namespace bwk {

class Research;
struct ResearchItem;

/// Gives each lab project its rule for when it can be started, and what finishing or cancelling it does.
void attachLabProjectRules(Research& research);

/// Two projects exist only for the game in development, and end with it.
bool promotesTheCurrentGame(const ResearchItem& project, const Research& research);

} // namespace bwk
