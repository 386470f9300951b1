#pragma once

#include "catalogue/CatalogueFwd.h"

#include <array>
#include <functional>
#include <optional>
#include <string>
#include <variant>

namespace bwk {

class Character;
struct RulesServices;

/// One row of the display of experience gained from a game.
struct LevelProgressItem {
    std::variant<std::monostate, std::shared_ptr<Character>, ResearchItemPtr, BaseMission*> originalItem;
    std::string name;
    std::string subCategory;
    double level = 0;
    double progress = 0;
    double xpGain = 0;
    double newLevel = 0;
    double progressGain = 0;
    /// Commits the gain.
    std::function<void()> apply;

    std::string ToString() const;
};

/// Turns the experience of staff, features and focus areas into levels from 1 to 15.
class LevelCalculator {
public:
    /// The experience at which level 2, level 3 and so on begin.
    static constexpr std::array<double, 14> levels{350,   900,   1'600,  2'400,  3'400,  4'400,  5'500,
                                                   7'000, 9'500, 14'000, 20'000, 36'000, 60'000, 100'000};

    explicit LevelCalculator(RulesServices& services) : services(services) {}

    // From experience to levels.
    static double getLevel(std::optional<double> experience);
    static double getLevelFractional(std::optional<double> experience);
    static double getLevelBonusFactor(double experience);

    // From levels to experience.
    static double getXpForIntLevel(int level);
    static double getXpForLevel(double level);
    static double getXpToNextLevel(std::optional<double> experience);

    // Progress, in per cent.
    static double getProgressToNextLevel(std::optional<double> experience);
    static double getProgressToLevel(double level, double experience);
    /// Goes on counting through the following levels: 250 is two levels and a half.
    static double getProgressToLevelWrapping(double level, double experience);

    // The catalogue's items, by id. An unknown id is logged and throws, except that `getFeatureLevel` gives 0.
    double getFeatureExperience(const std::string& id) const;
    double getFeatureLevel(const std::string& id) const;
    double getEnginePartLevel(const std::string& id) const;
    double getMissionLevel(const std::string& id) const;
    static double getMissionLevel(const BaseMission& mission);

private:
    RulesServices& services;
};

} // namespace bwk
