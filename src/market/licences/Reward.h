#pragma once

#include <string>

namespace bwk {

class JsonFields;

enum class ERewardType { None, Cash, FunBase, ResearchPoints, EnginePart };

/// What a show's owners give for a well-reviewed game.
struct Reward {
    ERewardType typeOfReward = ERewardType::None;
    double amount = 0;
    /// The two engine parts of which the player gets one: the first, unless a challenge chose the second.
    std::string engineItemId1;
    std::string engineItemId2;
    /// What they give instead when the company already has that part.
    ERewardType alreadyUnlockedTypeOfReward = ERewardType::None;
    double alreadyUnlockedAmount = 0;

    void describe(JsonFields& fields);
};

namespace RewardIconConfig {
/// The name of the picture for a kind of reward; empty for none.
std::string GetRewardSprite(ERewardType type);
} // namespace RewardIconConfig

} // namespace bwk
