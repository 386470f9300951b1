#pragma once

#include <string>

namespace bwk {

class JsonFields;

/// Which build of the game this is.
struct BuildHelperConfig {
    std::string appVersion = "0.1";
    int buildNumber = 0;
    /// The name by which a panel's ignore lists know this kind of build.
    std::string buildConfiguration;

    void describe(JsonFields& fields);
};

} // namespace bwk
