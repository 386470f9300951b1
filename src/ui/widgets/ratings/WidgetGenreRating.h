#pragma once

#include "catalogue/knowledge/KnowledgeHints.h"
#include "ui/rows/concept/SelectionItemGenreMatch.h"

namespace bwk {

/// What the player knows of how well something suits each genre, on a `GenreRating`.
class WidgetGenreRating : public UIComponent {
public:
    /// Shows the available genres, and hides itself when there are no ratings at all.
    void ApplyRating(const std::optional<GenreHints>& ratings,
                     const std::vector<const GameGenreType*>& availableGenres);
    void Disable() { setActive(false); }

private:
    /// One for each genre of the catalogue, in its order.
    std::vector<SelectionItemGenreMatch*> genreItems = attachAll<SelectionItemGenreMatch>("genreMatch");
};

} // namespace bwk
