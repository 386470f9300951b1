/*
 * Decides which press event, if any, touches a game's sales this week, posts its story and returns
 * its factor. getSalesAnomaly tries sales records first, then the verdict on an interview, then
 * praise for a top score, and stops at the first that answers. Flags on the game keep a story from
 * coming twice, and the length of its sales log sets the earliest week for each step after the
 * records. The audience story is separate: it gives no factor and does not end the search.
 */
#include "market/sales/SalesEvents.h"

#include "catalogue/platforms/Platforms.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "market/Story.h"
#include "market/news/Media.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr Logger logger{"bwk::SalesEvents"};

/// What the press says of an interview in hindsight, and what that does to sales.
struct Hindsight {
    // Completes a sentence that begins with the founder's name; empty where no story is posted.
    const char* verdict;
    double factor;
};

// Both bounds are exclusive, so a score of exactly 8 falls in the middle group and one of exactly
// 6 in the lowest. A bold claim yields 0.5 at 8.5, -0.2 at 8 and -0.5 at 6, while a modest one
// yields 0.2, 0.4 and 0.
Hindsight judgeClaim(bool wasBold, double score) {
    if (score > 8)
        return wasBold ? Hindsight{"was spot on as the game has received very positive reviews.", 0.5}
                       : Hindsight{"was just humble as the game received critical acclaim.", 0.2};
    if (score > 6)
        return wasBold ? Hindsight{"should've been more careful as the final product doesn't match the hyped "
                                   "expectations.",
                                   -0.2}
                       : Hindsight{"was right to stay realistic as the game is good but nothing too our of the "
                                   "ordinary.",
                                   0.4};
    return wasBold ? Hindsight{"needs a lesson in how to be humble as the game received mediocre reviews.", -0.5}
                   : Hindsight{"", 0};
}

std::string recallClaim(const Company& company, const Game& game, bool wasBold) {
    const char* claim = wasBold ? "made very bold remarks about their then-in-development game {0} predicting that it "
                                  "will be über successful."
                                : "was holding back when discussing their expections for {0}.";
    return format(localize("In an exclusive interview a while ago, {0} from {1}"), printedFounder(company),
                  printedName(company)) +
           " " + format(localize(claim), printedTitle(game));
}

std::string praiseFirstHit(const std::string& studio, const std::string& title) {
    return format(localize("According to our market research the recently published game '{0}' is a surprise hit with "
                           "players."),
                  title) +
           "\n\n " +
           format(localize("The developer {0} is fairly new to the gaming industry but we cannot wait for what they "
                           "will develop next!"),
                  studio);
}

std::string praiseSecondHit(const std::string& studio, const ReviewType& best) {
    return format(localize("The latest game by {0} has received very positive reviews overall!\n{1} gave it a '{2}' "
                           "saying '{3}'."),
                  studio, best.reviewerName, best.score, best.message) +
           "\n" +
           format(localize("If {0} continues to innovate like this they might become a new fan favorite!"), studio);
}

std::string praiseThirdHit(const std::string& studio, const std::string& title) {
    return format(localize("{0}, the newest game by {1} has caused a storm of good reviews and excited customers."),
                  title, studio) +
           "\n\n" +
           format(localize("Industry professionals say that {0} is one of these rare games that will set a new quality "
                           "standard for future games.{n}"),
                  title) +
           format(localize("It seems that {0} really has made gaming history with {1}!\nWell done!"), studio, title);
}

} // namespace

