/*
 * Has the company's current game rated, then queues what the player will read about it. The
 * verdicts and the score must be in place first, because the licence reward averages the verdicts
 * and the licence news is chosen by the score. Every message is then timed from the release week,
 * while telemetry is sent at once. Which news appears depends on whether the game is the studio's
 * first, has a licensed topic or repeats an earlier combination.
 */
#include "market/reviews/Reviews.h"

#include "catalogue/topics/TopicType.h"
#include "config/GameConfig.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "market/Story.h"
#include "market/licences/MovieLicenceData.h"
#include "market/licences/MovieLicenseService.h"
#include "market/news/Media.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {

using namespace BWKExtensions;

namespace {

// When each message comes, in weeks from the start of the release week.
constexpr double NOTICE_DELAY = 0.3;
// SUSPENSE is added to this one, so the tutorial comes at 0.93, after the reviews at 0.63 and the
// news at 0.7.
constexpr double SALES_TUTORIAL_DELAY = 0.6;
constexpr double NEWS_DELAY = 0.7;
constexpr double REPETITION_STORY_DELAY = 1;
/// The wait between the notice and the reviews themselves.
constexpr double SUSPENSE = 0.33f;

void coverFirstGame(RulesServices& services, Company& company, double delay) {
    post(company, {.header = localize("News"),
                   .text = Media::createFirstGameStory(company),
                   .icon = NotificationIconType::IndustryNews,
                   .category = NotificationCategory::CompanyMilestones,
                   .delay = delay,
                   .alert = true,
                   .preview = "First Game Release"});
    // Sent during the review itself; only the story above waits for the delay.
    services.telemetry.OnFtueGameFinished();
}

/// The owners of a show go by what the reviewers write.
void promiseLicenceReward(const RulesServices& services, const Company& company, Game& game) {
    const MovieLicenceData* licence = services.movieLicenseService.HasTopicId(game.LicenseId);
    // The null check must come first, as the cooldown is asked of the licence. The threshold is
    // held against the average of the reviewers' scores, not the game's own score, and a failed
    // condition resets the flag to false.
    game.awardedMovieLicenceRewardForThisRelease =
        licence && !licence->GetMovieLicenceIsOnCooldownWithDate(company) &&
        average(game.reviews, &ReviewType::score) >= services.gameConfig.rateAppScoreThreshold;
}

void coverLicensedGame(RulesServices& services, Company& company, const MovieLicenceData& licence, double delay) {
    const double score = company.currentGame->score;
    services.movieLicenseService.RequestIndustryReviewTutorial();
    services.telemetry.OnMovieLicenseEvent({.licenseId = licence.id,
                                            .score = static_cast<float>(score),
                                            .gameLength = toString(services.gameManager.GameLength()),
                                            .date = company.getCurrentDate().ToString(),
                                            .numberOfIssues = licence.NumberOfIssues,
                                            .rewards = {},
                                            .balance = company.cash(),
                                            .fans = static_cast<double>(company.fans())});

    // Both limits are strict, so a game with exactly 4 or 6 makes no news. The telemetry above is
    // sent for middling scores too.
    const bool isNewsworthy = score > 6 || score < 4;
    if (const std::string review = licence.GetReviewForScore(score); isNewsworthy && !review.empty())
        post(company, {.header = localize("News"),
                       .text = TextTags::SetProperCompanyTitleTags(review, company.name),
                       .icon = NotificationIconType::IndustryNews,
                       .category = NotificationCategory::IndustryNews,
                       .delay = delay});
}

} // namespace

void Reviews::reviewGame(Company& company) {
    Game& game = *company.currentGame;
    // Comes before everything else here: rateGame also sets the game's score, which the licensed
    // news reads below.
    game.reviews = rateGame(company);
    promiseLicenceReward(services, company, game);

    // With two weeks to go, the notice comes after 2.3 weeks, the reviews after 2.63 and the news
    // after 2.7.
    const double untilRelease = game.releaseWeek - company.currentWeek;
    post(company,
         {.header = localize("Game review"),
          .text = format(localize("The first reviews for our newly released game, {0}, came in!"), printedTitle(game)),
          .icon = NotificationIconType::GameReview,
          .delay = untilRelease + NOTICE_DELAY,
          .mandatory = true,
          .image = game.topic->icon.empty() ? game.topic->id : game.topic->icon});
    post(company, {.header = Notification::tagReviews, .delay = untilRelease + NOTICE_DELAY + SUSPENSE});
    services.tutorial.firstSales(untilRelease + SALES_TUTORIAL_DELAY + SUSPENSE);

    // The game joins the log only after its review, so an empty log means that this is the first
    // one.
    if (company.gameLog.empty())
        coverFirstGame(services, company, untilRelease + NEWS_DELAY);
    if (const MovieLicenceData* licence = services.movieLicenseService.HasTopicId(game.topic->id))
        coverLicensedGame(services, company, *licence, untilRelease + NEWS_DELAY);
    // The pointer is null without the flag, and then nothing is queued. This story gets its delay
    // set by hand because it bypasses post.
    if (const auto story = game.flags.sameGenreTopic ? Media::createSameGenreTopicStory(company, game) : nullptr) {
        story->weeksUntilFired = untilRelease + REPETITION_STORY_DELAY;
        company.notifications.push_back(story);
    }
}

} // namespace bwk
