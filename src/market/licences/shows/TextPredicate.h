#pragma once

#include "market/licences/shows/DecisionGain.h"

#include <string>
#include <vector>

namespace bwk {

class Game;

/// A passage that a challenge or an industry review gains when the player has made a certain choice.
struct TextPredicate {
    /// `FitAudience` and `Quiz` are for reviews only.
    enum class ERequisiteType { None, FitGenre, FitAudience, PreviousAction, PreviousActionRandomText, Quiz };
    enum class EAudience { None, Young, Everyone, Mature };

    ERequisiteType typeOfRequisite = ERequisiteType::None;
    EAudience typeOfAudience = EAudience::None;
    /// The header key of an earlier challenge, and the option chosen in it.
    std::string actionId;
    int decisionIdx = 0;
    /// The key of the passage; some kinds hold variants separated by "|".
    std::string effectiveString;
    std::vector<DecisionGain> gainsCollection;

    /// Whether the game has earned the passage.
    bool appliesTo(const Game& game) const;
    /// The passage for a game that has earned it, with its leading line break if it takes one.
    std::string passage(const Game& game) const;

    void describe(JsonFields& fields);
};

} // namespace bwk
