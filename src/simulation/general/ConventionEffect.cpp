#include "simulation/general/ConventionEffect.h"

#include "catalogue/platforms/PlatformType.h"
#include "market/sales/Sales.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>

namespace bwk {

namespace {

// What a million visitors bring.
constexpr double MILLION = 1'000'000;
constexpr double HYPE_PER_MILLION = 200;
constexpr double SALES_SHARE_PER_MILLION = 0.1;
constexpr double CONSOLE_MARKET_PER_MILLION = 0.03;

constexpr double MAX_HYPE = 200;
/// The fans grow this many times slower than the sales.
constexpr double FAN_GROWTH_DIVISOR = 10;

/// The same sales are never boosted twice.
void boostSales(Game& game, double factor) {
    if (!game.confAmount)
        game.totalSalesCash *= factor;
    else if (*game.confAmount > 0)
        game.totalSalesCash += (factor - 1) * *game.confAmount;
    game.confAmount = 0;
}

} // namespace

CrowdBonus processConferenceEffect(RulesServices& services, double visitors) {
    Company& company = services.company();
    const double millions = visitors / MILLION;
    CrowdBonus bonus;

    company.conferenceHype = std::min(MAX_HYPE, std::floor(HYPE_PER_MILLION * millions));
    if (company.currentGame) {
        bonus.hype = *company.conferenceHype;
        company.currentGame->hypePoints += bonus.hype;
    }

    const double factor = 1 + SALES_SHARE_PER_MILLION * millions;
    const GameList games = Sales::getGamesToSell(company);
    const PlatformList consoles = services.sales.getConsolesToSell(company);
    for (const GamePtr& game : games)
        boostSales(*game, factor);
    for (const PlatformPtr& console : consoles)
        console->unitsSold += CONSOLE_MARKET_PER_MILLION * millions;
    if (!games.empty() || !consoles.empty())
        bonus.salesPercent = (factor - 1) * 100;

    const double newFans =
        std::floor((factor - std::floor(factor)) * static_cast<double>(company.fans()) / FAN_GROWTH_DIVISOR);
    if (newFans > 0) {
        company.adjustFans(newFans);
        bonus.fans = newFans;
    }
    return bonus;
}

} // namespace bwk
