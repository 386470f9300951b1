#pragma once

#include <optional>
#include <string>

namespace bwk {

class Company;
class Game;
struct RulesServices;
struct TrendSettings;
struct TrendType;

/// The moods of the market: from time to time players favour a genre, an audience, new topics or odd combinations.
class GameTrends {
public:
    explicit GameTrends(RulesServices& services) : services(services) {}

    /// The company's trend period; the first is begun on demand.
    TrendSettings& getSettings(Company& company);
    /// Begins the next period once the present one has run out.
    void updateTrends(Company& company);
    /// In the player's present language, which the label in a save may not be.
    std::string getLabel(const TrendType& trend) const;
    /// What the present trend does to the game's review score.
    double getCurrentTrendFactor(const Game& game);

private:
    void generateNewTrend(Company& company);
    std::optional<TrendType> drawTrend(Company& company) const;
    void generateTrendStory(Company& company, bool hadTrend, const std::optional<TrendType>& newTrend) const;

    RulesServices& services;
};

} // namespace bwk
