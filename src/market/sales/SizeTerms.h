#pragma once

namespace bwk {

class Game;

/// How the market treats games of one size.
struct SizeTerms {
    double unitPrice;
    double marketFactor;
    int targetFans;
    int weeksInCharts;
    /// How quickly the game's sales come in; bigger games sell for longer.
    double pace;

    static const SizeTerms& of(const Game& game);
};

} // namespace bwk
