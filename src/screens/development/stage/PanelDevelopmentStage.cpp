/*
 * Runs one panel in two modes, chosen by the type of the enter parameters: planning a development
 * stage, or weighting the sides of a licensed show. In stage mode, moving a slider, ticking a
 * feature or dropping a person refreshes the workloads, and confirming saves the sliders, pays for
 * the features, books the workloads and hands the plan to the game manager. In licence mode only
 * the sliders matter, and confirming passes them to the callback. Confirming empties the optional
 * of its mode, which also turns off the handlers that depend on it.
 */
#include "screens/development/stage/PanelDevelopmentStage.h"

#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/research/Research.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "office/VisualsManager.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "ui/UI.h"
#include "ui/rows/concept/TopicPicture.h"

namespace bwk {

using namespace BWKExtensions;

namespace {

// Stages are counted from 1, so this is also what turns a stage number into an index.
constexpr int FIRST_STAGE = 1;
/// The percentage points that all stages together hand out.
constexpr double WHOLE_WORKLOAD = 100 * Game::STAGE_COUNT;

// The position in this list becomes the tab number. A feature whose category is absent here would
// not be shown.
constexpr ResearchCategory CATEGORY_ORDER[]{
    ResearchCategory::General,     ResearchCategory::Engine,      ResearchCategory::Gameplay, ResearchCategory::Story,
    ResearchCategory::Dialogues,   ResearchCategory::LevelDesign, ResearchCategory::AI,       ResearchCategory::Graphic,
    ResearchCategory::WorldDesign, ResearchCategory::Sound};

// Compares ids, so another object for the same feature counts as well.
bool hasFeature(const Game& game, const ResearchItem& feature) {
    return std::ranges::find(game.features, feature.id, &ResearchItem::id) != game.features.end();
}

// Dresses up a side of the show as a mission, so that a slider can present it like an area of
// development. The importance appears only as descriptive text.
BaseMission aspectOfShow(const std::string& id, const std::string& name, float importance) {
    BaseMission aspect;
    aspect.id = id;
    aspect.name = name;
    aspect.description = Knowledge::GetFocusWeightingVerboslessDisplayText(importance);
    return aspect;
}

} // namespace

void PanelDevelopmentStage::OnInitOnce() {
    Base::OnInitOnce();
    widgetSelectionList.IsGroupSelectionModeEnabled = true;

    buttonConfirm.SetCallback([this] { buttonConfirm.LockInvokeUnlock([this] { OnButtonConfirm(); }); });
    listen(widgetDevelopmentStep.OnChanged, [this] { _updateFeatureFocusPreview(); });
    listen(staffAssignment.OnChanged, [this] { storeResponsibilities(); });
}

void PanelDevelopmentStage::OnEnter(const std::any& onEnterParams) {
    stage = paramsAs<DevelopmentStageEnterParams>(onEnterParams);
    // The old value is kept just long enough to tell a return to the same question from a new one.
    const auto previousFocus = std::exchange(licenceFocus, paramsAs<UILicenseFocusArguments>(onEnterParams));
    object().set("showsStaff", stage && game().isStaffResponsibilityEnabled());
    // Stays off for a licence. For a stage, OnPopulate turns it on if there is anything to offer.
    object().set("showsFeatures", false);
    object().set("showsLicence", licenceFocus.has_value());
    services.ui.offsetStatsBar(false);

    if (stage)
        showStage();
    else if (licenceFocus) {
        showLicenceFocus(licenceFocus->notification->FocusValues.at(0));
        // After a visit to the main menu the sliders stay as they were left.
        if (!previousFocus || previousFocus->notification != licenceFocus.value().notification)
            widgetDevelopmentStep.SetSliderRawValues(WidgetDevelopmentStep::CENTERED);
    }
    Base::OnEnter(onEnterParams);
    _updateFeatureFocusPreview();
}

void PanelDevelopmentStage::OnButtonMainMenu() {
    // Saves the sliders before leaving, since showStage loads them from the settings when the
    // panel opens again.
    if (stage)
        ApplyChanges();
    Base::OnButtonMainMenu();
}

void PanelDevelopmentStage::OnButtonConfirm() {
    if (licenceFocus)
        confirmLicenceFocus();
    else if (stage && (!game().isStaffResponsibilityEnabled() || staffAssignment.checkAllAssigned()))
        confirmStage();
}

// There must be a current game in both modes, as the pointer is followed unchecked.
Game& PanelDevelopmentStage::game() const {
    return *services.company().currentGame;
}

void PanelDevelopmentStage::showLicenceFocus(const TopicSliderValue& aspects) {
    panelHeader->SetTextNoLoca(Localized("ui/ntf_header_slider_notxt"));
    timeAllocationText.setText(Localized("movie_license/lic_alloc_focus_header"));
    licencePoster.setSource(pictureOf(*game().topic, services.gameConfig));
    licenceName.setPlainText(game().topic->NameLocalized());
    widgetDevelopmentStep.sliderAt(0).PopulateSimple(
        aspectOfShow(aspects.xName, aspects.xNameLocalized(), aspects.xValue));
    widgetDevelopmentStep.sliderAt(1).PopulateSimple(
        aspectOfShow(aspects.yName, aspects.yNameLocalized(), aspects.yValue));
    widgetDevelopmentStep.sliderAt(2).PopulateSimple(
        aspectOfShow(aspects.zName, aspects.zNameLocalized(), aspects.zValue));
    services.visualsManager.gameCamera.SetIsBlurEnabled(true);
}

void PanelDevelopmentStage::confirmLicenceFocus() {
    // Ends the licence mode before answering, so that one question cannot be answered twice.
    const auto answer = std::exchange(licenceFocus, std::nullopt).value().callback;
    answer(widgetDevelopmentStep.asFocusChoice());
    ChangeStateNoFade(GameStates::Main);
    services.gameManager.transitionToState(GameManagerState::ExecuteWorkItems);
}

void PanelDevelopmentStage::showStage() {
    panelHeader->SetTextNoLoca(format(localize("Development Stage {0}"), services.gameManager.getCurrentDevStage()));
    timeAllocationText.setText(localize("Time Allocation (Preview)"));
    for (std::size_t index = 0; index < FOCUS_AREA_COUNT; ++index)
        widgetDevelopmentStep.sliderAt(index).Populate(stage.value().features.at(index));
    // Has to come before the staff are assigned, because that step already works out workloads
    // from the sliders' shares.
    widgetDevelopmentStep.SetSliderValues(getDevStageSliderValues());
    AssignFeatureStaffAsignments();
}

void PanelDevelopmentStage::confirmStage() {
    ApplyChanges();
    buySelectedFeatures();
    if (game().isStaffResponsibilityEnabled()) {
        // Adds this stage to what each person has carried. From here on plannedWorkload would
        // count the stage twice: with 80 carried and 45 new, 125 is stored, and another call would
        // give 170. Emptying the stage below stops the preview from doing so.
        for (const CharacterPtr& person : services.company().staff)
            person->flags.workload = plannedWorkload(*person);
    }

    DevelopmentStageEnterParams planned = std::exchange(stage, std::nullopt).value();
    // Only now do the features get their percentages; until then the shares live in the sliders
    // alone.
    const FocusValues shares = widgetDevelopmentStep.shares();
    for (std::size_t index = 0; index < shares.size(); ++index)
        planned.features[index].percentage = shares[index];
    if (planned.options.onClose)
        planned.options.onClose();
    services.gameManager.executeFeatures(planned.features);
    ChangeStateNoFade(GameStates::Main);
}

// Returns the settings' own list, so that ApplyChanges can write through it. Stage 2 gives index 1
// and thus the second list; a number outside the three stages makes at() throw.
std::vector<float>& PanelDevelopmentStage::getDevStageSliderValues() const {
    UISettings& settings = services.gameManager.uiSettings;
    const std::array byStage{&settings.stage1SliderValues, &settings.stage2SliderValues, &settings.stage3SliderValues};
    return *byStage.at(services.gameManager.getCurrentDevStage() - FIRST_STAGE);
}

void PanelDevelopmentStage::ApplyChanges() {
    const FocusValues stored = widgetDevelopmentStep.storedValues();
    getDevStageSliderValues().assign(stored.begin(), stored.end());
}

void PanelDevelopmentStage::_updateFeatureFocusPreview() {
    // With a licence there are no areas of development to preview, though the sliders report their
    // changes all the same.
    if (!stage)
        return;
    updateStaffWorkLoad();
    updateFeatureEfficiency();
}

void PanelDevelopmentStage::OnPopulate() {
    if (!stage)
        return;
    // This list covers one stage only. It starts empty here and is filled through OnItemSelected,
    // whereas the ids in the settings last beyond the stage.
    services.gameController.selectedGameFeatures.clear();
    UpdateCosts();

    const ResearchItems offered = offeredFeatures();
    object().set("showsFeatures", !offered.empty());
    int tabId = 0;
    int categoryCount = 0;
    for (const ResearchCategory category : CATEGORY_ORDER) {
        const auto belongs = [category](const ResearchItemPtr& item) {
            return Research::GetCategory(item) == category;
        };
        const ResearchItems items = filter(offered, belongs);
        // Counts only the categories that have something to show, while the tab number advances
        // for empty ones too and so stays tied to CATEGORY_ORDER.
        categoryCount += items.empty() ? 0 : 1;
        PopulateCategory(items, tabId++, category);
    }
    object().set("categoryCount", std::max(categoryCount, 1));
}

ResearchItems PanelDevelopmentStage::offeredFeatures() const {
    FeatureListOptions options;
    options.categories = map(stage.value().features, &StageMission::id);
    // Copy protection belongs to none of the stage's own areas, so it is added by hand, and only
    // in the first stage.
    if (services.gameManager.getCurrentDevStage() == FIRST_STAGE)
        options.categories.emplace_back("DRM");
    // The kind of graphics was settled with the concept.
    options.filter = [this](const ResearchItem& feature) {
        return !isGraphicsType(feature) || hasFeature(game(), feature);
    };
    return services.ui._updateFeatureListContainer(options);
}

void PanelDevelopmentStage::OnItemSelected(SelectionItemFeature& row) {
    Base::OnItemSelected(row);
    services.gameController.selectedGameFeatures.push_back(row.Content());
    std::vector<std::string>& remembered = services.gameManager.uiSettings.selectedGameFeatures;
    // The id may still be there from an earlier stage or game, and must not be listed twice.
    if (!contains(remembered, row.Content()->id))
        remembered.push_back(row.Content()->id);
    UpdateCosts();
    _updateFeatureFocusPreview();
}

void PanelDevelopmentStage::OnItemDeselected(SelectionItemFeature& row) {
    Base::OnItemDeselected(row);
    std::erase(services.gameController.selectedGameFeatures, row.Content());
    std::erase(services.gameManager.uiSettings.selectedGameFeatures, row.Content()->id);
    UpdateCosts();
    _updateFeatureFocusPreview();
}

void PanelDevelopmentStage::UpdateCosts() {
    const double cost = services.gameController._getGameFeatureCosts();
    textCost.setText(Localized("ui/cost_lbl") + " " + StringFormattingUtility::ToCurrencyString(cost));
}

// Writes next to each area's name how well its share of the time serves the features chosen for
// it. A result of 80 is shown after the name, while 100 or more leaves the name alone. Rounding
// comes first, so 99.6 shows nothing.
void PanelDevelopmentStage::updateFeatureEfficiency() {
    const FocusValues shares = widgetDevelopmentStep.shares();
    for (std::size_t index = 0; index < shares.size(); ++index) {
        const StageMission& mission = stage.value().features[index];
        const auto grid =
            std::ranges::find(categoryGrids, Research::GetCategory(mission.id), &WidgetResearchCategoryGrid::category);
        // An area can be without a grid, and then there is no heading to write on.
        if (grid == categoryGrids.end())
            continue;

        // Matches the exact area by the feature's own category, whereas the grid above is found
        // through the broader research category.
        const ResearchItems chosen =
            filter(services.gameController.selectedGameFeatures,
                   [&](const ResearchItemPtr& feature) { return feature->category == mission.id; });
        const int efficiency = RoundToInt(General::getFeatureEfficiencyFromMissionFocus(game(), chosen, shares[index]));
        const std::string shortfall = efficiency < 100 ? " " + UI::getPercentNumberString(efficiency) : "";
        (*grid)->background.SetTextCategory(mission.NameLocalized() + shortfall);
    }
}

void PanelDevelopmentStage::buySelectedFeatures() {
    const int stageNumber = services.gameManager.getCurrentDevStage();
    // A stage without costs makes no entry in the company's books.
    if (const double cost = services.gameController._getGameFeatureCosts(); cost != 0) {
        services.company().adjustCash(-cost, format(localize("Dev. stage {0}"), stageNumber));
        game().stageCosts += cost;
    }

    for (const ResearchItemPtr& feature : services.gameController.selectedGameFeatures) {
        // Something the game already has can be on offer again, such as its kind of graphics, and
        // must not be added twice.
        if (!hasFeature(game(), *feature))
            game().features.push_back(feature);
    }
    // After the last stage the remembered ids become exactly what this game was built with. Ids
    // that were ticked once but never made it into the game are dropped.
    if (stageNumber == Game::STAGE_COUNT)
        services.gameManager.uiSettings.selectedGameFeatures = map(game().features, &ResearchItem::id);
}

void PanelDevelopmentStage::AssignFeatureStaffAsignments() {
    auto& responsibilities = game().flags.featureResponsibility;
    // Without responsibilities, leftovers from before are wiped and an empty staff list clears the
    // slots and cards.
    if (!game().isStaffResponsibilityEnabled()) {
        responsibilities.clear();
        staffAssignment.LoadStaffList({});
        return;
    }

    const Company& company = services.company();
    staffAssignment.LoadStaffList(company.staff);
    for (std::size_t index = 0; index < FOCUS_AREA_COUNT; ++index) {
        // Puts back whoever was responsible for the same area before. The entries are keyed by
        // area id, so they do not depend on the order of the slots.
        if (const auto entry = responsibilities.find(stage.value().features[index].id); entry != responsibilities.end())
            staffAssignment.slotAt(index).AssignToSlot(company.getStaffById(entry->second));
    }
    // Brings the entries back in line with the slots: an area whose slot is still empty loses its
    // entry. It also refreshes the workloads on the new cards.
    storeResponsibilities();
}

void PanelDevelopmentStage::storeResponsibilities() {
    // The slots stand for the stage's areas, so without a stage there is nothing to file them
    // under.
    if (!stage)
        return;
    auto& responsibilities = game().flags.featureResponsibility;
    for (std::size_t index = 0; index < FOCUS_AREA_COUNT; ++index) {
        const std::string& area = stage->features[index].id;
        if (const CharacterPtr person = staffAssignment.slotAt(index).occupant())
            responsibilities[area] = person->id;
        else
            responsibilities.erase(area);
    }
    updateStaffWorkLoad();
}

double PanelDevelopmentStage::plannedWorkload(const Character& person) const {
    const FocusValues shares = widgetDevelopmentStep.shares();
    double workload = person.flags.workload.value_or(0);
    for (std::size_t index = 0; index < shares.size(); ++index) {
        if (staffAssignment.slotAt(index).occupant().get() == &person)
            workload += shares[index];
    }
    return workload;
}

void PanelDevelopmentStage::updateStaffWorkLoad() {
    // What each member of a team of the ideal size would carry over the whole game. With three
    // stages and a team of four it is 300 / 4 = 75, so someone with 45 points shows a load of 0.6.
    const double fairShare = WHOLE_WORKLOAD / General::GetOptimalTeamSize(game());
    for (const CharacterPtr& person : services.company().staff) {
        // There are no cards while responsibilities are off, so people without one are passed
        // over.
        if (WidgetStaff* card = staffAssignment.cardOf(*person))
            card->SetWorkLoad(plannedWorkload(*person) / fairShare);
    }
}

} // namespace bwk
