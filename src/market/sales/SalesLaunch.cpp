/*
 * Works out at launch what a game will sell in total, how many fans it will win or lose, and where
 * it enters the charts. calculateSales turns the score into a reach per platform, the reach into
 * units, takes off pirated copies and stores the results in the game, from where the weekly sales
 * draw on them. The helpers above it each supply one factor of the reach or the fan change. Many
 * steps draw random numbers from the company, so their order affects the outcome.
 */
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "foundation/BWKExtensions.h"
#include "market/sales/Sales.h"
#include "market/sales/SizeTerms.h"
#include "simulation/BWK.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

// Hype points beyond this change nothing.
constexpr double MAX_HYPE = 500;
constexpr double PUBLISHER_REACH = 10;
constexpr double AAA_MMO_SALES = 1.45;

/// Beyond a million and a half, only every tenth fan can be counted on.
double effectiveFans(const Company& company) {
    // A company with 2,000,000 fans counts as having 1,500,000 + 50,000 = 1,550,000.
    constexpr std::int64_t LOYAL_FANS = 1'500'000;
    const std::int64_t fans = company.fans();
    const std::int64_t casualBuyers = std::max<std::int64_t>(0, fans - LOYAL_FANS) / 10;
    return static_cast<double>(std::min(LOYAL_FANS, fans) + casualBuyers);
}

/// The share of its market that a platform brings when it is one of several.
double slotWeight(std::size_t slot, std::size_t platformCount) {
    // The row is the number of platforms less one, the column the slot in the game's own order.
    // Two platforms bring 1.25 markets in total and three bring 1.4. The count must lie between 1
    // and 3.
    constexpr double WEIGHTS[3][3] = {{1}, {0.7, 0.55}, {0.7, 0.4, 0.3}};
    return WEIGHTS[platformCount - 1][slot];
}

// The PC and platforms below level 1 take no part in the comparison, which also keeps
// technologyFactor from dividing by zero.
bool hasTechnologyLevel(const PlatformType& platform) {
    return platform.id != Platforms::PC_STR && platform.techLevel >= 1;
}

/// A game is built for its weakest console, and owners of stronger ones notice.
double technologyFactor(const PlatformType& platform, const Game& game) {
    if (!hasTechnologyLevel(platform))
        return 1;
    int weakest = 8;
    for (const auto& other : game.platforms) {
        if (hasTechnologyLevel(*other))
            weakest = std::min(weakest, other->techLevel);
    }
    // With consoles of level 2 and 4, the stronger one gets 0.25 * 2 = 0.5 and the weaker one 1.
    return 1.0 / platform.techLevel * weakest;
}

/// The share of a market that hears of a game. Above a score of 9, word of mouth takes off.
double conversionRate(double score, int year, int officeLevel) {
    // A score of 8 without headquarters gives 5.12 * 0.2 = 1.024 and a rate of about 0.022. A
    // score of 10 gives 1000 / 65, or about 15.4, halved by the era from year 6 on, and a rate of
    // about 0.11. Headquarters help up to a score of 9 and, from year 6, hold back the scores
    // above it.
    const double cubed = score * score * score;
    const bool hasHeadquarters = officeLevel == OfficeLevel::HEADQUARTERS;
    double renown = cubed / 100 * 0.2;
    double era = hasHeadquarters ? 1.25 : 1;
    if (score > 9) {
        renown = cubed / ((score - 9) * -35 + 100);
        era = year < 6 ? 0.65 : hasHeadquarters ? 0.35 : 0.5;
    }
    return era * renown / 15 * 0.2 + 0.008;
}

/// Hype brings players to a game that lives up to it, and drives them from one that does not.
double hypeReach(const Game& game, double score, double market, double conversion) {
    const double hype = std::min(MAX_HYPE, game.hypePoints) / MAX_HYPE;
    const bool madeBoldClaims = game.flags.interviewHyped && game.flags.interviewHyped->decision;
    // Bold claims raise the bar from 5 to 8. At full hype, a score of 7 in a market of a million
    // gains about 20,000 players without such claims and loses some with them.
    if (score >= (madeBoldClaims ? 8 : 5))
        return std::floor((score - 5) / 5 * (hype * (market * 0.05)));
    return -std::floor(score / 5 * (hype * (market * conversion * 0.25)));
}

/// `appeal` is how much the buyers liked the game, from 0.1 to 1.
double drawFanChange(Company& company, const Game& game, double score, double units, double appeal) {
    // With 100,000 fans, an appeal of 0.4 and a draw of 0.5, this loses 7,500. A sequel that came
    // too soon costs fans whatever its score.
    if (score < 5 || game.flags.sequelsTooClose)
        return company.getRandom() * (1 - appeal) * static_cast<double>(-company.fans()) * 0.25;

    const double fans = effectiveFans(company);
    const double byWordOfMouth = score >= 7 ? 0.05 * fans + 0.05 * fans * company.getRandom() : 0;
    double fromBuyers = 0.005 * units * appeal + 0.005 * units * company.getRandom();
    // A studio that could publish for itself finds that the publisher gets the credit.
    if (game.flags.royaltyRate && fans >= Sales::getTargetFans(game))
        fromBuyers /= 10;
    return byWordOfMouth + std::floor(fromBuyers);
}

} // namespace

