#include "persistence/AutoSaveService.h"

#include "engine/core/Engine.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "persistence/DataStore.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

namespace bwk {

using BWKExtensions::localize;

void AutoSaveService::RequestAutoSave(bool immediate) {
    const double now = Engine::current().realTime();
    if (immediate || !timeRealLastAutosave || now - *timeRealLastAutosave >= minSecondsBetweenAutosaves)
        AutoSave();
}

void AutoSaveService::AutoSave() {
    timeRealLastAutosave = Engine::current().realTime();
    if (services.gameManager.isFounded())
        services.gameManager.AutoSave();
    else // There may still be new settings, which an uncommitted dictionary would hide at the next start.
        services.dataStore.commit();
}

void AutoSaveService::OnApplicationFocus(bool hasFocus) {
    if (!hasFocus || !CanRequest())
        AutoSave();
    lastFocusChange = Engine::current().wallTime();
}

bool AutoSaveService::CanRequest() const {
    return !lastFocusChange || Engine::current().wallTime() - *lastFocusChange > MINIMUM_LOCK_SECONDS;
}

void AutoSaveService::RequestSavesStatusVerification() {
    services.gameManager.VerifySavesStatus();
}

void AutoSaveService::withdrawWarning() {
    Company& company = services.company();
    for (NotificationList* waiting : {&company.notifications, &company.activeNotifications})
        std::erase(*waiting, warning);
}

void AutoSaveService::noteFailure(const std::string& reason, bool isHandled) {
    hasToldOfFailure |= isHandled;
    if (hasToldOfFailure || !services.gameManager.company)
        return;
    withdrawWarning();
    // It waits its turn among the company's messages, since the player may be in the middle of another.
    warning = std::make_shared<Notification>(localize("The game could not be saved"), adviceOnFailure(reason));
    warning->skipAnimation = true;
    warning->OnShowAction = [this] { hasToldOfFailure = true; };
    services.company().notifications.push_back(warning);
}

std::string AutoSaveService::adviceOnFailure(const std::string& reason) {
    return localize("Make sure that there is room on your device, and save again from the menu.") + "\n\n" +
           localize(reason);
}

} // namespace bwk
