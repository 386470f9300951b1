#include "support/player/Office.h"

#include "office/VisualsManager.h"
#include "screens/main/cards/WidgetSaleStatistics.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "support/GameApplication.h"

#include <algorithm>

namespace bwk::Player {
namespace {

/// Long enough for the longest menu to fade in, and for a click lock to run out.
constexpr double SETTLING_SECONDS = 0.6;
constexpr double LONGEST_FADE_SECONDS = 4;
/// From the middle of the window, to where no office has a desk.
constexpr Vec2 BARE_FLOOR{0, 250};

bool openMenuAt(GameApplication& app, Vec2 point) {
    app.tapAt(point);
    app.advance(SETTLING_SECONDS);
    return app.isShown("contextMenu");
}

} // namespace

bool tapRoom(GameApplication& app) {
    app.advance(0.2);
    return openMenuAt(app, app.canvas().size() / 2 + BARE_FLOOR);
}

bool tapPerson(GameApplication& app, const Character& person) {
    app.advance(0.2);
    const VisualsManager& office = app.services.visualsManager;
    const Vec2 desk = office.stage.GetTablePositionWorld(app.services.company().currentLevel, person.slot);
    return openMenuAt(app, office.gameCamera.WorldToScreenPoint(desk));
}

std::vector<std::string> offeredCommands(GameApplication& app) {
    std::vector<std::string> commands;
    if (const SceneObject* lines = app.tryFind("contextMenu/commands"))
        for (const SceneObject* line : lines->children())
            commands.push_back(line->name());
    return commands;
}

void chooseCommand(GameApplication& app, std::string_view command) {
    SceneObject& line = app.find("contextMenu/" + std::string(command));
    // The lines fade in one after another. One that stays out of reach is reported by the tap.
    std::ignore = app.advanceUntil([&] { return app.canTap(line); }, LONGEST_FADE_SECONDS);
    app.tap(line);
    app.advance(SETTLING_SECONDS);
}

void closeMenu(GameApplication& app) {
    app.tapAt({4, 4});
    app.advance(SETTLING_SECONDS);
}

bool giveCommand(GameApplication& app, std::string_view command, const Character* person) {
    if (!(person ? tapPerson(app, *person) : tapRoom(app)))
        return false;
    const bool isOffered = std::ranges::count(offeredCommands(app), command) > 0;
    if (isOffered)
        chooseCommand(app, command);
    else
        closeMenu(app);
    return isOffered;
}

bool canFinishGame(GameApplication& app) {
    SceneObject* button = app.tryFind("buttonFinishGame");
    return button && app.canTap(*button);
}

void finishGame(GameApplication& app) {
    app.tap("buttonFinishGame");
}

bool takeOffMarket(GameApplication& app, const std::string& id) {
    const auto cards = app.scene().canvas().componentsInChildren<WidgetSaleStatistics>();
    const auto card = std::ranges::find(cards, id, &WidgetSaleStatistics::id);
    if (card == cards.end())
        return false;
    const Handle<SceneObject> button = (*card)->object().find("buttonTakeOffMarket");
    if (SceneObject& handle = (*card)->object().find("handle"); !app.canTap(*button) && app.canTap(handle)) {
        app.tap(handle);
        app.advance(SETTLING_SECONDS);
    }
    if (!button || !app.canTap(*button))
        return false;
    app.tap(*button);
    app.advance(SETTLING_SECONDS);
    SceneObject* yes = app.tryFind("PanelPromptYesNo/buttonYes");
    if (yes)
        app.tap(*yes);
    return yes != nullptr;
}

void startLabProject(GameApplication& app, std::string_view name) {
    app.tap(app.findText(name));
    app.tap("PanelProject/buttonConfirm");
    app.advance(SETTLING_SECONDS);
}

} // namespace bwk::Player
