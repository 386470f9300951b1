// The press asks about the game in development: first whether it may, then one of two questions.

#include "catalogue/missions/Missions.h"
#include "catalogue/topics/TopicType.h"
#include "events/DecisionNotifications.h"
#include "events/themes/Theme.h"
#include "foundation/Logger.h"

#include <span>

namespace bwk::EventThemes {
namespace {

// Stages a press interview as a chain of notifications and answers. isInterviewDue decides when
// the press calls, and enquire stamps the time and the outlet in context.flags, where the later
// pages and articles look the outlet up, so it has to run first. Consent leads through
// pickQuestion to one of two question pages, whose answers change hype or fans and end in a word
// of thanks. A refusal may instead set off a speculative story. What the second question asked is
// kept on the game until its answer is handled.
constexpr Logger logger{"bwk::DecisionNotifications"};

constexpr int FANS_TO_BE_NEWSWORTHY = 10'000;
constexpr double WEEKS_BETWEEN_INTERVIEWS = 80;
/// A focus area of at least this weighting is one that matters for the game.
constexpr double IMPORTANT_AREA = 0.9;

// With no outlet stored this falls back to a default InterviewSource, so callers need no check of
// their own.
InterviewSource interviewer(EventContext& context) {
    return context.flags.interviewSource.value_or(InterviewSource{});
}

/// A page of the interview itself.
NotificationPtr journalistSays(EventContext& context, Message draft) {
    // Header, icon and urgency replace whatever the draft holds, so callers supply only the text,
    // the options and the source.
    draft.header = outletName(interviewer(context));
    draft.icon = Icon::LocalNewsAndMedia;
    draft.urgency = Urgency::Mandatory;
    return compose(std::move(draft));
}

void endInterview(EventContext& context) {
    context.reply(journalistSays(context, {.text = say("Thank you for your time.")}));
}

// Only builds the story. The callers attach hype or fans to the result before it goes to
// context.schedule.
NotificationPtr article(EventContext& context, std::string text, double delayWeeks) {
    return compose({.header = outletName(interviewer(context)),
                    .text = std::move(text),
                    .icon = Icon::LocalNewsAndMedia,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Game Interview",
                    .delayWeeks = delayWeeks});
}

/// Interviews are more than a turn apart, so that no two in a row are worded alike.
std::string_view wordedAfresh(EventContext& context, std::span<const char* const> wordings) {
    // Counts the whole spans of 80 weeks up to now and wraps the count into an index. With eight
    // greetings, week 170 gives turn 2 and the third greeting, and week 650 gives turn 8 and the
    // first one again. An empty list would divide by zero.
    const auto turn = static_cast<std::size_t>(context.now() / context.weeks(WEEKS_BETWEEN_INTERVIEWS));
    return wordings[turn % wordings.size()];
}

// The enquiry.

/// From {0}, who works for {1}, to the company {2}.
constexpr const char* GREETINGS[] = {
    "Hello, this is {0} from {1}. The lights at {2} have been burning late, which can only mean a new game. Would you "
    "give us an interview about it?",
    "{0} from {1} here. The pizza place across from {2} has just hired a second driver, and we know what that means. "
    "Would you tell us about your new game?",
    "Hello, I am {0} from {1}. Everybody asks me what {2} is working on, and I am running out of ways to say that I "
    "don't know. Would you give us an interview about the new game?",
    "This is {0} from {1}. Somebody at {2} has been seen smiling at a whiteboard. If there is a new game behind it, "
    "we would love an interview.",
    "Good morning, {0} from {1}. I was told that {2} has a new game in the works, and then I was told to forget it. "
    "Would you give us an interview before I do?",
    "Hi, {0} here, from {1}. We have announced an interview about the new game from {2}. Now we only need the "
    "interview. Could you help us out?",
    "Hello, it's {0} from {1}. A courier has carried nine crates of coffee into {2}, and nobody has come out since. "
    "That smells of a new game. Would you talk to us about it?",
    "{0} here, from {1}. My editor wants to know all about the new game from {2}, and I have told him that we are old "
    "friends. Would you give us an interview, old friend?",
};

// A company that was never asked has no lastInterviewEvent and passes the interval test at once;
// otherwise more than 80 weeks must have gone by. Exactly 10,000 fans are not enough.
bool isInterviewDue(EventContext& context) {
    const auto& last = context.flags.lastInterviewEvent;
    return context.GetIsValidTimeForInterview() && context.company.fans() > FANS_TO_BE_NEWSWORTHY &&
           (!last || *last < context.now() - context.weeks(WEEKS_BETWEEN_INTERVIEWS));
}

NotificationPtr enquire(EventContext& context) {
    if (!context.company.currentGame)
        return nullptr;
    // The flags are touched only after the check for a game, so an attempt that yields nullptr
    // does not start the 80 weeks again.
    const InterviewSource source = context.randomPressSource();
    // Stamped when the press asks, not when the player answers, so a refusal starts the wait as
    // well.
    context.flags.lastInterviewEvent = context.now();
    context.flags.interviewSource = source;
    return compose({.header = say("Media Enquiry"),
                    .text = say(wordedAfresh(context, GREETINGS), journalistName(source), outletName(source),
                                context.companyName()),
                    .options = {uiText("btn_agree"), uiText("btn_decline")},
                    .source = EventIds::GAME_INTERVIEW,
                    .icon = Icon::LocalNewsAndMedia,
                    .urgency = Urgency::Interview,
                    .preview = "Game Interview"});
}

// The remark points to a string literal, so it outlives the function that returns it. Its {0}
// takes the title of the game.
struct TrackRecord {
    const char* remark;
    double hype;
};

// The first test that holds decides: 7 and up gives 20, above 5 but below 7 gives 10, and a score
// of exactly 5 already falls into the lowest band.
TrackRecord trackRecord(const Game& lastGame) {
    if (lastGame.score >= 7)
        return {"Its last game, {0}, was a universal success, and the next is awaited with bated breath.", 20};
    if (lastGame.score > 5)
        return {"Its last game, {0}, had a lukewarm reception, so perhaps it is wise to promise nothing.", 10};
    return {"We can only hope that it is quietly working on something better than {0}.", 5};
}

/// With nothing to report, the press reports that; and nothing intrigues like a studio that never talks.
void speculate(EventContext& context, const Game& upcoming) {
    // No studio wins so many fans without a release, except through the debug menu.
    if (!context.lastGame())
        logger.WarnDefault("Editor only codepath for debugging.");
    // Without a released game the upcoming one stands in, so that there is a score and a title to
    // work with instead of a null pointer.
    const Game& reference = context.lastGame() ? *context.lastGame() : upcoming;
    const auto [remark, baseHype] = trackRecord(reference);
    // The draw adds at most the base once more, then the size of the game scales the sum. After a
    // game with score 8, a draw of 10 and a factor of 1.5 give (20 + 10) * 1.5 = 45, and a secrecy
    // of 3 doubles that to 90.
    double hype = (baseHype + context.drawUpTo(baseHype)) * context.services.general.GetGameSizePointsFactor(upcoming);
    if (context.flags.secrecy.value_or(0) > 2)
        hype *= 2;

    const std::string text =
        say("has_declined_request", context.companyName()) + "\n" + say(remark, titleOf(reference));
    const auto story = article(context, text, 0.2 + context.drawUpTo(0.2));
    story->adjustHype(std::nearbyint(hype));
    context.schedule(story);
}

// Chooses just the id and fetches the page through the event registered under it. askForPriorities
// may still hand over to askForExpectations.
NotificationPtr pickQuestion(EventContext& context, Game& game) {
    const char* id = context.draw() < 0.5 ? EventIds::GAME_INTERVIEW_Q1 : EventIds::GAME_INTERVIEW_Q2;
    return context.services.decisionNotifications.event(id).getNotificationGame(context.company, game);
}

void answerEnquiry(EventContext& context, const Answer& answer) {
    const auto game = context.company.currentGame;
    // Adjusted ahead of both paths, because speculate reads flags.secrecy further down.
    context.adjustSecrecy(answer.accepted() ? -1 : +1);
    if (answer.accepted()) {
        // If the game is gone by the time of the answer, no question follows.
        if (const auto question = game ? pickQuestion(context, *game) : nullptr)
            context.showNext(question);
        return;
    }
    // Drawn before the other conditions are tested, so each refusal uses up one draw even when no
    // story can follow. Moving it behind them would change the number of draws made.
    const bool isSlowNewsDay = context.draw() >= 0.5;
    if (isSlowNewsDay && !answer.isAutoDismiss && game)
        speculate(context, *game);
}

// Will it be a hit? A boast creates more hype, and the press holds the company to it after the release.

/// From {0}, about the game {1}.
constexpr const char* QUESTIONS_ON_SUCCESS[] = {
    ("{0}: Let's come straight to the point. What do you expect of {1}? Will it be well received, or should our "
     "readers save their money?"),
    "{0}: Everybody has an opinion on {1}, and nobody has played it. What is yours? Will people like it?",
    "{0}: My editor has left room for a headline about {1}. How large should the letters be? Will it be a hit?",
    "{0}: Hand on heart, what should we expect of {1}? A milestone, or a pleasant afternoon?",
};

NotificationPtr askForExpectations(EventContext& context, Game& game) {
    return journalistSays(context, {.text = say(wordedAfresh(context, QUESTIONS_ON_SUCCESS),
                                                journalistName(interviewer(context)), titleOf(game)),
                                    .options = {say("Hype game!"), say("Be modest.")},
                                    .source = EventIds::GAME_INTERVIEW_Q1});
}

void answerExpectations(EventContext& context, const Answer& answer) {
    if (const auto& game = context.company.currentGame) {
        const bool boasts = answer.accepted();
        // Only a boast is recorded on the game, with the outlet that heard it.
        if (boasts)
            game->flags.interviewHyped = InterviewHypedType{.decision = true, .source = context.flags.interviewSource};
        // A boast earns 60 to 100 points and modesty 20 to 40, so the ranges do not overlap.
        game->hypePoints += std::nearbyint(boasts ? 60 + context.drawUpTo(40) : 20 + context.drawUpTo(20));
    }
    endInterview(context);
}

// Which area matters more? The one that does is always the right answer.

const BaseMission* pickArea(EventContext& context, const Game& game, bool important) {
    Missions& missions = context.services.missions;
    // Splits the missions at 0.9: a weighting of exactly 0.9 is important, 0.89 is not. No mission
    // is on both sides, so the two picks of askForPriorities cannot be the same one.
    const auto areas = BWKExtensions::filter(missions.DevMissions(), [&](const BaseMission* area) {
        return (missions.getGenreWeighting(*area, game) >= IMPORTANT_AREA) == important;
    });
    return BWKExtensions::pickRandom(areas, context.company);
}

/// From {0}, about games with the topic {1} and the genre {2}, and the areas {3} and {4}.
constexpr const char* QUESTIONS_ON_PRIORITIES[] = {
    "{0}: Our readers often wonder how studios decide where their time goes. Take {1}/{2} games. Do they need more "
    "focus on {3}, or on {4}?",
    "{0}: We have a bet running in the office, and lunch depends on you. What matters more for {1}/{2} games: {3}, or "
    "{4}?",
    "{0}: No studio has time for everything. With {1}/{2} games, where would you rather spend it: on {3}, or on {4}?",
    "{0}: Here is one for all who want your job. What makes or breaks {1}/{2} games: {3}, or {4}?",
};

NotificationPtr askForPriorities(EventContext& context, Game& game) {
    const BaseMission* strong = pickArea(context, game, true);
    const BaseMission* weak = pickArea(context, game, false);
    const bool isStrongFirst = context.draw() > 0.5;
    // If the game lacks either kind of area there is nothing to compare. The page returned here
    // carries the source of the first question, and gameInterviewQ2 stays untouched.
    if (!strong || !weak)
        return askForExpectations(context, game);

    const std::string topic = game.topic->NameLocalized();
    // The three conditions must agree. With the strong area second, correctOption is 1, option1 is
    // the weak name and option2 the strong one; changing one alone would reward the wrong answer.
    const GameInterviewOptions question{.correctOption = isStrongFirst ? 0 : 1,
                                        .gameDescr = topic + "/" + game.getGenreDisplayName(),
                                        .gameName = game.title,
                                        .option1 = (isStrongFirst ? strong : weak)->name,
                                        .option2 = (isStrongFirst ? weak : strong)->name};
    // The answer arrives in a later call that knows only the number chosen, so the question is
    // kept here. The names are stored as they are and pass through say wherever they are shown.
    game.flags.gameInterviewQ2 = question;
    const std::string first = say(question.option1);
    const std::string second = say(question.option2);
    return journalistSays(
        context, {.text = say(wordedAfresh(context, QUESTIONS_ON_PRIORITIES), journalistName(interviewer(context)),
                              topic, game.getGenreDisplayName(), first, second),
                  .options = {say("More on {0}", first), say("More on {0}", second), say("I don't know")},
                  .source = EventIds::GAME_INTERVIEW_Q2});
}

NotificationPtr prioritiesArticle(EventContext& context, const GameInterviewOptions& question, int choice) {
    const std::string areas[] = {say(question.option1), say(question.option2)};
    const bool hasOpinion = choice == 0 || choice == 1;
    const bool isRight = choice == question.correctOption;

    const std::string printedName = context.getCompanyNameForMediaStory();
    std::string text = say("We spoke to {0} about their upcoming {1} game, and asked company founder {2} what "
                           "matters most in it. The answer: {3}.",
                           printedName, question.gameDescr, context.founderName(),
                           hasOpinion ? areas[choice] : say("they are still experimenting what area"));
    if (isRight)
        text += "\n" + say("Other professionals agree. Time and money are always short, they say, and a good studio "
                           "knows where to spend them.");
    else if (hasOpinion)
        text += "\n" + say("Other professionals, once they had stopped coughing, begged to differ. They hold {0} to "
                           "be far more important.",
                           areas[question.correctOption == 0 ? 0 : 1]);

    const auto story = article(context, text, 0.6 + context.drawUpTo(0.2));
    // A right answer brings 200 to 1,200 fans and 5 to 45 hype. A wrong one brings 5 hype, since
    // its draw goes up to 0, and no opinion brings neither.
    if (isRight)
        story->adjustFans(std::floor(200 + context.drawUpTo(1000)));
    if (hasOpinion)
        story->adjustHype(std::nearbyint(5 + context.drawUpTo(isRight ? 40 : 0)));
    return story;
}

// Without a game or a stored question there is no article, but the journalist still says goodbye.
void answerPriorities(EventContext& context, const Answer& answer) {
    if (const auto& game = context.company.currentGame; game && game->flags.gameInterviewQ2)
        context.schedule(prioritiesArticle(context, *game->flags.gameInterviewQ2, answer.decision));
    endInterview(context);
}

// Only the enquiry has a trigger. The question pages are built for a given game, and their source
// is the id of their row here.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::GAME_INTERVIEW, .trigger = isInterviewDue, .build = enquire, .answer = answerEnquiry},
    {.id = EventIds::GAME_INTERVIEW_QUESTIONS, .buildForGame = pickQuestion},
    {.id = EventIds::GAME_INTERVIEW_Q1, .buildForGame = askForExpectations, .answer = answerExpectations},
    {.id = EventIds::GAME_INTERVIEW_Q2, .buildForGame = askForPriorities, .answer = answerPriorities},
};

} // namespace

EventTable gameInterviewEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