double Sales::getUnitPrice(const Game& game) {
    return SizeTerms::of(game).unitPrice;
}

double Sales::getMarketSizeFactor(const Game& game) {
    return SizeTerms::of(game).marketFactor;
}

int Sales::getTargetFans(const Game& game) {
    return SizeTerms::of(game).targetFans;
}

void Sales::calculateSales(Company& company, Game& game) {
    game.flags.fansAtLaunch = company.fans();
    // The clamp holds for this calculation; game.score stays as it is, and getInitialSalesRank
    // reads it unclamped.
    const double score = std::clamp(game.score, 1.0, 10.0);
    const double reach =
        sum(CalculateReach(company, game, company.getCurrentDate().year, effectiveFans(company), score));
    // Four fifths of the reach follow the score and one fifth follows luck. A reach of 100,000
    // with a score of 8 and a draw of 0.5 gives 64,000 + 10,000 units.
    double units = std::floor(score / 10 * (reach * 0.8) + company.getRandom() * 0.2 * reach);
    double appeal = score / 10;

    if (company.flags.pirateMode) {
        const PiracyPenalty piracy = calculatePiracyPenalty(company, game, score);
        units -= sufferPiracy(company, game, piracy, units);
        // Copy protection costs a point of appeal, so it affects the fans and not the units.
        if (piracy.hasDrm)
            appeal = std::max(score - 1, 1.0) / 10;
    }

    // The fans are drawn from units after piracy but before the MMO bonus below, which brings more
    // cash and no more fans.
    game.fansChangeTarget = drawFanChange(company, game, score, units, appeal);
    game.unitPrice = getUnitPrice(game);
    if (game.flags.mmo && game.GameSize() == GameSize::aaa)
        units *= AAA_MMO_SALES;
    game.totalSalesCash += units * game.unitPrice;
    game.initialSalesRank = game.topSalesRank = getInitialSalesRank(company, game);
    // Fired last, so that listeners find all the figures in place.
    services.hooks.fire(BWK::Gameplay::SALES_CALCULATED);
}

Sales::PerPlatform Sales::CalculateReach(const Company& company, const Game& game, int year, double fans,
                                         double score) const {
    PerPlatform reach{};
    const std::size_t platformCount = std::min(game.platforms.size(), reach.size());
    for (std::size_t slot = 0; slot < platformCount; ++slot) {
        const PlatformPtr& platform = game.platforms[slot];
        const double owners = slotWeight(slot, platformCount) * services.platforms.getMarketSize(*platform, company);
        const double market = getMarketSizeFactor(game) * (technologyFactor(*platform, game) * owners);
        const double conversion = conversionRate(score, year, company.currentLevel) *
                                  services.platforms.getAudienceWeighting({platform}, game.targetAudience);
        const double interested = std::floor(market * conversion) + hypeReach(game, score, market, conversion);
        // Hype can push interest past the number of owners, hence the cap. No lower bound is
        // needed, because hypeReach takes away less than 0.4 of market * conversion.
        reach[slot] = std::floor(std::min(interested, market));
    }

    if (!game.flags.royaltyRate) {
        reach[0] += score / 10 * fans;
        return reach;
    }
    // A publisher makes up for the fans that the studio lacks.
    reach[0] += score / 10 * std::max(0.0, getTargetFans(game) - fans);
    for (double& players : reach)
        players *= PUBLISHER_REACH;
    return reach;
}

// A score in the sevens has a best rank of 20. With draws of 0.5 and 0.4 and a negative sign, it
// enters at 20 + 10 - 4 = 26. The score check also keeps the table index in range.
double Sales::getInitialSalesRank(Company& company, const Game& game) {
    constexpr int LOWEST_CHARTING_SCORE = 5;
    constexpr double BEST_RANKS[] = {60, 40, 20, 10, 5, 1};
    const int score = FloorToInt(game.score);
    if (score < LOWEST_CHARTING_SCORE || score > 10)
        return NOT_IN_CHARTS;

    const double best = BEST_RANKS[score - LOWEST_CHARTING_SCORE];
    const double competition = company.getRandom();
    const double luck = company.getRandom();
    const int sign = randomSign(company);
    const double rank = std::floor(best + (best * competition + best * 0.5 * luck * sign));
    return rank > LAST_CHART_POSITION ? NOT_IN_CHARTS : std::max(rank, 1.0);
}

} // namespace bwk
