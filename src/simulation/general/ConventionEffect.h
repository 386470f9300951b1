#pragma once

namespace bwk {

struct RulesServices;

/// What a crowd has done for the company.
struct CrowdBonus {
    double hype = 0;
    double fans = 0;
    double salesPercent = 0;
};

/// Turns the visitors of a convention into hype for the game in development, sales and fans.
CrowdBonus processConferenceEffect(RulesServices& services, double visitors);

} // namespace bwk
