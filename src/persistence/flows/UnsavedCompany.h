#pragma once

#include "persistence/records/SaveGameData.h"

namespace bwk {

/// A company whose latest state is only in the running game or the autosave, where another is about to take its place.
struct UnsavedCompany {
    SaveGameData latest;
    /// The save of the company that would be left. Absent when its slot was deleted, or has gone to another company.
    std::optional<SaveGameData> remaining;
    /// Whether its slot can take the latest state first. It cannot while that slot is what the player asked to load.
    bool canBeSaved = false;
};

} // namespace bwk
