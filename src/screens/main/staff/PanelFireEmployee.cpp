/*
 * Puts a yes-or-no question about one employee and fires them on yes. OnEnter takes the employee
 * from the parameters and stores the id in the company's flags, and OnButtonYes reads it back from
 * there, so the two depend on that shared flag and not on a member. Both answers end by returning
 * to the Main state.
 */
#include "screens/main/staff/PanelFireEmployee.h"

#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/Recruitment.h"
#include "ui/UI.h"
#include "ui/facade/EnterParams.h"

namespace bwk {

namespace {

constexpr Logger logger{"bwk::PanelFireEmployee"};

} // namespace

void PanelFireEmployee::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    buttonYes.SetCallback([this] { buttonYes.LockInvokeUnlock([this] { OnButtonYes(); }); });
    buttonNo.SetCallback([this] { buttonNo.LockInvokeUnlock([this] { OnButtonClose(); }); });
}

void PanelFireEmployee::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    // Parameters of another type and a null employee are handled alike: an error is logged and the
    // panel closes before the flag is written.
    const CharacterPtr employee = paramsAs<CharacterPtr>(onEnterParams).value_or(nullptr);
    if (!employee) {
        logger.ErrorDefault("staff == null");
        return OnButtonClose();
    }
    services.company().flags.fireEmployeeId = employee->id;
    textDetail.setPlainText(BWKExtensions::format(BWKExtensions::localize("Are you sure you want to fire {0}?"),
                                                  employee->NameLocalized()));
    widgetCharacterStats.ApplyCharacter(employee);
    widgetCharacterStats.SetSalary(*employee);
    widgetCharacterStats.SetIsSalaryVisible(true);
}

void PanelFireEmployee::OnButtonClose() {
    ChangeStateNoFade(GameStates::Main);
}

void PanelFireEmployee::OnButtonYes() {
    Recruitment::fire(services, services.company().flags.fireEmployeeId);
    OnButtonClose();
}

} // namespace bwk
