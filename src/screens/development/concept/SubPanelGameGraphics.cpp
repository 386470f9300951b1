/*
 * Splits the features on offer into a list of graphic styles and one separate special item, both
 * of which are kept in the shared list behind `selectedFeatures`. `OnEnter` first drops choices
 * that no longer apply, then shows the rest. After each change the handlers raise
 * `OnSelectionChanged`, so that listeners can follow the selection.
 */
#include "screens/development/concept/SubPanelGameGraphics.h"

#include "catalogue/research/ResearchItem.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "foundation/helpers/Lists.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "ui/UI.h"

namespace bwk {
namespace {

using BWKExtensions::contains;

bool isSpecialItem(const ResearchItem& feature) {
    return feature.category == GlobalLocalizationsDefinition::CATEGORY_SPECIAL_ITEMS_STR;
}

// Removes the item from the caller's list as well as returning it, so that it does not also appear
// as a graphic style. Returns null and leaves the list as it was if there is none.
ResearchItemPtr takeSpecialItemFrom(ResearchItems& features) {
    const auto found = std::ranges::find_if(features, [](const ResearchItemPtr& one) { return isSpecialItem(*one); });
    if (found == features.end())
        return nullptr;
    ResearchItemPtr item = *found;
    features.erase(found);
    return item;
}

} // namespace

void SubPanelGameGraphics::OnInit() {
    // Picking another style deselects the former row, and the callback below then takes that row's
    // feature out of the selection.
    widgetSelectionList.IsGroupSelectionModeEnabled = true;
    listen(widgetSelectionList.OnItemDeselectedCallback,
           [this](SelectionItemGraphicStyle& row) { std::erase(selectedFeatures(), row.Content()); });
    selectionItemSpecialItem.SetCallback([this] { OnButtonToggleExplodingBarrels(); });
}

void SubPanelGameGraphics::OnEnter() {
    const auto belongsHere = [](const ResearchItem& feature) { return feature.techLevel || isSpecialItem(feature); };
    ResearchItems features = services.ui._updateFeatureListContainer({.filter = belongsHere}, true);
    // Must come before `previousChoiceAmong`, which could otherwise return the special item as the
    // preselected style.
    researchItemExplodingBarrels = takeSpecialItemFrom(features);
    const ResearchItemPtr preselected = previousChoiceAmong(features);

    // The player may have gone back and changed the engine since they last chose.
    std::erase_if(selectedFeatures(), [&](const ResearchItemPtr& feature) {
        return feature != preselected && feature != researchItemExplodingBarrels;
    });
    showSpecialItem();
    OnSelectionChanged();

    // Closed on entry, before the list is filled; `OnItemSelected` opens it. Toggling the special
    // item does not.
    buttonConfirm.SetIsInteractable(false);
    scrollRect.object().set("count", static_cast<int>(features.size()));
    widgetSelectionList.Populate(SelectionItemGraphicStyle::LAYOUT, rows, features, itemFadeDelay,
                                 [this](SelectionItemGraphicStyle& row) { OnItemSelected(row); },
                                 {.setContentParams = preselected});
    scrollRect.scrollToStart();
}

ResearchItems& SubPanelGameGraphics::selectedFeatures() const {
    return services.gameController.selectedGameFeatures;
}

// Looks in two places: the ids remembered in the UI settings and the features selected now. The
// first match in the order of `features` wins, whichever place it comes from; null if nothing
// matches.
ResearchItemPtr SubPanelGameGraphics::previousChoiceAmong(const ResearchItems& features) const {
    const auto found = std::ranges::find_if(features, [this](const ResearchItemPtr& feature) {
        return contains(services.gameManager.uiSettings.selectedGameFeatures, feature->id) ||
               contains(selectedFeatures(), feature);
    });
    return found == features.end() ? nullptr : *found;
}

void SubPanelGameGraphics::showSpecialItem() {
    selectionItemSpecialItem.setActive(researchItemExplodingBarrels != nullptr);
    if (!researchItemExplodingBarrels)
        return;
    selectionItemSpecialItem.SetContent(researchItemExplodingBarrels);
    selectionItemSpecialItem.SetSelected(contains(selectedFeatures(), researchItemExplodingBarrels));
}

void SubPanelGameGraphics::OnItemSelected(const SelectionItemGraphicStyle& row) {
    // A feature may already be in the list from an earlier visit; adding it twice would leave a
    // duplicate.
    if (!contains(selectedFeatures(), row.Content()))
        selectedFeatures().push_back(row.Content());
    OnSelectionChanged();
    buttonConfirm.SetIsInteractable(true);
}

void SubPanelGameGraphics::OnButtonToggleExplodingBarrels() {
    // `std::erase` returns how many it removed, so 0 means the item was not selected and has to be
    // added.
    if (std::erase(selectedFeatures(), researchItemExplodingBarrels) == 0)
        selectedFeatures().push_back(researchItemExplodingBarrels);
    showSpecialItem();
    OnSelectionChanged();
}

} // namespace bwk
