#include "foundation/MathHelpers.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/StaffWork.h"

#include <algorithm>

namespace bwk::StaffWork {
namespace {

/// The game time between two passes over the game, for a speed of 1.
constexpr double PASS_DURATION = 500;
constexpr double CHANCE_TO_TACKLE_BUG = 0.9;
/// For so long after the last bug polishing always pays; in as long again it comes to nothing.
constexpr double POLISH_WINDOW = 5'000;

void spawnImprovement(Company& company, Character& person) {
    const double designShare = person.designFactor / (person.technologyFactor + person.designFactor);
    person.spawnPoints(1, company.getRandom() < designShare ? Point::DESIGN : Point::TECHNOLOGY);
}

/// A bug that took the place of a point may give that point back; a "free" one never had a point behind it.
void removeBug(Company& company, Character& person) {
    Game& game = *company.currentGame;
    person.spawnPoints(1, Point::BUG_REMOVED);
    if (game.freeBugCount >= 1 && (game.bugs <= game.freeBugCount || company.getRandom() > 0.5)) {
        --game.freeBugCount;
        return;
    }
    const bool hasIdea = company.getRandom() < 0.3 || person.onFire;
    if (hasIdea && company.getRandom() < MathHelpers::Clamp01(person.getCurrentQualityFactor()))
        spawnImprovement(company, person);
}

double chanceThatPolishPays(RulesServices& services, const Game& game, double attemptChance) {
    if (game.flags.bugsFixedTimestamp == 0)
        return attemptChance * 0.125;
    const double window = services.general.GetGameSizePointsFactor(game) * POLISH_WINDOW;
    const double sinceLastBug = services.gameManager.gameTime - game.flags.bugsFixedTimestamp;
    return sinceLastBug < window ? 1 : std::max(0.0, 2 * window - sinceLastBug) / window;
}

void polish(RulesServices& services, Character& person) {
    Company& company = services.company();
    Game& game = *company.currentGame;
    const double attemptChance =
        MathHelpers::Clamp01(person.getCurrentQualityFactor() * 0.5 * person.getBoostFactor()) * 0.5;
    if (company.getRandom() >= attemptChance)
        return;
    if (company.getRandom() > soundWorkChance(person)) {
        person.spawnPoints(1, Point::BUG);
        ++game.freeBugCount;
        return;
    }

    const double chance = chanceThatPolishPays(services, game, attemptChance);
    // Players tire of waiting for a game that is long finished.
    if (chance == 0 && game.hypePoints > 0)
        --game.hypePoints;
    if (chance == 1 || company.getRandom() < chance)
        spawnImprovement(company, person);
}

} // namespace

void fixBugs(RulesServices& services, Character& person, double delta) {
    if (delta <= 0 || !person.isWorking())
        return;
    GameManager& manager = services.gameManager;
    Company& company = services.company();
    Game& game = *company.currentGame;
    if (game.flags.finished) {
        if (manager.spawnedPoints <= 0)
            manager.finishCurrentMission();
        return;
    }

    person.bugFixingDelta += delta;
    if (person.bugFixingDelta * person.speedFactor < PASS_DURATION)
        return;
    person.bugFixingDelta = 0;
    if (game.bugs == 0 && game.flags.bugsFixedTimestamp == 0)
        game.flags.bugsFixedTimestamp = manager.gameTime;

    if (game.bugs > 0 && company.getRandom() < CHANCE_TO_TACKLE_BUG) {
        // Any bubble in flight may be the removal of one of these bugs.
        if (game.bugs > manager.spawnedPoints)
            removeBug(company, person);
    } else {
        polish(services, person);
    }
}

} // namespace bwk::StaffWork
