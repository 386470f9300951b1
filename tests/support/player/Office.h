#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace bwk {

class Character;
class GameApplication;

/// How a person works the main screen. A command is known by its picture, such as "icon_game_new".
namespace Player {

// Opening the menu. Each answers whether it has opened.
/// Taps the floor of the room in view.
bool tapRoom(GameApplication& app);
bool tapPerson(GameApplication& app, const Character& person);

// The open menu.
std::vector<std::string> offeredCommands(GameApplication& app);
void chooseCommand(GameApplication& app, std::string_view command);
/// Taps beside it.
void closeMenu(GameApplication& app);

/// Opens the menu, for a person or else for the room, and chooses from it. False, with the menu closed again, when the
/// command is not on offer.
bool giveCommand(GameApplication& app, std::string_view command, const Character* person = nullptr);

bool canFinishGame(GameApplication& app);
void finishGame(GameApplication& app);
/// An MMO or a console, by its sales card. False when the card is out of reach or does not answer.
bool takeOffMarket(GameApplication& app, const std::string& id);
/// From the open project picker, by the project's name.
void startLabProject(GameApplication& app, std::string_view name);

} // namespace Player
} // namespace bwk
