/*
 * Spreads the effect of a convention over the running company: hype first, then the games and
 * consoles on sale, then the fans. Crowd supplies the formulas, and the returned bonus records the
 * gains. Without a running company the call throws.
 */
#include "simulation/general/ConventionEffect.h"

#include "catalogue/platforms/PlatformType.h"
#include "market/sales/Sales.h"
#include "simulation/RulesServices.h"
#include "simulation/general/Crowd.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {

namespace {

constexpr double MILLION = 1'000'000;
constexpr double CONSOLE_MARKET_PER_MILLION = 0.03;

/// The same sales are never boosted twice.
void boostSales(Game& game, double factor) {
    // An unset confAmount scales the whole sales, a positive one just adds its own share: a factor
    // of 1.25 turns 1,000 into 1,250, or adds 100 for a confAmount of 400.
    if (!game.confAmount)
        game.totalSalesCash *= factor;
    else if (*game.confAmount > 0)
        game.totalSalesCash += (factor - 1) * *game.confAmount;
    // Zero, unlike an unset value, makes a repeated call add nothing.
    game.confAmount = 0;
}

} // namespace

CrowdBonus processConferenceEffect(RulesServices& services, double visitors) {
    Company& company = services.company();
    CrowdBonus bonus;

    // Stored even when no game is in development, although the bonus then reports no hype.
    company.conferenceHype = Crowd::hype(visitors);
    if (company.currentGame) {
        bonus.hype = *company.conferenceHype;
        company.currentGame->hypePoints += bonus.hype;
    }

    const double factor = Crowd::salesFactor(visitors);
    const GameList games = Sales::getGamesToSell(company);
    const PlatformList consoles = services.sales.getConsolesToSell(company);
    for (const GamePtr& game : games)
        boostSales(*game, factor);
    for (const PlatformPtr& console : consoles)
        console->unitsSold += CONSOLE_MARKET_PER_MILLION * (visitors / MILLION);
    if (!games.empty() || !consoles.empty())
        bonus.salesPercent = (factor - 1) * 100;

    bonus.fans = Crowd::newFans(visitors, company);
    if (bonus.fans > 0)
        company.adjustFans(bonus.fans);
    return bonus;
}

} // namespace bwk
