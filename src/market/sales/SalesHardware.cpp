/*
 * Sells the company's own consoles week by week and books two side incomes, the fees for engine
 * SDKs and the earnings of the grid. sellConsole credits the week that its previous call planned,
 * takes the console's cards down if the plan is used up, and otherwise plans the next week;
 * nextSalesCash carries the amount from call to call. The plan is not fixed, since bonuses and the
 * closing trickle move it. sellSDKs and applyGridSales share none of this state and go straight to
 * the company's cash.
 */
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "foundation/BWKExtensions.h"
#include "market/sales/Sales.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

/// An own console's `unitsSold` is its plan, in millions.
constexpr double MILLION = 1'000'000;
constexpr double WEEKS_OF_SDK_FEES = 96;
/// What the company's shop would earn in a month if its platform were the whole market.
constexpr double FULL_GRID_INCOME = 2'000'000;

// Converts the plan to cash, so that it can be compared with currentSalesCash. millionsOfUnits is
// the way back, and both must use the same price.
double plannedCash(const PlatformType& console) {
    return console.unitsSold * MILLION * Sales::consoleUnitPrice;
}

double millionsOfUnits(double cash) {
    return cash / Sales::consoleUnitPrice / MILLION;
}

// Taking the amount out of nextSalesCash as it is read keeps a week from being credited twice. The
// optional must hold a value, or value() throws; sellConsole checks that first.
void creditConsoleSales(Company& company, PlatformType& console) {
    const double cash = std::exchange(console.nextSalesCash, std::nullopt).value();
    console.currentSalesCash += cash;
    console.currentUnitsSold += std::floor(cash / Sales::consoleUnitPrice);
    if (cash != 0)
        company.adjustCash(cash, format(localize("{0} sales"), console.NameLocalized()));
}

} // namespace

SalesCard Sales::cardOf(const PlatformType& console, double totalCash) {
    SalesCard card;
    card.id = console.id;
    card.title = console.NameLocalized();
    card.salesCashLog = console.salesCashLog;
    card.nextSalesCash = console.nextSalesCash;
    card.currentSalesCash = console.currentSalesCash;
    card.totalSalesCash = totalCash;
    card.unitsSold = console.currentUnitsSold;
    card.currentSalesRank = NOT_IN_CHARTS;
    card.unitPrice = consoleUnitPrice;
    return card;
}

double Sales::publicationWeek(const PlatformType& console) const {
    return services.general.getWeekFromDateString(console.published);
}

// The comparison is strict: a console published in week 10 has its first sales planned in week 11
// and credited in week 12.
PlatformList Sales::getConsolesToSell(const Company& company) const {
    return filter(company.licencedPlatforms, [&](const PlatformPtr& platform) {
        return platform->isCustom && !platform->soldOut && publicationWeek(*platform) < std::floor(company.currentWeek);
    });
}

void Sales::sellConsole(Company& company, PlatformType& console, int currentWeek) {
    // Cutting the plan down to what has been sold ends the sale in this same call. The week
    // already planned is still paid out below, which only takes sales further past the plan.
    if (console.saleCancelled) {
        console.unitsSold = millionsOfUnits(console.currentSalesCash);
        console.soldOut = true;
    }
    if (console.nextSalesCash)
        creditConsoleSales(company, console);

    const double totalCash = plannedCash(console);
    // Rounding down absorbs the tiny error that a sum picks up on its way through millions of
    // units and back, which could otherwise leave the plan a fraction above the sales.
    if (std::floor(totalCash) <= console.currentSalesCash) {
        services.ui.removeSalesCard(console.id, true);
        services.ui.removeMaintenanceCard(console);
        return;
    }
    // This has to come before planConsoleWeek, which appends a week to salesCashLog that is not
    // sold yet and would count towards the returns.
    if (publicationWeek(console) + 1 < currentWeek)
        generateMaintenancePoints(company, console);
    planConsoleWeek(company, console);

    console.firstSales = console.currentSalesCash == 0;
    if (console.firstSales)
        services.ui.addSalesCard(cardOf(console, totalCash));
    else
        services.ui.updateSalesCard(cardOf(console, totalCash));
}

void Sales::planConsoleWeek(Company& company, PlatformType& console) const {
    // The income comes first because getConsoleIncome may rewrite the plan, and the bonus is then
    // added to the result.
    const double income = getConsoleIncome(company, console);
    const double bonus = std::floor(income * getSalesAnomalyForConsole(company, console));
    // The plan moves with the bonus, so extra sales do not eat into later weeks. An income of
    // 100,000 with an anomaly of 0.2 pays 120,000 and raises the plan by 20,000 worth of units; a
    // negative anomaly lowers both.
    console.unitsSold += millionsOfUnits(bonus);
    if (const double cash = std::floor(income + bonus); cash > 0) {
        console.nextSalesCash = cash;
        console.salesCashLog.push_back(cash);
    } else {
        console.currentUnitsSold = console.currentSalesCash / consoleUnitPrice;
    }
}

