/*
 * Fills one row of the game list with title, topic, up to two genres and platform. Each picture
 * gets its source first and is then, apart from the topic, passed to a helper that enables it only
 * if it has a sprite.
 */
#include "screens/main/streamers/SelectionItemGameForStream.h"

#include "catalogue/genres/GameGenreType.h"
#include "config/GameConfig.h"
#include "foundation/scene/UIHelpers.h"
#include "simulation/records/game/Game.h"
#include "ui/rows/GamePlatforms.h"
#include "ui/rows/concept/TopicPicture.h"

namespace bwk {

void SelectionItemGameForStream::OnSetContent(const GamePtr& game, const std::any&) {
    textTitle.setPlainText(game->title);
    imageTopic.setSource(game->topic ? pictureOf(*game->topic, services.gameConfig) : "");
    showGenre(imageGenre1, game->genre);
    showGenre(imageGenre2, game->secondGenre);

    textPlatform.setPlainText(GamePlatforms::names(*game));
    imagePlatform.setSource(GamePlatforms::picture(*game, services));
    BWKExtensions::EnableIfSpriteNotNull(imagePlatform);
}

// The genre may be null, which gives the picture an empty source.
void SelectionItemGameForStream::showGenre(Picture& image, const GameGenreType* genre) {
    image.setSource(genre ? services.gameConfig.GetGenreIcon(genre->id) : "");
    BWKExtensions::EnableIfSpriteNotNull(image);
}

} // namespace bwk
