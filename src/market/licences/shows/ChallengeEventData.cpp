/*
 * Turns a licence challenge into the question that the player sees. ToNotification gathers the
 * translated header, the description with its earned passages and the priced options, then marks
 * the result with the challenge's key and the game's id. The description and the options both take
 * their prices from gainsCollection. popUpGains applies the same test to conditionalOptions as the
 * description does, so text and gains go by the same conditions.
 */
#include "market/licences/shows/ChallengeEventData.h"

#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/json/JsonFields.h"
#include "market/Story.h"
#include "market/licences/LicenceTexts.h"
#include "simulation/records/game/Game.h"

namespace bwk {

using namespace BWKExtensions;

JsonEnumNames jsonEnumNames(EExecutionOrder) {
    static constexpr std::string_view NAMES[] = {"SubDialog", "InitStage", "DuringStage", "FinishStage"};
    return NAMES;
}

std::string ChallengeEventData::LocalizedHeader() const {
    return LicenceTexts::translate(headerStringKey);
}

std::string ChallengeEventData::LocalizedDescription(const Game& game) const {
    std::string text = LicenceTexts::translate(descriptionStringKey);
    // Passages are added before the cost tag is filled, so a passage may hold the tag too.
    for (const TextPredicate& option : conditionalOptions) {
        if (option.appliesTo(game))
            text += option.passage(game);
    }
    return LicenceTexts::withTotalCost(text, map(gainsCollection, &DecisionGain::costFactor), game);
}

std::vector<std::string> ChallengeEventData::LocalizedButtonStrings(const Game* game) const {
    return LicenceTexts::pricedOptions(choiceStrings, map(gainsCollection, &DecisionGain::costFactor), game);
}

std::vector<DecisionType> ChallengeEventData::popUpGains(const Game& game) const {
    std::vector<DecisionType> gains;
    for (const TextPredicate& option : conditionalOptions) {
        if (!option.appliesTo(game))
            continue;
        // The gains of all entries are taken together, since no choice is involved. A condition of
        // type None adds no text to the description, yet its gains are collected here.
        for (const DecisionGain& gain : option.gainsCollection)
            gains.insert(gains.end(), gain.decisions.begin(), gain.decisions.end());
    }
    return gains;
}

NotificationPtr ChallengeEventData::ToNotification(const Game& game, bool delayed) const {
    // The sign tells the two cases apart: 0.55 for a delayed question, -0.55 for any other.
    constexpr double DELAY = 0.55;
    NotificationPtr question = Story{.header = LocalizedHeader(),
                                     .text = LocalizedDescription(game),
                                     .icon = NotificationIconType::Challenges,
                                     .category = NotificationCategory::Challenges,
                                     .delay = delayed ? DELAY : -DELAY,
                                     .mandatory = true}
                                   .toNotification();
    question->options = LocalizedButtonStrings(&game);
    question->GenrePreferences = perGenrePreferences;
    question->imageSprite = icon;
    // The notification has no effects yet; this records which challenge and which game they belong
    // to.
    question->effectSource = EffectSource{EffectSource::Kind::Challenge, headerStringKey, game.id};
    return question;
}

void ChallengeEventData::describe(JsonFields& fields) {
    fields("onIssueNumber", onIssueNumber);
    fields("executionStage", executionStage);
    fields("executionOrder", executionOrder);
    // Required because it doubles as the challenge's id.
    fields.required("headerStringKey", headerStringKey);
    fields("descriptionStringKey", descriptionStringKey);
    fields("conditionalOptions", conditionalOptions);
    fields("choiceStrings", choiceStrings);
    fields("perGenrePreferences", perGenrePreferences);
    fields("gainsCollection", gainsCollection);
    fields("icon", icon);
}

} // namespace bwk
