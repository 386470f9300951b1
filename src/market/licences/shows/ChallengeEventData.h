#pragma once

#include "catalogue/topics/TopicSliderValue.h"
#include "market/licences/shows/DecisionGain.h"
#include "market/licences/shows/TextPredicate.h"

#include <memory>
#include <string>
#include <vector>

namespace bwk {

class Game;
class Notification;

/// When in its stage a challenge is raised. A `SubDialog` only ever follows an answer to another.
enum class EExecutionOrder { SubDialog, InitStage, DuringStage, FinishStage };

/// A question that a show's owners put to the player during development. Its keys are terms of the category
/// "license_challenge".
struct ChallengeEventData {
    int onIssueNumber = 1;
    int executionStage = 1;
    EExecutionOrder executionOrder = EExecutionOrder::DuringStage;
    /// Also the challenge's id, unique among all licences.
    std::string headerStringKey;
    std::string descriptionStringKey;
    std::vector<TextPredicate> conditionalOptions;
    /// The key of the options, separated by "|".
    std::string choiceStrings;
    std::vector<TopicGenreSliderValue> perGenrePreferences;
    /// One entry for each option.
    std::vector<DecisionGain> gainsCollection;
    std::string icon;

    std::string LocalizedHeader() const;
    /// The question, with the passages that the game has earned and the cost tag filled.
    std::string LocalizedDescription(const Game& game) const;
    /// The options, each showing its own price.
    std::vector<std::string> LocalizedButtonStrings(const Game* game) const;
    /// The gains of the earned passages, which apply as the question is shown.
    std::vector<DecisionType> popUpGains(const Game& game) const;
    /// The question as a notification, as yet without its effects.
    std::shared_ptr<Notification> ToNotification(const Game& game, bool delayed) const;

    void describe(JsonFields& fields);
};

} // namespace bwk
