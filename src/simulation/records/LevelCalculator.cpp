/*
 * Translates between experience and levels by way of one table of thresholds. `getLevel` counts
 * the thresholds reached, `getXpForLevel` goes the other way, and the progress methods place an
 * amount of experience between two results of the latter. The lookups by id fetch an item's
 * experience from the catalogue and pass it to `getLevel`; they differ in how they treat an
 * unknown id.
 */
#include "simulation/records/LevelCalculator.h"

#include "catalogue/missions/Missions.h"
#include "catalogue/research/Research.h"
#include "foundation/Logger.h"
#include "simulation/RulesServices.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::LevelCalculator"};

constexpr int THRESHOLD_COUNT = static_cast<int>(LevelCalculator::levels.size());
// Level 1 begins at 0 and has no entry in the table, so 14 thresholds make 15 levels.
constexpr int HIGHEST_LEVEL = THRESHOLD_COUNT + 1;
/// From this level on, the fraction of a level brings no experience.
constexpr double FIRST_WHOLE_LEVEL = 5;
constexpr double BONUS_PER_TEN_LEVELS = 0.5;

} // namespace

// The choice is made at compile time for each alternative: one without an `id`, such as
// `monostate`, gives an empty text, and so does a null pointer.
std::string LevelProgressItem::ToString() const {
    const auto idOf = [](const auto& item) -> std::string {
        if constexpr (requires { item->id; })
            return item ? item->id : std::string();
        else
            return {};
    };
    return "LevelProgressItem(originalItem: " + std::visit(idOf, originalItem) + ", name: " + name + ")";
}

// A threshold counts as soon as it is met: 349 is level 1 and 350 is level 2. Absent experience is
// taken as 0, so the result is never below 1.
double LevelCalculator::getLevel(std::optional<double> experience) {
    const double points = experience.value_or(0);
    return 1 + static_cast<double>(std::ranges::count_if(levels, [points](double start) { return start <= points; }));
}

// 625 lies halfway between 350 and 900 and gives 2.5. At the highest level the progress is 0, so
// the result stays at 15.
double LevelCalculator::getLevelFractional(std::optional<double> experience) {
    return getLevel(experience) + getProgressToNextLevel(experience) / 100;
}

// Level 1 gives 1, level 11 gives 1.5 and level 15 gives 1.7.
double LevelCalculator::getLevelBonusFactor(double experience) {
    return (getLevel(experience) - 1) / 10 * BONUS_PER_TEN_LEVELS + 1;
}

// Level 2 is entry 0 of the table, hence the shift by 2. Levels above 15 get the last threshold.
double LevelCalculator::getXpForIntLevel(int level) {
    return level < 2 ? 0 : levels[std::min(level, HIGHEST_LEVEL) - 2];
}

double LevelCalculator::getXpForLevel(double level) {
    // Written as a negation so that NaN also ends here, before the conversion to `int` below.
    if (!(level >= 0))
        return 0;
    // Capped before the conversion, as a level too large for an `int` would make it undefined.
    const int whole = static_cast<int>(std::min<double>(level, HIGHEST_LEVEL));
    const double fraction = level < FIRST_WHOLE_LEVEL ? level - whole : 0;
    return getXpForIntLevel(whole) + fraction * getXpForIntLevel(whole + 1);
}

// The result is the total at which the next level begins, not the amount still missing: 500 gives
// 900. At level 15 it is the last threshold again.
double LevelCalculator::getXpToNextLevel(std::optional<double> experience) {
    return getXpForLevel(getLevel(experience) + 1);
}

double LevelCalculator::getProgressToNextLevel(std::optional<double> experience) {
    const double next = getXpToNextLevel(experience);
    const double current = getXpForLevel(getLevel(experience));
    // The two are equal at the highest level, where the division would otherwise be by zero.
    return next == current ? 0 : (experience.value_or(0) - current) / (next - current) * 100;
}

// Measures the stretch from the level before up to `level`: for level 3 and 625 it is 275 of 550,
// so 50.
double LevelCalculator::getProgressToLevel(double level, double experience) {
    const double end = getXpForLevel(level);
    const double start = getXpForLevel(level - 1);
    // Nothing leads up to the first level, or on from the last.
    if (end == start)
        return experience > end ? 100 : 0;
    return std::clamp((experience - start) / (end - start) * 100, 0.0, 100.0);
}

// From level 2 with 1,250, levels 2 and 3 add 100 each and level 4 adds 350 of 700, which makes
// 250.
double LevelCalculator::getProgressToLevelWrapping(double level, double experience) {
    if (experience <= 0)
        return 0;
    double progress = getProgressToLevel(level, experience);
    while (getXpForLevel(level) < experience && level < THRESHOLD_COUNT)
        progress += getProgressToLevel(++level, experience);
    return progress;
}

double LevelCalculator::getFeatureExperience(const std::string& id) const {
    if (const ResearchItemPtr item = services.research.findById(id))
        return item->experience;
    const std::string message = "FeatureExperience of id: " + id + " is null";
    logger.ErrorDefault(message);
    throw std::invalid_argument(message);
}

// 0 lies below anything `getLevel` returns, so a caller can tell an unknown feature from a
// beginner's level.
double LevelCalculator::getFeatureLevel(const std::string& id) const {
    try {
        return getLevel(getFeatureExperience(id));
    } catch (const std::invalid_argument& error) {
        logger.ErrorDefault(std::string("Caught exception. Setting level to 0. Exception: ") + error.what());
        return 0;
    }
}

// Lets the exception for an unknown id through, unlike `getFeatureLevel`.
double LevelCalculator::getEnginePartLevel(const std::string& id) const {
    return getLevel(getFeatureExperience(id));
}

// An unknown id throws here without an entry in the log.
double LevelCalculator::getMissionLevel(const std::string& id) const {
    const BaseMission* mission = services.missions.getMissionWithId(id);
    if (!mission)
        throw std::invalid_argument("There is no focus area with the id " + id);
    return getMissionLevel(*mission);
}

double LevelCalculator::getMissionLevel(const BaseMission& mission) {
    return getLevel(mission.experience);
}

} // namespace bwk
