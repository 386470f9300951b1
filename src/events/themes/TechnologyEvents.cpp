// The company's own technology in the public eye: a new console, an old engine and a patent claim.

#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/ResearchItem.h"
#include "events/themes/Theme.h"
#include "foundation/Logger.h"
#include "foundation/helpers/Translatable.h"
#include "simulation/records/company/EngineType.h"

namespace bwk::EventThemes {
namespace {

constexpr Logger logger{"bwk::DecisionNotifications"};

// The comparison is strict: an engine released in week 100 counts as old only after week 340.
constexpr double OLD_ENGINE_AGE_WEEKS = 240;
// Counted from the week of the last claim, not from its answer or its outcome.
constexpr double WEEKS_BETWEEN_PATENT_CLAIMS = 192;

// Announcing a console. The game manager asks for this when the project is three quarters done.

NotificationPtr suggestAnnouncement(EventContext& context) {
    // The project may be missing, in which case the question is still built with a placeholder.
    // The answer function checks for it again.
    const auto& project = context.services.gameManager.currentHwProject;
    return compose({.header = say("Hardware lab"),
                    .text = say("Boss, the prototype has stopped catching fire, and we think it is time the world "
                                "heard about {0}. Shall we send out a press release?",
                                project ? TextTags::plainName(project->name) : "-no project fount-"),
                    .options = {say("Announce"), say("Don't announce")},
                    .source = EventIds::ANNOUNCE_CONSOLE,
                    .icon = Icon::GamersEnquiry,
                    .urgency = Urgency::Mandatory});
}

// A missing best seller is logged as an error but does not stop the announcement; dots take the
// place of the title.
std::string firstConsoleStory(EventContext& context, const std::string& console) {
    const GamePtr bestSeller = context.company.getBestSeller();
    if (!bestSeller)
        logger.ErrorDefault("bestseller == null");
    return say("In a surprise announcement, {0}, known for games such as {1}, has revealed a console of its own. The "
               "{2} is said to be a match for the high-end machines of both market leaders.{n}It is a long way from "
               "making games to making the box that they run on, and we are curious to see what the market makes "
               "of it.",
               context.companyName(), bestSeller ? titleOf(*bestSeller) : "...", console);
}

// The result is the second half of a sentence that successorStory begins. Both 0.7 and 1 count as
// moderate success.
std::string verdictOn(const PlatformType& console) {
    if (console.successFactor < 0.7)
        return say("which had only limited commercial success.");
    if (console.successFactor <= 1)
        return say("which had moderate commercial success.");
    return say("which had a sizeable following and really made an impact in the market.");
}

// The predecessor is the last custom console in the company's list, so the order of that list
// matters. Without one there is no story, and answerAnnouncement then stops without marking the
// project as announced.
std::optional<std::string> successorStory(EventContext& context, const std::string& console) {
    const PlatformPtr previous =
        BWKExtensions::last(BWKExtensions::filter(context.company.licencedPlatforms, &PlatformType::isCustom));
    if (!previous)
        return std::nullopt;
    // This part ends in a comma on purpose, because verdictOn supplies the rest. The halves are
    // translated separately, so each translation has to keep to that division.
    return say("Make room under the television: {0} has announced a new console named {1}. It succeeds their earlier "
               "contender, the {2},",
               context.companyName(), console, TextTags::plainName(previous->name)) +
           " " + verdictOn(*previous);
}

void answerAnnouncement(EventContext& context, const Answer& answer) {
    // Replies go to the player directly, while the press story is scheduled.
    const auto labSays = [&](std::string_view text) {
        context.reply(compose({.header = say("Hardware lab"), .text = say(text)}));
    };
    if (!answer.accepted()) {
        labSays("Okay, you are the boss.");
        return;
    }
    // Fetched anew, as the project may be gone by the time the player answers.
    const auto project = context.services.gameManager.currentHwProject;
    if (!project)
        return;
    const std::string console = TextTags::plainName(project->name);
    // The version decides between a debut and a successor. Only the second can come back empty,
    // and the conditional turns both into an optional, so one check covers them.
    const auto text = project->version == 1 ? firstConsoleStory(context, console) : successorStory(context, console);
    if (!text)
        return;

    labSays("I will get right to it.");
    const auto story = compose({.header = say("Industry News"),
                                .text = *text,
                                .urgency = Urgency::StoryAlert,
                                .preview = "Console Announcement",
                                .delayWeeks = 0.7});
    story->image = project->iconUri;
    // Set as soon as the player agrees, although the story itself is due 0.7 weeks later.
    project->announced = true;
    context.schedule(story);
}

// The source code of an old engine.

enum EngineChoice { GIVE_AWAY, SELL, REFUSE };

// Used by the trigger and again by the question, so both apply the same rule. Engines that were
// given away also count as sold and do not come up again.
std::vector<EnginePtr> oldEngines(EventContext& context) {
    return BWKExtensions::filter(context.company.engines, [&](const EnginePtr& engine) {
        return !engine->isSold && engine->releaseWeek + OLD_ENGINE_AGE_WEEKS < context.company.currentWeek;
    });
}

bool hasOldEngine(EventContext& context) {
    return !oldEngines(context).empty() && context.company.isLaterOrEqualThan(10, 3, 4);
}

NotificationPtr askForSourceCode(EventContext& context) {
    const EnginePtr engine = BWKExtensions::pickRandom(oldEngines(context), context.company);
    // Only the id is kept, since the answer comes later and must look the engine up again. The
    // order of the options below must match EngineChoice, whose values are compared with the
    // number of the button.
    context.flags.engineEventId = engine ? engine->id : 0;
    return compose({.header = say("Old Engine"),
                    .text = say("Boss, a few dedicated fans are asking us to release the source code of our old "
                                "engine '{0}'. We would have to take the swearing out of the comments first.\nWe "
                                "could give it away, sell licenses for it, or refuse. What shall we do?",
                                engine ? TextTags::plainName(engine->name) : "-no engine found-"),
                    .options = {say("Give it away"), say("Sell it"), say("Refuse")},
                    .source = EventIds::OLD_ENGINE,
                    .icon = Icon::GamersEnquiry,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Engine Source Code"});
}

// What a release leads to, before it is put into words. Fans and cash are signed changes. The two
// texts are still untranslated and point to string literals, so nothing has to be freed;
// reportEngineRelease translates them.
struct EngineOutcome {
    const char* verb;
    const char* reaction;
    double fans;
    double cash;
};

// Fans are gained in either case, twice as many with an outstanding reception: 3,000 interested
// fans bring 3,000 or 6,000. The cost of tidying up becomes a negative change in cash.
EngineOutcome giveEngineAway(EventContext& context, double interestedFans, double tidyingCost) {
    const bool isOutstanding = context.draw() > 0.5;
    return {"give away", isOutstanding ? translatable("outstanding") : translatable("positive"),
            interestedFans * (isOutstanding ? 2 : 1), -tidyingCost};
}

EngineOutcome sellEngine(EventContext& context, double interestedFans) {
    // Between 2 and 3.5 for each interested fan, before the factor for good sales. With 2,000 fans
    // and a draw of 1,000 this is 5,000, or 15,000 if the engine sells well.
    const double income = 2 * interestedFans + context.drawUpTo(1.5 * interestedFans);
    // Independent of the sales, so a resented engine can still earn three times as much. The mood
    // decides only the sign of the fans: 2,000 interested ones mean 400 gained or lost.
    const bool isResented = context.draw() > 0.5;
    const bool sellsWell = context.draw() > 0.5;
    return {translatable("sell"), isResented ? translatable("negative") : translatable("mixed"),
            interestedFans / (isResented ? -5 : 5), income * (sellsWell ? 3 : 1)};
}

NotificationPtr engineReport(std::string text, double delayWeeks) {
    return compose({.header = say("Old Engine"),
                    .text = std::move(text),
                    .urgency = Urgency::StoryAlert,
                    .preview = "Engine Source Code",
                    .delayWeeks = delayWeeks});
}

void reportEngineRelease(EventContext& context, const std::string& engineName, const EngineOutcome& outcome) {
    // Rounded before the text is written, so that the report names the same figures that it
    // applies.
    const double fans = std::nearbyint(outcome.fans);
    const double cash = std::nearbyint(outcome.cash);
    // The wording follows the signs. Zero fans would read as lost, but the lower limit of 1,000
    // interested fans leaves a change of at least 200.
    const std::string text =
        say("Boss, our recent decision to {0} our engine {1} was met with {2} responses from fans. Overall we {3} "
            "fans and {4}.",
            say(outcome.verb), engineName, say(outcome.reaction),
            say(fans > 0 ? "gained" : "lost") + " " + shortAmount(fans),
            say(cash < 0 ? "it cost us {0}" : "we made {0}", shortAmount(cash)));
    const auto report = engineReport(text, 0.3 + context.drawUpTo(0.9));
    // The changes are attached to the report, not made here, so they belong to the delayed
    // message.
    report->adjustCash(cash);
    report->adjustFans(fans);
    context.schedule(report);
}

void riskRefusal(EventContext& context, const std::string& engineName, double interestedFans) {
    constexpr double UPROAR_CHANCE = 0.3;
    // In about 70% of refusals nothing happens and the player hears no more of it.
    if (context.draw() >= UPROAR_CHANCE)
        return;
    const std::string text = say("Boss, the fans who asked us to open up {0} have taken it badly, and at great "
                                 "length, on every forum they could find. We lost {1} fans.",
                                 engineName, shortAmount(interestedFans));
    const auto report = engineReport(text, 0.2 + context.drawUpTo(0.3));
    // Every interested fan is lost here, whereas a resented sale costs only a fifth of them.
    report->adjustFans(-std::nearbyint(interestedFans));
    context.schedule(report);
}

void answerSourceCode(EventContext& context, const Answer& answer) {
    // The id stored with the question may no longer match an engine. In that case the answer has
    // no effect at all.
    const auto found = std::ranges::find(context.company.engines, context.flags.engineEventId, &EngineType::id);
    if (found == context.company.engines.end())
        return;
    (*found)->isSold = answer.decision != REFUSE;

    const std::string name = TextTags::plainName((*found)->name);
    const auto fans = static_cast<double>(context.company.fans());
    // Between 2% and 7% of the fans, kept within 1,000 and 20,000. With 100,000 fans and a draw of
    // 2,500 it is 4,500; with 10,000 fans it cannot exceed 700 and is raised to 1,000.
    const double interestedFans = std::clamp(fans * 0.02 + context.drawUpTo(fans * 0.05), 1000.0, 20'000.0);
    // Drawn whatever the choice, so that a saved game plays out the same.
    const double tidyingCost = 2000 + context.drawUpTo(3000);
    if (answer.decision == GIVE_AWAY)
        reportEngineRelease(context, name, giveEngineAway(context, interestedFans, tidyingCost));
    else if (answer.decision == SELL)
        reportEngineRelease(context, name, sellEngine(context, interestedFans));
    else
        riskRefusal(context, name, interestedFans);
}

// The patent troll.

enum PatentChoice { PAY, GO_TO_COURT, RALLY_FANS };

// Shared by the button and the payment so that they agree. The half is rounded down: 250,001
// becomes 125,000.
double settlementOf(const PatentTrollType& claim) {
    return std::floor(claim.cost * 0.5);
}

bool attractsTroll(EventContext& context) {
    const Company& company = context.company;
    // The number of engines is checked here because the next line takes the last one, which an
    // empty list would not have.
    if (company.cash() < 2'000'000 || !company.isLaterOrEqualThan(10, 1, 1) || company.engines.size() <= 2)
        return false;
    const double released = company.engines.back()->releaseWeek;
    const auto& last = context.flags.lastPatentTroll;
    // The newest engine must be more than 1 and less than 20 weeks old: in week 100, released
    // after week 80 and before week 99. A disabled claim rules out any further one; otherwise the
    // waiting time applies.
    return company.currentWeek - 20 < released && released < company.currentWeek - 1 &&
           (!last || (!last->disabled && last->week + WEEKS_BETWEEN_PATENT_CLAIMS < company.currentWeek));
}

NotificationPtr claimPatent(EventContext& context) {
    const Company& company = context.company;
    // Runs from 0 to 1 and stays at 1 from 150,000 fans upwards. It sets the chance of a rally in
    // steps of 10 from 30 to 90 percent: 75,000 fans give floor(0.5 * 6) * 10 + 30 = 60. Success
    // is therefore not certain, however popular the company is.
    const double popularity = std::clamp(static_cast<double>(company.fans()) / 150'000, 0.0, 1.0);
    // The demand is an eighth of the cash or a drawn sum starting at 100,000, whichever is more.
    // With 2,000,000 in cash, the eighth is 250,000, which outweighs a drawn 150,000.
    const PatentTrollType claim{.cost =
                                    std::floor(std::max(company.cash() * 0.125, 100'000 + context.drawUpTo(200'000))),
                                .count = 0,
                                .fanChance = std::floor(popularity * 6) * 10 + 30,
                                .week = company.currentWeek};
    // Stored before the player answers, as the answer needs the cost and the chance, and the
    // waiting time runs from this week.
    context.flags.lastPatentTroll = claim;
    return compose(
        {.header = say("Legal Department"),
         .text = say("We have had a letter from a company called 'All Your IP Belongs To US'. It says that our engine "
                     "{0} infringes its patent on 'a method of showing things on a screen, one after another'.{n}They "
                     "want {1} for a license, with a discount if we pay without going to court. We could also let a "
                     "judge decide, or try to rally our fans against them.",
                     TextTags::plainName(company.engines.back()->name), shortAmount(claim.cost)),
         .options = {say("Pay for license ({0})", shortAmount(settlementOf(claim))), say("Go to court."),
                     say("Rally fans!")},
         .source = EventIds::PATENT_TROLL,
         .icon = Icon::MoneyRelated,
         .urgency = Urgency::Mandatory});
}

// Cash and fans are signed changes, and zero means that there is nothing to apply. An outcome that
// has only a text is therefore complete.
struct PatentOutcome {
    std::string text;
    double cash = 0;
    double fans = 0;
};

// The text must take the full claim as {0} and the court costs as {1}. A claim of 250,000 adds
// 12,500 in costs, so the company pays 262,500, against 125,000 for settling at once.
PatentOutcome loseClaim(const PatentTrollType& claim, std::string_view text) {
    const double courtCosts = std::nearbyint(claim.cost / 20);
    return {say(text, shortAmount(claim.cost), shortAmount(courtCosts)), -(claim.cost + courtCosts)};
}

// An even chance. Winning costs nothing but does not disable the claimant, so another claim can
// follow after the waiting time.
PatentOutcome goToCourt(EventContext& context, const PatentTrollType& claim) {
    if (context.draw() > 0.5)
        return {say("Good news! The judge read the patent twice, took off her glasses and dismissed the claim. The "
                    "other side has to pay all the costs.")};
    return loseClaim(claim, "We have lost the case. The judge, who has never used a computer, found the patent highly "
                            "original. We must pay the full {0}, and {1} in court costs.");
}

// Takes the claim by reference to the stored flag, because a successful rally has to disable it
// for good.
PatentOutcome rallyFans(EventContext& context, PatentTrollType& claim) {
    PatentOutcome outcome;
    // The chance is held in percent and the draw is a fraction: 60 means success below 0.6.
    if (context.draw() < claim.fanChance / 100) {
        claim.disabled = true;
        outcome.fans = std::floor(10'000 + context.drawUpTo(10'000));
        outcome.text = say("They were magnificent. After a week without a working telephone, the trolls have "
                           "retracted their claim for good, and the campaign has won us {0} new fans.",
                           longAmount(outcome.fans));
    } else {
        outcome = loseClaim(claim, "They made some lovely banners, but it was all in vain. We must pay the full {0}, "
                                   "and {1} in court costs.");
    }
    // Put in front only now, since the losing branch replaces the whole outcome and would discard
    // a text set earlier.
    outcome.text = say("We have rallied our fans against 'All Your IP Belongs To US'.") + " " + outcome.text;
    return outcome;
}

void reportPatentOutcome(EventContext& context, const PatentOutcome& outcome) {
    const auto report = compose({.header = say("Legal Department"),
                                 .text = outcome.text,
                                 .urgency = Urgency::StoryAlert,
                                 .preview = "Patent Troll",
                                 .delayWeeks = 2 + context.drawUpTo(2)});
    // Only real changes are attached, so a case that was won carries neither a payment nor a
    // change in fans.
    if (outcome.cash != 0)
        report->adjustCash(outcome.cash, say("All Your IP Belongs To US"));
    if (outcome.fans != 0)
        report->adjustFans(outcome.fans);
    context.schedule(report);
}

void answerPatentClaim(EventContext& context, const Answer& answer) {
    if (!context.flags.lastPatentTroll)
        return;
    // A reference, not a copy, so that what happens to the claim is kept in the flags for
    // attractsTroll to read.
    PatentTrollType& claim = *context.flags.lastPatentTroll;
    // Settling is charged at once and brings no report. The other two choices put their result
    // into a message due some weeks later.
    if (answer.decision == PAY)
        context.company.adjustCash(-settlementOf(claim));
    else
        reportPatentOutcome(context,
                            answer.decision == GO_TO_COURT ? goToCourt(context, claim) : rallyFans(context, claim));
    claim.count = claim.count.value_or(0) + 1;
    claim.disabled = claim.disabled || claim.count == 3;
}

// The announcement has no trigger, as the game manager asks for it. The other two are random, and
// each stores in the flags what its answer function will need.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::ANNOUNCE_CONSOLE, .build = suggestAnnouncement, .answer = answerAnnouncement},
    {.id = EventIds::OLD_ENGINE,
     .isRandomEvent = true,
     .trigger = hasOldEngine,
     .build = askForSourceCode,
     .answer = answerSourceCode},
    {.id = EventIds::PATENT_TROLL,
     .isRandomEvent = true,
     .trigger = attractsTroll,
     .build = claimPatent,
     .answer = answerPatentClaim},
};

} // namespace

EventTable technologyEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
