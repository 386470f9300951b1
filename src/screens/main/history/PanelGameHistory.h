#pragma once

#include "engine/canvas/widgets/ScrollView.h"
#include "ui/facade/EnterParams.h"
#include "ui/lists/SelectionListController.h"
#include "ui/panels/AbstractBWKPanel.h"
#include "ui/rows/SelectionItemGameHistory.h"
#include "ui/widgets/results/WidgetGameHistorySwitchPage.h"

namespace bwk {

/// The company's released games, newest first: to look through, or to pick one for a sequel, a pack or a report. It is
/// entered with `GameHistoryEnterParams`, and leaves the pick in `GameManagerFlags::selectedGameId`.
class PanelGameHistory : public AbstractBWKPanel {
public:
    /// 1 for an empty list.
    int TotalPageCount() const;

private:
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;
    void OnButtonClose() override;
    void OnButtonConfirm();

    GameList candidates() const;
    void showGameHistory(GameList source);
    void fillPage(float cardDelay);
    void placePageControls();
    void switchPage(int direction);
    Routine scrollSoon(float position);
    void select(const GamePtr& game);
    bool isPicking() const;

    SelectionListController<SelectionItemGameHistory> widgetSelectionList;
    ScrollView& scrollRect = attach<ScrollView>("list");
    SceneObject& rows = child("rows");
    WidgetGameHistorySwitchPage& widgetPagePrev = attach<WidgetGameHistorySwitchPage>("pagePrevious");
    WidgetGameHistorySwitchPage& widgetPageNext = attach<WidgetGameHistorySwitchPage>("pageNext");
    BWKButtonContainer& buttonConfirm = attach<BWKButtonContainer>("buttonConfirm");
    float itemFadeDelay = tuning<float>("itemFadeDelay");
    int pageSize = tuning<int>("pageSize");

    std::optional<GameHistoryEnterParams> enterParams;
    GameList games;
    int currentPage = 0;
};

} // namespace bwk
