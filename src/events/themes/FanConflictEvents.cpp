// Fans who take liberties, by copying a game or by making their own out of it.

#include "events/themes/Theme.h"

namespace bwk::EventThemes {
namespace {

void acknowledge(EventContext& context, const Answer& answer) {
    // A message that was dismissed automatically gets no reply, since no player chose anything.
    if (!answer.isAutoDismiss)
        context.reply(compose({.header = signerOf(answer, context), .text = say("Right away!")}));
}

// Illegal copies.

bool areCopiesAbout(EventContext& context) {
    // The empty piracy1 makes this a one-time event, as reportPirates() fills it. The check of
    // lastGame() matters too, because reportPirates() dereferences the result without looking.
    return !context.flags.pirateMode && context.company.staff.size() >= 2 &&
           context.company.isLaterOrEqualThan(5, 1, 1) && context.flags.piracy1.empty() && context.lastGame();
}

NotificationPtr reportPirates(EventContext& context) {
    const Character& reporter = context.randomEmployee();
    // The title is stored because the news appears weeks later, when another game may be the
    // latest. It also keeps areCopiesAbout() from holding again.
    context.flags.piracy1 = context.lastGame()->title;
    return compose({.header = nameOf(reporter),
                    .text = say("Boss, quite a few people are playing illegal copies of {0}. I have identified some "
                                "of them, because they wrote to us for technical support.\nWe could sue them to "
                                "defend our rights, or just send them a warning. What shall we do?",
                                titleOf(*context.lastGame())),
                    .options = {say("Sue them"), say("Warn them")},
                    .source = EventIds::PIRACY,
                    .icon = Icon::GamersEnquiry,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Piracy Alert"});
}

// Only the opening is a template here, with {0} for the company and {1} for the copied game. The
// outcome must arrive with its amounts already filled in.
NotificationPtr piracyNews(EventContext& context, std::string_view opening, const std::string& outcome) {
    const std::string background =
        say("Piracy is an ever bigger problem for the industry. Some companies spend a fortune on fighting it, while "
            "others take a relaxed view and would rather spend the money on better games.");
    return compose({.header = say("News"),
                    .text = say(opening, context.companyName(), TextTags::plainName(context.flags.piracy1)) + "{n}" +
                            background + "{n}" + outcome,
                    .icon = Icon::IndustryNews,
                    .urgency = Urgency::StoryAlert,
                    .preview = "News Report",
                    .delayWeeks = 2 + context.drawUpTo(3)});
}

void suePirates(EventContext& context) {
    ++context.flags.evil;
    // A draw of 0.5 gives -(1000 + 650), a loss of 1650 fans. The minus sign stands inside
    // floor(), so fractions round towards the greater loss.
    const double fanChange = std::floor(-(1000 + context.drawUpTo(1300)));
    // Rounding before multiplying keeps the claims to whole steps of 10,000: a draw of 0.5 gives 2
    // + 3.5, rounded down to 5, and so 50,000.
    const double claims = std::floor(2 + context.drawUpTo(7)) * 10'000;
    const auto news = piracyNews(
        context,
        "In what some call a drastic move, {0} has taken legal action against people who play illegal copies of its "
        "game {1}. Several of the defendants were driven to court by their mothers.",
        say("We have lost {0} fans but won {1} in legal claims.", longAmount(fanChange), shortAmount(claims)));
    // Cash and fans are attached to the news and not applied to the company here, so that the
    // effect belongs to the message that explains it.
    news->adjustCash(claims, say("legal claims"));
    news->adjustFans(fanChange);
    context.schedule(news);
}

void warnPirates(EventContext& context) {
    ++context.flags.good;
    // A draw of 0.5 gives 100 + 150, a gain of 250 fans.
    const double fanChange = std::floor(100 + context.drawUpTo(300));
    const auto news = piracyNews(context,
                                 "{0} has sent warnings to several people who play illegal copies of its game {1}. "
                                 "The company was not angry, the letters said, just disappointed.",
                                 fanNews(fanChange, longAmount));
    news->adjustFans(fanChange);
    context.schedule(news);
}

void answerPirates(EventContext& context, const Answer& answer) {
    acknowledge(context, answer);
    if (answer.accepted())
        suePirates(context);
    else
        warnPirates(context);
}

// The fan game.

GameList gamesWorthImitating(EventContext& context) {
    // The score must be above 6; a game with exactly 6 does not qualify.
    return BWKExtensions::filter(context.company.gameLog, [](const GamePtr& game) { return game->score > 6; });
}

bool couldInspireFanGame(EventContext& context) {
    // The flag has three states: without a value the fan game has not come up yet, and afterwards
    // it holds whether the fans were stopped. Testing has_value() instead of the value itself
    // keeps the event from returning after a lenient answer.
    return !context.flags.infringment.has_value() && !gamesWorthImitating(context).empty() &&
           context.company.staff.size() > 1;
}

NotificationPtr reportFanGame(EventContext& context) {
    // The value is provisional until answerFanGame() overwrites it. Having one at all is what
    // counts here, as it ends the trigger at once.
    context.flags.infringment = true;
    const Character& reporter = context.randomEmployee();
    // The trigger has made sure that the list is not empty, so the pick can be dereferenced below.
    // The reporter is drawn before the game, and swapping the two would change what both draws
    // give.
    const GamePtr game = BWKExtensions::pickRandom(gamesWorthImitating(context), context.company);
    context.flags.infringmentGameName = game->title;
    return compose({.header = nameOf(reporter),
                    .text = say("Boss, some very dedicated fans of {0} have made a game of their own, using rather a "
                                "lot of ours. They aren't making any money; it is just for other fans.\nOur legal "
                                "advisers strongly suggest that we don't allow it. They underlined 'strongly'. What "
                                "shall we do?",
                                titleOf(*game)),
                    .options = {say("Stop them"), say("Let them be")},
                    .source = EventIds::FAN_GAME,
                    .icon = Icon::GamersEnquiry,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Illegal Fan Game"});
}

// Both letters go out with the same source, which ties them to readFanGameLetter() in the table
// below. In the text {0} is the imitated game and {1} the company; the letter need not use both.
void receiveLetter(EventContext& context, std::string_view header, std::string_view text) {
    context.schedule(
        compose({.header = say(header),
                 .text = say(text, TextTags::plainName(context.flags.infringmentGameName), context.companyName()),
                 .source = EventIds::FAN_GAME_LETTER,
                 .icon = Icon::GamersEnquiry,
                 .urgency = Urgency::StoryAlert,
                 .preview = "Illegal Fan Game",
                 .delayWeeks = 2 + context.drawUpTo(3)}));
}

void answerFanGame(EventContext& context, const Answer& answer) {
    const bool isStopped = answer.accepted();
    // From here on the flag records the decision, and readFanGameLetter() takes the direction of
    // the fan change from it.
    context.flags.infringment = isStopped;
    if (isStopped) {
        acknowledge(context, answer);
        ++context.flags.evil;
        receiveLetter(context, "Project disbanded",
                      "I am, or rather was, the main developer of the {0} fan game. I always dreamed of getting a "
                      "letter from you one day, and it was thoughtful of your lawyers to make it such a long one. As "
                      "they request, we have shut the project down.{n}I poured two years of evenings into it, because "
                      "I loved your company. Rest assured that I will never bother you again, with a fan game or "
                      "with my money.");
    } else {
        ++context.flags.good;
        receiveLetter(context, "Thank you",
                      "I am the main developer of the {0} fan game. I hear that your lawyers advised you to stop us, "
                      "and that you didn't. I can't tell you how grateful we are. We have named a tavern after "
                      "you.{n}{1} is the best company in the world, and I am proud to be one of its fans.");
    }
}

/// Word of the letter gets round, and between 5 and 10 % of the fans come or go.
void readFanGameLetter(EventContext& context, const Answer&) {
    // With 10,000 fans a twentieth is 500, and a draw of 0.5 adds 250, so 750 fans are swayed.
    // They leave if the project was stopped and join if it was not.
    const double twentieth = static_cast<double>(context.company.fans()) * 0.05;
    const double swayed = std::floor(twentieth + context.drawUpTo(twentieth));
    const double fanChange = context.flags.infringment.value_or(false) ? -swayed : swayed;
    context.company.adjustFans(fanChange);
    // With no fans, or so few that the number rounds down to 0, there is nothing to report and the
    // page is left out.
    if (fanChange != 0)
        context.showNext(compose({.header = say("Fans"),
                                  .text = fanNews(fanChange, longAmount),
                                  .buttons = {fanChange > 0 ? ":-)" : ":-("}}));
}

// The letter has neither trigger nor build function, because receiveLetter() composes and
// schedules it. It is listed for the sake of its answer function.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::PIRACY,
     .isRandomEvent = true,
     .trigger = areCopiesAbout,
     .build = reportPirates,
     .answer = answerPirates},
    {.id = EventIds::FAN_GAME,
     .isRandomEvent = true,
     .trigger = couldInspireFanGame,
     .build = reportFanGame,
     .answer = answerFanGame},
    {.id = EventIds::FAN_GAME_LETTER, .answer = readFanGameLetter},
};

} // namespace

// The order within this table is free, since the catalogue arranges events by its own list.
EventTable fanConflictEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
