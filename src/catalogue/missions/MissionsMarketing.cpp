/*
 * Turns a paid marketing action into hype for the company's current game. executePublishingMission
 * looks the action up in the catalogue, draws its hype, books the cost and then appends an entry
 * to the game's feature log. That log is the memory between calls: getRepeatMissionModifier counts
 * earlier entries with the same id, so an action loses force with use. drawHype combines this with
 * timing, level, genre fit and luck, and sequelHype adds a share for sequels.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/Logger.h"
#include "foundation/helpers/Localize.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/records/LevelCalculator.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::Missions"};

/// What is left of an action when it is used for the first, the second and any later time.
constexpr std::array REPEAT_MODIFIERS{1.0, 0.7, 0.3};
constexpr double BEST_PROGRESS = 0.7;
constexpr double BAD_TIMING_PENALTY = 0.5;
/// A well-timed action with this factor is worth `REFERENCE_HYPE`.
constexpr double REFERENCE_FACTOR = 5;
constexpr double REFERENCE_HYPE = 100;
constexpr double CERTAIN_SHARE = 0.9;
constexpr double LUCKY_SHARE = 0.1;
constexpr double SEQUEL_SHARE = 0.2;
constexpr double BETTER_ENGINE_BONUS = 1.2;

/// Fans cheer for a sequel, unless it comes too soon or on the same old engine. A better engine excuses the haste.
double sequelHype(const Game& game, double hype) {
    if (game.sequelTo.empty())
        return 0;
    // With hype 100 the change is 20, or -20 when the sequel comes too soon. The old engine makes
    // that 10 or -40, a better one 24 or 20.
    const double change = hype * (game.flags.sequelsTooClose ? -SEQUEL_SHARE : SEQUEL_SHARE);
    if (game.flags.usesSameEngineAsSequel)
        return change < 0 ? change * 2 : change / 2;
    if (game.flags.hasBetterEngineThanSequel)
        return change < 0 ? -change : change * BETTER_ENGINE_BONUS;
    return change;
}

/// Negative when a worn-out action is used far too early.
double drawHype(Company& company, const MarketingMission& action, double progress) {
    const Game& game = *company.currentGame;
    const double freshness = Missions::getRepeatMissionModifier(company, action);
    // A third use at progress 0 gives 0.3 - 0.5 * 0.7 = -0.05, which is how the result can drop
    // below zero.
    const double timing = BAD_TIMING_PENALTY * std::abs(progress - BEST_PROGRESS);
    const double reach =
        (freshness - timing) * LevelCalculator::getMissionLevel(action) * (action.marketingFactor / REFERENCE_FACTOR);
    const double appeal = GameGenre::getGenreWeighting(game.topic->genreWeightings, game.genre, game.secondGenre);
    const double best = reach * REFERENCE_HYPE * appeal;
    const double luck = company.getRandom();
    // A best of 100 with a draw of 0.5 gives 90 + 5 = 95. Rounding down moves a negative result
    // further from zero.
    const double hype = std::floor(best * CERTAIN_SHARE + luck * best * LUCKY_SHARE);
    return hype + sequelHype(game, hype);
}

} // namespace

double Missions::getRepeatMissionModifier(const Company& company, const BaseMission& mission) {
    if (!company.currentGame)
        return REPEAT_MODIFIERS.front();
    const std::size_t uses = std::ranges::count(company.currentGame->featureLog, mission.id, &ResearchItem::id);
    // No earlier use gives 1.0, one gives 0.7, and from two on the capped index stays at 0.3.
    return REPEAT_MODIFIERS[std::min(uses, REPEAT_MODIFIERS.size() - 1)];
}

void Missions::executePublishingMission(Company& company, const MarketingMission& action) {
    // Cost, name and level are taken from the catalogue's own record; the argument only supplies
    // the id.
    const auto listed = std::ranges::find(MarketingMissions, action.id, &MarketingMission::id);
    if (listed == MarketingMissions.end()) {
        logger.ErrorDefault("Failed to find marketing mission with id " + action.id +
                            ". This must not happen. Cannot proceed with marketing.");
        return;
    }
    if (!company.currentGame)
        return;

    Game& game = *company.currentGame;
    // The hype has to be drawn before the entry below is logged, or a first use would already
    // count as a second and fetch 0.7.
    const double hype = drawHype(company, *listed, services.gameManager.getCurrentGameProgress());
    game.costs += listed->cost;
    game.hypePoints += hype;
    services.ui.pulsateHype(hype);
    company.adjustCash(-listed->cost, BWKExtensions::localize(listed->name));

    const auto entry = std::make_shared<ResearchItem>();
    entry->id = listed->id;
    entry->missionType = listed->missionType;
    game.featureLog.push_back(entry);
}

} // namespace bwk
