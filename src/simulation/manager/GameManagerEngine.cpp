#include "catalogue/research/ResearchItem.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/MathHelpers.h"
#include "persistence/AutoSaveService.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/BWK.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/people/Character.h"

#include <algorithm>

namespace bwk {
namespace {

/// The part that the builders have reached after this many points; the last one when all are done.
ResearchItemPtr partReached(const ResearchItems& parts, double pointsDone) {
    double pointsSoFar = 0;
    for (const ResearchItemPtr& part : parts) {
        pointsSoFar += part->getEnginePoints();
        if (pointsDone <= pointsSoFar)
            return part;
    }
    return BWKExtensions::last(parts);
}

/// How well a builder, as they are now, measures up to a part's technology.
double drawCraftsmanship(Company& company, const Character& builder, int techLevel) {
    const double freshness = MathHelpers::Clamp(builder.efficiency + 0.2, 0.5, 1);
    const double match = builder.getLevelF() / techLevel * freshness;
    return builder.onFire ? match + (company.getRandom() * 0.2 + 0.1) : match;
}

/// The catalogue's record of a finished part, rated by the work that went into it.
ResearchItemPtr settlePart(const General& general, const ResearchItemPtr& built) {
    const ResearchItemPtr listed = general.getFeature(built->id);
    const ResearchItemPtr part = listed ? listed : built;
    if (!built->efficiencyPoints.empty())
        part->efficiency = BWKExtensions::average(built->efficiencyPoints);
    built->efficiencyPoints.clear();
    part->efficiencyPoints.clear();
    return part;
}

double averageTechLevel(const ResearchItems& parts) {
    const auto rated = BWKExtensions::filter(parts, [](const auto& part) { return part->techLevel.has_value(); });
    return BWKExtensions::average(rated, [](const auto& part) { return *part->techLevel; });
}

void announceEngine(Company& company, const std::string& name) {
    using BWKExtensions::localize;
    company.notifications.push_back(std::make_shared<Notification>(
        localize("Engine complete!"),
        BWKExtensions::format(localize("Your new game engine '{0}' is now complete!"), TextTags::plainName(name))));
}

} // namespace

void GameManager::createEngine(const std::string& name, const ResearchItems& parts) {
    if (currentEngineDev)
        return;
    const double cost = BWKExtensions::sum(parts, &ResearchItem::getEngineCost);
    const double points = BWKExtensions::sum(parts, &ResearchItem::getEnginePoints);
    // The catalogue's records outlive a company that was left in the middle of an engine.
    for (const ResearchItemPtr& part : parts)
        part->efficiencyPoints.clear();
    services.tutorial.creatingEngine();
    company->adjustCash(-cost, name);
    currentEngineDev = EngineDevType{.name = name,
                                     .cost = cost,
                                     .technologyPoints = points,
                                     .remainingPoints = points,
                                     .remainingPointsDisplay = points,
                                     .parts = parts,
                                     .currentPart = parts.empty() ? nullptr : parts.front()};

    services.office.startCreateEngine();
    for (const CharacterPtr& person : company->staff) {
        if (person->isIdle())
            person->startWorking();
    }
    services.hooks.fire(BWK::Gameplay::ENGINE_STARTED);
}

void GameManager::increaseEnginePoints() {
    if (currentEngineDev)
        --currentEngineDev->remainingPoints;
}

void GameManager::increaseDisplayEnginePoints(const Character* builder, double amount) {
    if (!currentEngineDev)
        return;
    EngineDevType& engine = *currentEngineDev;
    engine.remainingPointsDisplay = std::max(0.0, engine.remainingPointsDisplay - amount);
    const double pointsDone = engine.technologyPoints - engine.remainingPointsDisplay;
    engine.progress = pointsDone / engine.technologyPoints;
    engine.currentPart = partReached(engine.parts, pointsDone);
    if (const int techLevel = engine.currentPart->techLevel.value_or(0); builder && techLevel != 0)
        engine.currentPart->efficiencyPoints.push_back(drawCraftsmanship(*company, *builder, techLevel));
    services.office.updateEngineStatus();

    if (engine.remainingPointsDisplay > 0)
        return;
    if (currentFeature) {
        finishEngine();
        return;
    }
    for (const CharacterPtr& person : company->staff) {
        if (person->state == CharacterState::CreateEngine)
            person->endWorking();
    }
}

void GameManager::finishEngine() {
    if (!currentEngineDev || currentEngineDev->progress < 1)
        return;
    const auto engine = std::make_shared<EngineType>();
    engine->id = static_cast<int>(company->engines.size()) + 1;
    engine->name = currentEngineDev->name;
    engine->convertedParts = BWKExtensions::map(
        currentEngineDev->parts, [&](const ResearchItemPtr& part) { return settlePart(services.general, part); });
    engine->techLevel = averageTechLevel(engine->convertedParts);
    engine->costs = currentEngineDev->cost;
    engine->releaseWeek = company->currentWeek;
    currentEngineDev.reset();

    for (const CharacterPtr& person : company->staff) {
        if (person->state == CharacterState::CreateEngine)
            person->state = CharacterState::Idle;
    }
    company->engines.push_back(engine);
    for (const ResearchItemPtr& part : engine->convertedParts) {
        if (std::ranges::find(company->engineParts, part->id, &ResearchItem::id) == company->engineParts.end())
            company->engineParts.push_back(part);
    }

    announceEngine(*company, engine->name);
    services.tutorial.firstEngine();
    services.office.finishEngine();
    services.hooks.fire(BWK::Gameplay::ENGINE_FINISHED);
    services.telemetry.OnFtueGameEngineFinished();
    services.autoSave.RequestAutoSave(false);
}

} // namespace bwk
