#include "catalogue/genres/GameGenre.h"

#include "foundation/Logger.h"

#include <algorithm>
#include <stdexcept>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::GameGenre"};

/// In the order of `EGenre`.
constexpr std::array<double, GameGenre::GENRE_COUNT> GOLDEN_RATIOS{1.8, 0.4, 0.6, 1.6, 1.4, 0.5};

int indexOfId(std::string_view id) {
    const auto found = std::ranges::find(GENRE_IDS, id);
    return found == GENRE_IDS.end() ? -1 : static_cast<int>(found - GENRE_IDS.begin());
}

double missingWeighting() {
    logger.ErrorDefault("Todo fix weightings undefined on custom platform when loading save game");
    return 1;
}

} // namespace

std::vector<const GameGenreType*> GameGenre::getAll() const {
    return {&Action, &Adventure, &RPG, &Simulation, &Strategy, &Casual};
}

const GameGenreType* GameGenre::GetFromIndex(int index) const {
    return index >= 0 && index < GENRE_COUNT ? getAll()[index] : nullptr;
}

const GameGenreType* GameGenre::GetFrom(EGenre genre) const {
    return GetFromIndex(static_cast<int>(genre));
}

const GameGenreType* GameGenre::findById(std::string_view id) const {
    return GetFromIndex(indexOfId(id));
}

int GameGenre::getIndexOf(const GameGenreType* genre) {
    return genre ? indexOfId(genre->id) : -1;
}

int GameGenre::requireIndexOf(const GameGenreType* genre) {
    const int index = getIndexOf(genre);
    if (index < 0)
        throw std::invalid_argument(genre ? "unknown genre: " + genre->id : "genre is null!");
    return index;
}

std::string GameGenre::GetNameLocalized(EGenre genre) const {
    return getAll().at(static_cast<std::size_t>(genre))->NameLocalized();
}

std::vector<EGenre> GameGenre::GenreMatrix(EGenre genre) {
    switch (genre) {
        case EGenre::Action: return {EGenre::Action, EGenre::RPG, EGenre::Casual};
        case EGenre::Adventure: return {EGenre::Adventure, EGenre::RPG, EGenre::Casual};
        case EGenre::RPG: return {EGenre::RPG, EGenre::Adventure, EGenre::Action};
        case EGenre::Simulation: return {EGenre::Simulation, EGenre::Strategy};
        case EGenre::Strategy: return {EGenre::Strategy, EGenre::Simulation};
        case EGenre::Casual: return {EGenre::Action, EGenre::Adventure, EGenre::Casual};
    }
    return {};
}

double GameGenre::getGoldenRatio(const GameGenreType* genre, const GameGenreType* secondGenre) {
    return blend(genre, secondGenre, [](int index) { return GOLDEN_RATIOS[index]; });
}

double GameGenre::getGenreWeighting(const GenreWeightings& weightings, const GameGenreType* genre,
                                    const GameGenreType* secondGenre) {
    return blend(genre, secondGenre, [&](int index) { return weightings[index]; });
}

double GameGenre::getGenreWeighting(const std::optional<GenreWeightings>& weightings, const GameGenreType* genre,
                                    const GameGenreType* secondGenre) {
    return weightings ? getGenreWeighting(*weightings, genre, secondGenre) : missingWeighting();
}

double GameGenre::GetGenreWeighting(const std::vector<GenreAbility>& affectedGenres, EGenre genre) {
    const auto found = std::ranges::find(affectedGenres, genre, &GenreAbility::GenreType);
    return found != affectedGenres.end() ? found->Value : missingWeighting();
}

} // namespace bwk
