#pragma once

namespace bwk {

class GameApplication;

/// How a person deals with the dialog, the cards at the side and the tutorial. Each waits as long as it has to.
namespace Player {

bool isDialogOpen(GameApplication& app);
bool isTutorialOpen(GameApplication& app);

/// Hurries the typing up until the buttons are there.
void readPage(GameApplication& app);
/// Reads the open page and presses one of its buttons. An option past the end takes the last.
void answerDialog(GameApplication& app, int option = 0);
/// Taps through the tutorial's pages until it has closed.
void readTutorial(GameApplication& app);
/// Deals with dialogs and tutorial pages until none is open or opening.
void readMessages(GameApplication& app, int option = 0);
/// Taps the card at the foot of the stack. False when there is none, or nothing opens.
bool openCard(GameApplication& app);

} // namespace Player
} // namespace bwk
