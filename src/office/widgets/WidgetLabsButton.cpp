#include "office/widgets/WidgetLabsButton.h"

#include "catalogue/research/ResearchItem.h"
#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "office/VisualsManager.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"
#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

using namespace BWKExtensions;

WidgetLabsButton::WidgetLabsButton(int zone) : zone(zone) {
    attachHere<BWKButtonContainer>().SetCallback(
        [this] { services.visualsManager.gameCamera.scrollToZone(this->zone, true); });
    listen(sliderBudget.onChanged, [this](float share) {
        // Whole percents, so that a share pays for exactly the workers that it seems to.
        budgetShare() = RoundToInt(share * 100) / 100.0;
        updateBudget();
    });
    listen(services.gameController.OnInitializeLocalization, [this] { InitializeLoca(); });
    InitializeLoca();
}

bool WidgetLabsButton::isHardwareLab() const {
    return zone == GameManager::HW_LAB_ZONE;
}

double& WidgetLabsButton::budgetShare() const {
    CompanyFlagsType& flags = services.company().flags;
    return isHardwareLab() ? flags.hwBudget : flags.rndBudget;
}

void WidgetLabsButton::updateStatusCard() {
    const GameManager& manager = services.gameManager;
    const bool isOpen = manager.company && LabCrews::isLabOpen(*manager.company, zone);
    setActive(isOpen);
    if (!isOpen)
        return;

    if (const ResearchItemPtr& running = isHardwareLab() ? manager.currentHwProject : manager.currentRnDProject;
        running != project)
        ShowProject(running);
    if (project)
        updateProjectProgress();
    updateBudget();
}

void WidgetLabsButton::ShowProject(ResearchItemPtr running) {
    project = std::move(running);
    pointsRemaining.reset();
    object().set("hasProject", project != nullptr);
    if (!project)
        return;
    const GameConfig& config = services.gameConfig;
    const std::string icon = config.GetProjectIcon(project->iconUri);
    projectIcon.setSource(icon.empty() ? config.GetPlatformIcon(project->iconUri) : icon);
    InitializeLoca();
}

void WidgetLabsButton::updateProjectProgress() {
    if (std::exchange(pointsRemaining, project->remainingPoints) == project->remainingPoints)
        return;
    imageProjectProgress.setFill(static_cast<float>(project->progress));
    textProjectCounter.setPlainText(toText(project->startPoints - project->remainingPoints));
}

void WidgetLabsButton::updateBudget() {
    if (const double month = services.gameManager.getLabCostPerMonth(zone); std::exchange(budget, month) != month)
        InitializeLoca();
    if (const double share = budgetShare(); std::exchange(sliderShare, share) != share)
        sliderBudget.setValueSilently(static_cast<float>(share));
}

void WidgetLabsButton::InitializeLoca() {
    textZoneName.setPlainText(isHardwareLab() ? localize("Hardware lab") : localize("R&D lab"));
    textBudget.setPlainText(format(localize("{0} per month"), UI::getShortNumberString(budget)));
    textProjectTitle.setPlainText(project ? project->NameLocalized() : "");
}

void WidgetLabsButton::Inspect(int zoneInView) {
    if (const bool inspected = zoneInView == zone; std::exchange(isInspected, inspected) != inspected)
        object().set("large", inspected);
}

} // namespace bwk
