#pragma once

#include "simulation/records/company/EngineType.h"

#include <fmt/format.h>

namespace bwk {

/// The name of an engine's picture. Only a studio's sixteenth engine looks like its first.
inline std::string pictureOf(const EngineType& engine) {
    constexpr int PICTURES = 15;
    return fmt::format("icon_engine{}", engine.id % PICTURES);
}

} // namespace bwk
