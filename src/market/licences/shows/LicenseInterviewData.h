#pragma once

#include "market/licences/shows/DecisionGain.h"

#include <memory>
#include <string>
#include <vector>

namespace bwk {

class Game;
class Notification;

/// A question that the press asks about a licensed game. Its keys are terms of the category "license_challenge".
struct LicenseInterviewData {
    enum class EAbility { None, DialogView, Currency, FanBase, HypeImpact, SalesBoost };

    struct DecisionType : GainTerms {
        EAbility abilityType = EAbility::DialogView;

        void describe(JsonFields& fields);
    };

    using DecisionGain = OptionGains<DecisionType>;

    /// Opens the interview; the other questions follow from answers.
    bool isInitial = false;
    /// Also the question's id, unique among all licences.
    std::string headerStringKey;
    std::string descriptionStringKey;
    /// The key of the options, separated by "|".
    std::string choiceStrings;
    /// One entry for each option.
    std::vector<DecisionGain> gainsCollection;
    std::string icon;

    std::string LocalizedHeader() const;
    /// The question, with its cost tag filled if there is a game to price it by.
    std::string LocalizedDescription(const Game* game = nullptr) const;
    /// The options, each showing its own price; just "OK" when the question offers none.
    std::vector<std::string> LocalizedButtonStrings(const Game* game) const;
    /// The question as a notification, as yet without its effects.
    std::shared_ptr<Notification> ToNotification(const Game& game, double weeksUntilFired) const;

    void describe(JsonFields& fields);
};

} // namespace bwk
