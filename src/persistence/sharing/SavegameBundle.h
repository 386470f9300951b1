#pragma once

#include <array>
#include <string>

namespace bwk {

/// One slot as it travels between players. Each part is JSON text, and empty when there is none.
struct SavegameBundle {
    static constexpr int SNAPSHOT_COUNT = 4;

    std::string saveHeader;
    std::string saveFile;
    /// The bodies saved on moving into each office, the garage first.
    std::array<std::string, SNAPSHOT_COUNT> snapshots;

    bool operator==(const SavegameBundle&) const = default;
};

} // namespace bwk
