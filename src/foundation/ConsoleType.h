#pragma once

#include <string>

namespace bwk {

/// The look of one of the player's own consoles.
struct ConsoleType {
    int id = 0;
    int variation = 0;
    /// The position, from 1, under which a list shows this look.
    int displayCount = 0;

    std::string GetSpriteName() const {
        return "custom" + std::to_string(id) + "V" + std::to_string(variation) + ".png";
    }

    bool operator==(const ConsoleType&) const = default;
};

} // namespace bwk
