/*
 * Lets the player pick one game and several streamers, adds up what the streamers cost and books
 * them in one go. selectedGame and SelectedStreamers carry the choice: row callbacks change them,
 * and UpdateButtonConfirm then derives the button and the labels from them. Choosing another game
 * throws the picked streamers away and updates their rows for it. Confirming charges the game and
 * the company's cash before the streamers are added.
 */
#include "screens/main/streamers/PanelStreamers.h"

#include "config/GlobalLocalizationsDefinition.h"
#include "foundation/BWKExtensions.h"
#include "market/streamers/Streamer.h"
#include "market/streamers/StreamersController.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {

using namespace BWKExtensions;

void PanelStreamers::OnInitOnce() {
    AbstractBWKSelectionPanel::OnInitOnce();
    // Rows can be deselected again, so the callback below has to take the id out of
    // SelectedStreamers.
    selectionListStreamers.IsToggleModeEnabled = true;
    selectionListStreamers.IsGroupSelectionModeEnabled = true;
    listen(selectionListStreamers.OnItemDeselectedCallback, [this](SelectionItemStreamer& row) {
        std::erase(SelectedStreamers, row.Content()->id);
        UpdateButtonConfirm();
    });
}

void PanelStreamers::OnEnter(const std::any& onEnterParams) {
    AbstractBWKSelectionPanel::OnEnter(onEnterParams);
    services.gameManager.flags.selectGameActive = true;
    // Forgotten before the lists are filled: if the auto-selected first game were the one from the
    // last visit, OnGameSelected would otherwise return early. PopulateGames goes first because
    // PopulateStreamers passes selectedGame on to its rows.
    selectedGame = nullptr;
    SelectedStreamers.clear();
    PopulateGames();
    PopulateStreamers();
    UpdateButtonConfirm();
    for (ScrollView* list : lists)
        list->scrollToStart();
}

void PanelStreamers::OnLeave() {
    AbstractBWKSelectionPanel::OnLeave();
    services.gameManager.flags.selectGameActive = false;
}

void PanelStreamers::OnButtonConfirm() {
    if (!buttonConfirm.IsInteractable())
        return buttonConfirm.Shake();
    buttonConfirm.LockInvokeUnlock([this] {
        // One sum serves both books: streamers at 200 and 300 add 500 to the game's costs and take
        // 500 from the cash.
        const double cost = GetSelectedFeaturesCost();
        selectedGame->costs += cost;
        services.company().adjustCash(-cost, LocalizeTerm("streamers/streamers_label"));
        services.streamersController.AddStreamers(*selectedGame, SelectedStreamers);
        ChangeStateNoFade(GameStates::Main);
    });
}

void PanelStreamers::PopulateGames() {
    // Weeks 12, 0 and 40 give the sort keys (false, 12), (true, 0) and (false, 40), which end up
    // in the order 0, 40, 12.
    GameList games = services.streamersController.FindGamesForStream();
    // The game in development, and then the latest.
    std::ranges::stable_sort(games, std::greater(),
                             [](const GamePtr& game) { return std::pair(game->releaseWeek == 0, game->releaseWeek); });
    selectionListGames.Populate(SelectionItemGameForStream::LAYOUT, contentTransformGames, games, itemFadeDelay,
                                [this](SelectionItemGameForStream& row) { OnGameSelected(row.Content()); },
                                {.autoSelectFirstItem = true});
}

void PanelStreamers::PopulateStreamers() {
    const auto pick = [this](SelectionItemStreamer& row) {
        SelectedStreamers.push_back(row.Content()->id);
        UpdateButtonConfirm();
    };
    // All at once, so that no row arrives with a game that is no longer the chosen one.
    selectionListStreamers.Populate(SelectionItemStreamer::LAYOUT, contentTransform,
                                    services.streamersController.FindUnlockedStreamers(), 0, pick,
                                    {.stopRunningCoroutines = false, .setContentParams = selectedGame});
}

void PanelStreamers::OnGameSelected(const GamePtr& game) {
    // exchange stores the new game and returns the old one for the comparison, so choosing the
    // same game again keeps the picks.
    if (std::exchange(selectedGame, game) == game)
        return;
    SelectedStreamers.clear();
    selectionListStreamers.ClearItemSelection();
    for (SelectionItemStreamer* row : selectionListStreamers.Items(contentTransform)) {
        row->SetIsSelected(false);
        row->UpdateUIGame(game);
    }
    UpdateButtonConfirm();
}

double PanelStreamers::GetSelectedFeaturesCost() const {
    return sum(SelectedStreamers, [this](const std::string& id) { return services.streamersController.FindCost(id); });
}

void PanelStreamers::UpdateButtonConfirm() {
    const bool hasPicks = !SelectedStreamers.empty();
    const double cost = GetSelectedFeaturesCost();
    const std::string caption =
        LocalizeTerm(hasPicks ? "streamers/streamer_book_button_with_costs" : "streamers/streamer_book_button");
    // A cost equal to the cash is still allowed: 500 with 500 in hand passes, 501 does not.
    buttonConfirm.SetIsInteractable(hasPicks && selectedGame && cost <= services.company().cash());
    buttonConfirm.SetText(ReplaceTag(caption, GlobalLocalizationsDefinition::COST_TAG_STR, ToShortNumberString(cost)));
    textStreamersSelected.setPlainText(
        format(LocalizeTerm("streamers/streamer_selected_label"), SelectedStreamers.size()));
    textStreamersSelected.setActive(hasPicks);
}

} // namespace bwk
