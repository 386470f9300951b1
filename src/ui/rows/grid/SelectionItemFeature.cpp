/*
 * Fills a feature row, works out what the feature still costs, and picks it by default if it was
 * chosen before or a graphics kind is still needed. Features with the same group name share a
 * selection group. The helpers for groups and graphics also serve the console rows.
 */
#include "ui/rows/grid/SelectionItemFeature.h"

#include "catalogue/research/Research.h"
#include "foundation/BWKExtensions.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/game/Game.h"

namespace bwk {

bool isGraphicsType(const ResearchItem& feature) {
    return feature.group == "graphic-type";
}

const std::string& selectionGroupOf(const ResearchItem& feature) {
    return feature.group.empty() ? feature.id : feature.group;
}

void SelectionItemFeature::OnSetContent(const ResearchItemPtr& feature, const std::any&) {
    textTitle.setText(feature->NameLocalized());
    multiSelectionGroup = selectionGroupOf(*feature);

    const GamePtr game = services.gameManager.CurrentGame();
    // A feature the game already has costs nothing more, and a cost of zero hides the costs.
    const bool isPaidFor = std::ranges::find(game->features, feature->id, &ResearchItem::id) != game->features.end();
    const double cost = isPaidFor ? 0 : services.research.getDevCost(*feature, game.get());
    containerCosts.setActive(cost != 0);
    textCost.setText(BWKExtensions::ToShortNumberString(cost));

    if (isChosenByDefault())
        OnItemClicked();
}

bool SelectionItemFeature::isChosenByDefault() const {
    if (BWKExtensions::contains(services.gameManager.uiSettings.selectedGameFeatures, Content()->id))
        return true;
    return isGraphicsType(*Content()) &&
           std::ranges::none_of(services.gameController.selectedGameFeatures,
                                [](const ResearchItemPtr& chosen) { return isGraphicsType(*chosen); });
}

void SelectionItemFeature::OnTapped() {
    // The game must keep one graphics kind, so a tap on the selected one only shakes it.
    if (IsSelected() && isGraphicsType(*Content()))
        button->Shake();
    else
        OnItemClicked();
}

} // namespace bwk
