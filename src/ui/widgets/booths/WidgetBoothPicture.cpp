/*
 * Builds the picture of a booth from its plan: the scenery first, then the company's name, game
 * titles and platform icons on the places that the plan lists. Setup clears the old signs before
 * it puts up new ones, so it can be called again for another booth. The first place of a kind
 * shows the newest game or platform, and later places ask for a second one.
 */
#include "ui/widgets/booths/WidgetBoothPicture.h"

#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/ResearchItem.h"
#include "config/GameConfig.h"
#include "engine/canvas/widgets/Label.h"
#include "foundation/BWKExtensions.h"
#include "foundation/StringExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {

void WidgetBoothPicture::Setup(const Booth& booth) {
    // Ids count from 1 and the plans lie in their order, so booth 1 is at index 0. An id without a
    // plan makes at() throw.
    plan = plans.booths.at(booth.id - 1);
    scenery.setSource(plan.picture);
    signs.destroyChildren();
    for (const BoothSign& sign : plan.companySigns)
        putUpSign(sign, services.company().name);
    for (std::size_t index = 0; index < plan.gameSigns.size(); ++index)
        putUpSign(plan.gameSigns[index], getGameNameVisual(index > 0));
    for (std::size_t index = 0; index < plan.platformIcons.size(); ++index) {
        // An empty path leaves the place bare.
        const std::string path = getPlatformIconPath(index > 0);
        if (!path.empty())
            putUp(childTemplate("platformIcon"), plan.platformIcons[index])
                .add<Picture>()
                .setSource(services.gameConfig.GetPlatformIcon(path));
    }
}

void WidgetBoothPicture::putUpSign(const BoothSign& sign, const std::string& text) {
    Label& lettering = putUp(childTemplate("sign"), sign.area).add<Label>();
    lettering.setPlainText(text);
    lettering.setColor(StringExtensions::ToColor(sign.color));
}

SceneObject& WidgetBoothPicture::putUp(const Template& part, Rect area) {
    SceneObject& placed = signs.instantiate(part);
    placed.setPosition(area.position());
    placed.setSize(area.size());
    return placed;
}

std::string WidgetBoothPicture::getGameNameVisual(bool second) const {
    const Company& company = services.company();
    // A copy, because the list is extended and shortened below.
    GameList games = company.gameLog;
    if (company.currentGame)
        games.push_back(company.currentGame);
    // With A and B released, the first sign shows B and the second A. With A alone both show A,
    // but a game in development that has no predecessor leaves the second sign empty.
    if (second && (games.size() > 1 || company.currentGame))
        games.pop_back();
    return games.empty() ? "" : games.back()->title;
}

std::string WidgetBoothPicture::getPlatformIconPath(bool second) const {
    const Company& company = services.company();
    // An announced hardware project takes both places, ahead of the consoles and the games'
    // platforms.
    if (const ResearchItemPtr& project = services.gameManager.currentHwProject; project && project->announced)
        return project->iconUri;
    // The company's own console stays on show after it has left the market.
    if (const PlatformPtr console =
            BWKExtensions::last(BWKExtensions::filter(company.licencedPlatforms, &PlatformType::isCustom)))
        return console->iconUri;

    // A game is represented by the first of its platforms, as it looks in the current week.
    const auto imageOf = [&](const GamePtr& game) {
        return game && !game->platforms.empty()
                   ? services.platforms.getPlatformImage(game->platforms.front(), company.currentWeek)
                   : "";
    };
    // The game in development goes before the latest released one.
    const std::string first = imageOf(company.currentGame ? company.currentGame : BWKExtensions::last(company.gameLog));
    // The second sign prefers another platform, from any game but the company's very first.
    for (auto index = std::ssize(company.gameLog) - 1; second && index > 0; --index) {
        if (const std::string other = imageOf(company.gameLog[index]); other != first)
            return other;
    }
    // Without another platform the second place repeats the first.
    return first;
}

} // namespace bwk
