/*
 * Chooses the paragraphs of an industry review and builds their extra sentences. pickMessages
 * takes at most one message from each of the three lists, going by the rating and by the answers
 * stored in the game's CompletedLicenseChallenges. ProcessPrerequisite works on a single message
 * and has side effects: it runs the gains of the sentences that it returns, so a second call would
 * apply them again.
 */
#include "market/licences/shows/ChallengeReviewData.h"

#include "events/actions/DecisionActionFactory.h"
#include "foundation/json/JsonFields.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {
namespace {

bool isGeneral(const ReviewMessageData* message) {
    return message->reviewMessageOption.empty();
}

/// One general message makes the first candidate the choice. Otherwise the answers decide, if there is a choice at all.
const ReviewMessageData* pickMessage(const std::vector<ReviewMessageData>& messages, ERatingType rating,
                                     const Game& game) {
    std::vector<const ReviewMessageData*> candidates;
    for (const ReviewMessageData& message : messages) {
        if (message.forRating == rating)
            candidates.push_back(&message);
    }
    // An empty list has no general message, so front is reached only when there is a candidate.
    if (std::ranges::any_of(candidates, isGeneral))
        return candidates.front();
    if (candidates.size() < 2)
        return nullptr;

    const auto isMet = [&](const ReviewMessageOption& option) {
        return hasChosen(game.CompletedLicenseChallenges, option.requiredOptionTag, option.requiredOptionIndex);
    };
    // One matching answer is enough, and when several messages fit, the earliest in the data wins.
    const auto fitting = std::ranges::find_if(
        candidates, [&](const auto* message) { return std::ranges::any_of(message->reviewMessageOption, isMet); });
    return fitting == candidates.end() ? nullptr : *fitting;
}

} // namespace

void ReviewMessageOption::describe(JsonFields& fields) {
    fields.required("requiredOptionTag", requiredOptionTag);
    fields("requiredOptionIndex", requiredOptionIndex);
}

std::string ReviewMessageData::ProcessPrerequisite(const Game& game, const DecisionActionFactory& actions) const {
    using Requisite = TextPredicate::ERequisiteType;
    std::string text;
    for (const TextPredicate& sentence : conditionalOptions) {
        const bool applies = sentence.appliesTo(game);
        // A message built around the genre question has nothing to add when that never came up.
        if (!applies && sentence.typeOfRequisite == Requisite::FitGenre)
            return {};
        // A None sentence applies to every game but has an empty passage. Skipping it here also
        // keeps its gains from running.
        if (!applies || sentence.typeOfRequisite == Requisite::None)
            continue;
        text += sentence.passage(game);
        // The actions of every option run, as a review leaves the player nothing to choose.
        for (const auto& [option, gains] : actions.GetActions(sentence.gainsCollection)) {
            for (const OptionAction& gain : gains)
                gain();
        }
    }
    return text;
}

void ReviewMessageData::describe(JsonFields& fields) {
    // Required, so that a message without a rating does not pass for one about a Weak game, which
    // is the default.
    fields.required("forRating", forRating);
    fields("stringKey", stringKey);
    fields("reviewMessageOption", reviewMessageOption);
    fields("conditionalOptions", conditionalOptions);
}

// The result has up to three entries. A list without a fitting message leaves no gap, so a
// position does not tell which list an entry came from. The pointers lead into this object's own
// lists and hold only while those stay unchanged.
std::vector<const ReviewMessageData*> ChallengeReviewData::pickMessages(ERatingType rating, const Game& game) const {
    std::vector<const ReviewMessageData*> picked;
    for (const auto* part : {&industryNewsIntros, &industryNewsBodies, &industryNewsConclusions}) {
        if (const ReviewMessageData* message = pickMessage(*part, rating, game))
            picked.push_back(message);
    }
    return picked;
}

// Ignores ratings and answers, unlike pickMessages. These pointers, too, hold only while the
// messages and their conditions stay in place.
std::vector<const TextPredicate*> ChallengeReviewData::allSentences() const {
    std::vector<const TextPredicate*> sentences;
    for (const auto* part : {&industryNewsIntros, &industryNewsBodies, &industryNewsConclusions}) {
        for (const ReviewMessageData& message : *part) {
            for (const TextPredicate& sentence : message.conditionalOptions)
                sentences.push_back(&sentence);
        }
    }
    return sentences;
}

void ChallengeReviewData::describe(JsonFields& fields) {
    fields("industryNewsIntros", industryNewsIntros);
    fields("industryNewsBodies", industryNewsBodies);
    fields("industryNewsConclusions", industryNewsConclusions);
}

} // namespace bwk
