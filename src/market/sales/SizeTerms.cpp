/*
 * Looks up the fixed market terms for a game's size. The rows follow the numeric order of the size
 * enum, so a new size needs its row at the matching place.
 */
#include "market/sales/SizeTerms.h"

#include "market/sales/Sales.h"
#include "simulation/records/game/Game.h"

namespace bwk {

const SizeTerms& SizeTerms::of(const Game& game) {
    static constexpr SizeTerms BY_SIZE[] = {
        {Sales::smallUnitPrice, 1, 1, 10, 1},
        {Sales::mediumUnitPrice, 2, Sales::MediumTargetFans, 15, 0.75},
        {Sales::largeUnitPrice, 2.2, Sales::LargeTargetFans, 20, 0.65},
        {Sales::aaaUnitPrice, 2.5, Sales::AAATargetFans, 25, 0.5},
    };
    return BY_SIZE[static_cast<int>(game.GameSize())];
}

} // namespace bwk
