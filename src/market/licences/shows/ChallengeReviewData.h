#pragma once

#include "config/GameRating.h"
#include "market/licences/shows/TextPredicate.h"

#include <string>
#include <vector>

namespace bwk {

class DecisionActionFactory;
class Game;

/// An answer to a challenge that makes a message fit.
struct ReviewMessageOption {
    std::string requiredOptionTag;
    int requiredOptionIndex = 0;

    void describe(JsonFields& fields);
};

/// One paragraph of an industry review. Its keys are terms of the category "license_challenge".
struct ReviewMessageData {
    ERatingType forRating = ERatingType::Weak;
    std::string stringKey;
    /// Any one of these will do. Without any, the message fits every game.
    std::vector<ReviewMessageOption> reviewMessageOption;
    std::vector<TextPredicate> conditionalOptions;

    /// The extra sentences that the game has earned. Their gains apply at once.
    std::string ProcessPrerequisite(const Game& game, const DecisionActionFactory& actions) const;

    void describe(JsonFields& fields);
};

/// Everything that the press might write about the first game of one licence.
struct ChallengeReviewData {
    std::vector<ReviewMessageData> industryNewsIntros;
    std::vector<ReviewMessageData> industryNewsBodies;
    std::vector<ReviewMessageData> industryNewsConclusions;

    /// The messages that suit the rating and the player's answers, in reading order.
    std::vector<const ReviewMessageData*> pickMessages(ERatingType rating, const Game& game) const;
    /// The conditional sentences of all messages.
    std::vector<const TextPredicate*> allSentences() const;

    void describe(JsonFields& fields);
};

} // namespace bwk
