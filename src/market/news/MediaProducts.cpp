/*
 * Writes the press reactions to what the company sells: first games, sequels, expansion packs,
 * ill-suited platforms, retired MMOs and consoles. The helpers turn scores and factors into
 * phrases by fixed limits, and the public methods fit those into localized sentences. The
 * first-game and same-genre stories are only returned, for the caller to deliver; the others are
 * posted here. Sequels and expansion packs share one path, coverFollowUp, and differ in the
 * wording handed to it. Templates are translated before their placeholders are filled, because the
 * unfilled text is the lookup key.
 */
#include "catalogue/genres/GameGenreType.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/topics/TopicType.h"
#include "engine/system/Unicode.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "foundation/BWKExtensions.h"
#include "foundation/helpers/Translatable.h"
#include "market/Story.h"
#include "market/news/Media.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr double CONSOLE_STORY_DELAY = 0.4;

const char* firstGameReception(double score) {
    // Each phrase continues the sentence begun by createFirstGameStory, which also fills {0}. The
    // limits belong to the lower band: 3 is still low, 5.6 still moderate.
    if (score <= 3)
        return "got generally low scores from reviewers but with a bit of experience we are sure that we will see "
               "better games from {0} in the future.";
    if (score <= 5.6)
        return "had a moderate response from reviewers. We are curious what {0} will deliver in the future.";
    return "received favorable reviews. \nWith such a good start {0} are sure to gain fans quickly.";
}

const char* sequelReception(double score) {
    // The limits are exclusive here: a 9 is "great", a 7 "moderate", a 5 "below average" and a 3
    // "pretty bad". The caller translates the phrase.
    if (score > 9)
        return translatable("outstanding");
    if (score > 7)
        return translatable("great");
    if (score > 5)
        return translatable("moderate");
    return score > 3 ? "below average" : "pretty bad";
}

/// The wording in which the stories of sequels and of expansion packs differ.
struct FollowUpWording {
    const char* header;
    // {0} is the company, {1} the earlier game, {2} the new one and {3} the reception.
    const char* lead;
    // {0} is the new game's title. Null when the story has no such praise to give.
    const char* praise;
    // {0} is the number of weeks between the two releases: week 130 after week 110 gives 20.
    const char* tooSoon;
};

void coverFollowUp(Company& company, const Game& game, const FollowUpWording& wording) {
    // game.sequelTo must name a game that the company can find, since its title and its release
    // week are both needed.
    const GamePtr predecessor = company.getGameById(game.sequelTo);
    std::string text = format(localize(wording.lead), printedName(company), printedTitle(*predecessor),
                              printedTitle(game), localize(sequelReception(game.score)));
    // Praise needs wording for it, a score above 6 and a better engine; exactly 6 is not enough.
    if (wording.praise && game.score > 6 && game.flags.hasBetterEngineThanSequel)
        text += " " + format(localize(wording.praise), printedTitle(game));
    if (game.flags.sequelsTooClose)
        text += "{n}" + format(localize(wording.tooSoon), game.releaseWeek - predecessor->releaseWeek);
    post(company, {.header = localize(wording.header),
                   .text = text,
                   .icon = NotificationIconType::LocalNewsAndMedia,
                   .delay = 2 * company.getRandom() + 2,
                   .alert = true,
                   .preview = "Game Review"});
}

std::string explainRetirement(const Company& company, const Game& game) {
    const double months = RoundToDecimals((company.currentWeek - game.releaseWeek) / Date::TIME_WEEKS_MONTH, 1);
    const std::string news =
        localize("We just got word that {0} is retiring its MMO game {1} from the market. The game "
                 "has been on the market for {2} months and racked up over {3} in sales.");
    // Both reasons use the same numbering as the news, because the joined text is formatted in one
    // go.
    const std::string reason =
        game.flags.isProfitable
            ? localize("We are not quite sure why {0} has decided to take {1} off the market as the game likely still "
                       "generated income for the company.")
            : localize("{1} was likely not profitable anymore as the maintenance costs were likely larger than the "
                       "income.");
    return format(news + " " + reason, printedName(company), printedTitle(game), months,
                  ToLongNumberString(game.unitsSold));
}

std::string judgeTechnology(const PlatformType& console) {
    return console.isGoodTech ? localize("The console seems to really push the limits of technology and is the most "
                                         "modern console ever to hit shelves.")
                              : localize("The console does not seem quite on par with the high tech competitors but we "
                                         "will see what players think.");
}

