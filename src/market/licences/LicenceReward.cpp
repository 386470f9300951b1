/*
 * Pays out the reward that a show's owners promised for a successful licensed game.
 * ShowLicenseReward finds the company's licence for the game and sends its reward down one of two
 * paths: an amount that hangs on the thank-you message, or an engine part written straight into
 * the company's lists. The engine path falls back to the amount path when the part is already
 * known. Both paths end in one message, and a null message means that nothing is scheduled.
 */
#include "market/licences/LicenceReward.h"

#include "catalogue/FindById.h"
#include "catalogue/research/ResearchItem.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "market/licences/MovieLicenceData.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr Logger logger{"bwk::LicenceReward"};

NotificationPtr thanksWith(const char* textKey, const std::string& gift) {
    const auto message =
        std::make_shared<Notification>(Localized("ui/lic_reward_header"), format(Localized(textKey), gift));
    // Set for every reward message, whichever kind of gift it names.
    message->isMandatory = true;
    message->iconType = NotificationIconType::MovieLicenseReward;
    return message;
}

/// Null for a kind of reward that is no amount.
NotificationPtr giveAmount(ERewardType type, double amount) {
    // One formatter serves all three kinds, so fans and research points are written the same way
    // as cash.
    const std::string figure = StringFormattingUtility::ToCurrencyString(amount);
    NotificationPtr message;
    if (type == ERewardType::Cash) {
        message = thanksWith("ui/lic_reward_text_currency", figure);
        message->adjustCash(amount, message->header);
    } else if (type == ERewardType::FunBase) {
        message = thanksWith("ui/lic_reward_text_fans", figure);
        message->adjustFans(amount);
    } else if (type == ERewardType::ResearchPoints) {
        message = thanksWith("ui/lic_reward_text_rp", figure);
        // Research points are cut to a whole number towards zero, so 12.9 adds 12.
        message->adjustResearchPoints(std::trunc(amount));
    }
    return message;
}

// Returns a reference into the licence's own reward, so it must not outlive the licence. A company
// with no recorded choice gets engineItemId1, and so does one whose recorded id matches neither
// part, though that case is also logged.
const std::string& chosenPartId(const Company& company, const MovieLicenceData& licence) {
    const Reward& reward = licence.reward;
    const auto choice = company.selectedMovieLicenseEnginePartReward.find(licence.id);
    if (choice == company.selectedMovieLicenseEnginePartReward.end() || choice->second == reward.engineItemId1)
        return reward.engineItemId1;
    if (choice->second == reward.engineItemId2)
        return reward.engineItemId2;
    logger.ErrorDefault("enginePartRewardSelected does not match engineItemId1 or engineItemId2 - did you enter the "
                        "correct ID? - fallback to engineItemId1");
    return reward.engineItemId1;
}

NotificationPtr giveEnginePart(RulesServices& services, const MovieLicenceData& licence) {
    Company& company = services.company();
    const ResearchItemPtr part = promisedEnginePart(services, licence);
    if (!part)
        return nullptr;
    // A part that is finished or still being researched is not granted again; the licence's
    // substitute amount is paid instead. If the substitute's kind is itself EnginePart, giveAmount
    // returns null and no message goes out.
    if (contains(company.researchCompleted, part) || findById(services.gameManager.currentResearches, part->id))
        return giveAmount(licence.reward.alreadyUnlockedTypeOfReward, licence.reward.alreadyUnlockedAmount);

    // The part must leave availableResearch as it enters researchCompleted, or it would stay on
    // offer after being given. The check on engineParts keeps it from being listed twice.
    company.researchCompleted.push_back(part);
    std::erase(company.availableResearch, part);
    if (!contains(company.engineParts, part))
        company.engineParts.push_back(part);
    return thanksWith("ui/lic_reward_text_engine", part->NameLocalized());
}

} // namespace

// Reads the company's choice afresh on each call, so the answer changes with the selection until
// the part is granted.
ResearchItemPtr promisedEnginePart(const RulesServices& services, const MovieLicenceData& licence) {
    ResearchItemPtr part = services.general.getFeature(chosenPartId(services.company(), licence));
    if (!part)
        logger.ErrorDefault(
            "Engine Part reward is null! There is probably an issue with the engine part Id in the movieLicence");
    return part;
}

void ShowLicenseReward(RulesServices& services, const Game& game) {
    const Company& company = services.company();
    const auto held = std::ranges::find(company.movieLicenses, game.LicenseId, &MovieLicenceData::id);
    // The flag belongs to this one release, so an earlier rewarded game of the same show does not
    // trigger a payment here.
    if (!game.awardedMovieLicenceRewardForThisRelease || held == company.movieLicenses.end())
        return;

    const Reward& reward = (*held)->reward;
    const NotificationPtr message = reward.typeOfReward == ERewardType::EnginePart
                                        ? giveEnginePart(services, **held)
                                        : giveAmount(reward.typeOfReward, reward.amount);
    if (message)
        services.gameManager.ScheduleCompanyNotification(message);
}

} // namespace bwk
