#pragma once

namespace bwk {

class Game;
struct RulesServices;

/// Has a show's owners thank the company for a well-reviewed game, unless they have done so too recently. Money, fans
/// and research points arrive with their message; an engine part is granted at once.
void ShowLicenseReward(RulesServices& services, const Game& game);

} // namespace bwk
