/*
 * Runs one lab worker: each tick turns elapsed game time and the lab's budget into efficiency,
 * efficiency into fractional progress, and whole points into work. Hardware workers repair
 * consoles before they turn to the lab's project, and R&D workers without a project earn research
 * points. Efficiency also sets the animation speed and decides whether the worker fades in or out.
 * It must therefore be updated before the fading and the work of the same tick.
 */
#include "office/model/ProjectWorkerVisual.h"

#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/Research.h"
#include "market/sales/Sales.h"
#include "office/model/OfficeModel.h"
#include "office/model/animation/BitmapAnimationFactory.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/staff/StaffWork.h"

#include <algorithm>
#include <cmath>
#include <ranges>

namespace bwk {
namespace {

namespace Point = StaffWork::Point;

/// A full budget pays for this many workers.
constexpr int BUDGET_SHARES = 12;
constexpr double FACTOR_WITHOUT_BUDGET = -4;
constexpr double IDLE_SLOWDOWN = 7;
constexpr double CAMPAIGN_HYPE = 100;
constexpr double CUSTOM_HARDWARE_HYPE = 50;

// Fades move by the tick.
constexpr double FADE_STEP = 0.02;
constexpr double BAR_FADE_STEP = 0.01;
constexpr double BAR_ALPHA = 0.8;
constexpr double PRESENT_ALPHA = 0.9;
constexpr double NOTICEABLE_ALPHA = 0.2;
constexpr double EFFICIENCY_TOLERANCE = 0.001;

bool isAbout(double efficiency, double value) {
    return std::abs(efficiency - value) <= EFFICIENCY_TOLERANCE;
}

} // namespace

ProjectWorkerVisual::ProjectWorkerVisual(RulesServices& services, OfficeModel& office,
                                         const ProjectWorkerVisualSaveData& saved)
    : services(services), office(office), record(saved),
      player(BitmapAnimationFactory::createLabWorker(office.sheets, saved.zone, saved.id)), jitter(saved.id) {
    player->gotoAndPlay(AnimationName::LOOP);
    if (saved.visualData)
        player->loadState(*saved.visualData);
    // The loop is started first so that a saved state can replace it, and alpha is set last so
    // that the record's value wins.
    player->alpha = record.alpha;
}

ProjectWorkerVisualSaveData ProjectWorkerVisual::save() const {
    ProjectWorkerVisualSaveData saved = record;
    // The saved progress takes the efficiency. The unfinished part of a point is a different
    // value, state.progressF, and comes along with the copied record.
    saved.progress = record.efficiency;
    saved.efficiencyBarAlpha = efficiencyBarAlpha();
    saved.visualData = player->saveState();
    return saved;
}

bool ProjectWorkerVisual::isInHardwareLab() const {
    return record.zone == GameManager::HW_LAB_ZONE;
}

bool ProjectWorkerVisual::isPresent() const {
    return record.alpha > PRESENT_ALPHA;
}

CharacterIconState ProjectWorkerVisual::iconState() const {
    // The icon shows above an alpha of 0.2 for as long as efficiency is short of full, whether it
    // is climbing or falling.
    const bool isSettled = record.alpha <= NOTICEABLE_ALPHA || isAbout(record.efficiency, 1);
    return isSettled ? CharacterIconState::None : CharacterIconState::LabWorker;
}

// The result is negative below full cover and at least 1 from there on, with nothing between 0 and
// 1. For a target of 100, a budget of 50 gives -0.5, 100 gives 1 and 300 gives 3. No budget at all
// gives -4, a much faster fall than any partial cover.
double ProjectWorkerVisual::getAffordanceFactor(double current, double target) {
    if (current == 0)
        return FACTOR_WITHOUT_BUDGET;
    const double covered = current / target;
    return covered < 1 ? covered - 1 : covered;
}

double ProjectWorkerVisual::affordanceFactor() const {
    const GameManager& manager = services.gameManager;
    const CompanyFlagsType& flags = services.company().flags;
    const std::int64_t maxBudget = isInHardwareLab() ? manager.getMaxHwBudget() : manager.getMaxRndBudget();
    const double share = isInHardwareLab() ? flags.hwBudget : flags.rndBudget;
    // Higher ids need more money, so a shrinking budget loses them first. With a maximum of
    // 1,200,000, id 0 needs 100,000 and id 11 needs all of it, while id 12 needs 1,300,000. Half
    // the budget covers ids 0 to 5.
    const std::int64_t target = (record.id + 1) * (maxBudget / BUDGET_SHARES);
    return getAffordanceFactor(share * static_cast<double>(maxBudget), static_cast<double>(target));
}

ResearchItemPtr ProjectWorkerVisual::currentProject() const {
    return isInHardwareLab() ? services.gameManager.currentHwProject : services.gameManager.currentRnDProject;
}

void ProjectWorkerVisual::tick() {
    const double now = services.gameManager.gameTime;
    player->Tick(now);
    // The first tick only notes the time: without an earlier update the difference is 0, so a new
    // or restored worker does not catch up on time before it existed.
    const double delta = now - std::exchange(lastUpdate, now).value_or(now);
    if (delta <= 0)
        return;

    const double factor = affordanceFactor();
    // Falling efficiency moves at double the factor. A factor of 1 fills it in 22 seconds of game
    // time, -0.5 empties it in the same 22, and -4 empties it in 2.75.
    const double change = delta / EFFICIENCY_RECHARGE_DURATION * (factor < 1 ? 2 * factor : factor);
    record.efficiency = std::clamp(record.efficiency + change, 0.0, 1.0);
    player->speedFactor = record.efficiency;
    fade();
    _doWork(delta);
}

void ProjectWorkerVisual::fade() {
    // Fading depends on efficiency and not on the budget, so a worker who is slowing down stays
    // visible until efficiency reaches 0. From there, fifty ticks take alpha from 1 to 0.
    record.alpha = std::clamp(record.alpha + (record.efficiency > 0 ? FADE_STEP : -FADE_STEP), 0.0, 1.0);
    player->alpha = record.alpha;

    // The bar belongs to the time between empty and full. It needs 80 ticks to reach its limit of
    // 0.8, and as many to disappear.
    const bool isChanging = !isAbout(record.efficiency, 0) && !isAbout(record.efficiency, 1);
    record.efficiencyBarAlpha = isChanging ? std::min(efficiencyBarAlpha() + BAR_FADE_STEP, BAR_ALPHA)
                                           : std::max(efficiencyBarAlpha() - BAR_FADE_STEP, 0.0);
}

void ProjectWorkerVisual::_doWork(double delta) {
    const bool hasRepairs = isInHardwareLab() && !services.gameManager.ConsolesToMaintain.empty();
    const double pace = currentProject() || hasRepairs ? POINTS_PER_SECOND : POINTS_PER_SECOND / IDLE_SLOWDOWN;
    double& progress = record.state.progressF;
    // The remainder is kept for the next tick. With 0.8 in store, 500 ms at an efficiency of 0.5
    // add 0.25, which yields one point and leaves 0.05.
    progress += delta / 1000 * pace * record.efficiency;
    const int points = static_cast<int>(progress);
    progress -= points;

    for (int point = 0; point < points; ++point) {
        // A successful repair ends the work of this tick. When the listed consoles need nothing,
        // the point goes to the project instead.
        if (hasRepairs && maintainConsole())
            return;
        // Looked up again for each point, because the point before may have finished the project.
        const ResearchItemPtr project = currentProject();
        if (project)
            workOn(project);
        else if (!isInHardwareLab())
            earnResearchPoint();
        _spawnPoint(isInHardwareLab() ? Point::TECHNOLOGY : project ? Point::DESIGN : Point::RESEARCH);
    }
}

/// The newest console is served first. False when none needs anything.
bool ProjectWorkerVisual::maintainConsole() {
    const auto newestFirst = services.gameManager.ConsolesToMaintain | std::views::reverse;
    const auto broken =
        std::ranges::find_if(newestFirst, [](const PlatformPtr& console) { return console->maintenancePoints > 0; });
    if (broken == newestFirst.end())
        return false;

    PlatformType& console = **broken;
    console.maintenancePoints.value() -= 1;
    console.repairPoints += 1;
    // Having no maintenance points left is not enough to remove the card: the units sold must also
    // equal the whole units that the sales cash amounts to.
    const bool isSoldOut = console.unitsSold == std::floor(console.currentSalesCash / Sales::consoleUnitPrice);
    if (console.maintenancePoints == 0 && isSoldOut) {
        services.ui.removeMaintenanceCard(console);
    } else {
        services.ui.updateRepairPoints(console);
        services.ui.updateMaintenanceCard(console);
    }
    _spawnPoint(Point::TECHNOLOGY);
    return true;
}

void ProjectWorkerVisual::workOn(const ResearchItemPtr& project) {
    if (project->remainingPoints > 0) {
        project->remainingPoints -= 1;
        project->progress = (project->startPoints - project->remainingPoints) / project->startPoints;
    }

    const Research& research = services.research;
    const ResearchItem& promotion = isInHardwareLab() ? *research.AAACustomHardware : *research.AAAMarketingCampaign;
    const bool isPromotion = project->id == promotion.id;
    const GamePtr game = services.gameManager.CurrentGame();
    // The hype is spread over the project's points: a campaign of 50 points adds 2 for each one
    // worked. A point worked while there is no current game adds none, and the test of startPoints
    // prevents a division by zero.
    if (isPromotion && game && project->startPoints > 0)
        game->hypePoints += (isInHardwareLab() ? CUSTOM_HARDWARE_HYPE : CAMPAIGN_HYPE) / project->startPoints;

    // Tested outside the block above, so a project that arrives with no points left is finished as
    // well.
    if (project->remainingPoints <= 0)
        services.gameManager.finishProject(project);
}

void ProjectWorkerVisual::earnResearchPoint() {
    Company& company = services.company();
    company.setResearchPoints(company.researchPoints() + 1);
    office.pulseCounter(Point::RESEARCH);
    office.updatePoints();
}

void ProjectWorkerVisual::_spawnPoint(const std::string& type) {
    // The generator is seeded with the worker's id and moves on with each bubble, so one worker's
    // bubbles do not all take the same path.
    office.bubbles.spawnLabPoint(record.zone, record.id, type, jitter);
}

} // namespace bwk
