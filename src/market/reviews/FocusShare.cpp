/*
 * Measures how a game's development time was split between its focus areas. The appraisal's
 * judgements take these shares, and the thresholds in isStrong, isOdd and isNeglected apply to
 * them.
 */
#include "market/reviews/FocusShare.h"

#include "catalogue/missions/MissionSettings.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/research/ResearchItem.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/records/game/Game.h"

namespace bwk {

std::vector<FocusShare> FocusShare::allOf(const Game& game, RulesServices& services) {
    const double sizeFactor = services.general.GetGameSizeDurationFactor(game.gameSize);
    const double platformFactor = services.general.getMultiPlatformDurationFactor(game);
    // With a size and platform factor of 1, an area given 0.4 of this duration gets a share of
    // 0.4, just enough for LARGE_SHARE.
    const double stageDuration = WorkItems::MISSIONS_PER_STAGE * services.missionSettings.BASE_DURATION;

    // Each area points into the game's feature log, so the shares must not outlive its entries.
    std::vector<FocusShare> shares;
    for (const auto& entry : game.featureLog) {
        if (entry->missionType == WorkItems::MISSION && entry->duration)
            shares.push_back({.area = entry.get(),
                              .share = *entry->duration / sizeFactor / platformFactor / stageDuration,
                              .weighting = services.missions.getGenreWeighting(*entry, game)});
    }
    return shares;
}

} // namespace bwk
