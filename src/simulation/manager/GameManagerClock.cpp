#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/Research.h"
#include "config/SettingsGameplay.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/MathHelpers.h"
#include "market/sales/Sales.h"
#include "platform/achievements/Achievements.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/GameStates.h"
#include "simulation/ports/IGameController.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

#include <cmath>
#include <utility>

namespace bwk {
namespace {

/// A stall of any length counts as this much, so that the game never leaps ahead unseen.
constexpr double LONGEST_FRAME_MILLISECONDS = 500;
constexpr double TENTHS_PER_WEEK = 10;
constexpr double CONSOLES_PER_PLANNED_UNIT = 1'000'000;

/// The time since the previous reading, which this one replaces; 0 for the first.
double takeElapsed(std::optional<double>& previousReading, double now) {
    const double previous = std::exchange(previousReading, now).value_or(now);
    return MathHelpers::Clamp(now - previous, 0, LONGEST_FRAME_MILLISECONDS);
}

bool needsMaintenance(const PlatformPtr& platform) {
    return platform && platform->isCustom && platform->maintenancePoints.value_or(0) > 0 &&
           platform->currentSalesCash < platform->unitsSold * CONSOLES_PER_PLANNED_UNIT * Sales::consoleUnitPrice;
}

} // namespace

void GameManager::Initialize() {
    AddTickListener(*this);
}

void GameManager::AddTickListener(ITickListener& listener) {
    if (!BWKExtensions::contains(tickListeners, &listener))
        tickListeners.push_back(&listener);
}

void GameManager::RemoveTickListener(ITickListener& listener) {
    std::erase(tickListeners, &listener);
}

void GameManager::startDrawLoop() {
    isDrawLoopStarted = true;
}

void GameManager::drawLoop() {
    if (!isDrawLoopStarted)
        return;
    const double elapsed = takeElapsed(previousDrawCall, services.controller.realTimeMilliseconds());
    if (elapsed <= 0)
        return;

    // What has just closed was still open during the time since the last frame.
    const bool isPaused = wasPaused || isGamePaused();
    services.office.tickTweens(isPaused ? 0 : elapsed);

    const bool isSecondOfPair = std::exchange(isSkippableFrame, !isSkippableFrame);
    if (!isSecondOfPair || isPaused || !services.settingsGameplay.isFrameSkipEnabled())
        DoUpdate(isPaused);

    wasPaused = isGamePaused();
    if (isPaused && !wasPaused)
        OnResume();
    // What opens later in this frame is seen until the next one, even if the player closes it at once.
    services.controller.invokeAtEndOfFrame(lifetime.guard([this] { wasPaused |= isGamePaused(); }));
}

bool GameManager::isGamePaused() const {
    return playerPause || loadInProgress || !services.ui.isOfficeInFront();
}

void GameManager::DoUpdate(bool isPaused) {
    const double elapsed = takeElapsed(previousUpdate, services.controller.realTimeMilliseconds());
    if (elapsed == 0)
        return;
    if (company)
        company->timePlayed += elapsed;

    // By index, because a listener may register another.
    for (std::size_t index = 0; index < tickListeners.size(); ++index) {
        ITickListener& listener = *tickListeners[index];
        if (!listener.isGameTime() || !isPaused)
            listener.tick(elapsed);
    }
}

void GameManager::tick(double deltaMilliseconds) {
    // Held here, since an answer may end the company in the middle of its tick.
    const auto running = company;
    if (!running)
        return;
    // Nothing comes after it but the player's answer, neither another screen nor a quit.
    if (services.controller.isBankrupt())
        return services.controller.changeScreen(GameStates::Bankruptcy);

    ConsolesToMaintain = BWKExtensions::filter(running->licencedPlatforms, needsMaintenance);
    advanceTime(deltaMilliseconds);
    if (company != running)
        return;
    updateFeatures();
    updateCharacters();
    updateContractProgress();
    projectTick(deltaMilliseconds);
}

void GameManager::advanceTime(double deltaMilliseconds) {
    gameTime += deltaMilliseconds;
    const double week = getCurrentWeekFractional();
    const double previousWeek = std::exchange(company->currentWeek, week);

    const double weeksCrossed = std::floor(week) - std::floor(previousWeek);
    for (int crossed = 1; crossed <= weeksCrossed; ++crossed)
        services.general.proceedOneWeek(*company, previousWeek + crossed);
    if (weeksCrossed > 0 && company->cash() < 0)
        checkGameOver();

    if (company && std::floor(week * TENTHS_PER_WEEK) > std::floor(previousWeek * TENTHS_PER_WEEK))
        runTenthOfWeekDuties();
}

void GameManager::runTenthOfWeekDuties() {
    services.ui.updateStatusBar(*company);
    services.research.checkForNewResearch();
    checkAchievements();
    General::updateNotifications(*company);
    showPendingNotifications();
}

void GameManager::checkAchievements() {
    if (!company)
        return;
    const auto earned = services.achievements.checkForNew(company.get());
    for (const AchievementType* achievement : earned)
        services.achievements.complete(*achievement);
    if (!earned.empty())
        services.ui.showAchievements(earned);
}

void GameManager::updateCharacters() {
    // By index and by handle, because one person's work can lead to another's dismissal.
    for (std::size_t index = 0; company && index < company->staff.size(); ++index) {
        const CharacterPtr person = company->staff[index];
        person->tick();
    }
    if (company)
        services.office.tickLabCrews();
}

void GameManager::showPendingNotifications(Callback callback) {
    const auto running = company;
    if (!running || services.controller.isBankrupt())
        return;
    running->calculateCurrentNofitications();

    NotificationList& due = running->activeNotifications;
    if (auto tutorialPages = BWKExtensions::filter(due, &Notification::isOverlayTutorial); !tutorialPages.empty()) {
        due = BWKExtensions::except(due, tutorialPages);
        services.ui.showTutorialPages(std::move(tutorialPages));
    }
    if (!due.empty())
        services.ui.showNotifications(std::move(callback));
    else if (callback)
        callback();
}

} // namespace bwk
