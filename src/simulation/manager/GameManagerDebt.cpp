#include "events/DecisionNotifications.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "persistence/AutoSaveService.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameController.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <utility>

namespace bwk {
namespace {

using BWKExtensions::format;
using BWKExtensions::localize;

constexpr double TOLERATED_DEBT = 5'000;
constexpr double WEEKS_THAT_A_RELEASE_IS_FRESH = 2;
constexpr double PROGRESS_WORTH_RESCUING = 0.6;
/// While the company carries this mark, the bank waits for the player to read its last letter.
constexpr char HAS_UNREAD_LETTER[] = "hasUnreadBankLetter";

/// How far the bank lets a company of some size overdraw its account.
struct Overdraft {
    double limit;
    bool CompanyFlagsType::* hasBeenWarned;
};

Overdraft overdraftOf(const Company& company) {
    if (company.currentLevel == OfficeLevel::GARAGE)
        return {50'000, &CompanyFlagsType::lvl1BankruptWarning};
    if (company.currentLevel < OfficeLevel::HEADQUARTERS)
        return {200'000, &CompanyFlagsType::lvl2BankruptWarning};
    return {2'000'000, &CompanyFlagsType::lvl3BankruptWarning};
}

NotificationPtr overdraftWarning(double cash, double limit) {
    const std::string text =
        cash < -limit
            ? localize("Your bank account is {1} in the red, but your bank only allows you to overdraw it by up to "
                       "{0}.\nIf your account balance is still below -{0} next week, you risk bankruptcy.")
            : localize("Your bank account is in the red.\nThankfully your bank has enabled you to overdraw your "
                       "account up to {0} but be careful, if your account balance is below -{0} you will go bankrupt.");
    const auto warning =
        std::make_shared<Notification>(localize("Warning"), format(text, BWKExtensions::ToShortNumberString(limit),
                                                                   BWKExtensions::ToShortNumberString(-cash)));
    warning->iconType = NotificationIconType::MoneyRelated;
    warning->isMandatory = true;
    return warning;
}

NotificationPtr findRescue(RulesServices& services, Company& company) {
    const bool hasJustReleased = !company.gameLog.empty() && company.gameLog.back()->releaseWeek >
                                                                 company.currentWeek - WEEKS_THAT_A_RELEASE_IS_FRESH;
    const bool isNearlyDone = services.gameManager.getCurrentGameProgress() > PROGRESS_WORTH_RESCUING;
    const std::pair<const char*, bool> rescues[] = {
        {EventIds::MINI_BAILOUT, hasJustReleased}, {EventIds::BAILOUT, true}, {EventIds::IN_DEV_BAILOUT, isNearlyDone}};

    for (const auto& [id, applies] : rescues) {
        const DecisionNotificationType& rescue = services.decisionNotifications.event(id);
        if (applies && rescue.canUse(company))
            return rescue.getNotification(company);
    }
    return nullptr;
}

void sendLetter(Company& company, NotificationPtr letter) {
    company.flags.boolFlags[HAS_UNREAD_LETTER] = true;
    letter->setFlag(HAS_UNREAD_LETTER, false);
    company.notifications.push_back(std::move(letter));
}

} // namespace

void GameManager::checkGameOver() {
    if (company->cash() > -TOLERATED_DEBT || company->flags.boolFlags[HAS_UNREAD_LETTER])
        return;
    const Overdraft overdraft = overdraftOf(*company);
    if (!std::exchange(company->flags.*overdraft.hasBeenWarned, true))
        sendLetter(*company, overdraftWarning(company->cash(), overdraft.limit));
    else if (company->cash() < -overdraft.limit)
        gameOver();
}

void GameManager::gameOver() {
    if (services.gameFlags.GAME_OVER_DISABLED || company->flags.wumpaxle)
        return;
    if (NotificationPtr offer = findRescue(services, *company)) {
        sendLetter(*company, std::move(offer));
        showPendingNotifications();
    } else {
        services.controller.setBankrupt(true);
        // Whoever then quits while founding the next company comes back to this end, not to an earlier and richer day.
        services.autoSave.RequestAutoSave(true);
    }
}

} // namespace bwk
