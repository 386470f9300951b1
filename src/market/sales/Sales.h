#pragma once

#include "catalogue/CatalogueFwd.h"

#include <array>
#include <memory>
#include <vector>

namespace bwk {

class Company;
class Game;
struct RulesServices;
struct SalesCard;

/// What software pirates do to one game.
struct PiracyPenalty {
    bool hasDrm = false;
    /// The share of copies that are never paid for.
    double piracyFactor = 0;
};

/// Earns the company its money: fixes at launch what a game will make in all, pays that out week by week, and sells
/// the company's consoles, engine licences and distribution platform.
class Sales {
public:
    static constexpr int smallUnitPrice = 7;
    static constexpr int mediumUnitPrice = 11;
    static constexpr int largeUnitPrice = 14;
    static constexpr int aaaUnitPrice = 18;
    static constexpr double consoleUnitPrice = 50;
    static constexpr int MediumTargetFans = 100'000;
    static constexpr int LargeTargetFans = 250'000;
    static constexpr int AAATargetFans = 1'000'000;
    static constexpr double NOT_IN_CHARTS = -1;
    static constexpr double LAST_CHART_POSITION = 100;

    /// One amount for each of a game's up to three platforms.
    using PerPlatform = std::array<double, 3>;

    explicit Sales(RulesServices& services) : services(services) {}

    // What follows from a game's size.
    static double getUnitPrice(const Game& game);
    static double getMarketSizeFactor(const Game& game);
    /// The fans a studio needs to do without a publisher.
    static int getTargetFans(const Game& game);
    /// The game's nominal life in the charts.
    static int getSalesLengthInWeek(const Game& game);

    // The launch.
    /// Fixes the game's total income, its fan change and its first chart position.
    void calculateSales(Company& company, Game& game);
    /// How many players hear of the game on each platform.
    PerPlatform CalculateReach(const Company& company, const Game& game, int year, double fans, double score) const;
    /// The position at which the game enters the charts, or -1.
    static double getInitialSalesRank(Company& company, const Game& game);

    // The weekly sales. Each week pays what the week before worked out.
    void processSales(Company& company);
    static std::vector<std::shared_ptr<Game>> getGamesToSell(const Company& company);
    void sellGame(Company& company, Game& game, int currentWeek);
    static double getIncome(Company& company, const Game& game);
    /// Also grows the game's total: an MMO never runs dry.
    static double getMMOIncome(Company& company, Game& game);

    // Pirate Mode.
    PiracyPenalty calculatePiracyPenalty(Company& company, Game& game, double score) const;

    // The company's own consoles.
    PlatformList getConsolesToSell(const Company& company) const;
    void sellConsole(Company& company, PlatformType& console, int currentWeek);
    /// Also grows the console's plan when that runs low: it sells until the player stops it.
    double getConsoleIncome(Company& company, PlatformType& console) const;
    /// The share by which charting games lift, and unhappy owners lower, this week's sales.
    static double getSalesAnomalyForConsole(const Company& company, const PlatformType& console);
    void generateMaintenancePoints(Company& company, PlatformType& console);
    static double getUnitsSoldLastMonth(const PlatformType& console);

    // The monthly income.
    void sellSDKs(Company& company);
    void applyGridSales(Company& company);

    // What the card of a product on the market shows.
    static SalesCard cardOf(const Game& game);
    static SalesCard cardOf(const PlatformType& console, double totalCash);

private:
    /// Notes the piracy on the game and returns the number of copies lost to it.
    static double sufferPiracy(Company& company, Game& game, const PiracyPenalty& piracy, double units);
    void creditLastWeek(Company& company, Game& game);
    void planNextWeek(Company& company, Game& game);
    void planChartPosition(Game& game, int currentWeek);
    void takeOffMarket(Company& company, Game& game);
    void planConsoleWeek(Company& company, PlatformType& console) const;
    double publicationWeek(const PlatformType& console) const;

    RulesServices& services;
};

} // namespace bwk
