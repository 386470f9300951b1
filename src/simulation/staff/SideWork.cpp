#include "catalogue/missions/MissionSettings.h"
#include "market/contracts/ProjectContract.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/StaffWork.h"

#include <algorithm>
#include <cmath>

namespace bwk::StaffWork {
namespace {

/// A contract that needs only one kind of point gets the person's whole attention.
constexpr double UNDIVIDED_ATTENTION = 1.4;
/// The game time between two steps of rest, for a speed of 1.
constexpr double RELAX_STEP_DURATION = 10;
constexpr double RELAX_STEP_GAIN = 0.001;
/// A vacation lasts at least until this much has been regained.
constexpr double SHORTEST_REST = 0.3;

/// Adds to a counter of fractional points, and gives the number of whole points that this completes.
double accrue(double& counter, double amount) {
    const double wholeBefore = std::floor(counter);
    counter += amount;
    return std::floor(counter) - wholeBefore;
}

/// The points that the person makes in this time, outside a game.
double output(const MissionSettings& settings, const Character& person, double delta) {
    return person.efficiency *
           (delta / settings.BASE_ENGINE_DURATION * person.getCurrentQualityFactor() * settings.BASE_POINTS);
}

} // namespace

void buildEngine(RulesServices& services, Character& person, double delta) {
    const std::optional<EngineDevType>& engine = services.gameManager.currentEngineDev;
    if (delta <= 0 || !engine || !person.isWorking())
        return;
    const MissionSettings& settings = services.missionSettings;

    const double made = accrue(person.engineProgress.points, person.getBoostFactor() * output(settings, person, delta));
    if (made > 0 && engine->remainingPoints > 0)
        person.spawnPoints(std::min(made, engine->remainingPoints), Point::ENGINE);
    else if (made > 0 && engine->remainingPointsDisplay <= 0)
        person.endWorking();

    const double insight =
        delta / settings.BASE_ENGINE_DURATION * settings.BASE_RESEARCH_POINTS * 0.5 * person.researchFactor;
    person.spawnPoints(accrue(person.engineProgress.research, person.efficiency * insight), Point::RESEARCH);
}

void workOnContract(RulesServices& services, Character& person, double delta) {
    if (!person.isWorking())
        return;
    const auto contract = services.gameManager.currentContract;
    const bool needsDesign = contract && contract->spawnedD < contract->requiredD;
    const bool needsTechnology = contract && contract->spawnedT < contract->requiredT;
    if (!needsDesign && !needsTechnology) {
        person.endWorking();
        return;
    }

    const double effort = output(services.missionSettings, person, delta) * 0.5 *
                          (needsDesign && needsTechnology ? 1 : UNDIVIDED_ATTENTION);
    const auto deliver = [&](const char* type, double skill, double& counter, double& remaining, double& spawned) {
        const double luck = services.company().getRandom();
        const double points = std::min(remaining, accrue(counter, effort * skill + effort * skill * 0.2 * luck));
        person.spawnPoints(points, type);
        remaining -= points;
        spawned += points;
    };
    ContractProgressType& progress = person.contractProgress;
    if (needsDesign)
        deliver(Point::DESIGN, person.designFactor, progress.d, contract->remainingD, contract->spawnedD);
    if (needsTechnology)
        deliver(Point::TECHNOLOGY, person.technologyFactor, progress.t, contract->remainingT, contract->spawnedT);

    const double insight = effort * person.researchFactor / 6 * (contract->rF != 0 ? contract->rF : 1);
    person.spawnPoints(accrue(progress.r, insight), Point::RESEARCH);
}

void relax(Character& person, double delta) {
    if (person.currentAnimation != Character::ANIMATION_NAME_SIT_BACK)
        return;
    person.relaxDelta += delta;
    if (person.relaxDelta * person.speedFactor <= RELAX_STEP_DURATION)
        return;
    person.relaxDelta = 0;
    person.flags.relaxGained += RELAX_STEP_GAIN;
    person.adjustEfficiency(RELAX_STEP_GAIN);
    if (person.efficiency == 1 && person.flags.relaxGained >= SHORTEST_REST)
        person.state = CharacterState::Idle;
}

} // namespace bwk::StaffWork
