#include "support/standins/StandInOffice.h"

#include "catalogue/research/ResearchItem.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/Character.h"
#include "simulation/records/Company.h"
#include "support/standins/StandInUI.h"

#include <algorithm>
#include <utility>

namespace bwk {
namespace {

constexpr double LEAD_TIME = 350;
constexpr double LOOP_TIME = 1'100;
constexpr double SKILL_GAIN_TIME = 700;
constexpr double LAB_POINTS_PER_SECOND = 12;

} // namespace

StandInFigure::StandInFigure(StandInOffice& office, CharacterPtr person)
    : person(std::move(person)), office(office), icon(this->person->visualData.iconState) {
    if (!this->person->currentAnimation.empty())
        startSitBackLoop();
}

void StandInFigure::startPose(StaffPose) {
    phase = Phase::Looping;
    timeLeft = LEAD_TIME + LOOP_TIME;
}

void StandInFigure::startSitBackLoop() {
    phase = Phase::Looping;
    timeLeft = LOOP_TIME;
}

void StandInFigure::endPose(StaffPose) {
    phase = Phase::Leaving;
    timeLeft = LEAD_TIME;
}

void StandInFigure::animate(double gameMilliseconds) {
    timeLeft -= gameMilliseconds;
    if (phase == Phase::Still || timeLeft > 0)
        return;
    if (phase == Phase::Looping) {
        timeLeft += LOOP_TIME;
        person->loopEnded();
    } else {
        phase = Phase::Still;
        person->animationEnded(std::string(person->currentAnimation));
    }
}

void StandInFigure::spawnPoint(const SpawnedPoint& point) {
    launch(point, point.duration);
}

void StandInFigure::spawnBugRemovePoint(const SpawnedPoint& point) {
    launch(point, point.duration / 2);
}

void StandInFigure::launch(const SpawnedPoint& point, double flightTime) {
    office.services.gameManager.increaseSpawnedPoints();
    office.after(point.delay + flightTime, [maker = person, point] { maker->pointsArrived(point.type, {point.id}); });
}

void StandInFigure::finishResearching() {
    using enum CharacterIconState;
    if (icon == Research || icon == Train || icon == GameReport)
        icon = None;
}

void StandInFigure::animateTrainingProgress(const std::vector<UpdateFactorType>& updates) {
    for (const UpdateFactorType& update : updates)
        office.after(SKILL_GAIN_TIME, [trainee = person, update] { trainee->applyTrainingUpdate(update); });
}

void StandInFigure::storeLook() {
    person->visualData.iconState = icon;
}

StandInFigure& StandInOffice::figureOf(Character& character) {
    if (StandInFigure* figure = findFigure(character))
        return *figure;
    return *figures.emplace_back(std::make_shared<StandInFigure>(*this, character.shared_from_this()));
}

StandInFigure* StandInOffice::findFigure(const Character& character) {
    const auto found =
        std::ranges::find_if(figures, [&](const auto& figure) { return figure->person.get() == &character; });
    return found == figures.end() ? nullptr : found->get();
}

void StandInOffice::removeStaff(Character& character) {
    std::erase_if(figures, [&](const auto& figure) { return figure->person.get() == &character; });
}

void StandInOffice::reset() {
    figures.clear();
    timers.clear();
    finishEngine();
    lastLabTick = services.gameManager.gameTime;
    for (const CharacterPtr& person : services.company().staff) {
        figureOf(*person);
        person->refreshPoints();
    }
}

void StandInOffice::after(double gameMilliseconds, std::function<void()> action) {
    timers.push_back({gameMilliseconds, std::move(action)});
}

void StandInOffice::tickTweens(double gameMilliseconds) {
    if (gameMilliseconds == 0)
        return;
    for (Timer& timer : std::exchange(timers, {})) {
        timer.timeLeft -= gameMilliseconds;
        if (timer.timeLeft <= 0)
            timer.action();
        else
            timers.push_back(std::move(timer));
    }
    for (const auto& figure : std::vector(figures))
        figure->animate(gameMilliseconds);
}

void StandInOffice::tickLabCrews() {
    GameManager& manager = services.gameManager;
    const double points =
        (manager.gameTime - std::exchange(lastLabTick, manager.gameTime)) / 1000 * LAB_POINTS_PER_SECOND;
    const auto work = [&](ResearchItemPtr project, double budget) {
        if (!project)
            return;
        project->remainingPoints = std::max(0.0, project->remainingPoints - points * budget);
        project->progress = 1 - project->remainingPoints / project->startPoints;
        if (project->remainingPoints == 0)
            manager.finishProject(project);
    };
    work(manager.currentHwProject, manager.company->flags.hwBudget);
    work(manager.currentRnDProject, manager.company->flags.rndBudget);
}

void StandInOffice::finishEngine() {
    services.gameManager.spawnedPoints = 0;
}

void StandInOffice::ForceFanCashLog() {
    ui.updateStatusBar(services.company());
}

} // namespace bwk
