#pragma once

#include "catalogue/CatalogueFwd.h"
#include "simulation/records/company/EngineDevType.h"

#include <memory>
#include <optional>

namespace bwk {

struct ProjectContract;

/// Whatever is under way for the running company, which `GameManager` and `SaveData` hold as a whole. A new member
/// needs its line in `SaveData::describe`, and is then reset, saved and restored with the rest.
struct WorkInProgress {
    ResearchItemPtr currentFeature;
    ResearchItems plannedFeatures;
    ResearchItems currentResearches;
    std::optional<EngineDevType> currentEngineDev;
    std::shared_ptr<ProjectContract> currentContract;
    ResearchItemPtr currentHwProject;
    ResearchItemPtr currentRnDProject;
    PlatformList ConsolesToMaintain; ///< Never saved: every tick finds them anew.
    int spawnedPoints = 0;           ///< Point bubbles in flight.
};

} // namespace bwk
