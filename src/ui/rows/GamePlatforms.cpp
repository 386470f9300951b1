/*
 * Turns a game's platform list into the text and the picture for its row.
 */
#include "ui/rows/GamePlatforms.h"

#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "config/GameConfig.h"
#include "shell/PresentationServices.h"
#include "simulation/records/game/Game.h"

namespace bwk {

std::string GamePlatforms::names(const Game& game) {
    std::string list;
    // Null entries are skipped, and a comma is added only once the list has text.
    for (const PlatformPtr& platform : game.platforms)
        if (platform)
            list += (list.empty() ? "" : ", ") + platform->NameLocalized();
    return list;
}

std::string GamePlatforms::picture(const Game& game, const PresentationServices& services) {
    // Only the first entry counts: if it is null, later platforms are not tried.
    if (game.platforms.empty() || !game.platforms.front())
        return {};
    return services.gameConfig.GetPlatformIcon(
        services.platforms.getPlatformImage(game.platforms.front(), game.releaseWeek));
}

} // namespace bwk
