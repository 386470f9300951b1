/*
 * Matches the catalogue's genres to the layout's items by position and gives each item its hint.
 */
#include "ui/widgets/ratings/WidgetGenreRating.h"

#include "catalogue/genres/GameGenre.h"
#include "foundation/helpers/Lists.h"

namespace bwk {

void WidgetGenreRating::ApplyRating(const std::optional<GenreHints>& ratings,
                                    const std::vector<const GameGenreType*>& availableGenres) {
    setActive(ratings.has_value());
    if (!ratings)
        return;
    const std::vector<const GameGenreType*> genres = services.gameGenre.getAll();
    // Stops at the shorter list, so surplus genres are not shown and surplus items are left as
    // they were.
    for (std::size_t index = 0; index < std::min(genres.size(), genreItems.size()); ++index) {
        const auto rating = ratings->find(genres[index]);
        genreItems[index]->setActive(BWKExtensions::contains(availableGenres, genres[index]));
        // A genre that is not in the ratings still gets its content, with an empty rating.
        genreItems[index]->SetContent(*genres[index], rating == ratings->end() ? std::nullopt : rating->second);
    }
}

} // namespace bwk
