/*
 * Follows points from the moment a person makes them until they count. Spawning records each
 * bubble on the person and launches it from the figure; on arrival the points are credited to the
 * game, contract, engine or company, and the records are removed. Because the records stay on the
 * person while bubbles fly, refreshPoints can launch them all again. Credit depends on what is
 * current at arrival, not at launch.
 */
#include "catalogue/missions/BaseMission.h"
#include "catalogue/research/ResearchItem.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/Logger.h"
#include "foundation/RandomTools.h"
#include "market/contracts/ProjectContract.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/StaffWork.h"

#include <fmt/format.h>

#include <algorithm>

namespace bwk {
namespace {

namespace Point = StaffWork::Point;

constexpr Logger logger{"bwk::Character"};
constexpr int BUBBLE_ID_COUNT = 65'535;

void launch(IStaffFigure& figure, const SpawnedPoint& point) {
    if (point.type == Point::BUG_REMOVED)
        figure.spawnBugRemovePoint(point);
    else
        figure.spawnPoint(point);
}

/// Design and technology go to the game or, without one, to the contract.
void creditWork(GameManager& manager, int Game::* gamePoints, double ProjectContract::* contractRemainder, int count) {
    // A running game takes precedence over a contract. The signs differ because a game collects
    // points while a contract counts down what remains; with neither, the points are dropped.
    if (const GamePtr game = manager.CurrentGame())
        (*game).*gamePoints += count;
    else if (manager.currentContract)
        (*manager.currentContract).*contractRemainder -= count;
}

// Bugs need a current game to be counted, and a type that matches no branch changes nothing.
void credit(GameManager& manager, const Character& maker, const std::string& type, int count) {
    Company& company = *manager.company;
    if (type == Point::DESIGN)
        creditWork(manager, &Game::designPoints, &ProjectContract::visualDRemaining, count);
    else if (type == Point::TECHNOLOGY)
        creditWork(manager, &Game::technologyPoints, &ProjectContract::visualTRemaining, count);
    else if (type == Point::RESEARCH)
        company.setResearchPoints(company.researchPoints() + count);
    else if (type == Point::ENGINE)
        manager.increaseDisplayEnginePoints(&maker, count);
    else if (type == Point::BUG_REMOVED)
        manager.decreaseBugs(count);
    else if (type == Point::BUG && company.currentGame)
        company.currentGame->bugs += count;
}

} // namespace

void Character::spawnPoints(double points, const std::string& type, double delay) {
    GameManager& manager = services.gameManager;
    // A fraction adds a whole bubble: 2.5 points launch three, as 0, 1 and 2 are all below 2.5.
    // Zero or less launches none.
    for (int spawned = 0; spawned < points; ++spawned) {
        // Engine points are counted here at launch, while the displayed number follows in credit
        // when the bubble arrives.
        if (type == Point::ENGINE)
            manager.increaseEnginePoints();
        const SpawnedPoint point{.duration = SPAWN_POINTS_DURATION,
                                 .id = RandomTools::Range(0, BUBBLE_ID_COUNT),
                                 .type = type,
                                 .gameTime = manager.gameTime,
                                 .delay = delay};
        // Stored before the launch, so that the arrival finds a record with its id.
        spawnedPoints.push_back(point);
        launch(services.office.figureOf(*this), point);
    }
}

// Launching must not report an arrival on the spot, because pointsArrived erases from the very
// vector this loop is walking.
void Character::refreshPoints() {
    for (SpawnedPoint& point : spawnedPoints) {
        // Its flight begins anew, and the record must last as long.
        point.gameTime = services.gameManager.gameTime;
        point.delay = 0;
        launch(services.office.figureOf(*this), point);
    }
}

void Character::pointsArrived(const std::string& type, const std::vector<int>& ids) {
    GameManager& manager = services.gameManager;
    if (!manager.company)
        return;
    // One point is credited per id, and before the flight count goes down: fixBugs finishes the
    // mission of a finished game once manager.spawnedPoints is zero, and by then these points must
    // be in.
    credit(manager, *this, type, static_cast<int>(ids.size()));
    services.office.updatePoints();
    for (const int id : ids) {
        removeSpawnedPoint(id);
        // Counted down even when no record was found for the id, since the bubble has landed
        // either way.
        manager.decreaseSpawnedPoints();
    }
    // The tutorial hears only of points made on a work item after preparation; research and
    // removed bugs do not count for it.
    const bool isPastPreparation =
        manager.currentFeature && manager.currentFeature->id != BaseMission::TYPE_PREPARATION;
    if (isPastPreparation && type != Point::RESEARCH && type != Point::BUG_REMOVED)
        services.tutorial.gamePoints();
}

void Character::removeSpawnedPoint(int pointId) {
    // Ids are drawn at random and may repeat, so only the first match is erased: one arrival takes
    // away one record.
    if (const auto found = std::ranges::find(spawnedPoints, pointId, &SpawnedPoint::id); found != spawnedPoints.end()) {
        spawnedPoints.erase(found);
        return;
    }
    // An unknown id is no reason to stop. It is logged with all pending bubbles, and the list
    // stays as it was.
    std::vector<std::string> pending;
    for (const SpawnedPoint& point : spawnedPoints)
        pending.push_back(fmt::format("SpawnedPoint(id: {}, type: {})", point.id, point.type));
    logger.WarnDefault(
        fmt::format("Failed to find spawnPoint with id {}. Cannot remove. spawnedPoints.Count: {}\nspawnedPoints: {}",
                    pointId, pending.size(), fmt::join(pending, ", ")));
}

} // namespace bwk
