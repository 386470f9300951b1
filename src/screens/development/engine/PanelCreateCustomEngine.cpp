/*
 * Collects the parts the player ticks and has an engine made from them. Every tick or untick
 * changes the selection and prices it again, and that price decides whether the confirm button is
 * usable. Confirming prices the selection once more, stores it for later use, creates the engine
 * and returns to the main state. Leaving by any route runs the callback that came with the enter
 * parameters, provided a company is loaded.
 */
#include "screens/development/engine/PanelCreateCustomEngine.h"

#include "catalogue/research/Research.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "foundation/BWKExtensions.h"
#include "shell/Sound.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"

namespace bwk {

using namespace BWKExtensions;

namespace {

// Copy protection parts are listed with the engine parts, whatever category Research would give
// them.
ResearchCategory GetResearchCategory(const ResearchItem& part) {
    return part.category == GlobalLocalizationsDefinition::CATEGORY_DRM ? ResearchCategory::Engine
                                                                        : Research::GetCategory(part);
}

} // namespace

void PanelCreateCustomEngine::OnInitOnce() {
    CategoryGridPanel::OnInitOnce();
    buttonConfirm.SetCallback([this] { OnButtonCreateEngine(); });
    widgetSelectionList.IsGroupSelectionModeEnabled = true;
}

void PanelCreateCustomEngine::OnEnter(const std::any& onEnterParams) {
    CategoryGridPanel::OnEnter(onEnterParams);
    services.ui.offsetStatsBar(true);
    // Suggests the next number: a company with two engines gets number 3.
    inputName.SetText(format(localize("Game Engine #{0}"), services.company().engines.size() + 1));
    updateEngineCost();
}

void PanelCreateCustomEngine::OnLeave() {
    CategoryGridPanel::OnLeave();
    services.sound.click();
    services.ui.removeDueNotification(notification);
    // Takes the parameters out before calling back, so that the callback cannot run a second time
    // for the same visit.
    const auto closed = std::exchange(enterParams, std::nullopt);
    if (closed && closed->callback && services.gameManager.company)
        closed->callback();
}

void PanelCreateCustomEngine::OnButtonClose() {
    ChangeStateNoFade(GameStates::Main);
}

void PanelCreateCustomEngine::OnPopulate() {
    selectedEngineParts.clear();
    const ResearchItems parts = services.general.getAvailableEngineParts(services.company());
    int tabId = 0;
    for (const ResearchCategory category : Research::categoryOrder) {
        const auto belongs = [category](const ResearchItemPtr& part) { return GetResearchCategory(*part) == category; };
        // The tab number also advances for a category without parts, so each category keeps its
        // number whatever has been researched.
        PopulateCategory(filter(parts, belongs), tabId++, category);
    }
}

void PanelCreateCustomEngine::OnItemSelected(SelectionItemEngineFeature& row) {
    selectedEngineParts.push_back(row.Content());
    updateEngineCost();
}

void PanelCreateCustomEngine::OnItemDeselected(SelectionItemEngineFeature& row) {
    // The rest keep their order. A part that is ticked again goes to the end.
    std::erase(selectedEngineParts, row.Content());
    updateEngineCost();
}

void PanelCreateCustomEngine::updateEngineCost() {
    const bool isAffordable = textCost.ShowAndWarn(sum(selectedEngineParts, &ResearchItem::getEngineCost));
    // An empty selection may well be affordable, but it makes no engine.
    buttonConfirm.SetIsInteractable(isAffordable && !selectedEngineParts.empty());
}

void PanelCreateCustomEngine::OnButtonCreateEngine() {
    // The result of the last tick may be out of date by now, so the button's state is worked out
    // afresh before it is relied on.
    updateEngineCost();
    if (!buttonConfirm.IsInteractable())
        return buttonConfirm.Shake();
    buttonConfirm.LockInvokeUnlock([this] { createEngineClick(); });
}

void PanelCreateCustomEngine::createEngineClick() {
    // Kept twice: as the parts themselves for the interface, and as plain ids in the settings.
    services.ui.selectedEngineParts = selectedEngineParts;
    services.gameManager.uiSettings.selectedEngineParts = map(selectedEngineParts, &ResearchItem::id);
    services.gameManager.createEngine(inputName.Text(), selectedEngineParts);
    ChangeStateNoFade(GameStates::Main);
}

} // namespace bwk
