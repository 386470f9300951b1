/*
 * Turns a slider position and an optional test into a search for staff. Each entry clears the test
 * and the budget, and each slider move recalculates the cost, whose outcome decides whether
 * confirm can be pressed. Test buttons are matched to Recruitment's tests by position, so both
 * lists need the same order.
 */
#include "screens/main/staff/PanelFindStaff.h"

#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/staff/Recruitment.h"
#include "ui/UI.h"
#include "ui/facade/EnterParams.h"

namespace bwk {

namespace {

constexpr double SLIDER_RANGE = 100;

} // namespace

void PanelFindStaff::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    buttonConfirm.SetCallback([this] { OnButtonConfirm(); });
    listen(sliderBudget.onChanged, [this](float) { updateCost(); });
    // at() throws if there are fewer buttons than tests. The callback keeps a reference to the
    // test, so the list of tests has to outlive this panel.
    for (std::size_t index = 0; const HireTest& test : Recruitment::hireTests())
        buttonsOptions.at(index++)->SetCallback([this, &test] { selectTest(test.id == selectedTests ? "" : test.id); });
}

void PanelFindStaff::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    // Without an int the slot of the previous entry stays, or 1 at first.
    hiringSlot = paramsAs<int>(onEnterParams).value_or(hiringSlot);
    selectTest("");
    // Set silently, so the listener does not run; updateCost is called below instead.
    sliderBudget.setValueSilently(0);
    updateCost();
    services.ui.offsetStatsBar(true);
}

void PanelFindStaff::OnButtonClose() {
    ChangeStateNoFade(GameStates::Main);
}

void PanelFindStaff::OnInitializeLocalization() {
    AbstractBWKPanel::OnInitializeLocalization();
    for (std::size_t index = 0; const HireTest& test : Recruitment::hireTests())
        buttonsOptions.at(index++)->SetText(BWKExtensions::localize(test.name));
}

double PanelFindStaff::budget() const {
    // A slider value of 25 gives 0.25.
    return sliderBudget.value() / SLIDER_RANGE;
}

void PanelFindStaff::updateCost() {
    buttonConfirm.SetIsInteractable(textCosts.Show(Recruitment::searchCost(budget())));
}

void PanelFindStaff::selectTest(std::string testId) {
    selectedTests = std::move(testId);
    for (std::size_t index = 0; const HireTest& test : Recruitment::hireTests())
        buttonsOptions.at(index++)->SetSelected(test.id == selectedTests);
}

void PanelFindStaff::OnButtonConfirm() {
    updateCost();
    if (!buttonConfirm.IsInteractable())
        return buttonConfirm.Shake();
    buttonConfirm.LockInvokeUnlock([this] {
        Recruitment::startSearch(services, hiringSlot, budget(), selectedTests);
        ChangeStateNoFade(GameStates::Main);
    });
}

} // namespace bwk
