// How the world sees the company: a sponsorship, a product placement and the call for a patch.

#include "catalogue/genres/GameGenreType.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/ResearchItem.h"
#include "events/themes/Theme.h"
#include "events/tutorial/Tutorial.h"
#include "platform/achievements/AchievementIds.h"

namespace bwk::EventThemes {
namespace {

// The offer's text and the payment both use this constant, so the sum promised is the sum paid.
constexpr double PLACEMENT_FEE = 200'000;
// Counted from the time of the last request, whether or not a patch followed it.
constexpr double WEEKS_BETWEEN_PATCH_REQUESTS = 60;
// The request spells this period out as "the next three weeks", so a change here needs a change in
// that text.
constexpr double WEEKS_TO_START_PATCH = 3;
// Longer than the time allowed for starting a patch: the complaint falls due four weeks after that
// window has closed.
constexpr double WEEKS_UNTIL_PATCH_IS_OVERDUE = 7;

// Women in technology.

bool couldSponsor(EventContext& context) {
    // The flag is raised when the question is built, so this holds for one request at most. The
    // first argument of the date check is a year.
    const Company& company = context.company;
    return !context.flags.womenInTech && company.cash() > 0 && company.isLaterOrEqualThan(9, 1, 1) &&
           company.staff.size() > 1;
}

NotificationPtr askForSponsorship(EventContext& context) {
    const Character& proposer = context.randomEmployee();
    // Whole steps of 10,000, starting at 40,000: a draw of 3.6 gives floor(7.6) = 7, so 70,000.
    // The amount is kept in the flags because the button shows it now and answerSponsorship
    // charges it later.
    context.flags.womenInTechAmount = std::floor(4 + context.drawUpTo(7)) * 10'000;
    // Set on asking, not on accepting, so a refusal also ends the matter. Acceptance has its own
    // flag, sponsoredWomenInTech.
    context.flags.womenInTech = true;
    return compose(
        {.header = nameOf(proposer),
         .text = say("Boss, a friend of mine helps to run an organization that brings more women into technology. "
                     "They have a waiting list a mile long and are looking for a sponsor. I think it would be "
                     "perfect for us. Would you like to help?"),
         .options = {say("Sponsor (pay {0})", shortAmount(context.flags.womenInTechAmount)), uiText("btn_decline")},
         .source = EventIds::WOMEN_IN_TECH,
         .icon = Icon::GamersEnquiry,
         .urgency = Urgency::StoryAlert,
         .preview = "Sponsorship Request"});
}

// A refusal costs only the employees some efficiency. Acceptance charges the stored amount, lifts
// everyone, and lets the news follow some weeks later.
void answerSponsorship(EventContext& context, const Answer& answer) {
    constexpr double MORALE = 0.3;
    if (!answer.accepted()) {
        context.adjustEfficiency(Who::Employees, -MORALE);
        return;
    }
    context.company.adjustCash(-context.flags.womenInTechAmount, say("Sponsorship"));
    // The boost progress belongs to each person, so it is raised one by one, unlike the efficiency
    // below, which is adjusted for a whole group in one call.
    for (const auto& person : context.company.staff)
        person->adjustBoostRechargeProgress(MORALE);
    context.adjustEfficiency(Who::Everyone, MORALE);
    context.flags.sponsoredWomenInTech = true;
    ++context.flags.good;
    context.schedule(compose(
        {.header = say("News"),
         .text = say("Word has it that {0} is sponsoring a highly praised drive to get more women into technology.\n"
                     "'We would love to see more women in the game industry,' says {1}, CEO of {0}. 'It makes no "
                     "sense to play with half the team on the bench.'",
                     context.companyName(), context.founderName()),
         .icon = Icon::IndustryNews,
         .urgency = Urgency::StoryAlert,
         .preview = "News Report",
         .delayWeeks = 2 + context.drawUpTo(6)}));
}

// Product placement.

ResearchItemPtr barrels(EventContext& context) {
    // The one place that names the item. Handing it over, finding it in a game and taking it back
    // must all mean the same item, or the placement could not be concluded.
    return context.services.research.ProductPlacement1;
}

// The comparison relies on the office levels being declared in ascending order. The flag keeps the
// offer from being made twice.
bool attractsAdvertisers(EventContext& context) {
    return context.company.currentLevel >= OfficeLevel::HEADQUARTERS && !context.flags.productPlacement1;
}

NotificationPtr offerPlacement(EventContext& context) {
    // Three flags carry the deal forward: this one means offered, productPlacement1Active means
    // accepted, and productPlacement1Finished means judged. After a refusal the second stays
    // unset, so haveBarrelsShipped cannot hold.
    context.flags.productPlacement1 = true;
    return compose(
        {.header = say("Product Placement"),
         .text = say("Barnaby Quillfeather here, CEO of Departure Science. We gave your games to some of our test "
                     "subjects, and to everyone's surprise they did not go insane. They had a nice time. It ruined "
                     "the study.{n}Now, I need product placement. My marketing people say that this is a bad idea, "
                     "which is exactly why I am doing it. I will pay you {0} to put our red exploding barrels in one "
                     "of your games.",
                     shortAmount(PLACEMENT_FEE)),
         .options = {say("Sure!"), uiText("btn_no")},
         .source = EventIds::PRODUCT_PLACEMENT,
         .icon = Icon::GamersEnquiry,
         .urgency = Urgency::StoryAlert,
         .preview = "Departure Science"});
}

// The fee is paid on acceptance and does not depend on how the barrels are received later.
void answerPlacement(EventContext& context, const Answer& answer) {
    if (!answer.accepted())
        return;
    context.company.adjustCash(PLACEMENT_FEE, say("Departure Science"));
    context.company.activeNotifications.push_back(
        compose({.header = say("Message"),
                 .text = say("That's the spirit! Now don't go rushing them into your very next game. Wait for one "
                             "where an exploding barrel will feel at home.\nQuillfeather"),
                 .urgency = Urgency::StoryAlert,
                 .preview = "Departure Science"}));
    context.flags.productPlacement1Active = true;
    // The item stays among the special items until judgePlacement removes it.
    context.company.specialItems.push_back(barrels(context));
}

// Only the latest game is examined, and its existence is tested before its features are read.
// Games without the barrels leave the deal open, so the player can wait for a suitable one.
bool haveBarrelsShipped(EventContext& context) {
    return context.flags.productPlacement1Active && !context.flags.productPlacement1Finished && context.lastGame() &&
           BWKExtensions::contains(context.lastGame()->features, barrels(context));
}

NotificationPtr judgePlacement(EventContext& context) {
    // Without this the trigger would hold again for as long as the same game remains the latest.
    context.flags.productPlacement1Finished = true;
    std::erase(context.company.specialItems, barrels(context));

    // Relies on haveBarrelsShipped having found a latest game; there is no second check here.
    const Game& game = *context.lastGame();
    // A game without a genre counts as a poor fit.
    const bool fitsWell = game.genre && game.genre->GenreType() == EGenre::Action;
    const auto verdict = compose(
        {.header = say("Message"),
         .text = say(fitsWell ? "Those barrels in {0}! I have never seen them so well placed, or so briefly. "
                                "Marketing tells me that profits are up, and you know what that means: more science. "
                                "Please accept this cake. It is stable at room temperature.\nQuillfeather"
                              : "It seems that people did not much enjoy our barrels in {0}. Some of them just "
                                "walked around. Oh well, it was worth a try.\nQuillfeather",
                     titleOf(game)),
         .buttons = {uiText("btn_ok")},
         .icon = Icon::GamersEnquiry,
         .urgency = Urgency::StoryAlert,
         .preview = "Departure Science",
         .delayWeeks = 4});
    // The flag is raised at once, while the picture and the achievement are attached to the
    // verdict, which is not due for another four weeks.
    if (fitsWell) {
        context.flags.hadCake = true;
        verdict->image = "./images/misc/cake.png";
        verdict->activateAchievement(AchievementIds::cake);
    }
    return verdict;
}

// The call for a patch. The fans leave at once; a patch wins them back.

bool couldNeedPatch(EventContext& context) {
    // The first check turns away small or new companies and must stay ahead of the dereference of
    // the latest game below.
    const Company& company = context.company;
    if (company.currentLevel <= OfficeLevel::GARAGE || company.gameLog.size() <= 2 || company.fans() <= 100)
        return false;
    const Game& game = *context.lastGame();
    const auto& lastRequest = context.flags.patchData;
    // The game must have been out for more than 2 weeks and less than 30. A company that has had
    // no request yet passes the last test. Release dates are compared in plain weeks, but now()
    // has to be combined with weeks(), so the two kinds of time must not be mixed.
    return context.wasReleasedMoreThan(game, 2) && company.currentWeek < game.releaseWeek + 30 &&
           company.isGameProgressBetween(0.1, std::nullopt) &&
           (!lastRequest || lastRequest->lastPatchEvent + context.weeks(WEEKS_BETWEEN_PATCH_REQUESTS) < context.now());
}

// Only works out the record and changes neither the flags nor the fans; demandPatch does both. The
// cost is drawn before the fans, and swapping them would change what a given series of draws
// produces.
PatchDataType assessPatch(EventContext& context, const Game& game) {
    constexpr double COST_STEP = 10'000;
    const auto fansWon = game.fansChanged;
    PatchDataType patch;
    patch.lastPatchEvent = context.now();
    patch.gameName = game.title;
    // Four bugs still allow the bonus, five do not.
    patch.canEarnBonus = game.bugs < 5;
    // Between 5% and 20% of the game's cost, moved up to the next step of 10,000. For a game that
    // cost 1,000,000 and a draw of 60,000, 110,000 is 11 steps, plus one makes 120,000. An exact
    // multiple also moves up, so a patch costs at least 10,000 even for a game that cost nothing.
    patch.patchCost =
        (std::floor((game.costs * 0.05 + context.drawUpTo(game.costs * 0.15)) / COST_STEP) + 1) * COST_STEP;
    patch.patchAvailableUntil = context.now() + context.weeks(WEEKS_TO_START_PATCH);
    // Between 10% and 30% of the fans the game brought: 10,000 fans and a draw of 1,000 give
    // 2,000. The absolute value keeps the figure positive for a game that lost fans too, because
    // demandPatch puts the minus sign in front.
    patch.fansChange = std::abs(BWKExtensions::FloorToLong(fansWon * 0.1 + context.drawUpTo(fansWon * 0.2)));
    return patch;
}

NotificationPtr demandPatch(EventContext& context) {
    const Game& game = *context.lastGame();
    // Replaces any earlier record, which restarts the wait until the next request. It must come
    // before the fans are adjusted, as the loss is read from it.
    context.flags.patchData = assessPatch(context, game);
    context.company.adjustFans(-static_cast<double>(context.flags.patchData->fansChange));

    // Scheduled together with the request, so the reproach is already waiting while the player
    // decides.
    const auto complaint = compose(
        {.header = say("News"),
         .text = say("The recent pleas for a patch for {0} seem to have gone unanswered by {1}. Many fans have voiced "
                     "their disappointment, some of them from inside a wall.",
                     titleOf(game), context.companyName()),
         .icon = Icon::IndustryNews,
         .urgency = Urgency::Mandatory,
         .delayWeeks = WEEKS_UNTIL_PATCH_IS_OVERDUE});
    // The mark tells this notice apart from other scheduled news, which its text alone would not
    // do.
    complaint->flags = NotificationFlags{.isPatchNotification = true};
    context.schedule(complaint);

    // There are no options here and no answer function in the table: the player responds by
    // starting the patch on an employee, not by pressing a button.
    return compose({.header = say("Bugs!"),
                    .text = say("It turns out that {0} shipped with quite a few bugs that we never found. Our "
                                "customers have found them all, and are demanding a patch. We can spend the time and "
                                "money to make one, or we can ignore them.{n}To make it, {1} on an employee in the "
                                "next three weeks and choose Develop Patch.",
                                titleOf(game), Tutorial::getClickVerb()),
                    .icon = Icon::GamersEnquiry,
                    .urgency = Urgency::Mandatory});
}

// Each trigger decides whether an event may happen, its build function writes the flags and the
// message, and its answer function acts on the choice. The two entries without an answer have
// settled their consequences by the time the message is built.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::WOMEN_IN_TECH,
     .isRandomEvent = true,
     .trigger = couldSponsor,
     .build = askForSponsorship,
     .answer = answerSponsorship},
    {.id = EventIds::PRODUCT_PLACEMENT,
     .isRandomEvent = true,
     .trigger = attractsAdvertisers,
     .build = offerPlacement,
     .answer = answerPlacement},
    {.id = EventIds::PRODUCT_PLACEMENT_FINISHED, .trigger = haveBarrelsShipped, .build = judgePlacement},
    {.id = EventIds::PATCH_REQUIRED, .isRandomEvent = true, .trigger = couldNeedPatch, .build = demandPatch},
};

} // namespace

// The array lasts as long as the program, so a table that merely refers to it stays valid.
EventTable publicImageEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
