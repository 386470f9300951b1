/*
 * Moves the running game's work items forward with game time. Each updateFeatures call credits the
 * assigned staff, takes the item's progress from theirs, and lets finishCurrentMission log a
 * completed item and fetch the next from plannedFeatures. The logs and the current item then give
 * the overall progress and the hype points for the status bar. The remaining methods answer
 * questions about features, staff and animations, and adjust the bubble and bug counts.
 */
#include "catalogue/research/Research.h"
#include "engine/system/Unicode.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "simulation/BWK.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/ports/IStatusBar.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <utility>

namespace bwk {
namespace {

/// Near the end of a piece of work nobody stops to think any more.
constexpr double HOME_STRETCH = 0.8;

// Compares ids rather than pointers, so a person may hold a separate object for the same item,
// with a progress of its own.
bool isAssignedTo(const Character& person, const ResearchItem& item) {
    return person.currentFeature && person.currentFeature->id == item.id;
}

/// Credits the assigned staff with the time, and gives their mean progress; absent while nobody is at work.
std::optional<double> creditTeam(Company& company, const ResearchItem& item, double elapsed) {
    double progressSum = 0;
    int assigned = 0;
    bool isAnyoneWorking = false;
    for (const CharacterPtr& person : company.staff) {
        if (isAssignedTo(*person, item)) {
            // Time is weighted by efficiency: 100 units of game time at an efficiency of 1.5 add
            // 150.
            company.currentGame->flags.staffContribution[person->id] += elapsed * person->efficiency;
            progressSum += person->currentFeature->progress;
            ++assigned;
        }
        // Looks at the whole staff, not just those assigned, so somebody busy elsewhere also keeps
        // the item's clock running.
        isAnyoneWorking |= person->isWorking();
    }
    if (!isAnyoneWorking)
        return std::nullopt;
    // Two assigned people at 0.4 and 0.8 give 0.6. The maximum avoids a division by zero when
    // people work but none is assigned; the result is then 0.
    return progressSum / std::max(assigned, 1);
}

// The case of the title does not matter, but the rest must match exactly: "PONG" counts, "Pong 2"
// does not.
bool isDrawingPongInTheGarage(const Company& company, const ResearchItem& item) {
    return item.id == WorkItems::GRAPHIC && company.currentLevel == OfficeLevel::GARAGE &&
           Unicode::toLower(company.currentGame->title) == "pong";
}

// A duration of 4000 at progress 0.5 counts as 2000. A missing item or duration counts as 0.
double workDoneOn(const ResearchItemPtr& item) {
    return item ? item->duration.value_or(0) * item->progress : 0;
}

} // namespace

void GameManager::updateFeatures() {
    const ResearchItemPtr item = currentFeature;
    const GamePtr game = CurrentGame();
    if (!item || !game)
        return;

    // The first call for an item only starts its clock: lastUpdate becomes the current time,
    // elapsed comes out as 0 and the method returns below.
    if (!std::exchange(item->isLastUpdateInitialized, true))
        item->lastUpdate = gameTime;
    if (!std::exchange(game->flags.isDevTimeInitialized, true))
        game->flags.devTime = 0;
    // Moves lastUpdate on even if nobody turns out to be working, so idle time is dropped instead
    // of being caught up later.
    const double elapsed = gameTime - std::exchange(item->lastUpdate, gameTime);
    if (elapsed <= 0)
        return;

    const std::optional<double> progress = creditTeam(*company, *item, elapsed);
    if (!progress)
        return;
    game->flags.devTime += elapsed;
    // Has to be tested before the new progress is stored, as 0 marks an item on which work is just
    // beginning.
    if (item->progress == 0)
        announceWorkItem(*item);
    // The front element exists, because creditTeam gives a value only if at least one staff member
    // is working.
    if (isDrawingPongInTheGarage(*company, *item))
        services.office.figureOf(*company->staff.front()).playPong();

    item->progress = *progress;
    if (item->progress >= 1)
        finishCurrentMission();
    // Checked again because finishing the last planned item leaves no current one.
    if (currentFeature)
        updateGameProgress();
}

void GameManager::announceWorkItem(const ResearchItem& item) {
    if (item.missionType != BaseMission::TYPE_BUG_FIXING || company->currentGame->bugs > 0)
        services.statusBar.updateStatusMessage(WorkItems::describeProgress(item, services.general));
}

void GameManager::finishCurrentMission() {
    const ResearchItemPtr item = currentFeature;
    const GamePtr game = CurrentGame();
    if (!item || !game)
        return;

    // A finished game also closes an item that is below 1. The finished flag keeps an item from
    // being logged twice.
    const bool isDone = (item->progress >= 1 || game->flags.finished) && !item->finished;
    // The last item of a stage waits for its bubbles, so that the next screen shows all the points.
    const bool mustWait =
        spawnedPoints > 0 && plannedFeatures.empty() && item->missionType != BaseMission::TYPE_BUG_FIXING;
    // While it has to wait, the item stays current and unfinished, so a later call can still close
    // it.
    if (isDone && !mustWait) {
        for (const CharacterPtr& person : company->staff) {
            if (isAssignedTo(*person, *item)) {
                person->currentFeature = nullptr;
                person->state = CharacterState::Idle;
            }
        }
        item->finished = true;
        game->featureLog.push_back(item);
        // Features stay out of missionLog, because updateGameProgress derives the stage from the
        // number of its entries.
        if (item->type != WorkItems::TYPE_FEATURE)
            game->missionLog.push_back(services.general.getMission(item->id));

        currentFeature = BWKExtensions::shift(plannedFeatures);
        if (!currentFeature)
            notifyIdleState();
    }
    // Also fires when the item was not closed above, so the hook is no proof of a change.
    services.hooks.fire(BWK::Gameplay::FEATURE_FINISHED);
}

void GameManager::updateGameProgress() {
    const int missionsDone = static_cast<int>(company->currentGame->missionLog.size());
    // Integer division gives whole stages: with four missions to a stage, 11 missions would make
    // 2.
    if (missionsDone < 1 || missionsDone / WorkItems::MISSIONS_PER_STAGE > services.gameFlags.MAIN_MISSIONS_PER_GAME) {
        services.statusBar.updateProgress(std::nullopt, false, std::nullopt);
        return;
    }
    services.statusBar.updateProgress(getCurrentGameProgress(), false, std::nullopt);
    updateCurrentHypePoints();
}

double GameManager::getCurrentGameProgress() const {
    const GamePtr game = CurrentGame();
    if (!game)
        return 0;
    double done = 0;
    // The first entry is the preparation, which is no part of the planned work.
    for (std::size_t index = 1; index < game->featureLog.size(); ++index)
        done += workDoneOn(game->featureLog[index]);
    done += workDoneOn(currentFeature);
    // With 5000 logged, a current item of 4000 at 0.5 and 10000 planned, the result is 0.7.
    return done / services.general.getPlannedDuration(*game);
}

// Hype is revealed in step with the work: 45 points at progress 0.7 make 31.5, shown as 31.
int GameManager::ConvertHypePointsForDisplay(double points) const {
    return BWKExtensions::FloorToInt(getCurrentGameProgress() * points);
}

void GameManager::updateCurrentHypePoints() {
    const GamePtr game = CurrentGame();
    // A value of 0 leaves the display as it is and does not trigger the tutorial.
    if (const int shown = game ? ConvertHypePointsForDisplay(game->hypePoints) : 0; shown > 0) {
        services.tutorial.hypePoints();
        services.statusBar.updateHypePoints(shown);
    }
}

int GameManager::staffCountWorkingOnFeature(const ResearchItem& feature) const {
    return BWKExtensions::count(company->staff, [&](const auto& person) { return isAssignedTo(*person, feature); });
}

bool GameManager::isAnimationSwitchAllowed(const Character& character) const {
    if (!company)
        return true;
    std::vector<double> progresses;
    if (currentEngineDev)
        progresses.push_back(currentEngineDev->progress);
    if (character.currentResearch)
        progresses.push_back(character.currentResearch->progress);
    if (currentFeature)
        progresses.push_back(getCurrentGameProgress());
    // Averages whatever is under way: 0.9 and 0.6 give 0.75 and allow the switch, 0.9 and 0.8 give
    // 0.85 and refuse it.
    return BWKExtensions::average(progresses) <= HOME_STRETCH;
}

ResearchItems GameManager::getAvailableGameFeatures(const EngineType* engine) const {
    // A copy of the list, so the additions below do not reach the catalogue.
    ResearchItems features = services.research.StartEngineParts();
    if (engine) {
        for (const ResearchItemPtr& part : engine->convertedParts) {
            const ResearchItemPtr feature = services.general.getFeature(part->id);
            if (feature && !BWKExtensions::contains(features, feature))
                features.push_back(feature);
        }
    }
    for (const ResearchItemPtr& item : services.research.getAllItems()) {
        // Items with engine points are left out here, since they become available through the
        // engine's parts above.
        if (item->enginePoints == 0 && company->hasResearched(item))
            features.push_back(item);
    }
    return BWKExtensions::concat(std::move(features), company->specialItems);
}

void GameManager::decreaseSpawnedPoints() {
    // finishCurrentMission holds the last item back while this count is above 0. The floor keeps a
    // surplus call from cancelling out a later bubble.
    spawnedPoints = std::max(spawnedPoints - 1, 0);
}

void GameManager::decreaseBugs(int amount) {
    if (const GamePtr game = CurrentGame()) {
        // Subtracts the amount as given; keeping it within the current bug count is up to the
        // caller.
        game->bugs -= amount;
        services.statusBar.updatePoints();
    }
}

void GameManager::RedrawStatsPanel() {
    services.office.updatePoints();
}

} // namespace bwk
