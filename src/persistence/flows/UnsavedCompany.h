#pragma once

#include "persistence/records/SaveGameData.h"

namespace bwk {

/// A company whose latest state is only in the running game or the autosave, where another is about to take its place.
struct UnsavedCompany {
    SaveGameData latest;
    /// The latest save that would be left of the company. Absent when its slot was deleted, or has gone to another.
    std::optional<SaveGameData> remaining;
    /// Whether its slot can take the latest state first. It cannot when that slot is what the player asked to load, or
    /// holds a later day.
    bool canBeSaved = false;
};

} // namespace bwk
