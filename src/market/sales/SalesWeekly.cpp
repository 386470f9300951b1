/*
 * Runs the weekly sales of games and starts those of consoles. processSales merges expansion packs
 * into their base games, then gives each game on the market to sellGame, which credits the week
 * planned last time, takes the game off the market if its total is reached, and otherwise plans
 * the coming week and its chart position. A plan waits in nextSalesCash, nextfansChange,
 * nextSalesRank and nextMaintenance until the next call. totalSalesCash is the goal that
 * currentSalesCash works towards, and events, packs and MMO income can raise it on the way.
 */
#include "catalogue/platforms/PlatformType.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "market/Story.h"
#include "market/licences/LicencePress.h"
#include "market/sales/Sales.h"
#include "market/sales/SalesEvents.h"
#include "market/sales/SizeTerms.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr Logger logger{"bwk::Sales"};

constexpr double LOWEST_MMO_INCOME = 10'000;
/// The share of a game's total by which an event of factor 1 raises it.
constexpr double EVENT_WEIGHT = 0.3;

// Sales start in the week after release: a game released in week 10 is on the market from week 11.
bool isOnMarket(const Game& game, const Company& company) {
    return game.releaseWeek < FloorToInt(company.currentWeek) && !game.soldOut;
}

/// An expansion pack sells through the game it expands, and gives that a second wind. It sells by itself if that game
/// is no longer there to be played.
void foldIntoBaseGame(const Company& company, Game& pack) {
    const GamePtr base = company.getGameById(pack.sequelTo);
    if (!base || base->soldOut || base->flags.saleCancelled) {
        // With the flag cleared, getGamesToSell lists the pack as a game of its own in the same
        // week.
        pack.flags.isExtensionPack = false;
        return;
    }
    base->fansChangeTarget += pack.fansChangeTarget;
    // The new release week makes planChartPosition count the age from the pack, so the base game
    // enters the charts afresh.
    if (pack.initialSalesRank != Sales::NOT_IN_CHARTS) {
        base->initialSalesRank = pack.initialSalesRank;
        base->packReleaseWeek = pack.releaseWeek;
    }
    // A base game with a total of 1,000,000 and a pack with 300,000 give an increase of 400,000.
    base->totalSalesCash += std::floor(base->totalSalesCash * 0.1 + pack.totalSalesCash);
    base->confAmount = pack.totalSalesCash;
    // Takes the pack off the market, so next week's pass does not add it a second time.
    pack.soldOut = true;
}

void creditSales(Company& company, Game& game, double cash) {
    // cash is what the company receives, after the publisher's cut. Dividing by the rate restores
    // what the buyers paid: 70,000 at a rate of 0.07 is 1,000,000. Progress and units follow this
    // gross sum, the company's account and the game's revenue follow cash.
    const double gross = game.flags.royaltyRate ? cash / *game.flags.royaltyRate : cash;
    game.currentSalesCash += gross;
    game.unitsSold += std::floor(gross / game.unitPrice);
    if (cash != 0) {
        company.adjustCash(cash, format(localize("{0} sales"), game.title));
        game.revenue += std::floor(cash);
    }
    if (const double maintenance = game.nextMaintenance.value_or(0); maintenance != 0) {
        company.adjustCash(-maintenance, format(localize("{0} maintenance"), game.title));
        game.costs += std::floor(maintenance);
    }
    if (game.flags.mmo)
        game.flags.isProfitable = game.nextMaintenance && cash >= *game.nextMaintenance;
}

void creditFans(Company& company, Game& game, double change) {
    game.fansChanged += change;
    if (change == 0)
        return;
    const double fans = std::floor(change);
    // The message must come before adjustFans, because afterwards the company would no longer have
    // zero fans.
    if (fans > 0 && company.fans() == 0)
        post(company, {.header = localize("Fans"),
                       .text = format(localize("{0} was so successful that we now have {1} fans!"), printedTitle(game),
                                      ToLongNumberString(fans)),
                       .category = NotificationCategory::CompanyMilestones,
                       .delay = 0.2,
                       .preview = "First Fans"});
    company.adjustFans(fans);
}

void reportFirstWeek(Company& company, const Game& game) {
    std::string text = format(localize("{0} sold {1} units in its first week on the market."), printedTitle(game),
                              ToLongNumberString(game.unitsSold));
    if (game.currentSalesRank > 0)
        text += "\n" + format(localize("We made it in the charts at #{0}!"), game.currentSalesRank);
    post(company, {.header = localize("First week of sales!"),
                   .text = text,
                   .category = NotificationCategory::CompanyMilestones,
                   .preview = "Sales Report"});
}

