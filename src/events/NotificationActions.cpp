/*
 * Carries out the effects that a notification has collected. `applyActions` walks the list and
 * passes a copy of each record to `applyAction`, which picks the company method, flag or
 * achievement by the record's kind. Flag keys go first through the table of plain switches, then
 * through the keys with side effects, and last to the marks in `boolFlags`. A company must be
 * loaded for an effect to run.
 */
#include "events/Notification.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/Logger.h"
#include "market/news/Media.h"
#include "platform/achievements/Achievements.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

#include <cmath>
#include <stdexcept>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::Notification"};

/// The company flags that reading a message may simply switch on or off.
constexpr std::pair<std::string_view, bool CompanyFlagsType::*> SWITCHES[] = {
    {"bailoutOffered", &CompanyFlagsType::bailoutOffered},
    {"mediumContractsEnabled", &CompanyFlagsType::mediumContractsEnabled},
    {"largeContractsEnabled", &CompanyFlagsType::largeContractsEnabled},
    {"publishersEnabled", &CompanyFlagsType::publishersEnabled},
    {"trainingV2Enabled", &CompanyFlagsType::trainingV2Enabled},
    {"trainingV3Enabled", &CompanyFlagsType::trainingV3Enabled},
    {"dTSpecialistTrainingEnabled", &CompanyFlagsType::dTSpecialistTrainingEnabled},
    {"multiPlatformOptimizeResearchAvailable", &CompanyFlagsType::multiPlatformOptimizeResearchAvailable},
    {"visoriusAnnounced", &CompanyFlagsType::visoriusAnnounced},
};

// The order decides: a key in `SWITCHES` returns at once and does not reach the special cases, so
// a flag that needs a side effect must stay out of the table.
void setCompanyFlag(RulesServices& services, const std::string& key, bool value) {
    CompanyFlagsType& flags = services.company().flags;
    for (const auto& [name, flag] : SWITCHES) {
        if (name == key) {
            flags.*flag = value;
            return;
        }
    }
    if (key == "bailoutAmount") {
        // The given value is ignored; this key can only reset the amount.
        flags.bailoutAmount = 0;
    } else if (key == "contractsEnabled") {
        flags.contractsEnabled = value;
        // Only switching on tells the tutorial, and the flag is already set by then.
        if (value)
            services.tutorial.contractsUnlocked();
    } else if (key == "playSystemAAccounced") { // Misspelt in saved games, and so here.
        // The follow-up is created just for the first announcement. The value is ignored, so this
        // key cannot take the announcement back.
        if (!flags.playSystemAAnnounced)
            services.media.createPlaySystemAFollowUp();
        flags.playSystemAAnnounced = true;
    } else if (const auto mark = flags.boolFlags.find(key); mark != flags.boolFlags.end()) {
        // Changes only marks that the company already holds. The lookup adds none, so a mistyped
        // key is logged instead of becoming a new mark.
        mark->second = value;
    } else {
        logger.ErrorDefault("Invalid key: " + key);
    }
}

// The id is looked up first, so an unknown one is logged and not activated.
void award(Achievements& achievements, const std::string& id) {
    if (achievements.getWidthId(id))
        achievements.activate(id);
    else
        logger.ErrorDefault("Achievement index: " + id + " not found!");
}

// Fans are rounded to whole numbers; in the default rounding mode halves go to the even neighbour,
// so 2.5 gives 2 and 3.5 gives 4. The other amounts pass unrounded. An unknown kind throws in
// debug mode and is otherwise skipped.
void applyAction(RulesServices& services, const NotificationActionType& action) {
    Company& company = services.company();
    const auto& [kind, data] = action;
    if (kind == NotificationActionType::ADJUST_CASH_STR)
        company.adjustCash(data.amount, data.label);
    else if (kind == NotificationActionType::ADJUST_FANS_STR)
        company.adjustFans(std::nearbyint(data.amount));
    else if (kind == NotificationActionType::ADJUST_RP_STR)
        company.adjustRP(data.amount);
    else if (kind == NotificationActionType::ADJUST_HYPE_STR)
        company.adjustHype(data.amount);
    else if (kind == NotificationActionType::SET_FLAG_STR)
        setCompanyFlag(services, data.key, data.value);
    else if (kind == NotificationActionType::ACHIEVEMENT_STR)
        award(services.achievements, data.id);
    else if (services.gameFlags.DEBUG)
        throw std::invalid_argument("unknown type: " + kind);
}

} // namespace

// Effects appended during the run are applied in the same run, and those left when the company
// ends are dropped. The list is not cleared, so a second call would apply it all again.
void Notification::applyActions(RulesServices& services) const {
    // An effect may add to the list or end the company, so neither is held across it.
    for (std::size_t i = 0; i < actions.size() && services.gameManager.company; ++i)
        applyAction(services, NotificationActionType(actions[i]));
}

} // namespace bwk
