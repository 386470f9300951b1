#pragma once

#include "catalogue/genres/EGenre.h"

#include <string>

namespace bwk {

/// One of the six genres. `GameGenre` owns the records; everyone else points at them.
struct GameGenreType {
    std::string id;
    std::string name;

    std::string NameLocalized() const;
    /// `Action` for an id that names no genre.
    EGenre GenreType() const;
};

} // namespace bwk
