#pragma once

#include "catalogue/CatalogueFwd.h"
#include "foundation/MersenneTwister.h"
#include "office/model/animation/BitmapAnimationX.h"

#include <memory>

namespace bwk {

class OfficeModel;
struct RulesServices;

/// One of the nameless workers of a lab. The more of this worker's share the budget covers, the sooner they are up to
/// speed; when it does not, they slow down and fade away.
class ProjectWorkerVisual {
public:
    /// Milliseconds of game time for a whole swing of efficiency, on a budget that just covers the worker.
    static constexpr double EFFICIENCY_RECHARGE_DURATION = 22'000;
    static constexpr double POINTS_PER_SECOND = 1;

    /// A new worker's record holds only a zone and an id.
    ProjectWorkerVisual(RulesServices& services, OfficeModel& office, const ProjectWorkerVisualSaveData& saved);

    /// Works up to the present game time.
    void tick();
    /// How fast efficiency changes on this budget, for a worker who needs `target`; negative when it falls.
    static double getAffordanceFactor(double current, double target);

    int zone() const { return record.zone; }
    int id() const { return record.id; }
    double efficiency() const { return record.efficiency; }
    ProjectWorkerVisualSaveData save() const;

    // What there is to see.
    const BitmapAnimationX& animation() const { return *player; }
    double efficiencyBarAlpha() const { return record.efficiencyBarAlpha.value_or(0); }
    /// The icon of someone whom the budget is taking on or letting go.
    CharacterIconState iconState() const;
    /// Whether the worker is there enough to have a machine running.
    bool isPresent() const;

private:
    bool isInHardwareLab() const;
    double affordanceFactor() const;
    ResearchItemPtr currentProject() const;
    void fade();
    void _doWork(double delta);
    bool maintainConsole();
    void workOn(const ResearchItemPtr& project);
    void earnResearchPoint();
    void _spawnPoint(const std::string& type);

    RulesServices& services;
    OfficeModel& office;
    ProjectWorkerVisualSaveData record;
    std::unique_ptr<BitmapAnimationX> player;
    std::optional<double> lastUpdate;
    MersenneTwister jitter;
};

} // namespace bwk
