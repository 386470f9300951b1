#include "catalogue/genres/GameGenreType.h"

#include "catalogue/genres/GameGenre.h"
#include "engine/system/Unicode.h"
#include "foundation/helpers/Localize.h"

#include <algorithm>

namespace bwk {

std::string GameGenreType::NameLocalized() const {
    return BWKExtensions::LocalizeTerm(Unicode::toLower(name), "genre");
}

EGenre GameGenreType::GenreType() const {
    return static_cast<EGenre>(std::max(GameGenre::getIndexOf(this), 0));
}

} // namespace bwk
