#include "screens/main/hud/PanelAchievements.h"

#include "engine/core/Engine.h"
#include "screens/main/hud/PanelGameStats.h"
#include "shell/GameController.h"
#include "shell/Sound.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "ui/widgets/results/WidgetAchievement.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr double FANFARE_VOLUME = 0.3;

} // namespace

PanelAchievements::PanelAchievements() : widgetAchievement(attach<WidgetAchievement>("card")) {
    content.setActive(false);
}

void PanelAchievements::ShowAchievements(const std::vector<const AchievementType*>& achievements) {
    achievementsToShow.insert(achievementsToShow.end(), achievements.begin(), achievements.end());
}

void PanelAchievements::OnUpdate() {
    AbstractBWKPanel::OnUpdate();
    if (!timeRealAtShowStart && !achievementsToShow.empty())
        showNext();
    if (!timeRealAtShowStart)
        return;

    // A card that has made way stays where it is, rather than hop about as dialogs come and go.
    if (isOnlyTheCornerFree()) {
        content.set("banner", false);
        content.set("hasLabs", false);
    } else if (isOfficeCovered()) {
        content.set("banner", true);
        content.set("hidesProject", services.gameController.requirePanel<PanelGameStats>().isProjectCardShown());
    }
    const auto progress = static_cast<float>((Engine::current().realTime() - *timeRealAtShowStart) / showDuration);
    content.set("arrival", std::clamp(animationCurvePositionRelative.evaluate(progress), 0.0f, 1.0f));
    if (progress >= 1)
        OnShowAchievementFinished();
}

bool PanelAchievements::isOfficeCovered() const {
    const GameController& controller = services.gameController;
    return controller.currentScreen() != GameStates::Main || !controller.GetIsBackButtonAllowed();
}

// The finished game's card reaches up to where a banner would hang.
bool PanelAchievements::isOnlyTheCornerFree() const {
    const GameController& controller = services.gameController;
    return controller.currentScreen() == GameStates::GameComplete && controller.GetIsBackButtonAllowed();
}

void PanelAchievements::showNext() {
    const AchievementType& achievement = *achievementsToShow.front();
    achievementsToShow.pop_front();
    widgetAchievement.SetAchievement(achievement);
    timeRealAtShowStart = Engine::current().realTime();
    const std::shared_ptr<Company>& company = services.gameManager.company;
    content.set("hasLabs", company && (company->flags.hwLabUnlocked || company->flags.rndLabUnlocked));
    content.set("banner", false);
    content.setActive(true);
    services.sound.playSoundOnce("achievement1", FANFARE_VOLUME);
}

void PanelAchievements::OnShowAchievementFinished() {
    timeRealAtShowStart.reset();
    content.setActive(false);
}

} // namespace bwk
