#include "persistence/AutoSaveService.h"

#include "engine/core/Engine.h"
#include "persistence/DataStore.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"

namespace bwk {

void AutoSaveService::RequestAutoSave(bool immediate) {
    const double now = Engine::current().realTime();
    if (immediate || !timeRealLastAutosave || now - *timeRealLastAutosave >= minSecondsBetweenAutosaves)
        AutoSave();
}

void AutoSaveService::AutoSave() {
    timeRealLastAutosave = Engine::current().realTime();
    if (services.gameManager.company)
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

} // namespace bwk
