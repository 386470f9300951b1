#include "screens/main/hud/WidgetVacancy.h"

#include "events/Notification.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "office/VisualsManager.h"
#include "shell/GameController.h"
#include "shell/PanelRoles.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"

namespace bwk {

using BWKExtensions::localize;

WidgetVacancy::WidgetVacancy() {
    buttonFillPosition.SetCallback([this] { OnButtonHire(); });
    buttonFillPosition.SetEnabled(false);
    animationFindStaff.SetEnabled(false);
}

void WidgetVacancy::offer(int level, int slot) {
    freeSlot = slot;
    deskInWorld = services.visualsManager.stage.GetTablePositionWorld(level, slot);
    followDesk();
}

void WidgetVacancy::followDesk() {
    object().setPosition(services.visualsManager.gameCamera.WorldToScreenPoint(deskInWorld));
}

void WidgetVacancy::update() {
    const std::optional<double> progress = searchProgress();
    const bool isDeskInView = !services.visualsManager.gameCamera.IsBlurEnabled();
    animationFindStaff.SetEnabled(isDeskInView && progress && *progress < 1);
    if (progress)
        animationFindStaff.SetProgress(*progress);
    buttonFillPosition.SetEnabled(isDeskInView && freeSlot && !progress);
}

std::optional<double> WidgetVacancy::searchProgress() const {
    const std::optional<FindStaffData>& search = services.gameManager.uiSettings.findStaffData;
    if (!search || !services.gameManager.company)
        return std::nullopt;
    const double weeks = search->targetWeek - search->startWeek;
    return weeks > 0 ? std::clamp((services.company().currentWeek - search->startWeek) / weeks, 0.0, 1.0) : 1;
}

void WidgetVacancy::OnButtonHire() {
    if (services.company().maxStaff == 1) {
        explainManagementTraining();
    } else if (freeSlot && !services.ui.isStaffSearchInProgress()) {
        explainHiring();
        services.ui.showFindStaffWindow(*freeSlot);
    }
}

void WidgetVacancy::explainManagementTraining() const {
    const std::string text = localize("You have to complete the Staff Management training before you can hire someone. "
                                      "Simply {0} on your player character to access the training menu.");
    const auto hint =
        std::make_shared<Notification>(localize("Hint"), BWKExtensions::format(text, Tutorial::getClickVerb()));
    hint->isMandatory = true;
    hint->iconType = NotificationIconType::Tutorial;
    hint->isOverlayTutorial = true;
    services.gameController.panelInRole<ITutorialOverlay>().ShowMessage({hint});
}

void WidgetVacancy::explainHiring() const {
    Tutorial& tutorial = services.tutorial;
    const bool hasEmployees = services.company().staff.size() > 1;
    const bool isDue = tutorial.shouldShowMessage(hasEmployees ? "hireMoreStaff" : "findStaff");
    if (hasEmployees)
        tutorial.hireMoreStaff();
    else
        tutorial.findStaff();
    if (isDue)
        services.gameManager.showPendingNotifications();
}

} // namespace bwk
