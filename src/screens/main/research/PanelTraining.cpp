/*
 * Pairs a trainee's stats card with a grid of courses grouped by category, and starts the chosen
 * course when the player confirms. The trainee comes from the staff id kept in the UI settings,
 * which OnPopulate looks up whenever it runs. Selecting or deselecting a row goes to the base
 * class first and then to UpdateButtonConfirm, which reads the inherited lastSelectedItem. Closing
 * and confirming both pass through OnButtonClose, which empties that selection.
 */
#include "screens/main/research/PanelTraining.h"

#include "catalogue/research/Training.h"
#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "office/widgets/WidgetCharacterStats.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

namespace bwk {

namespace {

constexpr Logger logger{"bwk::PanelTraining"};

// Position here decides the tab number: Management gets 0 and BookStudies gets 4. A category left
// out of this array would have its courses shown under no tab.
constexpr TrainingCategory CATEGORY_ORDER[]{TrainingCategory::Management, TrainingCategory::Specialists,
                                            TrainingCategory::TeachAndLearn, TrainingCategory::PracticePracticePractice,
                                            TrainingCategory::BookStudies};

} // namespace

PanelTraining::PanelTraining() : characterPanel(attach<WidgetCharacterStats>("trainee")) {
    isTraining = true;
}

void PanelTraining::ShakeCharacterStatDesign() {
    characterPanel.ShakeStatDesign();
}

void PanelTraining::ShakeCharacterStatTechnology() {
    characterPanel.ShakeStatTechnology();
}

void PanelTraining::OnInitOnce() {
    Base::OnInitOnce();
    buttonConfirm.SetCallback([this] { OnButtonConfirm(); });
}

void PanelTraining::OnEnter(const std::any& onEnterParams) {
    Base::OnEnter(onEnterParams);
    UpdateButtonConfirm();
}

void PanelTraining::OnButtonClose() {
    lastSelectedItem = std::monostate();
    Base::OnButtonClose();
}

void PanelTraining::OnButtonConfirm() {
    if (!buttonConfirm.IsInteractable()) {
        buttonConfirm.Shake();
        return;
    }
    buttonConfirm.LockInvokeUnlock([this] {
        // OnButtonClose drops the selection, so the start has to come before it.
        StartResearch();
        OnButtonClose();
    });
}

void PanelTraining::OnPopulate() {
    const std::string id = services.gameManager.uiSettings.selectedChar.value_or("");
    const CharacterPtr trainee = services.company().getStaffById(id);
    // An unknown id ends the call before the card is filled or a category is added.
    if (!trainee) {
        logger.ErrorDefault("staff index: " + id + " not found!");
        return;
    }
    characterPanel.ApplyCharacter(trainee, {});
    characterPanel.SetIsSalaryVisible(true);
    characterPanel.SetSalary(*trainee);

    const ResearchItems courses = services.training.getAvailableTraining(*trainee);
    int tabId = 0;
    for (const TrainingCategory category : CATEGORY_ORDER) {
        const auto belongs = [category](const ResearchItemPtr& course) {
            return Training::GetCategory(course) == category;
        };
        // tabId goes up even when the filter leaves a category empty, so the later ones keep their
        // numbers.
        PopulateCategory(BWKExtensions::filter(courses, belongs), tabId++, Training::GetCategoryDisplayName(category),
                         services.gameConfig.GetSVGForTrainingCategory(category));
    }
}

void PanelTraining::OnItemSelected(SelectionItemTraining& row) {
    Base::OnItemSelected(row);
    UpdateButtonConfirm();
}

void PanelTraining::OnItemDeselected(SelectionItemTraining& row) {
    Base::OnItemDeselected(row);
    UpdateButtonConfirm();
}

void PanelTraining::UpdateButtonConfirm() {
    buttonConfirm.SetIsInteractable(std::holds_alternative<ResearchItemPtr>(lastSelectedItem));
}

} // namespace bwk
