/*
 * Works out what a piece of game work yields in design, technology and research points, and how
 * long it takes. Design and technology share missionValue, which combines topic fit, craft,
 * features and the person in charge; PointKind tells the two apart. Durations start from a base
 * for the work item and are stretched by game size and number of platforms. Settings, flags and
 * the company are read through services, and the game itself is left unchanged.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/missions/MissionSettings.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "foundation/MathHelpers.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/records/LevelCalculator.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::General"};

/// A game's base points, by its technology level.
constexpr std::array<double, 8> LEVEL_POINTS{2, 5, 7, 10, 15, 20, 30, 40};
/// The percentage of a focus area when all three sliders are level.
constexpr double EVEN_FOCUS = 33.333333333333336;
constexpr double FOCUS_AREAS = 9;
constexpr double WORKLOAD_OF_WHOLE_GAME = 300;
constexpr double FACTOR_OF_ABSENT_OWNER = 0.7;
/// Every colleague, and every started hoard of research points, makes the next insight a little harder to come by.
constexpr double RESEARCH_DAMPING = 0.95;
constexpr double RESEARCH_HOARD = 200;
constexpr double OPTIMIZED_PORTING_FACTOR = 0.5;

/// Design or technology: how much of it a focus area calls for, and how much of it a person has.
struct PointKind {
    double BaseMission::* need;
    double CharacterRecord::* skill;
};
constexpr PointKind DESIGN{&BaseMission::designFactor, &CharacterRecord::designFactor};
constexpr PointKind TECHNOLOGY{&BaseMission::technologyFactor, &CharacterRecord::technologyFactor};

// Weightings held by the topic itself are applied to both genres; the fallback looks at the first
// genre alone.
double topicFit(const Game& game) {
    if (game.topic->genreWeightings)
        return GameGenre::getGenreWeighting(*game.topic->genreWeightings, game.genre, game.secondGenre);
    return GameGenre::GetGenreWeighting(game.topic->AffectedGenres(), game.genre->GenreType());
}

/// What the person in charge of a focus area makes of it. Too much work costs up to three quarters, too little up to
/// one.
double responsibilityFactor(const Company& company, const Game& game, const BaseMission& mission, PointKind kind) {
    const auto assignment = game.flags.featureResponsibility.find(mission.id);
    // An area with nobody assigned is neutral, whereas an assigned id that is not found among the
    // staff costs 30 percent.
    if (assignment == game.flags.featureResponsibility.end() || assignment->second.empty())
        return 1;
    const CharacterPtr owner = company.getStaffById(assignment->second);
    if (!owner)
        return FACTOR_OF_ABSENT_OWNER;

    const double skill = (*owner).*kind.skill;
    // A skill of 1 gives 0.1 + 0.5 + 0.5 = 1.1, and 1.25 for an expert in this area. Beyond 1 the
    // clamped half stops growing, so a skill of 2 gives 1.2 without expertise.
    double factor = skill * 0.1 + MathHelpers::Clamp01(skill) * 0.5 + 0.5;
    if (owner->flags.expert == mission.id)
        factor += skill * 0.15;
    // An unset workload counts as 100, which leaves the factor alone. From 1.1, a workload of 150
    // gives 1.1 - 0.5 * 1.1 * 0.75 = 0.6875, and one of 50 gives 1.1 - 0.5 * 1.1 * 0.25 = 0.9625.
    const double workload = General::getEffectiveWorkload(*owner, game).value_or(100);
    const double overload = MathHelpers::Clamp(workload / 100 - 1, -1, 1);
    return factor + overload * factor * (overload > 0 ? -0.75 : 0.25);
}

// Features count through the focus area whose id is their category, reduced when the area's share
// is too small for them: a value of 20 at 50 percent efficiency yields 10 points.
double featurePoints(const General& general, const Game& game, const BaseMission& mission) {
    const ResearchItems features =
        BWKExtensions::filter(game.features, [&](const auto& feature) { return feature->category == mission.id; });
    const double value =
        BWKExtensions::sum(features, [&](const auto& feature) { return general.getFeatureValue(*feature); });
    return value * General::getFeatureEfficiencyFromMissionFocus(game, features, mission.percentage) / 100;
}

double missionValue(RulesServices& services, const Game& game, const ResearchItem& workItem, PointKind kind) {
    // Features earn their points inside their focus area, so a work item of another type is worth
    // 0 here.
    if (workItem.type != WorkItems::TYPE_FOCUS) {
        if (services.gameFlags.DEBUG)
            logger.ErrorDefault("separate features in workLog not implemented");
        return 0;
    }
    const BaseMission& mission = *services.general.getMission(workItem.id);
    const double basePoints = services.missionSettings.BASE_POINTS;
    // These stages skip craft, features and owner, and give the same for design and technology.
    if (WorkItems::isPreparationOrBugFixing(mission.missionType))
        return topicFit(game) * basePoints * 0.5;

    const Company& company = services.company();
    const double craft = services.missions.getGeneralFactor(company, mission) * basePoints +
                         General::getGameBasePoints(game) / FOCUS_AREAS;
    // At 33.3 percent the craft counts once, at 50 percent 1.5 times. The feature points are not
    // scaled by need, so both kinds of points get them in full.
    const double points =
        craft * mission.*kind.need * (mission.percentage / EVEN_FOCUS) + featurePoints(services.general, game, mission);
    return topicFit(game) * points * responsibilityFactor(company, game, mission, kind);
}

double baseDuration(RulesServices& services, const ResearchItem& workItem) {
    if (workItem.type == WorkItems::TYPE_FEATURE) {
        const ResearchItemPtr feature = services.general.getFeature(workItem.id);
        return feature ? feature->getDuration() : 0;
    }
    if (workItem.type != WorkItems::TYPE_FOCUS)
        return 0;

    const MissionSettings& settings = services.missionSettings;
    const BaseMission& mission = *services.general.getMission(workItem.id);
    if (mission.missionType == BaseMission::TYPE_PREPARATION)
        return settings.PREP_DURATION;
    if (mission.missionType == BaseMission::TYPE_BUG_FIXING)
        return settings.FINISH_DURATION;
    // Scaled so that an area at 33.3 percent takes BASE_DURATION and one at 50 percent 1.5 times
    // that. A share of 0 takes the full BASE_DURATION instead of no time.
    return mission.percentage != 0 ? settings.BASE_DURATION * 3 / 100.0 * mission.percentage : settings.BASE_DURATION;
}

double portingEffort(const Game& game) {
    const auto isOptimizer = [](const ResearchItemPtr& part) { return part->id == "MultiPlatformOptimized"; };
    return game.engine && std::ranges::any_of(game.engine->convertedParts, isOptimizer) ? OPTIMIZED_PORTING_FACTOR : 1;
}

/// The one of four values, from small to AAA, that goes with a size.
template <typename Value>
Value bySize(GameSize size, const std::array<Value, 4>& values) {
    // The size serves as the index, so GameSize has to count from 0 in the order of the values.
    return values[static_cast<std::size_t>(size)];
}

} // namespace

double General::getD(const Game& game, const ResearchItem& workItem) const {
    return missionValue(services, game, workItem, DESIGN);
}

double General::getT(const Game& game, const ResearchItem& workItem) const {
    return missionValue(services, game, workItem, TECHNOLOGY);
}

double General::getR(const Game& game, const ResearchItem& workItem) const {
    const BaseMission* mission = workItem.type == WorkItems::TYPE_FOCUS ? getMission(workItem.id) : nullptr;
    // Leaves before the random draw, so work without research uses up no number.
    if (!mission || WorkItems::isPreparationOrBugFixing(mission->missionType))
        return 0;

    Company& company = services.company();
    double points = services.missionSettings.BASE_RESEARCH_POINTS * game.researchFactor;
    points += points * company.getRandom() * 0.1;
    if (mission->percentage != 0)
        points = points * mission->percentage / EVEN_FOCUS;
    // Three people and 250 research points give an exponent of 2 + 2, thus a factor of 0.95^4,
    // about 0.81. A started hoard counts as a whole one, and negative points count as none.
    const double colleagues = static_cast<double>(company.staff.size()) - 1;
    const double hoards = std::max(0.0, std::ceil(company.researchPoints() / RESEARCH_HOARD));
    return points * GetGameSizePointsFactor(game) * std::pow(RESEARCH_DAMPING, colleagues + hoards);
}

double General::getDuration(const Game& game, const ResearchItem& workItem) const {
    return baseDuration(services, workItem) * GetGameSizeDurationFactor(game.gameSize) *
           getMultiPlatformDurationFactor(game);
}

// Takes each main mission at BASE_DURATION, whatever the sliders say, and leaves out preparation
// and bug fixing.
double General::getPlannedDuration(const Game& game) const {
    return GetGameSizeDurationFactor(game.gameSize) *
           (services.missionSettings.BASE_DURATION * services.gameFlags.MAIN_MISSIONS_PER_GAME) *
           getMultiPlatformDurationFactor(game);
}

double General::getApproxWeeksToCompletion(const Game& game) const {
    return services.gameManager.getCurrentGameProgress() * getPlannedDuration(game) /
           GameManager::MILLISECONDS_PER_WEEK;
}

// A feature without v is worth 0; a v of 10 at a level bonus factor of 1 gives 8.
double General::getFeatureValue(const ResearchItem& feature) const {
    return feature.v.value_or(0) * LevelCalculator::getLevelBonusFactor(feature.experience) * 0.8;
}

// Tells what percentage of their value the features reach at this focus. With a total v of 2 and a
// focus of 5, a small game gets 100 / (1 * 2 * 5) * 5 = 50. An AAA game, with a crowding of 0.4,
// comes to 125, which is clamped to 100.
double General::getFeatureEfficiencyFromMissionFocus(const Game& game, const ResearchItems& features, double focus) {
    if (features.empty())
        return 100;
    if (std::ranges::none_of(features, [](const auto& feature) { return feature->v.has_value(); })) {
        logger.ErrorDefault("Not feature found with v != null. This should only happen in the editor during testing.");
        return 100;
    }
    // A bigger game has room for more features.
    const double crowding = bySize<double>(game.GameSize(), {1, 1, 0.7, 0.4});
    const double value = BWKExtensions::sum(features, [](const auto& feature) { return feature->v.value_or(0); });
    // A total of 0 would divide by zero, so it counts as full efficiency.
    return value == 0 ? 100 : MathHelpers::Clamp(100 / (crowding * value * 5) * focus, 0, 100);
}

// Interpolates between table entries: level 2.5 lies halfway between 7 and 10 and gives 8.5. The
// clamp and the min keep both indices inside the table, so level 7 and above give 40.
double General::getGameBasePoints(const Game& game) {
    const double techLevel = MathHelpers::Clamp(game.flags.techLevel, 0, LEVEL_POINTS.size() - 1);
    const auto level = static_cast<std::size_t>(BWKExtensions::FloorToInt(techLevel));
    const double next = LEVEL_POINTS[std::min(level + 1, LEVEL_POINTS.size() - 1)];
    return Mathd::Lerp(LEVEL_POINTS[level], next, techLevel - static_cast<double>(level));
}

double General::GetGameSizeDurationFactor(const std::string& gameSize) const {
    const GameFlags& flags = services.gameFlags;
    return bySize<double>(Game::GameSizeFromString(gameSize),
                          {flags.SMALL_GAME_DURATION_FACTOR, flags.MEDIUM_GAME_DURATION_FACTOR,
                           flags.LARGE_GAME_DURATION_FACTOR, flags.AAA_GAME_DURATION_FACTOR});
}

double General::GetGameSizePointsFactor(const Game& game) const {
    const GameFlags& flags = services.gameFlags;
    return bySize<double>(game.GameSize(), {flags.SMALL_GAME_POINTS_FACTOR, flags.MEDIUM_GAME_POINTS_FACTOR,
                                            flags.LARGE_GAME_POINTS_FACTOR, flags.AAA_GAME_POINTS_FACTOR});
}

// Applies one factor for each platform beyond the first. If MULTIPLATFORM_DURATION_FACTOR were
// 1.2, three platforms would give 1.2^2 = 1.44, or 1.1^2 = 1.21 with the optimizing engine part,
// which halves the surcharge.
double General::getMultiPlatformDurationFactor(const Game& game, bool ignoreOptimized) const {
    const double effort = ignoreOptimized ? 1 : portingEffort(game);
    const double perPort = effort * (services.gameFlags.MULTIPLATFORM_DURATION_FACTOR - 1) + 1;
    return std::pow(perPort, std::max(game.platformCount() - 1, 0));
}

// Asks for the duration factor without the optimization, because portingEffort already applies it
// to the whole product and it would otherwise count twice.
double General::getMultiPlatformCostFactor(const Game& game) const {
    return game.platformCount() < 2 ? 1 : portingEffort(game) * getMultiPlatformDurationFactor(game, true);
}

int General::GetOptimalTeamSize(const Game& game) {
    return bySize<int>(game.GameSize(), {1, 3, 5, 6});
}

// Rates the workload against one person's share of 300 in the optimal team. A medium game expects
// 300 / 3 = 100 and an AAA game 300 / 6 = 50, so a raw 50 becomes 50 in the first and 100 in the
// second.
std::optional<double> General::getEffectiveWorkload(const Character& character, const Game& game) {
    if (!character.flags.workload)
        return std::nullopt;
    return *character.flags.workload * 100 / (WORKLOAD_OF_WHOLE_GAME / GetOptimalTeamSize(game));
}

} // namespace bwk
