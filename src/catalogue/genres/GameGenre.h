#pragma once

#include "catalogue/genres/GameGenreType.h"
#include "catalogue/genres/Weightings.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

/// Owns the six genres and says how well a weighting list suits a game's genre, or its pair of genres.
class GameGenre {
public:
    static constexpr int GENRE_COUNT = 6;
    static constexpr const char* ACTION_STR = "Action";
    static constexpr const char* ADVENTURE_STR = "Adventure";
    static constexpr const char* RPG_STR = "RPG";
    static constexpr const char* SIMULATION_STR = "Simulation";
    static constexpr const char* STRATEGY_STR = "Strategy";
    static constexpr const char* CASUAL_STR = "Casual";

    GameGenre() = default;
    GameGenre(const GameGenre&) = delete;
    GameGenre& operator=(const GameGenre&) = delete;

    // Finding genres. The lookups give null, or -1, for what is no genre.
    std::vector<const GameGenreType*> getAll() const;
    const GameGenreType* GetFromIndex(int index) const;
    const GameGenreType* GetFrom(EGenre genre) const;
    const GameGenreType* findById(std::string_view id) const;
    static int getIndexOf(const GameGenreType* genre);
    /// As `getIndexOf`, but throws `std::invalid_argument` for what is no genre.
    static int requireIndexOf(const GameGenreType* genre);
    std::string GetNameLocalized(EGenre genre) const;
    /// The genres that go together with a genre.
    static std::vector<EGenre> GenreMatrix(EGenre genre);

    // Weighing genres. A second genre may be null, and counts one third.
    /// The ratio of technology to design points that reviewers like best.
    static double getGoldenRatio(const GameGenreType* genre, const GameGenreType* secondGenre = nullptr);
    static double getGenreWeighting(const GenreWeightings& weightings, const GameGenreType* genre,
                                    const GameGenreType* secondGenre = nullptr);
    /// Logs an error and gives 1 when there is no list.
    static double getGenreWeighting(const std::optional<GenreWeightings>& weightings, const GameGenreType* genre,
                                    const GameGenreType* secondGenre = nullptr);
    /// Logs an error and gives 1 when the genre is not listed.
    static double GetGenreWeighting(const std::vector<GenreAbility>& affectedGenres, EGenre genre);

    /// The value of a pair of genres, given the value of each one's index.
    template <typename ValueAt>
    static double blend(const GameGenreType* genre, const GameGenreType* secondGenre, ValueAt valueAt) {
        const double first = valueAt(requireIndexOf(genre));
        return secondGenre ? (2 * first + valueAt(requireIndexOf(secondGenre))) / 3 : first;
    }

    const GameGenreType Action{ACTION_STR, ACTION_STR};
    const GameGenreType Adventure{ADVENTURE_STR, ADVENTURE_STR};
    const GameGenreType RPG{RPG_STR, RPG_STR};
    const GameGenreType Simulation{SIMULATION_STR, SIMULATION_STR};
    const GameGenreType Strategy{STRATEGY_STR, STRATEGY_STR};
    const GameGenreType Casual{CASUAL_STR, CASUAL_STR};
};

} // namespace bwk
