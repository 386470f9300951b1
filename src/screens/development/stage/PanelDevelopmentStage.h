#pragma once

#include "screens/development/stage/StaffAssignment.h"
#include "screens/development/stage/WidgetDevelopmentStep.h"
#include "ui/grid/AbstractScrollableCategoryGridPanel.h"
#include "ui/rows/grid/SelectionItemFeature.h"

namespace bwk {

class Game;

/// Plans one of a game's three stages: how the time is split, which features are bought, and who is responsible for
/// what. Before a licensed game it also asks, with the sliders alone, which sides of the show matter most.
class PanelDevelopmentStage : public AbstractScrollableCategoryGridPanel<SelectionItemFeature> {
    using Base = AbstractScrollableCategoryGridPanel;

    void OnInitOnce() override;
    /// Takes `DevelopmentStageEnterParams` or `UILicenseFocusArguments`.
    void OnEnter(const std::any& onEnterParams) override;
    /// There is no way back: the stage has to be planned.
    void OnBackRequested() override {}
    void OnButtonMainMenu() override;
    void OnButtonConfirm();
    Game& game() const;

    // The licence's focus.
    void showLicenceFocus(const TopicSliderValue& aspects);
    void confirmLicenceFocus();

    // The stage and its sliders.
    void showStage();
    void confirmStage();
    std::vector<float>& getDevStageSliderValues() const;
    /// Remembers the sliders for this stage of the next game.
    void ApplyChanges();
    void _updateFeatureFocusPreview();

    // The features.
    void OnPopulate() override;
    void OnItemSelected(SelectionItemFeature& row) override;
    void OnItemDeselected(SelectionItemFeature& row) override;
    ResearchItems offeredFeatures() const;
    void UpdateCosts();
    void updateFeatureEfficiency();
    void buySelectedFeatures();

    // The staff.
    void AssignFeatureStaffAsignments();
    void storeResponsibilities();
    /// In percentage points of a stage: what the person has carried so far, and is given in this one.
    double plannedWorkload(const Character& person) const;
    void updateStaffWorkLoad();

    WidgetDevelopmentStep& widgetDevelopmentStep = attach<WidgetDevelopmentStep>("developmentStep");
    StaffAssignment& staffAssignment = attachHere<StaffAssignment>();
    Label& timeAllocationText = attach<Label>("textTimeAllocation");
    Picture& licencePoster = attach<Picture>("licencePoster");
    Label& licenceName = attach<Label>("licenceName");
    Label& textCost = attach<Label>("textCost");

    // What it was opened for: at most one of the two.
    std::optional<DevelopmentStageEnterParams> stage;
    std::optional<UILicenseFocusArguments> licenceFocus;
};

} // namespace bwk
