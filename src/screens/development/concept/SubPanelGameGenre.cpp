/*
 * Marks the genre held by the slot being edited and writes the player's pick back through a
 * reference to that slot.
 */
#include "screens/development/concept/SubPanelGameGenre.h"

#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/game/Game.h"

namespace bwk {

void SubPanelGameGenre::OnEnter() {
    widgetSelectionList.ClearItemSelection();
    widgetSelectionList.PopulateWithExisting(
        rows, services.general.getAvailableGenres(services.company()), itemFadeDelay,
        [this](SelectionItemGenre& row) { SetOrReset(row.Content()); }, {.setContentParams = slot()});
}

const GameGenreType*& SubPanelGameGenre::slot() const {
    Game& game = *services.gameManager.CurrentGame();
    return EntryId == 0 ? game.genre : game.secondGenre;
}

void SubPanelGameGenre::SetOrReset(const GameGenreType* genre) {
    // `slot()` returns a reference, so this assignment changes the game itself.
    slot() = slot() == genre ? nullptr : genre;
    Game& game = *services.gameManager.CurrentGame();
    // Keeps the first slot filled: emptying it from {A, B} leaves {B, none}.
    if (!game.genre)
        game.genre = std::exchange(game.secondGenre, nullptr);
    ChangeToStart();
}

} // namespace bwk
