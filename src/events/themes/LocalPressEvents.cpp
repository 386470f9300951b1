// A young studio's first brushes with its public: the computer club, the local paper and a games magazine.

#include "catalogue/genres/GameGenreType.h"
#include "catalogue/topics/TopicType.h"
#include "config/GameConfig.h"
#include "events/themes/Theme.h"

namespace bwk::EventThemes {
namespace {

// The hobby computer club.

bool clubTakesNotice(EventContext& context) {
    // The log needs two entries for the event, which also means that inviteToClub has a game to
    // draw from when it dereferences its pick.
    const Company& company = context.company;
    return !context.flags.hobbyComputerClub && company.currentLevel == OfficeLevel::GARAGE &&
           company.gameLog.size() >= 2 && company.isEarlierOrEqualThan(2, 7, 0);
}

NotificationPtr inviteToClub(EventContext& context) {
    // The flag is set when the card is built, not when it is answered, so a refusal uses up the
    // invitation just as an acceptance does.
    context.flags.hobbyComputerClub = true;
    // Picks one entry of the game log at random. The log must not be empty, because the result is
    // dereferenced below without a check.
    const GamePtr favourite = BWKExtensions::pickRandom(context.company.gameLog, context.company);
    return compose(
        {.header = say("Invitation"),
         .text = say("Hello! I run the local hobby computer club, and I have just found out that the makers of {0} "
                     "work around the corner. I am a huge fan!\nWould you come to our meetup this week? We have a "
                     "projector, and sometimes cookies.\nDesmond",
                     titleOf(*favourite)),
         .options = {uiText("btn_sure"), uiText("btn_not_time")},
         .source = EventIds::HOBBY_COMPUTER_CLUB,
         .icon = Icon::GamersEnquiry,
         .urgency = Urgency::StoryAlert,
         .preview = "Developer Meetup"});
}

void answerClub(EventContext& context, const Answer& answer) {
    // Both answers get their reply through this helper, which captures by reference and so must
    // not outlive the call.
    const auto hostSays = [&](std::string_view text) {
        context.reply(compose({.header = say("Invitation"), .text = say(text), .icon = Icon::GamersEnquiry}));
    };
    // A refusal ends here: it adds a point of secrecy and brings neither the follow-up letter nor
    // any hype.
    if (!answer.accepted()) {
        context.adjustSecrecy(+1);
        hostSays("Oh, what a shame. I quite understand that you are busy. I shall give my talk on printer cables "
                 "again.\nDesmond");
        return;
    }
    hostSays("Thank you! The members will love whatever you have to say. I shall put out the good chair.\nDesmond");
    // The fan letter carries no source and no options. It is only a story, and the hype below does
    // not wait for it.
    context.schedule(compose(
        {.header = say("Computer Club"),
         .text = say("Hi! We met at the club a week ago; I was the one with all the questions. Thank you for telling "
                     "us about your projects. I love your games, and I have told all my friends about them. Twice."),
         .icon = Icon::GamersEnquiry,
         .urgency = Urgency::StoryAlert,
         .preview = "Developer Meetup",
         .delayWeeks = 2}));

    // The draw is added to a base of 8, so a draw of 3 gives 11 points.
    const double hype = 8 + context.drawUpTo(5);
    // A game in the making gets the points at once. Without one they are added to the bonus for
    // the next game, on top of whatever that already holds.
    if (const auto& game = context.company.currentGame)
        game->hypePoints += hype;
    else
        context.flags.nextGameHypeBonus += hype;
}

/// An interview creates its hype when the story is read, and only if a game is still in the making by then.
void grantInterviewHype(EventContext& context, const Answer&) {
    // Serves the stories of both the local paper and the magazine. The amount was fixed when the
    // interview was given or refused, and has waited in the flags since then.
    if (const auto& game = context.company.currentGame)
        game->hypePoints += context.flags.interviewHypePointsBonus;
    // Cleared whether or not there was a game to receive it, so the same interview cannot pay out
    // twice. With 9 points waiting, a current game gains 9; without one the 9 points lapse.
    context.flags.interviewHypePointsBonus = 0;
}

// The local newspaper.

bool localPaperTakesNotice(EventContext& context) {
    // The cheap flag test comes first. The paper also wants an earlier game to exist and the
    // moment to suit an interview, so a company without a finished game is passed over.
    return !context.flags.localNewsPaper && context.company.currentLevel == OfficeLevel::GARAGE && context.lastGame() &&
           context.company.isEarlierOrEqualThan(2, 7, 0) && context.GetIsValidTimeForInterview();
}

NotificationPtr askForLocalInterview(EventContext& context) {
    // Marks the paper as having called, whatever the answer will be, so that localPaperTakesNotice
    // stays false from now on.
    context.flags.localNewsPaper = true;
    return compose(
        {.header = say("Local News"),
         .text = say("Good morning, Hattie Plumb from the local news. I hear that you are already working on your "
                     "next game, and the pumpkin show has been rained out. Could you spare me an interview?"),
         .options = {uiText("btn_sure"), uiText("btn_not_time")},
         .source = EventIds::LOCAL_NEWS_PAPER,
         .icon = Icon::LocalNewsAndMedia,
         .urgency = Urgency::Interview,
         .preview = "Game Interview"});
}

NotificationPtr localStory(EventContext& context, const Game& game) {
    // The caller must have checked that the game has a topic and a genre, since both are
    // dereferenced here. The text is filled in at once, so it describes the game as it stood at
    // the interview, although the card is due half a week later. The source leads to
    // grantInterviewHype when the story is answered.
    return compose(
        {.header = say("Local News"),
         .text = say("Those noises from the garage are {0}, a local startup that hopes to make it big in the game "
                     "industry. Its tally of games stands at {1}, and it is hard at work on the next.\nFounder {2} "
                     "told us that it will combine {3} with {4}, something that the company has {5}.{n}We did not "
                     "follow all of it, but we wish {0} the very best of luck.",
                     context.companyName(), context.company.gameLog.size(), context.founderName(),
                     game.topic->NameLocalized(), game.genre->NameLocalized(),
                     say(game.flags.isNewCombination ? "not done before" : "done before")),
         .source = EventIds::LOCAL_NEWS_STORY,
         .icon = Icon::LocalNewsAndMedia,
         .urgency = Urgency::StoryAlert,
         .preview = "Local News",
         .delayWeeks = 0.5});
}

void answerLocalInterview(EventContext& context, const Answer& answer) {
    // A refusal costs the paper its story: no bonus is set and nothing is scheduled.
    if (!answer.accepted()) {
        context.adjustSecrecy(+1);
        // An automatic dismissal still counts for secrecy, but gets no parting words, as nobody
        // has spoken to the reporter.
        if (!answer.isAutoDismiss)
            context.reply(compose(
                {.header = say("Local News"), .text = say("Sorry to bother you"), .icon = Icon::LocalNewsAndMedia}));
        return;
    }
    context.reply(
        compose({.header = say("Local News"),
                 .text = say("Great!\n\n\n ... Thank you for your time.{n}The interview should be published soon."),
                 .icon = Icon::LocalNewsAndMedia,
                 .urgency = Urgency::Mandatory}));
    // Only put aside here. A draw of 6 makes 11 points, which grantInterviewHype pays out once the
    // story below has been read.
    context.flags.interviewHypePointsBonus = 5 + context.drawUpTo(8);
    // The card may have waited until the game was out, and then there is no next game to write about.
    if (const auto& game = context.company.currentGame; game && game->topic && game->genre)
        context.schedule(localStory(context, *game));
}

// The first game for mature players.

bool isFirstMatureGame(EventContext& context) {
    // The order of these tests matters. The current game is dereferenced without a null check of
    // its own, so the code relies on GetIsValidTimeForInterview having turned away a company with
    // no game.
    if (context.flags.firstMatureGame || !context.GetIsValidTimeForInterview() ||
        context.company.currentGame->targetAudience != "mature")
        return false;
    // Here the trigger sets the flag, where the other events of this group leave that to their
    // build step. A true result is therefore given once, and asking again yields false.
    context.flags.firstMatureGame = true;
    return true;
}

double magazineDelay(EventContext& context) {
    // In weeks. It puts off both the magazine's question and the rumour that follows a refusal,
    // but not the published interview.
    return context.services.gameConfig.isNewGameInterviewSystem ? 0 : 2;
}

NotificationPtr askAboutMatureGame(EventContext& context) {
    return compose({.header = say("Media Enquiry"),
                    .text = say("Rufus Okonedo here, from Planet GG. A little bird tells me that you are making a game "
                                "for mature audiences, and the bird was blushing. Would you give us an interview "
                                "about it?"),
                    .options = {say("Give interview"), say("No comment")},
                    .source = EventIds::FIRST_MATURE_GAME,
                    .icon = Icon::LocalNewsAndMedia,
                    .urgency = Urgency::Interview,
                    .preview = "Game Interview",
                    .delayWeeks = magazineDelay(context)});
}

// The closing paragraph that the rumour and the interview have in common.
std::string matureGamesOutlook() {
    return say("Players have a way of growing up, and many industry experts expect games with mature themes to become "
               "more common sooner or later. It remains to be seen how the market will react.");
}

void magazineSays(EventContext& context, std::string_view text) {
    context.reply(compose({.header = say("Media Enquiry"),
                           .text = say(text),
                           .icon = Icon::LocalNewsAndMedia,
                           .urgency = Urgency::Mandatory}));
}

void refuseComment(EventContext& context, const Answer& answer) {
    // Silence works both ways: it adds to secrecy, yet the rumour still brings hype, from a lower
    // base and a smaller draw than the interview has.
    context.adjustSecrecy(+1);
    context.flags.interviewHypePointsBonus = 2 + context.drawUpTo(4);
    const std::string rumour = say("Rumor has it that {0} might be working on a game for mature audiences. The "
                                   "company will not comment, which has only made the rumor louder.",
                                   context.companyName());
    // The rumour appears after one week under the new interview system and after 1 + 2 = 3 weeks
    // otherwise. Its source makes grantInterviewHype pay out the bonus set above.
    context.schedule(compose({.header = say("Industry News"),
                              .text = rumour + "\n" + matureGamesOutlook(),
                              .source = EventIds::FIRST_MATURE_GAME_STORY,
                              .icon = Icon::IndustryNews,
                              .urgency = Urgency::StoryAlert,
                              .preview = "Industry Rumours",
                              .delayWeeks = 1 + magazineDelay(context)}));
    if (!answer.isAutoDismiss)
        magazineSays(context, "Okay. Thank you for your time.");
}

void giveMatureInterview(EventContext& context) {
    // One amount for both effects on the founder, recharge progress and efficiency. They apply at
    // once, while the hype waits for the story.
    constexpr double LIMELIGHT = 0.3;
    context.founder().adjustBoostRechargeProgress(LIMELIGHT);
    context.founder().adjustEfficiency(LIMELIGHT);
    // The base of 5 is the same as for the local paper, but the draw goes up to 12 instead of 8.
    context.flags.interviewHypePointsBonus = 5 + context.drawUpTo(12);
    const std::string interview =
        say("Planet GG has published an interview with {0}, which is working on its first game for mature players.\n"
            "'Players are looking for more grown-up content,' says {1}, owner and CEO of {0}, 'and we are willing to "
            "take the risk of giving it to them.'",
            context.companyName(), context.founderName());
    // The delay of one week has to agree with the reply below, which promises publication next
    // week.
    context.schedule(compose({.header = say("Industry News"),
                              .text = interview + "{n}" + matureGamesOutlook(),
                              .source = EventIds::FIRST_MATURE_GAME_STORY,
                              .icon = Icon::IndustryNews,
                              .urgency = Urgency::Mandatory,
                              .delayWeeks = 1}));
    magazineSays(context, "Great!\n\n\n ... Thank you for your time.{n}We will publish the interview next week.");
}

void answerAboutMatureGame(EventContext& context, const Answer& answer) {
    // Gives secrecy a value before either path runs: 0 if it had none, otherwise the total it
    // already holds. An accepted interview thus leaves it set as well.
    context.flags.secrecy = context.flags.secrecy.value_or(0);
    if (answer.accepted())
        giveMatureInterview(context);
    else
        refuseComment(context, answer);
}

// The two story entries have no trigger or build step. The answers above schedule those cards
// themselves, and the entries supply what happens when they are read. The mature game is not a
// random event, as it hangs on what the player is making.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::HOBBY_COMPUTER_CLUB,
     .isRandomEvent = true,
     .trigger = clubTakesNotice,
     .build = inviteToClub,
     .answer = answerClub},
    {.id = EventIds::LOCAL_NEWS_PAPER,
     .isRandomEvent = true,
     .trigger = localPaperTakesNotice,
     .build = askForLocalInterview,
     .answer = answerLocalInterview},
    {.id = EventIds::LOCAL_NEWS_STORY, .answer = grantInterviewHype},
    {.id = EventIds::FIRST_MATURE_GAME,
     .trigger = isFirstMatureGame,
     .build = askAboutMatureGame,
     .answer = answerAboutMatureGame},
    {.id = EventIds::FIRST_MATURE_GAME_STORY, .answer = grantInterviewHype},
};

} // namespace

// The array has static storage, so it remains valid for the caller even if the table merely refers
// to it.
EventTable localPressEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
