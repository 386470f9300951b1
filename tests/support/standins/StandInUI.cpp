#include "support/standins/StandInUI.h"

#include "catalogue/platforms/PlatformType.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/MovieLicenseService.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

#include <utility>

namespace bwk {

void StandInUI::showNotifications(Callback callback) {
    hasBeenCalled = true;
    if (callback)
        callbacks.push_back(std::move(callback));
}

void StandInUI::showDialog(NotificationPtr notification, AnswerHandler onAnswer) {
    dialogs.emplace_back(std::move(notification), std::move(onAnswer));
}

void StandInUI::react() {
    if (!isReading)
        return;
    GameManager& manager = services.gameManager;
    while (true) {
        if (!dialogs.empty()) {
            const auto [page, onAnswer] = std::move(dialogs.front());
            dialogs.pop_front();
            shown.push_back(page);
            if (page->OnCloseAction && !page->multiPageNext)
                page->OnCloseAction();
            if (onAnswer)
                onAnswer(page, optionFor(*page));
        } else if (hasBeenCalled && manager.company && !manager.company->activeNotifications.empty()) {
            read(BWKExtensions::shift(manager.company->activeNotifications));
        } else {
            break;
        }
    }
    hasBeenCalled = false;
    for (const Callback& callback : std::exchange(callbacks, {}))
        callback();
}

int StandInUI::optionFor(const Notification& page) const {
    return choose && page.IsDecisionNotification() ? choose(page) : page.GetDefaultOption();
}

void StandInUI::read(const NotificationPtr& page) {
    shown.push_back(page);
    if (page->header.starts_with('{') && page->header.ends_with('}')) {
        if (const auto screen = screens.find(page->header); screen != screens.end())
            screen->second(*page);
        return;
    }
    page->runShowAction();
    const int option = optionFor(*page);
    services.movieLicenseService.SaveChallengeProgress(*page, option);
    page->runOptionActions(option);
    services.general.notificationShown(page, option, false);
    if (page->OnCloseAction && !page->multiPageNext)
        page->OnCloseAction();
    if (page->isDialogueOption(option))
        read(NotificationPtr(redrawn.back()));
}

int StandInUI::timesShown(std::string_view fragment) const {
    return BWKExtensions::count(shown, [&](const NotificationPtr& page) {
        return page->sourceId == fragment || (page->header + "\n" + page->text).find(fragment) != std::string::npos;
    });
}

double StandInUI::booked(std::string_view label) const {
    const auto amountIfLabelled = [&](const CashLogEntry& entry) { return entry.label == label ? entry.amount : 0; };
    return BWKExtensions::sum(cashLog, amountIfLabelled) +
           BWKExtensions::sum(services.company().cashLog, amountIfLabelled);
}

void StandInUI::showTutorialPages(std::vector<NotificationPtr> pages) {
    tutorialPages.insert(tutorialPages.end(), pages.begin(), pages.end());
}

void StandInUI::redrawNotification(NotificationPtr notification, const std::string&) {
    redrawn.push_back(std::move(notification));
}

void StandInUI::showAchievements(const std::vector<const AchievementType*>& earned) {
    achievements.insert(achievements.end(), earned.begin(), earned.end());
}

void StandInUI::updateStatusBar(Company& company) {
    cashLog.insert(cashLog.end(), company.cashLog.begin(), company.cashLog.end());
    company.cashLog.clear();
    if (company.fansChange != 0)
        company.setFans(company.fans() + static_cast<std::int64_t>(std::exchange(company.fansChange, 0)));
}

/// The real card also logs the repairs of each week, and a save holds both logs.
void StandInUI::updateMaintenanceCard(const PlatformType& console) {
    const PlatformList& own = services.company().licencedPlatforms;
    if (const auto found = std::ranges::find(own, &console, &PlatformPtr::get); found != own.end())
        (*found)->repairPointsLog.resize(console.maintenanceLog.size());
}

void StandInUI::showSaveMismatch(const SaveGameData&, const SaveGameData&,
                                 std::function<void(MismatchResolution)> onAnswer) {
    isOverlayVisible = false;
    openMismatch = std::move(onAnswer);
}

void StandInUI::setOverlay(bool visible, const Callback& callback) {
    isOverlayVisible = visible;
    if (callback)
        callback();
}

} // namespace bwk