std::optional<double> SalesEvents::getSalesAnomaly(Company& company, Game& game) {
    if (const auto record = getSaleRecord(company, game)) {
        // Counted after getSaleRecord has used the old value to weaken its factor, so a first
        // record keeps its full effect. Interviews and top scores are not counted.
        ++game.flags.salesAnomaly;
        return record;
    }
    const std::size_t weeksOnSale = game.salesCashLog.size();
    // If a record takes the week, the interview stays open and can get its turn in a later one.
    if (auto& interview = game.flags.interviewHyped; interview && !interview->done && weeksOnSale >= 2) {
        // Set before the verdict, and even when nothing is posted. A factor of 0 is still an
        // answer and ends the search for this week.
        interview->done = true;
        return getHypedGameEvent(company, game);
    }
    if (weeksOnSale > 2)
        reportAudienceMismatch(company, game);
    if (weeksOnSale > 3 && game.flags.topScore)
        return getTopScoreSalesEvent(company, game);
    return std::nullopt;
}

void SalesEvents::reportAudienceMismatch(Company& company, Game& game) const {
    constexpr double POOR_FIT = 0.8;
    // The flag is set only when the story runs, so a game that fits is tested again on later
    // calls. A weighting of exactly 0.8 counts as a fit.
    if (!company.canSetTargetAudience() || game.flags.audienceMismatchShown ||
        services.platforms.getAudienceWeighting(game.platforms, game.targetAudience) >= POOR_FIT)
        return;
    game.flags.audienceMismatchShown = true;
    Media::generateAudienceMismatchStory(company, game);
}

double SalesEvents::getHypedGameEvent(Company& company, const Game& game) const {
    // Throws if the game has no interview, so the caller checks first; marking it as done is also
    // left to the caller.
    const InterviewHypedType& interview = game.flags.interviewHyped.value();
    const auto [verdict, factor] = judgeClaim(interview.decision, game.score);
    if (factor == 0)
        return 0;

    const std::string consensus = format(localize("Now, that the game is out on the market the consensus is that {0} "
                                                  "{1}"),
                                         printedFounder(company), localize(verdict));
    // Zero has returned above, so whatever is not positive is negative here.
    const std::string outcome = factor > 0 ? localize("Overall, this had a positive effect on sales.")
                                           : localize("Overall, this had a negative effect on sales.");
    post(company, {.header = interview.source ? General::GetLocalizedInterviewSourceName(interview.source->name)
                                              : localize("News"),
                   .text = recallClaim(company, game, interview.decision) + "{n}" + consensus + "\n\n" + outcome,
                   .alert = true,
                   .preview = "Game Review"});
    return factor;
}

/// A studio's first three hits are news in themselves; after that it takes a rave review.
std::optional<double> SalesEvents::getTopScoreSalesEvent(Company& company, Game& game) const {
    if (game.flags.topScoreAchievementShown)
        return std::nullopt;
    // Marks the game as praised, so that it gets one such story at most, and hands the factor back
    // to be returned.
    const auto publish = [&](const std::string& text, double factor) {
        game.flags.topScoreAchievementShown = true;
        post(company, {.header = localize("News", "heading"),
                       .text = text,
                       .category = NotificationCategory::CompanyMilestones,
                       .alert = true,
                       .preview = "Game Review"});
        return factor;
    };

    const std::string studio = printedName(company);
    // The company's count is only read here. Counts other than 1 to 3, including 0, take the
    // default branch.
    switch (company.topScoreAchievements) {
        case 1: return publish(praiseFirstHit(studio, printedTitle(game)), 0.2);
        case 2:
            if (game.reviews.empty()) {
                logger.ErrorBalancing("No Review found!");
                return -1;
            }
            // Among equal scores the earliest review is quoted. The list must not be empty,
            // because the result is dereferenced.
            return publish(praiseSecondHit(studio, *std::ranges::max_element(game.reviews, {}, &ReviewType::score)),
                           0.3);
        case 3: return publish(praiseThirdHit(studio, printedTitle(game)), 0.5);
        default:
            // If no text comes back, the flag stays unset and the game can try again in a later
            // week. A draw of 0.5 gives a factor of 0.2.
            const auto review = game.score >= 9 ? generateReviewMessage(company, game) : std::nullopt;
            return review ? std::optional(publish(*review, 0.4 * company.getRandom())) : std::nullopt;
    }
}

} // namespace bwk
