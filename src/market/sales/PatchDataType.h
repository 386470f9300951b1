#pragma once

#include <cstdint>
#include <string>

namespace bwk {

class JsonFields;

/// The patch that the fans are asking for. Times are milliseconds of game time.
struct PatchDataType {
    double patchCost = 0;
    double patchAvailableUntil = 0;
    double lastPatchEvent = 0;
    std::string gameName;
    /// The game had so few bugs that patching it anyway will be praised.
    bool canEarnBonus = false;
    /// The fans lost when the complaints began.
    std::int64_t fansChange = 0;

    void describe(JsonFields& fields);
};

} // namespace bwk
