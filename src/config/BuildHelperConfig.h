#pragma once

#include <string>
#include <utility>

namespace bwk {

class JsonFields;

namespace BuildHelper {

/// The version of a build.
struct BuildInfo {
    std::string appVersion = "0.1";
    int buildNumber = 0;
};

} // namespace BuildHelper

/// Which build of the game this is.
class BuildHelperConfig {
public:
    const BuildHelper::BuildInfo& BuildInfo() const { return buildInfo; }
    void UpdateBuildInfo(BuildHelper::BuildInfo newer) { buildInfo = std::move(newer); }

    /// The name by which a panel's ignore lists know this kind of build.
    std::string buildConfiguration;

    void describe(JsonFields& fields);

private:
    BuildHelper::BuildInfo buildInfo;
};

} // namespace bwk
