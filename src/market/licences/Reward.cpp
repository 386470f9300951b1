/*
 * Ties the kinds of reward to their names in JSON and to their pictures, and lists the fields
 * through which a reward is read and written.
 */
#include "market/licences/Reward.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

JsonEnumNames jsonEnumNames(ERewardType) {
    static constexpr std::string_view NAMES[] = {"None", "Cash", "FunBase", "ResearchPoints", "EnginePart"};
    return NAMES;
}

void Reward::describe(JsonFields& fields) {
    fields("typeOfReward", typeOfReward);
    fields("amount", amount);
    fields("engineItemId1", engineItemId1);
    fields("engineItemId2", engineItemId2);
    fields("alreadyUnlockedTypeOfReward", alreadyUnlockedTypeOfReward);
    fields("alreadyUnlockedAmount", alreadyUnlockedAmount);
}

std::string RewardIconConfig::GetRewardSprite(ERewardType type) {
    // Indexed by the enumerator's number, so the entries must keep the order of ERewardType:
    // EnginePart is 4 and takes the fifth. A new kind needs its own entry here.
    static constexpr const char* PICTURES[] = {"", "icon_reward_cash", "icon_reward_fans", "icon_reward_research",
                                               "icon_reward_engine_part"};
    return PICTURES[static_cast<std::size_t>(type)];
}

} // namespace bwk
