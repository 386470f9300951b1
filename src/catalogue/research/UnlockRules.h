#pragma once

namespace bwk {

class Research;
struct RulesServices;

/// Gives each research item its rule for when a company comes across it. An item without one is never found.
void attachUnlockRules(Research& research, RulesServices& services);

} // namespace bwk