/// Servers cost more with every player who ever joined; the launch rush costs extra and soon fades.
double mmoMaintenance(const Game& game, double cash) {
    // The log does not yet hold the week being planned, so the first week counts as 0. First sales
    // of 300,000 then cost 3,000 + 100,000; the rush term is a quarter of the cash in the second
    // week and an eleventh in the third.
    const auto weeks = static_cast<double>(game.maintenanceLog.size());
    return std::floor((game.currentSalesCash + cash) / 100) + std::floor(cash / (weeks * weeks * weeks + 3));
}

} // namespace

SalesCard Sales::cardOf(const Game& game) {
    return {.id = game.id,
            .title = game.title,
            .salesCashLog = game.salesCashLog,
            .maintenanceLog = game.maintenanceLog,
            .nextSalesCash = game.nextSalesCash,
            .nextMaintenance = game.nextMaintenance,
            .royaltyRate = game.flags.royaltyRate,
            .currentSalesCash = game.currentSalesCash,
            .totalSalesCash = game.totalSalesCash,
            .unitsSold = game.unitsSold,
            .currentSalesRank = game.currentSalesRank,
            .unitPrice = game.unitPrice};
}

int Sales::getSalesLengthInWeek(const Game& game) {
    // A small size is accepted only if the stored text says so too. Otherwise the mismatch is
    // logged and the game gets no chart weeks.
    if (game.GameSize() == GameSize::small && game.gameSize != "small") {
        logger.ErrorBalancing("gameSize is undefined! This should never happen!");
        return 0;
    }
    return SizeTerms::of(game).weeksInCharts;
}

void Sales::processSales(Company& company) {
    const int week = FloorToInt(company.currentWeek);
    // Packs go first, so that their base games plan this week with the raised total, and packs
    // left without a base game are picked up by getGamesToSell.
    for (const GamePtr& game : company.gameLog) {
        if (game->flags.isExtensionPack && isOnMarket(*game, company))
            foldIntoBaseGame(company, *game);
    }
    for (const GamePtr& game : getGamesToSell(company))
        sellGame(company, *game, week);
    // Consoles come after the games because getSalesAnomalyForConsole reads the chart ranks that
    // sellGame has just brought up to date.
    for (const PlatformPtr& console : getConsolesToSell(company))
        sellConsole(company, *console, week);
}

GameList Sales::getGamesToSell(const Company& company) {
    return filter(company.gameLog,
                  [&](const GamePtr& game) { return isOnMarket(*game, company) && !game->flags.isExtensionPack; });
}

void Sales::sellGame(Company& company, Game& game, int currentWeek) {
    // Lowering the total to what has been sold ends a cancelled sale in this call, after the week
    // already planned has been credited.
    if (game.flags.saleCancelled)
        game.totalSalesCash = game.currentSalesCash;
    if (game.nextSalesCash)
        creditLastWeek(company, game);

    // An MMO may reach its total and go on; cancelling is what ends it here.
    const bool sellsForever = game.flags.mmo && !game.flags.saleCancelled;
    if (game.currentSalesCash >= game.totalSalesCash && !sellsForever) {
        takeOffMarket(company, game);
        return;
    }
    planNextWeek(company, game);
    planChartPosition(game, currentWeek);
    // Stays set until the next call, where creditLastWeek uses it to recognise the first week's
    // results. It must therefore be renewed after crediting and not before.
    game.firstSales = game.currentSalesCash == 0;
    if (game.firstSales)
        services.ui.addSalesCard(cardOf(game));
    else
        services.ui.updateSalesCard(cardOf(game));
}

// The rank moves first and sales are credited next, since reportFirstWeek prints both. Clearing
// the two optionals at the end keeps the week from being credited again. nextSalesCash must hold a
// value, which sellGame checks.
void Sales::creditLastWeek(Company& company, Game& game) {
    game.currentSalesRank = game.nextSalesRank;
    creditSales(company, game, game.nextSalesCash.value());
    creditFans(company, game, game.nextfansChange.value_or(0));
    if (game.firstSales && (company.gameLog.size() < 2 || game.rank >= 10))
        reportFirstWeek(company, game);
    if (game.firstSales && game.flags.mmo)
        services.tutorial.mmoOnSale();
    game.nextSalesCash.reset();
    game.nextfansChange.reset();
}

