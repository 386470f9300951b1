#pragma once

#include "catalogue/genres/EGenre.h"
#include "catalogue/genres/Weightings.h"

#include <string>
#include <vector>

namespace bwk {

/// A genre's picture, and how close it is to each genre.
struct GenreData {
    EGenre typeOfGenre = EGenre::Action;
    std::string iconImage;
    GenreWeightings weightings;

    void describe(JsonFields& fields);
};

/// The contents of `assets/data/genres.json`.
struct GenresConfig {
    std::vector<GenreData> genres;

    void describe(JsonFields& fields);
};

} // namespace bwk
