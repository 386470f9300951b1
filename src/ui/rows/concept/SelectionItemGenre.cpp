/*
 * Fills a genre row and decides whether it can be picked, from the slot's own genre and the two
 * the current game holds.
 */
#include "ui/rows/concept/SelectionItemGenre.h"

#include "catalogue/genres/GameGenreType.h"
#include "config/GameConfig.h"
#include "simulation/GameManager.h"
#include "simulation/records/game/Game.h"

namespace bwk {

void SelectionItemGenre::OnSetContent(const GameGenreType* const& genre, const std::any& setContentParams) {
    const auto* chosen = std::any_cast<const GameGenreType*>(&setContentParams);
    const bool isChosen = chosen && *chosen == genre;
    const GamePtr game = services.gameManager.CurrentGame();
    const bool isInUse = game && (game->genre == genre || game->secondGenre == genre);

    button->SetText(genre->NameLocalized());
    button->SetIcon(services.gameConfig.GetGenreIcon(genre->id));
    // The slot's own genre is also in use by the game, so isChosen has to be let through or its
    // row would go dead.
    SetIsInteractable(isChosen || !isInUse);
    SetIsSelected(isChosen);
}

bool SelectionItemGenre::IsSelectable() {
    if (!button->IsInteractable())
        button->Shake();
    return button->IsInteractable();
}

} // namespace bwk