/// Half of an event's bonus comes in at once, and the whole of it is added to what is still to come.
void Sales::planNextWeek(Company& company, Game& game) {
    services.licencePress.ProcessGameReview(game);
    services.licencePress.InitGameInterview(game);
    const double eventFactor = game.flags.mmo ? 0 : services.salesEvents.getSalesAnomaly(company, game).value_or(0);
    // A total of 1,000,000 and an event factor of 0.5 give a bonus of 150,000: 75,000 is added to
    // this week's cash, and the total rises by 150,000.
    double bonus = std::floor(game.totalSalesCash * eventFactor * EVENT_WEIGHT);
    const double income = game.flags.mmo ? getMMOIncome(company, game) : getIncome(company, game);
    // Fans arrive in step with sales. An income of 50,000 from a total of 1,000,000 brings a
    // twentieth of fansChangeTarget. For an MMO, the total has just been raised by getMMOIncome.
    game.nextfansChange = std::floor(game.fansChangeTarget * (income / game.totalSalesCash));

    double cash = std::floor(bonus * 0.5 + income);
    if (const auto royalty = game.flags.royaltyRate) {
        cash = std::floor(cash * *royalty);
        bonus = std::floor(bonus * *royalty);
    }
    if (cash <= 0) {
        game.nextMaintenance.reset();
        // With nothing left to plan, the total is set to what was sold, and the next call to
        // sellGame takes an ordinary game off the market.
        game.totalSalesCash = game.currentSalesCash;
        return;
    }
    if (game.flags.mmo) {
        // Worked out before the entry is appended, because mmoMaintenance takes the week's number
        // from the length of the log.
        game.nextMaintenance = mmoMaintenance(game, cash);
        game.maintenanceLog.push_back(*game.nextMaintenance);
    }
    game.nextSalesCash = cash;
    game.salesCashLog.push_back(cash);
    game.totalSalesCash += bonus;
}

/// A game holds its place for a tenth of its chart life and then slides.
void Sales::planChartPosition(Game& game, int currentWeek) {
    const double entry = game.initialSalesRank;
    if (entry == NOT_IN_CHARTS)
        return;
    // Age is a fraction of the chart life. An entry at rank 10 has slid to 10 + 20 * 0.5 = 20 at
    // an age of 0.6. The maximum keeps a young game from climbing above its entry rank.
    const double age = (currentWeek - game.packReleaseWeek.value_or(game.releaseWeek)) / getSalesLengthInWeek(game);
    const double slid = std::max(entry, std::floor(entry + 2 * entry * (age - 0.1)));
    const double rank = services.gameManager.getUniqueSalesRank(slid, game);
    game.nextSalesRank = rank > LAST_CHART_POSITION ? NOT_IN_CHARTS : rank;
}

void Sales::takeOffMarket(Company& company, Game& game) {
    game.soldOut = true;
    game.currentSalesRank = NOT_IN_CHARTS;
    services.ui.removeSalesCard(game.id, true);
    post(company,
         {.header = localize("Game off the market."),
          .text = format(localize("{0} is now off the market. It sold {1} units generating {2} in sales."),
                         printedTitle(game), ToLongNumberString(game.unitsSold), ToLongNumberString(game.revenue)),
          .category = NotificationCategory::SalesReports});
}

/// The last tenth sells twice as fast, and the last hundredth at once.
double Sales::getIncome(Company& company, const Game& game) {
    // With a pace of 1, a total of 1,000,000 and a draw of 0.5, 500,000 left brings 150,000 and
    // 80,000 left brings 48,000, while 9,000 is paid out whole. Without that last step, a share of
    // the remainder would never quite reach the total.
    const double pace = SizeTerms::of(game).pace;
    const double remaining = game.totalSalesCash - game.currentSalesCash;
    const double share = remaining / game.totalSalesCash;
    if (share <= 0.01 * pace)
        return remaining;
    const double rate = share >= 0.1 * pace ? 0.2 : 0.4;
    return remaining * (pace * rate + pace * company.getRandom() * rate);
}

// Gives half of each week's income back to the total, so the remainder shrinks more slowly than
// the game earns. With 1,000,000 left, a pace of 1 and a draw of 0.5, the income is 75,000 and the
// total grows by 37,500.
double Sales::getMMOIncome(Company& company, Game& game) {
    constexpr double RATE = 0.05;
    const double pace = SizeTerms::of(game).pace;
    const double remaining = game.totalSalesCash - game.currentSalesCash;
    const double income = remaining * (pace * RATE + pace * company.getRandom() * RATE);
    game.totalSalesCash += income * 0.5;
    // The minimum income is added to the total as well, so paying it out does not use up the
    // remainder.
    if (income < LOWEST_MMO_INCOME)
        game.totalSalesCash += LOWEST_MMO_INCOME;
    return std::max(income, LOWEST_MMO_INCOME);
}

} // namespace bwk
