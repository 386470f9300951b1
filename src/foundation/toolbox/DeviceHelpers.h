#pragma once

#include "engine/system/Machine.h"

namespace bwk::DeviceHelpers {

/// Tells the player's computer from all others.
inline std::string DeviceId() {
    return Machine::id();
}

} // namespace bwk::DeviceHelpers
