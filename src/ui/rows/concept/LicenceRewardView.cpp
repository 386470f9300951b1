/*
 * Turns a licence's reward into a picture and a text: plain amounts directly, a promised engine
 * part as itself, or as the licence's substitute reward once the company has researched that part.
 */
#include "ui/rows/concept/LicenceRewardView.h"

#include "foundation/BWKExtensions.h"
#include "market/licences/LicenceReward.h"
#include "market/licences/MovieLicenceData.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

namespace bwk {
namespace {

LicenceRewardView amountOf(ERewardType type, double amount) {
    return {RewardIconConfig::GetRewardSprite(type), StringFormattingUtility::ToCurrencyString(amount)};
}

} // namespace

std::optional<LicenceRewardView> LicenceRewardView::of(const MovieLicenceData& licence, const RulesServices& services) {
    const Reward& reward = licence.reward;
    if (reward.typeOfReward != ERewardType::EnginePart)
        return amountOf(reward.typeOfReward, reward.amount);

    // A missing part must end here, since the check below needs one; SelectionItemMovieLicense
    // then shows an empty picture and text.
    const ResearchItemPtr part = promisedEnginePart(services, licence);
    if (!part)
        return std::nullopt;
    if (services.company().hasResearched(part))
        return amountOf(reward.alreadyUnlockedTypeOfReward, reward.alreadyUnlockedAmount);
    return LicenceRewardView{RewardIconConfig::GetRewardSprite(ERewardType::EnginePart),
                             BWKExtensions::localize("Engine part")};
}

} // namespace bwk
