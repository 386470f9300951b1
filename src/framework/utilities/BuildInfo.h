#pragma once

#include "engine/scene/Scene.h"

namespace bwk {

/// Which build of the application is running.
class BuildInfo : public Component {
public:
    /// The first one that was made, if any.
    static BuildInfo* Instance() { return Scene::current().find<BuildInfo>(); }

    std::string bundleVersion = "1.0";
    std::string subversionRevision = "unknown";
    /// The name by which a panel's ignore lists know this kind of build.
    std::string buildConfiguration;
};

} // namespace bwk
