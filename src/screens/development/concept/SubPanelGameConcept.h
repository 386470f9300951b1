#pragma once

#include "screens/development/concept/WidgetHintCombo.h"
#include "screens/development/concept/WidgetTargetAudienceToggle.h"
#include "simulation/records/RecordsFwd.h"
#include "ui/controls/BWKInputFieldRich.h"
#include "ui/controls/ButtonSelectPlatform.h"
#include "ui/pages/AbstractSubPanel.h"

namespace bwk {

/// The concept at a glance: it shows every choice made so far, and points to those still missing. What its controls do
/// is up to `PanelDevelopNewGame`.
class SubPanelGameConcept : public AbstractSubPanel {
public:
    /// Shows only the controls that the company's research and engines allow.
    void UpdateUnlockedElements(const Company& company);
    void show(const Game& game);
    /// For when the player wants to go on too early.
    void IndicateMissingAssignments(const Game& game);

    BWKInputFieldRich& inputName = attach<BWKInputFieldRich>("inputName", GameConfig::TextInputLimit::GameName);
    BWKButtonContainer& buttonTopic = attach<BWKButtonContainer>("buttonTopic");
    std::vector<BWKButtonContainer*> buttonsPickGenre = attachAll<BWKButtonContainer>("buttonGenre");
    std::vector<ButtonSelectPlatform*> buttonsPickPlatform = attachAll<ButtonSelectPlatform>("buttonPlatform");
    BWKButtonContainer& buttonPickEngine = attach<BWKButtonContainer>("buttonEngine");
    /// In the order of `GameSize`.
    std::vector<BWKToggleContainer*> buttonsGameSize = attachAll<BWKToggleContainer>("buttonSize");
    /// In the order of `TargetAudience`.
    std::vector<WidgetTargetAudienceToggle*> togglesTargetAudience =
        attachAll<WidgetTargetAudienceToggle>("buttonAudience");
    BWKToggleContainer& buttonMMO = attach<BWKToggleContainer>("buttonMMO");
    BWKButtonContainer& buttonNext = attach<BWKButtonContainer>("buttonNext");

private:
    void OnInitializeLocalization() override;
    void OnEnter() override { compatibilityWarning.setActive(false); }
    void showChoices(const Game& game);
    void showToggles(const Game& game);
    void showLocks(const Game& game);
    void updateHints(const Game& game);
    bool lacksEngine(const Game& game) const;
    void UpdateIsButtonNextUnlocked(const Game& game);
    Routine flashWarning(std::string warning);

    WidgetHintCombo& widgetHintCombo = attach<WidgetHintCombo>("hintCombo");
    SceneObject& compatibilityWarning = child("warning");
    Label& textCompatibilityWarning = attach<Label>("textWarning");
    RoutineHandle warningDisplay;
};

} // namespace bwk