std::string judgeFeatures(const PlatformType& console, const std::string& name) {
    // The translated lead may or may not end in a blank. Trimming it and adding one space gives a
    // single blank either way.
    const std::string lead = format(localize("Looking at the features of {0}, it seems that the "), name);
    const char* verdict =
        console.featureFactor >= 0.8
            ? "list is extensive which is a good sign and could lead to a wide variety of games becoming available."
            : "list is a bit slim. Don't expect too many gadgets and controllers to be available for this console.";
    return std::string(Unicode::trimEnd(lead)) + " " + localize(verdict);
}

std::string judgeBuild(const PlatformType& console, const std::string& name) {
    // The first verdict starts with an s that belongs to the name, so it follows without a space;
    // the others begin with a word of their own. A qF of 0.8 takes the first, 0.5 the second and
    // 0.49 the third.
    const std::string lead = format(localize("First tests indicate that {0}"), name);
    if (console.qF >= 0.8)
        return lead + localize("s build quality is excellent and will likely run for decades without issues.");
    if (console.qF >= 0.5)
        return lead + " " +
               localize(
                   "is of average build quality. Don't expect it to last forever but in general you should not see "
                   "many issues.");
    return lead + " " +
           localize("is a bit fragile. We wouldn't be surprised if you need to make use of the warranty sooner or "
                    "later.");
}

std::string judgeProspects(const PlatformType& console) {
    // Stands for a successFactor below 0.8. The test for 1 has to come first, because a value of
    // 1.2 also passes the one for 0.8.
    const char* verdict =
        "it's hard to say whether the console will do well as there are so many other good products on the market.";
    if (console.successFactor >= 1)
        verdict = "we think that the console will stir up the market and prove to be very successful.";
    else if (console.successFactor >= 0.8)
        verdict = "we think that the console will do reasonably well in the market and it is a welcome addition.";
    return std::string(Unicode::trimEnd(localize("All in all "))) + " " + localize(verdict);
}

std::string ordinal(int number) {
    constexpr const char* WORDS[] = {translatable("first"), translatable("second"), translatable("third")};
    // The lower bound keeps 0 and negative numbers from indexing the array; they come out in
    // digits, as does 4.
    return number >= 1 && number <= std::ssize(WORDS) ? localize(WORDS[number - 1]) : std::to_string(number);
}

} // namespace

std::string Media::createFirstGameStory(const Company& company) {
    // The game just released must still be the company's current one when this is called.
    const Game& game = *company.currentGame;
    const std::string lead =
        localize("{0}, a newcomer in the game industry, has just released their first game '{1}'.\nThe game ");
    // Lead and reception are joined before formatting, so the {0} in the reception also gets the
    // company's name.
    return format(std::string(Unicode::trimEnd(lead)) + " " + localize(firstGameReception(game.score)),
                  printedName(company), printedTitle(game));
}

void Media::createSequelStory(Company& company, const Game& game) {
    coverFollowUp(
        company, game,
        {.header = translatable("Sequel"),
         .lead = "{0} has recently released a sequel to their game {1}. The newest game in the series titled {2} was "
                 "met with {3} responses.",
         .praise =
             "Critics praised that {0} had a newer engine than the original, really driving technical innovation.",
         .tooSoon =
             "A major negative reaction came from fans who felt that with the original coming out just {0} weeks "
             "before, the company is trying to milk the franchise for more money without delivering much new "
             "for players to enjoy."});
}

void Media::createExtensionPackStory(Company& company, const Game& game) {
    // With no praise wording, a better engine goes unmentioned for an expansion pack.
    coverFollowUp(
        company, game,
        {.header = "Expansion Pack",
         .lead = "{0} has recently released an expansion pack to their game {1}. The expansion pack titled {2} was met "
                 "with {3} responses.",
         .praise = nullptr,
         .tooSoon = "A major negative reaction came from fans who felt that with the main game coming out just {0} "
                    "weeks before, the company is trying to milk the franchise for more money without delivering much "
                    "new for players to enjoy."});
}

