// What follows from games made under the "gimbrel" and "quellon" licences, and other news from show business.

#include "catalogue/research/ResearchItem.h"
#include "config/GameConfig.h"
#include "engine/system/UnreplayedRandom.h"
#include "events/themes/Theme.h"
#include "foundation/Logger.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/licences/VelmoraLicensesController.h"
#include "simulation/ports/IGameUI.h"

namespace bwk::EventThemes {
namespace {

// Tells several separate stories, most of them as a trigger that tests the company, a builder that
// writes the notification and a handler that applies the answer, joined in the table at the end.
// Progress is kept in context.flags, and the builders of triggered stories update it themselves,
// so a story cannot start twice while its answer is pending. The patent story is a chain of
// letter, news and recurring settlement, which relies on quellonEnginePart1, nemesisThis and
// quellonEnginePart2 being set in that order. The interview about the cast claims the first of
// these flags too.
constexpr Logger logger{"bwk::DecisionNotifications"};

constexpr char GIMBREL[] = "gimbrel";
constexpr char QUELLON[] = "quellon";
constexpr double WEEKS_UNTIL_FOLLOW_UP = 8;
constexpr double GIMBREL_PRIME_TIME_WEEKS = 96;
constexpr double PATENT_FEE = 100'000;
// Runs from the answer to the news story, and afterwards from each settlement letter, as both
// write the current week to nemesisThis.
constexpr double WEEKS_BETWEEN_SETTLEMENTS = 240;

// The publisher's licence offers, whose controller adds the header, the text and the offer's id.

NotificationPtr introduceLicence(EventContext&) {
    return compose({.options = {uiText("btn_accept_offer"), uiText("btn_decline")},
                    .source = EventIds::VELMORA_LICENSE_INTRO,
                    .icon = Icon::PlatformRelease});
}

void answerLicence(EventContext& context, const Answer& answer) {
    logger.InfoDefault(
        format("License Decision: {0}, notification: {1}", answer.decision, answer.notification->ToString()));
    if (answer.accepted())
        return;
    // Taken by reference, because the count has to land in the stored offer and not in a copy.
    auto& offer = VelmoraLicensesController::FindSaveData(context.company, answer.notification->id);
    // The increment is part of the log argument, so removing this line as mere logging would also
    // stop the counting.
    logger.InfoDefault(format("Declined count: {0}", ++offer.declinedCount));
}

// A game that came out while the "gimbrel" show was at its height rides on its success.

bool isWellReceived(const GamePtr& game) {
    return game->score > 6;
}

// Holds once a licensed game came out before the end of prime time and has been on sale for more
// than 8 weeks. If the licence's release date falls in week 100, prime time ends in week 196, and
// a game from week 190 makes this true after week 198.
bool caughtPrimeTime(EventContext& context) {
    const MovieLicenceData* licence = context.services.licences.find(GIMBREL);
    if (context.flags.gimbrelPrimeTimeOver || !licence)
        return false;
    const double end = context.services.general.getWeekFromDateString(licence->releaseDate) + GIMBREL_PRIME_TIME_WEEKS;
    return std::ranges::any_of(context.gamesOfLicence(GIMBREL), [&](const GamePtr& game) {
        return game->releaseWeek < end && context.wasReleasedMoreThan(*game, WEEKS_UNTIL_FOLLOW_UP);
    });
}

NotificationPtr reportPrimeTime(EventContext& context) {
    context.flags.gimbrelPrimeTimeOver = true;
    // The trigger has already found a licensed game, so at(0) exists; on an empty list it would
    // throw. The story names and judges this first game, while ridePrimeTime considers them all.
    const GamePtr game = context.gamesOfLicence(GIMBREL).at(0);
    const InterviewSource source = context.randomPressSource();
    const std::string text =
        storyText("challenge_gimbrel_random_p0") +
        storyText(isWellReceived(game) ? "challenge_gimbrel_random_p1_a" : "challenge_gimbrel_random_p1_b") + "\n\n" +
        journalistName(source) + ", " + outletName(source);
    return compose({.header = storyText("challenge_gimbrel_random_p0_header"),
                    .text = context.withNames(text, game->title),
                    .options = {uiText("btn_ok")},
                    .source = EventIds::GIMBREL_FOLLOWUP,
                    .icon = Icon::IndustryNews,
                    .urgency = Urgency::Mandatory,
                    .preview = "Industry News"});
}

// One licensed game with a score above 6 is enough for the larger share. It is taken from the
// sales so far of the company's last game, so 1,000,000 becomes 1,300,000, or 1,100,000 without
// such a game. With no last game nothing happens.
void ridePrimeTime(EventContext& context, const Answer&) {
    const double share = std::ranges::any_of(context.gamesOfLicence(GIMBREL), isWellReceived) ? 0.3 : 0.1;
    if (Game* latest = context.lastGame())
        latest->totalSalesCash += latest->totalSalesCash * share;
}

// The "quellon" licence rewards one of two engine parts, and each has its own story. Whichever starts first shuts
// out the other.

bool hasEnginePart(EventContext& context, std::string_view id) {
    return std::ranges::count(context.company.engineParts, id, &ResearchItem::id) > 0;
}

// The bar comes from the configuration, and a score equal to it counts, unlike in isWellReceived,
// where the score must exceed 6.
bool isHit(EventContext& context, const Game& game) {
    return game.score >= context.services.gameConfig.rateAppScoreThreshold;
}

enum class Needs { AnyGame, Hit };

// Both conditions must hold for the same game. A hit from last week and an old flop do not add up
// to Needs::Hit.
bool hasQuellonGameSunkIn(EventContext& context, Needs needs) {
    return context.services.licences.find(QUELLON) &&
           std::ranges::any_of(context.gamesOfLicence(QUELLON), [&](const GamePtr& game) {
               return context.wasReleasedMoreThan(*game, WEEKS_UNTIL_FOLLOW_UP) &&
                      (needs == Needs::AnyGame || isHit(context, *game));
           });
}

// Takes the first hit in list order without looking at its age, so it can name a newer game than
// the one that satisfied hasQuellonGameSunkIn. The result is empty when there is no hit.
std::string firstQuellonHitTitle(EventContext& context) {
    for (const auto& game : context.gamesOfLicence(QUELLON))
        if (isHit(context, *game))
            return game->title;
    return {};
}

// The adversary system: patent it, lose fans over it, and collect a settlement every five years. `nemesisThis` is 1
// once the patent is paid for, and from the news story on the week of the last development.

bool couldPatentAdversaries(EventContext& context) {
    return !context.flags.quellonEnginePart1 && hasEnginePart(context, "adversarySystem") &&
           hasQuellonGameSunkIn(context, Needs::AnyGame);
}

NotificationPtr suggestPatent(EventContext& context) {
    // Set when the letter is written, so it is not sent again, even after a refusal.
    context.flags.quellonEnginePart1 = true;
    return compose({.header = storyText("challenge_quellon_interview_p0_header"),
                    .text = storyText("challenge_quellon_interview_p0_text"),
                    .options = {uiText("btn_pay_formated", shortAmount(PATENT_FEE)), uiText("btn_decline")},
                    .source = EventIds::QUELLON_ADVERSARY_LETTER,
                    .icon = Icon::MoneyRelated,
                    .urgency = Urgency::Mandatory,
                    .preview = "Attorney Letter"});
}

void answerPatent(EventContext& context, const Answer& answer) {
    if (!answer.accepted())
        return;
    context.company.adjustCash(-PATENT_FEE, storyText("challenge_quellon_interview_p0_option0_dash"));
    // Moves the mark from 0 to 1, which isPatentNewsworthy waits for. A refusal never gets here,
    // so neither the news nor a settlement follows.
    ++context.flags.nemesisThis;
}

// The letter must have gone out, the fee must be paid and the news must still be untold. Unlike
// the letter, the news needs a hit, since its text names one.
bool isPatentNewsworthy(EventContext& context) {
    const auto& flags = context.flags;
    return flags.quellonEnginePart1 && !flags.quellonEnginePart2 && flags.nemesisThis > 0 &&
           hasEnginePart(context, "adversarySystem") && hasQuellonGameSunkIn(context, Needs::Hit);
}

NotificationPtr reportPatent(EventContext& context) {
    context.flags.quellonEnginePart2 = true;
    return compose({.header = storyText("challenge_quellon_interview_option0_p0_header"),
                    .text = context.withNames(storyText("challenge_quellon_interview_option0_p0_text"),
                                              firstQuellonHitTitle(context)),
                    .options = {uiText("btn_ok")},
                    .source = EventIds::QUELLON_ADVERSARY_NEWS,
                    .icon = Icon::Challenges,
                    .urgency = Urgency::Mandatory,
                    .preview = "Industry News"});
}

void sufferPatentBacklash(EventContext& context, const Answer&) {
    // The integer division drops the remainder: 12,345 fans lose 1,234, and fewer than 10 lose
    // none.
    const std::int64_t fansLost = context.company.fans() / 10;
    context.company.adjustFans(-static_cast<double>(fansLost));
    // From here on nemesisThis holds a week instead of a mark, and the wait for the first
    // settlement is measured from it.
    context.flags.nemesisThis = context.company.currentWeek;
}

bool isSettlementDue(EventContext& context) {
    const auto& flags = context.flags;
    // The test for more than 2 keeps the mark 1 from being read as a week. Without it, a company
    // past week 241 would be due a settlement while the news story is still unanswered.
    return flags.quellonEnginePart1 && flags.quellonEnginePart2 && flags.nemesisThis > 2 &&
           context.company.currentWeek - flags.nemesisThis > WEEKS_BETWEEN_SETTLEMENTS &&
           hasEnginePart(context, "adversarySystem");
}

NotificationPtr reportSettlement(EventContext& context) {
    auto& flags = context.flags;
    const std::int64_t fewestLost = context.company.fans() / 100;
    // Multiplying first keeps precision: for 150 fans this gives 7, where dividing first would
    // give 5. With 50,000 fans the loss lies between 500 and 2,500.
    const std::int64_t mostLost = context.company.fans() * 5 / 100;
    // Restarted when the letter is written, so the next one is another 240 weeks away whether or
    // not this one is accepted.
    flags.nemesisThis = context.company.currentWeek;
    // Both amounts are drawn once and stored, because collectSettlement runs later and has to
    // apply the figures that the letter quotes.
    flags.nemesisIncome = UnreplayedRandom::range(15'000, 1'200'000);
    flags.nemesisFansLost =
        std::ceil(UnreplayedRandom::range(static_cast<float>(fewestLost), static_cast<float>(mostLost)));

    std::string text = storyText("challenge_quellon_interview_reward_a_text", shortAmount(flags.nemesisIncome));
    // The same limit as in collectSettlement, and the two must stay alike: a loss of 0 or 1 is
    // neither mentioned nor applied.
    if (flags.nemesisFansLost > 1)
        text += " " + fanNews(-flags.nemesisFansLost);
    const auto letter = compose({.header = storyText("challenge_quellon_interview_reward_a_header"),
                                 .text = text,
                                 .options = {uiText("btn_agree_receive_formated", shortAmount(flags.nemesisIncome))},
                                 .source = EventIds::QUELLON_NEMESIS,
                                 .icon = Icon::MoneyRelated,
                                 .urgency = Urgency::Mandatory,
                                 .preview = "Attorney Letter"});
    letter->isStoryAlert = true;
    return letter;
}

void collectSettlement(EventContext& context, const Answer& answer) {
    if (!answer.accepted())
        return;
    context.company.adjustCash(context.flags.nemesisIncome, storyText("challenge_quellon_interview_reward_a_dash"));
    if (context.flags.nemesisFansLost > 1)
        context.company.adjustFans(-context.flags.nemesisFansLost);
}

// Inclusive characters: an interview in which only the heartfelt answer wins fans.

bool isCastNewsworthy(EventContext& context) {
    return !context.flags.quellonEnginePart1 && hasEnginePart(context, "inclusiveCharacters") &&
           hasQuellonGameSunkIn(context, Needs::Hit);
}

NotificationPtr askAboutCast(EventContext& context) {
    // Also tested by couldPatentAdversaries, so after this interview the attorney's letter can no
    // longer come.
    context.flags.quellonEnginePart1 = true;
    const InterviewSource source = context.randomPressSource();
    std::string text =
        context.withNames(storyText("challenge_quellon_interview2_p0_text"), firstQuellonHitTitle(context));
    text = TextTags::SetPublicationNameTag(text, outletName(source));
    text = TextTags::SetJournalistTag(text, journalistName(source));
    return compose({.header = storyText("challenge_quellon_interview2_p0_header"),
                    .text = text,
                    .options = {storyText("challenge_quellon_interview2_p0_option0"),
                                storyText("challenge_quellon_interview2_p0_option1"),
                                storyText("challenge_quellon_interview2_p0_option2")},
                    .source = EventIds::QUELLON_INCLUSIVE,
                    .icon = Icon::LocalNewsAndMedia,
                    .urgency = Urgency::Mandatory,
                    .preview = "Game Interview"});
}

NotificationPtr castArticle(EventContext& context, const std::string& title, int choice) {
    // The sign decides between gain and loss, the size is the divisor. With 50,000 fans the three
    // choices give +5,000, -2,500 and -5,000. The clamp below keeps other choices from reading
    // outside the array.
    constexpr int ONE_FAN_IN[] = {10, -20, -10};
    const std::int64_t wholeFans = context.company.fans() / ONE_FAN_IN[std::clamp(choice, 0, 2)];
    const auto fanChange = static_cast<double>(wholeFans);
    std::string text = storyText("challenge_quellon_interview2_core_p0_a_text") + "{n}" +
                       storyText(choice == 0 ? "challenge_quellon_interview2_core_p1_a_text"
                                             : "challenge_quellon_interview2_core_p1_b_text");
    // A change of a single fan is left out of the text, yet adjustFans below still receives it.
    if (std::abs(fanChange) > 1)
        text += "{n}" + fanNews(fanChange);

    const auto article =
        compose({.header = context.withNames(storyText("challenge_quellon_interview2_core_p0_a_header"), title),
                 .text = context.withNames(text, title),
                 .options = {uiText("btn_ok")},
                 .source = "QuellonFollowupInclusiveFollowup",
                 .icon = Icon::LocalNewsAndMedia,
                 .urgency = Urgency::Mandatory,
                 .preview = "Game Interview",
                 .delayWeeks = 3});
    // The amount is worked out from the fans at the time of the answer, but it is attached to an
    // article with a delay of 3 weeks.
    article->adjustFans(fanChange);
    return article;
}

// Whatever the choice, the same dialog is shown at once, and the difference appears only in the
// later article. The title is looked up again, since askAboutCast stores none, and without a hit
// neither is produced.
void answerAboutCast(EventContext& context, const Answer& answer) {
    const std::string title = firstQuellonHitTitle(context);
    if (title.empty())
        return;
    context.services.gameManager.ScheduleCompanyNotification(castArticle(context, title, answer.decision));
    context.services.ui.showDialog(compose({.header = storyText("challenge_quellon_interview2_option0_p0_header"),
                                            .text = storyText("challenge_quellon_interview2_option0_p0_text"),
                                            .options = {uiText("btn_ok")},
                                            .icon = Icon::LocalNewsAndMedia}),
                                   {});
}

// Shows move to the internet.

bool isStreamingAgeHere(EventContext& context) {
    return !context.flags.screenNews &&
           context.company.currentWeek > context.services.general.getWeekFromDateString(Date{17, 1, 1});
}

NotificationPtr reportStreamingAge(EventContext& context) {
    context.flags.screenNews = true;
    return compose({.header = BWKExtensions::LocalizeTerm("lic_y17_ntf_header", "movie_license"),
                    .text = BWKExtensions::LocalizeTerm("lic_y17_ntf", "movie_license"),
                    .options = {uiText("btn_ok")},
                    .source = EventIds::SCREEN_NEWS,
                    .icon = Icon::EntertainmentNews,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Entertainment News"});
}

// The licence offer has no trigger, as its controller brings it up, and the streaming news has no
// handler, as its single button changes nothing.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::VELMORA_LICENSE_INTRO, .build = introduceLicence, .answer = answerLicence},
    {.id = EventIds::GIMBREL_FOLLOWUP, .trigger = caughtPrimeTime, .build = reportPrimeTime, .answer = ridePrimeTime},
    {.id = EventIds::QUELLON_ADVERSARY_LETTER,
     .trigger = couldPatentAdversaries,
     .build = suggestPatent,
     .answer = answerPatent},
    {.id = EventIds::QUELLON_ADVERSARY_NEWS,
     .trigger = isPatentNewsworthy,
     .build = reportPatent,
     .answer = sufferPatentBacklash},
    {.id = EventIds::QUELLON_NEMESIS,
     .trigger = isSettlementDue,
     .build = reportSettlement,
     .answer = collectSettlement},
    {.id = EventIds::QUELLON_INCLUSIVE, .trigger = isCastNewsworthy, .build = askAboutCast, .answer = answerAboutCast},
    {.id = EventIds::SCREEN_NEWS, .trigger = isStreamingAgeHere, .build = reportStreamingAge},
};

} // namespace

EventTable licensedShowEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
