/*
 * Lists the company's engines on each entry and writes the chosen one straight into the current
 * game, then leaves the page.
 */
#pragma once

#include "engine/canvas/widgets/ScrollView.h"
#include "simulation/records/company/Company.h"
#include "ui/lists/SelectionListController.h"
#include "ui/pages/AbstractSubPanel.h"
#include "ui/rows/concept/SelectionItemEngine.h"

namespace bwk {

/// Picks the game's engine, the newest first.
class SubPanelGameEngine : public AbstractSubPanel {
private:
    void OnEnter() override {
        const std::vector<EnginePtr>& engines = services.company().engines;
        scrollRect.object().set("count", static_cast<int>(engines.size()));
        // Reverse iterators build a reversed copy for the list, leaving the company's own order
        // alone: engines 1, 2, 3 are shown as 3, 2, 1.
        widgetSelectionList.Populate(SelectionItemEngine::LAYOUT, rows, {engines.rbegin(), engines.rend()},
                                     itemFadeDelay, [this](SelectionItemEngine& row) { OnItemSelected(row); });
        scrollRect.scrollToStart();
    }

    void OnItemSelected(const SelectionItemEngine& row) {
        // Unlike the genre and platform pages, picking the same engine again keeps it.
        services.gameManager.CurrentGame()->engine = row.Content();
        ChangeToStart();
    }

    SelectionListController<SelectionItemEngine> widgetSelectionList;
    ScrollView& scrollRect = attach<ScrollView>("list");
    SceneObject& rows = child("rows");
    float itemFadeDelay = tuning<float>("itemFadeDelay");
};

} // namespace bwk