// Sells a slice of what is left of the plan, so income falls as the plan is used up. With 10
// million left, an age of 5 weeks and a draw of 0.5, the rate is 0.03 + 0.015 and the income
// 450,000.
double Sales::getConsoleIncome(Company& company, PlatformType& console) const {
    constexpr double TRICKLE = 5'000;
    const double age = company.currentWeek - publicationWeek(console);
    const double novelty = age < 10 ? 0.2 : age < 20 ? 0.13 : 0.1;
    const double totalCash = plannedCash(console);
    const double rate = novelty * 0.15 + novelty * company.getRandom() * 0.15;
    if (const double income = (totalCash - console.currentSalesCash) * rate; income >= 2 * TRICKLE)
        return income;

    const double trickle = TRICKLE + TRICKLE * company.getRandom();
    // The plan grows by the trickle itself, so the gap between plan and sales stays open and the
    // console goes on selling until it is cancelled.
    console.unitsSold = (totalCash + trickle) / MILLION / consoleUnitPrice;
    return trickle;
}

// The best-placed game on the console sets the boost, and further hits add nothing. Rank 1 gives 1
// and the last chart position 1 / LAST_CHART_POSITION. A satisfaction of 0.8 takes off 0.2, and
// the loss stops at 0.5; values above 1 bring no gain.
double Sales::getSalesAnomalyForConsole(const Company& company, const PlatformType& console) {
    double boost = 0;
    for (const GamePtr& game : company.gameLog) {
        const double rank = game->currentSalesRank;
        const bool isInCharts = game->releaseWeek < FloorToInt(company.currentWeek) && !game->soldOut && rank > 0 &&
                                rank <= LAST_CHART_POSITION;
        if (isInCharts && contains(map(game->platforms, &PlatformType::id), console.id))
            boost = std::max(boost, (LAST_CHART_POSITION + 1 - rank) / LAST_CHART_POSITION);
    }
    return boost + std::clamp(console.satisFaction - 1, -0.5, 0.0);
}

/// The more consoles were sold lately, the more come back broken; build quality and luck spare the lab some of them.
void Sales::generateMaintenancePoints(Company& company, PlatformType& console) {
    constexpr double LEAST_WORK = 5;
    constexpr double MOST_WORK = 45;
    if (!console.maintenancePoints) {
        console.maintenancePoints = 0;
        console.repairPoints = 0;
        console.maintenanceLog.clear();
    }
    // If 40,000 units of a plan of one million went out last month, this gives 13 points. With 0.3
    // of them spared, 9.1 remain, and 9 are added.
    const double returns =
        std::min(getUnitsSoldLastMonth(console) * 32.5 / (console.unitsSold * MILLION) * 10, MOST_WORK);
    const double spared = company.getRandom() * 0.4 + console.qF * 0.6;
    *console.maintenancePoints += std::max(LEAST_WORK, std::floor(returns - returns * spared));
    console.maintenanceLog.push_back(*console.maintenancePoints);
    services.ui.updateMaintenanceCard(console);
}

/// The launch week never counts.
double Sales::getUnitsSoldLastMonth(const PlatformType& console) {
    const std::size_t weeks = console.salesCashLog.size();
    // The larger of the two keeps the unsigned subtraction from wrapping and the result at 1 or
    // more. With a month of 4 weeks, 3 entries give 1 and 10 entries give 6, which leaves the last
    // four.
    const std::size_t first = std::max<std::size_t>(weeks, Date::TIME_WEEKS_MONTH + 1) - Date::TIME_WEEKS_MONTH;
    return std::floor(sum(skip(console.salesCashLog, first)) / consoleUnitPrice);
}

/// Licensees take the plainest engine on offer, and pay less the further it trails the best platform.
void Sales::sellSDKs(Company& company) {
    const auto onOffer = filter(company.engines, [&](const EnginePtr& engine) {
        return contains(engine->convertedParts, services.research.sdk) &&
               engine->releaseWeek + WEEKS_OF_SDK_FEES > company.currentWeek;
    });
    if (onOffer.empty())
        return;
    // The minimum of an empty range is undefined, so the check above must come first.
    const EnginePtr engine = std::ranges::min(onOffer, {}, &EngineType::techLevel);

    int bestLevel = 0;
    for (const PlatformPtr& platform : services.platforms.getPlatformsOnMarket(company)) {
        if (!platform->isCustom)
            bestLevel = std::max(bestLevel, platform->techLevel);
    }
    // A level of 0 means that no platform but the company's own was found; the fee is then paid in
    // full and the division avoided.
    const double relevance = bestLevel == 0 ? 1 : engine->techLevel / bestLevel;
    company.adjustCash(engine->costs / Date::TIME_MONTHS_YEAR * relevance,
                       engine->name + localize("SDK", "short for Software Development Kit"));
}

void Sales::applyGridSales(Company& company) {
    if (!company.flags.grid)
        return;
    const Platforms& platforms = services.platforms;
    const auto marketOf = [&](const PlatformPtr& platform) {
        return platforms.getMarketSizeForWeek(*platform, company.currentWeek, company, true);
    };
    // The PC is the mark to beat: an own console replaces it only with a strictly larger market. A
    // share of 25 percent then earns 500,000.
    PlatformPtr strongest = platforms.findById(Platforms::PC_STR);
    for (const PlatformPtr& platform : platforms.getPlatformsOnMarket(company)) {
        if (platform->isCustom && marketOf(platform) > marketOf(strongest))
            strongest = platform;
    }
    company.adjustCash(platforms.getTotalMarketSizePercent(*strongest, company) / 100 * FULL_GRID_INCOME,
                       localize("Grid income", "heading"));
}

} // namespace bwk
