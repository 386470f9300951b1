#pragma once

#include "events/actions/BonusType.h"
#include "simulation/records/LevelCalculator.h"
#include "simulation/records/RecordsFwd.h"
#include "simulation/staff/Promotions.h"

#include <vector>

namespace bwk {

class MersenneTwister;

/// What the making of a game has taught the studio. The same game always gives the same gains, and nothing changes
/// until they are credited.
class GameExperience {
public:
    GameExperience(RulesServices& services, const Game& game);
    GameExperience(const GameExperience&) = delete;
    GameExperience& operator=(const GameExperience&) = delete;

    std::vector<BonusType> xpBonusModifiers;
    /// The focus areas, the copy protection and then the features.
    std::vector<LevelProgressItem> featureItems;
    /// Everyone who worked on the game.
    std::vector<LevelProgressItem> staffItems;

    /// Grants the gains, and the raises of those who reach a new level.
    void credit();
    /// Tells the player of the raises and the new trainings that crediting has brought.
    void announcePromotions() const { promotions.announce(); }

private:
    void CalculateFeatureProgress(const Game& game, double factor);
    void addCopyProtection(const Game& game, double factor, MersenneTwister& random);
    void CalculateStaffProgress(const Game& game, double factor);

    RulesServices& services;
    Promotions promotions;
};

} // namespace bwk
