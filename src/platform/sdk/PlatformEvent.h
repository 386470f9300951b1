#pragma once

#include <string>

namespace bwk {

/// One telemetry event. Each kind fills only some of the fields.
struct PlatformEvent {
    enum class Kind { NewGameStart, GameComplete, FtueStart, FtueStepComplete, FtueComplete, Checkpoint, Custom };

    Kind kind = Kind::Custom;
    float number = 0;
    std::string name;
    std::string type;
    std::string description;
    std::string json;

    bool operator==(const PlatformEvent&) const = default;
};

} // namespace bwk
