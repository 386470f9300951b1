#pragma once

#include "catalogue/CatalogueFwd.h"

#include <vector>

namespace bwk {

class Game;
struct RulesServices;

/// How much of its stage's time a focus area was given, beside how much it matters to the game's genres.
struct FocusShare {
    static constexpr double IMPORTANT_WEIGHTING = 0.9;
    static constexpr double UNIMPORTANT_WEIGHTING = 0.8;
    static constexpr double LARGE_SHARE = 0.4;
    static constexpr double SMALL_SHARE = 0.2;

    /// The entry of the game's feature log.
    const ResearchItem* area = nullptr;
    double share = 0;
    double weighting = 0;

    bool isStrong() const { return weighting >= IMPORTANT_WEIGHTING && share >= LARGE_SHARE; }
    bool isOdd() const { return weighting < UNIMPORTANT_WEIGHTING && share >= LARGE_SHARE; }
    bool isNeglected() const { return weighting >= IMPORTANT_WEIGHTING && share <= SMALL_SHARE; }

    /// One for each focus area of the game, in the order in which they were worked on.
    static std::vector<FocusShare> allOf(const Game& game, RulesServices& services);
};

} // namespace bwk
