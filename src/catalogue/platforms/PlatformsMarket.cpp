/*
 * Works out how large a platform's market is in a week and what share of the total it holds.
 * Catalogue platforms follow a curve from launch through key points to retirement, while own
 * consoles grow with the money they take. The Grid bonus depends on comparing markets, so
 * getMarketSizeForWeek and isStrongestPlatform call each other.
 */
#include "catalogue/platforms/Platforms.h"
#include "foundation/Logger.h"
#include "simulation/records/company/Company.h"

#include <algorithm>
#include <cmath>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::Platforms"};

constexpr double GRID_FACTOR = 1.05;
/// An own console's market grows in steps, by so much for so much money taken.
constexpr double CONSOLE_CASH_PER_STEP = 50;
constexpr double CONSOLE_MARKET_PER_STEP = 5;

struct CurvePoint {
    double week;
    double amount;
};

double ownConsoleMarketSize(const PlatformType& console, double gridFactor) {
    // Taking 1000 gives 20 steps and a market of 100; with Grid 1050 counts, giving 21 steps and
    // 105. The starting market is the lower limit.
    const double sold =
        std::floor(gridFactor * console.currentSalesCash / CONSOLE_CASH_PER_STEP) * CONSOLE_MARKET_PER_STEP;
    return std::max(sold, console.startAmount * Platforms::MARKET_UNIT);
}

bool canCarryGrid(const PlatformType& platform) {
    return platform.isCustom || platform.id == Platforms::PC_STR;
}

} // namespace

double Platforms::getMarketSize(const PlatformType& platform, const Company& company) const {
    return getMarketSizeForWeek(platform, company.currentWeek, company);
}

double Platforms::getMarketSizeForWeek(const PlatformType& platform, double week, const Company& company,
                                       bool withoutGrid) const {
    // isStrongestPlatform asks for sizes with withoutGrid set, and testing that first is what
    // stops the two from calling each other forever.
    const bool hasGrid =
        !withoutGrid && company.flags.grid && canCarryGrid(platform) && isStrongestPlatform(platform, week, company);
    const double gridFactor = hasGrid ? GRID_FACTOR : 1;
    return platform.isCustom ? ownConsoleMarketSize(platform, gridFactor)
                             : catalogueMarketSize(platform, week, gridFactor);
}

double Platforms::catalogueMarketSize(const PlatformType& platform, double week, double gridFactor) const {
    CurvePoint from{static_cast<double>(getPublishDate(platform)), platform.startAmount};
    if (week < from.week)
        return 0;

    CurvePoint to{getRetireDate(platform), platform.unitsSold};
    // The key points must be in order of date: the last one passed becomes the start, and the
    // first one ahead ends the search.
    for (const MarketKeyPointType& keyPoint : platform.marketKeyPoints) {
        const CurvePoint point{static_cast<double>(weekOf(keyPoint.date)), keyPoint.amount};
        if (point.week <= week)
            from = point;
        if (point.week >= week) {
            to = point;
            break;
        }
    }

    const double span = to.week - from.week;
    if (span == 0)
        return from.amount * MARKET_UNIT;
    // Halfway between amounts 1 and 2 this gives 1.5, a market of 7,500,000 before Grid. Capping
    // the elapsed weeks at the span holds the amount at its retirement value afterwards.
    const double amount = from.amount + (to.amount - from.amount) * std::min(week - from.week, span) / span;
    return amount * MARKET_UNIT * gridFactor;
}

bool Platforms::isStrongestPlatform(const PlatformType& platform, double week, const Company& company) const {
    double strongest = 0;
    for (const PlatformPtr& rival : getPlatformsOnMarket(company)) {
        if (canCarryGrid(*rival))
            strongest = std::max(strongest, getMarketSizeForWeek(*rival, week, company, true));
    }
    // Exact comparison works because both sides come from the same calculation. Platforms that tie
    // for the lead all pass.
    return getMarketSizeForWeek(platform, week, company, true) == strongest;
}

double Platforms::getTotalMarketSizePercent(const PlatformType& platform, const Company& company) const {
    double total = 0;
    for (const PlatformPtr& other : getPlatformsOnMarket(company))
        total += getMarketSize(*other, company);
    // A total of zero would make the division below fail to give a usable share.
    if (total == 0) {
        logger.ErrorDefault("totalMarketSize is zero! Should not happen!");
        return 0;
    }
    return 100 / total * getMarketSize(platform, company);
}

} // namespace bwk
