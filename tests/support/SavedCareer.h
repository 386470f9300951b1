#pragma once

#include "support/DataFolderCopy.h"

#include <string>

namespace bwk {

/// The data folder that a headless career leaves behind, with its company in slot 1 and in the autosave.
struct SavedCareer {
    enum class Age {
        /// In the garage, with the tutorials still to come.
        Early,
        /// In the second office, with a few employees.
        Middle,
        /// In the staffed headquarters, with both labs, engines, licences and streamers.
        Late,
    };

    /// Plays the career, so no other game may be running.
    explicit SavedCareer(Age age);

    DataFolderCopy folder;
    /// The company's slot, as the save view lists it.
    std::string header;
    /// The slot's text between two games, and in the middle of the next.
    std::string idleBody;
    std::string busyBody;
};

} // namespace bwk
