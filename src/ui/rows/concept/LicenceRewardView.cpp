#include "ui/rows/concept/LicenceRewardView.h"

#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "market/licences/MovieLicenceData.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/Company.h"

namespace bwk {
namespace {

constexpr Logger logger{"bwk::LicenceRewardView"};

const std::string& promisedPartId(const MovieLicenceData& licence, const Company& company) {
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

LicenceRewardView amountOf(ERewardType type, double amount) {
    return {RewardIconConfig::GetRewardSprite(type), StringFormattingUtility::ToCurrencyString(amount)};
}

} // namespace

std::optional<LicenceRewardView> LicenceRewardView::of(const MovieLicenceData& licence, const RulesServices& services) {
    const Reward& reward = licence.reward;
    if (reward.typeOfReward != ERewardType::EnginePart)
        return amountOf(reward.typeOfReward, reward.amount);

    const ResearchItemPtr part = services.general.getFeature(promisedPartId(licence, services.company()));
    if (!part) {
        logger.ErrorDefault(
            "Engine Part reward is null! There is probably an issue with the engine part Id in the movieLicence");
        return std::nullopt;
    }
    if (services.company().hasResearched(part))
        return amountOf(reward.alreadyUnlockedTypeOfReward, reward.alreadyUnlockedAmount);
    return LicenceRewardView{RewardIconConfig::GetRewardSprite(ERewardType::EnginePart),
                             BWKExtensions::localize("Engine part")};
}

} // namespace bwk
