/*
 * Turns a game's final score into four reviews, each scored near a shared consensus and worded
 * unlike the others in the set. getReviews draws a deviation for each reviewer, then a message
 * from the caller's remarks or from getGenericReviewMessage, which mixes stock lines with jokes
 * about the game's name. Reviews are built in order, because both the check for repeated texts and
 * the rule on three tens look at the earlier ones. GainFanBase stands apart and turns a score into
 * a change of fans.
 */
#include "foundation/BWKExtensions.h"
#include "foundation/localization/LocalizationManager.h"
#include "market/reviews/Reviews.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <stdexcept>

namespace bwk {

using namespace BWKExtensions;

namespace {

using Texts = std::vector<const char*>;

constexpr std::size_t REVIEWER_COUNT = 4;
// The chance, per attempt, that a reviewer looks at the caller's messages before falling back on a
// generic line.
constexpr double REMARK_CHANCE = 0.2;
constexpr double NAME_JIBE_CHANCE = 0.1;

/// By score, from 1. Four reviewers may agree on a score and never repeat each other, so each needs four lines.
const std::vector<Texts> STOCK_LINES = {
    {"N/A not worth a statement.", "One of the worst!", "Makes you cry.", "Don't buy!", "Horrible.",
     "I still have nightmares!", "A disaster!", "Really bad."},
    {"Utterly uninspiring.", "Not fun.", "Boring.", "Disappointing.", "Bin material.", "Bad.", "Abysmal."},
    {"Disappointing.", "Waste of money.", "Waste of time.", "Not much fun.", "Pretty bad."},
    {"Not bad. Not good.", "Meh!", "OK.", "Uninspiring."},
    {"Falls a bit short.", "Fun at stages.", "Has its moments.", "Have seen better."},
    {"Shows potential.", "Could have been better.", "Quirky but good.", "I like it."},
    {"Good game.", "Enjoyable.", "Nice experience.", "Beautiful."},
    {"Very good.", "Very enjoyable.", "Love it!", "Played it for days."},
    {"Great!", "Almost perfect.", "One of the best.", "More please.", "Great game.", "Outstanding game.",
     "Can't wait for the sequel."},
    {"A masterpiece.", "Best of its kind.", "Truly great.", "Everyone loves it!", "Must have!",
     "Outstanding achievement.", "Awesome!", "My new favorite!"},
    {"11 out of 10. Game of the year, any year!", "11 out of 10. Nuff said.",
     "11 out of 10. A exceptional score for an exceptional game.",
     "11 out of 10. Rules don't apply to this outstanding game."},
};

std::string jibeAtName(Company& company) {
    const std::string adjective =
        localize(pickRandom(Texts{"boring", "generic", "blunt", "uninspired", "dull"}, company));
    const int number = pickRandom(std::vector{1, 2, 3, 4, 5, 6}, company);
    const std::vector<std::string> jibes = {
        format(localize("As {0} as the name."), adjective),
        localize("The name says it all."),
        localize("They put as much thought into the game as into the game's name."),
        format(localize("Our review inspired by the game's name: bad review #{0}."), number),
    };
    return pickRandom(jibes, company);
}

/// How far one reviewer strays from the consensus. Middling games divide opinion most.
int drawDeviation(Company& company, int consensus) {
    const bool isDivisive = (consensus == 5 || consensus == 6) && company.getRandom() < 0.05;
    // A positive first sign means agreement; otherwise a second sign picks the direction. A
    // consensus of 5 can thus give 4, 5 or 6, or when divisive 3, 5 or 7.
    if (randomSign(company) > 0)
        return 0;
    return randomSign(company) * (isDivisive ? 2 : 1);
}

/// After three tens the last reviewer usually holds back, unless specialists made the game.
int scoreAfterThreeTens(Company& company, const Game& game, double finalScore) {
    // A final score of 9.5 already makes a consensus of 10, but only 10 or more counts as perfect
    // here. With 9.7 the result is 10 if the flag is set and 9 if not.
    const bool isPerfect = FloorToInt(finalScore) >= 10;
    if (game.flags.psEnabled)
        return isPerfect && company.getRandom() < 0.4 ? 11 : 10;
    return !isPerfect || company.getRandom() < 0.8 ? 9 : 10;
}

} // namespace

std::vector<ReviewType> Reviews::getReviews(const Game& game, double finalScore,
                                            const std::vector<std::string>& positiveMessages,
                                            const std::vector<std::string>& negativeMessages) const {
    Company& company = services.company();
    const auto reviewers = LocalizationManager::GetTermsList("reviewers");
    // 9.4 floors to 9 while 9.5 is lifted to 10; a score below 1 still gives 1.
    const int consensus = finalScore >= 9.5 ? 10 : Clamp(FloorToInt(finalScore), 1, 10);
    std::vector<ReviewType> reviews;

    const auto drawMessage = [&](int score, int deviation) {
        std::string message;
        do {
            // Clearing leads to a generic line. If neither list fits, a text rejected on the last
            // pass stays and is rejected again, until a later draw clears it.
            if (company.getRandom() > REMARK_CHANCE)
                message.clear();
            else if (score >= 6 && deviation >= 0 && !positiveMessages.empty())
                message = pickRandom(positiveMessages, company);
            else if (score < 6 && deviation < 0 && !negativeMessages.empty())
                message = pickRandom(negativeMessages, company);
            if (message.empty())
                message = getGenericReviewMessage(game, score);
        } while (contains(map(reviews, &ReviewType::message), message));
        return message;
    };

    while (reviews.size() < REVIEWER_COUNT) {
        const int deviation = drawDeviation(company, consensus);
        int score = Clamp(consensus + deviation, 1, 10);
        // Earlier scores cannot exceed 10, so an average of 10 means that all three were tens.
        if (score == 10 && reviews.size() == REVIEWER_COUNT - 1 && average(reviews, &ReviewType::score) == 10)
            score = scoreAfterThreeTens(company, game, finalScore);
        reviews.push_back({LocalizeTerm(reviewers.at(reviews.size())), score, drawMessage(score, deviation)});
    }
    return reviews;
}

std::string Reviews::getGenericReviewMessage(const Game& game, int score) const {
    // Scores run to 11, since scoreAfterThreeTens can exceed the usual scale; the score less one
    // is the index into the stock lines.
    if (score < 1 || score > std::ssize(STOCK_LINES))
        throw std::out_of_range("score cannot be " + std::to_string(score));
    Company& company = services.company();
    if (score >= 4 && !game.flags.hasCustomName && company.getRandom() <= NAME_JIBE_CHANCE) {
        if (score <= 6)
            return jibeAtName(company);
        return localize(pickRandom(Texts{"Good, despite the name.", "It's better than the name."}, company));
    }
    return localize(pickRandom(STOCK_LINES[score - 1], company));
}

std::string Reviews::GetFocusedTitlesReviewMessage(const Game& game) const {
    return game.score > 5 ? game.GetPositiveFocusedReview() : game.GetNegativeFocusedReview();
}

void Reviews::GainFanBase(double score) const {
    // A score of 8 gives 4 and a score of 1 gives -1. The gain starts at 2 for a score of 4,
    // whereas just below 4 the loss is close to 0. Writing -1.0 keeps the division from truncating
    // to zero.
    services.company().adjustFans(score >= 4 ? score * 0.5 : (4 - score) * (-1.0 / 3));
}

} // namespace bwk
