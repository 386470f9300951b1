#include "catalogue/research/Research.h"
#include "events/DecisionNotifications.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>

namespace bwk {
namespace {

constexpr std::int64_t MAX_LAB_COST = 3'000'000;
constexpr std::int64_t DECREASE_PER_SPECIALIST = 100'000;
constexpr int MOST_SPECIALISTS_COUNTED = 7;
constexpr double LAB_COST_STEP = 10'000;
constexpr double MONTHS_PER_SECOND = 0.0625;
constexpr double CONSOLE_ANNOUNCEMENT_PROGRESS = 0.75;

/// Every design specialist after the first makes both labs cheaper to run.
std::int64_t maxLabBudget(const Company& company) {
    const int specialists =
        BWKExtensions::count(company.staff, [](const CharacterPtr& person) { return person->flags.designSpecialist; });
    return MAX_LAB_COST - std::clamp(specialists - 1, 0, MOST_SPECIALISTS_COUNTED) * DECREASE_PER_SPECIALIST;
}

double monthlyLabCost(std::int64_t maxBudget, double share) {
    return std::floor(static_cast<double>(maxBudget) * share / LAB_COST_STEP) * LAB_COST_STEP;
}

} // namespace

void GameManager::startProject(const ResearchItem& project) {
    // A console brings its design along; any other project is known by its id.
    const auto running = std::make_shared<ResearchItem>(project.id == CUSTOM_CONSOLE_ID ? project : ResearchItem{});
    running->id = project.id;
    running->name = project.name;
    running->iconUri = project.iconUri;
    running->progress = 0;
    running->startPoints = running->remainingPoints = project.pointsCost.value_or(0);
    running->targetZone = project.targetZone;
    running->startTime = gameTime;

    if (running->targetZone == RND_LAB_ZONE) {
        currentRnDProject = running;
        services.tutorial.rndProjectStarted();
    } else if (running->targetZone == HW_LAB_ZONE) {
        currentHwProject = running;
        services.office.putConsoleToPedestal();
    }
}

void GameManager::finishProject(ResearchItemPtr project) {
    if (project == currentHwProject)
        currentHwProject = nullptr;
    else if (project == currentRnDProject)
        currentRnDProject = nullptr;

    if (project->id == CUSTOM_CONSOLE_ID) {
        finishCustomConsole(*project);
        services.office.putConsoleToPedestal();
    } else if (const auto listed = services.research.findProjectById(project->id); listed && listed->complete) {
        listed->complete(*company);
    }
}

void GameManager::cancelProject(ResearchItemPtr project) {
    if (project == currentHwProject) {
        currentHwProject = nullptr;
        services.office.putConsoleToPedestal();
    } else if (project == currentRnDProject) {
        currentRnDProject = nullptr;
    }
    services.office.updateProjectStatusCards();
    if (const auto listed = services.research.findProjectById(project->id); listed && listed->cancel)
        listed->cancel(*company);
}

bool GameManager::canDevelopConsole() const {
    return company && company->flags.hwLabUnlocked && !currentHwProject;
}

void GameManager::projectTick(double deltaMilliseconds) {
    if (!company)
        return;
    if (company->currentLevel == OfficeLevel::HEADQUARTERS &&
        (company->flags.hwLabUnlocked || company->flags.rndLabUnlocked)) {
        calculateFractionalLabCosts(deltaMilliseconds);
        services.office.updateProjectStatusCards();
    }

    ResearchItem* project = currentHwProject.get();
    if (project && project->id == CUSTOM_CONSOLE_ID && project->progress >= CONSOLE_ANNOUNCEMENT_PROGRESS &&
        !project->announceQ) {
        project->announceQ = true;
        if (auto question = services.decisionNotifications.event(EventIds::ANNOUNCE_CONSOLE).getNotification(*company))
            company->notifications.push_back(std::move(question));
    }
}

std::int64_t GameManager::getMaxRndBudget() const {
    return maxLabBudget(*company);
}

std::int64_t GameManager::getMaxHwBudget() const {
    return maxLabBudget(*company);
}

double GameManager::getLabCostPerMonth(int zone) const {
    if (company && zone == RND_LAB_ZONE && company->flags.rndLabUnlocked)
        return monthlyLabCost(getMaxRndBudget(), company->flags.rndBudget);
    if (company && zone == HW_LAB_ZONE && company->flags.hwLabUnlocked)
        return monthlyLabCost(getMaxHwBudget(), company->flags.hwBudget);
    return 0;
}

void GameManager::calculateFractionalLabCosts(double deltaMilliseconds) {
    const auto accrued = [&](int zone) {
        return getLabCostPerMonth(zone) * MONTHS_PER_SECOND / 1000 * deltaMilliseconds;
    };
    company->flags.fractionalHwLabCosts += accrued(HW_LAB_ZONE);
    company->flags.fractionalRndLabCosts += accrued(RND_LAB_ZONE);
}

} // namespace bwk
