#pragma once

#include "catalogue/CatalogueFwd.h"
#include "simulation/records/RecordsFwd.h"

#include <string>
#include <vector>

// The short forms in which a save refers to the research catalogue. Loading drops ids that it no longer has.

namespace bwk {

/// A catalogue item and the experience gathered with it.
struct SavedFeature {
    std::string id;
    double experience = 0;

    void describe(JsonFields& fields);
};

/// A step of a game's development, planned or done.
struct SavedWorkItem {
    std::string id;
    double lastUpdate = 0;
    double progress = 0;
    std::string type;
    std::string missionType;
    double duration = 0;

    void describe(JsonFields& fields);
};

namespace FeatureSerializer {
std::vector<SavedFeature> save(const ResearchItems& features);
/// Gives the catalogue's own items, and leaves their experience alone.
ResearchItems load(const Research& research, const std::vector<SavedFeature>& saved);
} // namespace FeatureSerializer

namespace CompanyFeatureSerializer {
std::vector<SavedWorkItem> save(const ResearchItems& workItems);
/// Gives new records.
ResearchItems load(const std::vector<SavedWorkItem>& saved);
} // namespace CompanyFeatureSerializer

namespace EnginePartsSerializer {
std::vector<std::string> save(const ResearchItems& parts);
ResearchItems load(const Research& research, const std::vector<std::string>& ids);
} // namespace EnginePartsSerializer

namespace EngineSerializer {
EngineType save(const EngineType& engine);
EnginePtr load(const Research& research, const EngineType& saved);
} // namespace EngineSerializer

} // namespace bwk
