/*
 * Holds the rules for a one-time scam. The check and the marking share the wasScammed flag in the
 * company's records, so SetScamShown must be called once the scam has been shown.
 */
#include "market/streamers/ScammersController.h"

#include "foundation/BWKExtensions.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/StreamersController.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

namespace bwk {

bool ScammersController::CanBeScammed() const {
    const auto& company = services.gameManager.company;
    // The company is tested first because the flag is read through its pointer.
    return company && !company->flags.scammers.wasScammed && services.streamersController.HasUnlockedStreamer() &&
           !services.streamController.FindGamesOnSale().empty();
}

void ScammersController::SetScamShown() {
    if (const auto& company = services.gameManager.company)
        company->flags.scammers.wasScammed = true;
}

GamePtr ScammersController::FindGameForScam() const {
    const auto& company = services.gameManager.company;
    return company ? BWKExtensions::last(company->gameLog) : nullptr;
}

} // namespace bwk