NotificationPtr Media::createSameGenreTopicStory(const Company& company, const Game& game) {
    // A score of 7 or more yields no story, so the caller has to expect null; 6.9 still gets one.
    if (game.score >= 7)
        return nullptr;
    return Story{.header = localize("Media Report"),
                 .text = format(Localized("news/sameGenreTopic"), printedName(company), game.topic->NameLocalized(),
                                game.genre->NameLocalized(), printedTitle(game)),
                 .icon = NotificationIconType::IndustryNews,
                 .alert = true,
                 .preview = "Game Review"}
        .toNotification();
}

void Media::generateAudienceMismatchStory(Company& company, const Game& game) {
    // These bands are not those of sequelReception: an 8 is "good" and a 6 "moderate", and even
    // the poorest score reads as "moderate".
    const char* reception = game.score > 8   ? translatable("outstanding")
                            : game.score > 6 ? translatable("good")
                                             : translatable("moderate");
    post(company, {.header = localize("Sales Report"),
                   .text = format(localize("It seems that the initial sales for {0} have fallen way below expected "
                                           "numbers. The game received {1} reviews but it seems that the chosen "
                                           "platform isn't very popular with the target audience."),
                                  printedTitle(game), localize(reception)),
                   .alert = true,
                   .preview = "Bad Sales"});
}

/// Players with no other MMO of the company's to move to take it badly.
void Media::createMMOEndStory(const Game& game) {
    Company& company = services.company();
    // Finds the first other game in the log that is an MMO and still on sale. The ended game is
    // excluded by id, in case it still counts as on sale.
    const auto refuge = std::ranges::find_if(company.gameLog, [&](const GamePtr& other) {
        return other->id != game.id && other->flags.mmo && other->isOnSale();
    });
    const bool hasRefuge = refuge != company.gameLog.end();
    // {0} is the company in both sentences. {1} is the refuge in the first and the ended game in
    // the second, which is why the title passed below depends on hasRefuge.
    const char* reaction =
        hasRefuge ? "While fans of {0} weren't happy about the news many of them also play {1} which is still on the "
                    "market."
                  : "Fans of {1} have voiced complaints with one fan saying: 'I love {0} and played {1} a lot but now "
                    "that they took it off the market I don't know what MMO I should play. If only {0} had released a "
                    "new MMO I wouldn't be so upset.'";
    Notification& story = post(
        company, {.header = localize("Industry News"),
                  .text = explainRetirement(company, game) + "{n}" +
                          format(localize(reaction), printedName(company), printedTitle(hasRefuge ? **refuge : game)),
                  .icon = NotificationIconType::IndustryNews,
                  .delay = 0.7,
                  .mandatory = true});
    // A game with fansChanged of 20000 and a draw of 0.5 costs 20000 * 0.1 * 0.5 = 1000 fans. With
    // a refuge nothing is lost and no random number is drawn; a loss rounded down to 0 adds no
    // adjustment.
    if (const int fansLost = hasRefuge ? 0 : FloorToInt(game.fansChanged * 0.1 * company.getRandom()); fansLost != 0)
        story.adjustFans(-fansLost);
}

void Media::createConsoleStartStory(const PlatformType& console) {
    Company& company = services.company();
    const std::string name = TextTags::plainName(console.name);
    // The parts are formatted one by one and then only joined, so each can number its own
    // placeholders from {0}.
    const std::string news =
        format(localize("{0} has released their game console {1} today."), printedName(company), name);
    post(company, {.header = IndustryNewsHeadline(),
                   .text = news + " " + judgeTechnology(console) + " " + judgeFeatures(console, name) + "{n}" +
                           judgeBuild(console, name) + "\n" + judgeProspects(console),
                   .icon = NotificationIconType::IndustryNews,
                   .delay = CONSOLE_STORY_DELAY,
                   .mandatory = true,
                   .image = console.iconUri});
}

void Media::createConsoleEndStory(const PlatformType& console) {
    Company& company = services.company();
    // {1} fills both mentions of the console, and a version of 2 makes it the "second". Unlike the
    // release story, this one is not marked mandatory.
    post(company, {.header = IndustryNewsHeadline(),
                   .text = format(localize("{0} has taken their game console {1} off the market.\n{1} was the {2} "
                                           "console created by the company."),
                                  printedName(company), TextTags::plainName(console.name), ordinal(console.version)),
                   .icon = NotificationIconType::IndustryNews,
                   .delay = CONSOLE_STORY_DELAY,
                   .image = console.iconUri});
}

} // namespace bwk
