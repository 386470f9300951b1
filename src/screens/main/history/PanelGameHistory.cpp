#include "screens/main/history/PanelGameHistory.h"

#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {
namespace {

using BWKExtensions::localize;

constexpr Logger logger{"bwk::PanelGameHistory"};

constexpr int FRAMES_UNTIL_CARDS_ARE_LAID_OUT = 4;

} // namespace

int PanelGameHistory::TotalPageCount() const {
    return games.empty() ? 1 : (static_cast<int>(games.size()) - 1) / pageSize + 1;
}

void PanelGameHistory::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    buttonConfirm.SetCallback([this] { OnButtonConfirm(); });
    widgetPagePrev.ButtonSwitch().SetCallback([this] { switchPage(-1); });
    widgetPageNext.ButtonSwitch().SetCallback([this] { switchPage(1); });
}

void PanelGameHistory::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    currentPage = 0;
    games.clear();
    widgetSelectionList.Clear(rows);
    placePageControls();

    enterParams = paramsAs<GameHistoryEnterParams>(onEnterParams);
    if (!enterParams) {
        logger.ErrorDefault("enterParams == null");
        return;
    }
    GameList source = candidates();
    if (source.empty())
        ChangeStateNoFade(GameStates::Main);
    else
        showGameHistory(std::move(source));
}

void PanelGameHistory::OnLeave() {
    AbstractBWKPanel::OnLeave();
    SelectionList::StopAllCoroutines();
    const std::optional<GameHistoryEnterParams> params = std::exchange(enterParams, std::nullopt);
    if (params && params->callback)
        params->callback();
}

void PanelGameHistory::OnButtonClose() {
    services.gameManager.flags.selectedGameId.clear();
    AbstractBWKPanel::OnButtonClose();
    ChangeStateNoFade(GameStates::Main);
}

void PanelGameHistory::OnButtonConfirm() {
    if (buttonConfirm.IsInteractable())
        buttonConfirm.LockInvokeUnlock([this] { ChangeStateNoFade(GameStates::Main); });
    else
        buttonConfirm.Shake();
}

GameList PanelGameHistory::candidates() const {
    const Company& company = services.company();
    if (enterParams.value().forPostMortem)
        return BWKExtensions::filter(company.gameLog, &Game::canDoPostMortem);
    if (!enterParams.value().forSequel)
        return company.gameLog;
    return services.gameManager.flags.createPack ? company.getPossibleGamesForPack()
                                                 : company.getPossibleGamesForSequel();
}

void PanelGameHistory::showGameHistory(GameList source) {
    games = std::move(source);
    std::ranges::stable_sort(games, std::greater{}, &Game::releaseWeek);
    if (!enterParams.value().forPostMortem)
        std::erase_if(games, [](const GamePtr& game) { return game->flags.isExtensionPack; });

    panelHeader->SetTextNoLoca(isPicking() ? localize("Select Game", "heading") : localize("Game History"));
    buttonConfirm.SetText(isPicking() ? localize("Select", "button") : localize("OK"));
    select(nullptr);
    fillPage(itemFadeDelay);
    scrollRect.scrollToStart();
}

void PanelGameHistory::fillPage(float cardDelay) {
    const auto first = static_cast<std::size_t>(currentPage) * pageSize;
    widgetPageNext.setActive(false);
    widgetSelectionList.Populate(SelectionItemGameHistory::LAYOUT, rows,
                                 BWKExtensions::slice(games, first, first + pageSize), cardDelay,
                                 [this](SelectionItemGameHistory& card) { select(card.Content()); },
                                 {.OnPopulateFinished = [this] { placePageControls(); }});
}

void PanelGameHistory::placePageControls() {
    widgetPagePrev.setActive(currentPage > 0);
    widgetPageNext.setActive(currentPage < TotalPageCount() - 1);
    widgetPagePrev.object().setSiblingIndex(0);
    widgetPageNext.object().setAsLastSibling();
}

void PanelGameHistory::switchPage(int direction) {
    const int target = std::clamp(currentPage + direction, 0, TotalPageCount() - 1);
    if (target == currentPage)
        return;
    select(nullptr);
    currentPage = target;
    fillPage(0);
    startRoutine(scrollSoon(direction > 0 ? 0 : 1));
}

Routine PanelGameHistory::scrollSoon(float position) {
    co_await waitFrames(FRAMES_UNTIL_CARDS_ARE_LAID_OUT);
    scrollRect.setNormalizedPosition(position);
}

void PanelGameHistory::select(const GamePtr& game) {
    if (isPicking())
        services.gameManager.flags.selectedGameId = game ? game->id : "";
    buttonConfirm.SetIsInteractable(!isPicking() || game);
}

bool PanelGameHistory::isPicking() const {
    return services.gameManager.flags.selectGameActive;
}

} // namespace bwk
