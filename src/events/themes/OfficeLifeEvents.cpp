// What the staff want: better locks, a contest, cooler air. And what the environment agency wants.

#include "catalogue/research/ResearchItem.h"
#include "catalogue/research/Training.h"
#include "events/themes/Theme.h"
#include "simulation/WorkItems.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/staff/Recruitment.h"

namespace bwk::EventThemes {
namespace {

// The prices here are used both for the texts and buttons and for the charge, so the player pays
// what the card names.
constexpr double SECURITY_COST = 50'000;
// Quoted in the proposal and again in the result, which must name the same sum.
constexpr double CODING_CONTEST_PRIZE = 90'000;
constexpr double AIR_CON_COST = 90'000;
// The price after a refusal, 180,000. It stays below the 200,000 in cash that isSweltering asks
// for, so the plea comes when the company can pay.
constexpr double LATE_AIR_CON_COST = 2 * AIR_CON_COST;
constexpr double SOLAR_COST = 200'000;

// Firing an employee.

NotificationPtr confirmFiring(EventContext& context, Character& employee) {
    // The answer arrives later and carries no employee, so the id is kept in the flags until then.
    // There is room for one: a second question replaces the first.
    context.flags.fireEmployeeId = employee.id;
    return compose({.header = say("Fire employee?"),
                    .text = say("Are you sure you want to fire {0}?", nameOf(employee)),
                    .options = {uiText("btn_yes"), uiText("btn_no")},
                    .source = EventIds::FIRE_EMPLOYEE,
                    .urgency = Urgency::Mandatory});
}

// Acts on the id left by confirmFiring. Any answer but yes changes nothing, and the id simply
// stays behind until the next question overwrites it.
void answerFiring(EventContext& context, const Answer& answer) {
    if (answer.accepted())
        Recruitment::fire(context.services, context.flags.fireEmployeeId);
}

// Security upgrades.

bool lacksSecurity(EventContext& context) {
    // Only acceptance sets securityUpgrades, so after a refusal the event may come up again.
    return context.company.staff.size() > 1 && !context.flags.securityUpgrades;
}

NotificationPtr proposeSecurity(EventContext& context) {
    // The same person signs the card and is remembered by id, so that answerSecurity can reward or
    // disappoint the right one.
    const Character& proposer = context.randomEmployee();
    context.flags.securityUpgradeStaffRef = proposer.id;
    return compose({.header = nameOf(proposer),
                    .text = say("Boss, I have a bit of a knack for security, and I can't help noticing that our "
                                "password is written on the door. The office badly needs some upgrades. An "
                                "investment of {0} would make us a great deal safer.",
                                shortAmount(SECURITY_COST)),
                    .options = {say("Yes (invest {0})", shortAmount(SECURITY_COST)), uiText("btn_no")},
                    .source = EventIds::SECURITY_UPGRADE,
                    .icon = Icon::MoneyRelated,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Security Upgrade"});
}

void answerSecurity(EventContext& context, const Answer& answer) {
    // The lookup may find nobody, for instance when the proposer has left while the card was
    // waiting. The efficiency change is then skipped, but the purchase goes ahead.
    const auto proposer = context.company.getStaffById(context.flags.securityUpgradeStaffRef);
    if (proposer)
        proposer->adjustEfficiency(answer.accepted() ? 0.3 : -0.3);
    // The flag and the charge belong together: the flag stops lacksSecurity from offering the same
    // upgrade again.
    if (answer.accepted()) {
        context.flags.securityUpgrades = 1;
        context.company.adjustCash(-SECURITY_COST, say("security upgrades"));
    }
    // The efficiency change above applies to an automatic dismissal too. Only the reply is
    // withheld.
    if (!answer.isAutoDismiss)
        context.reply(compose({.header = signerOf(answer, context),
                               .text = say(answer.accepted() ? "Thanks Boss!\nI will get right to it."
                                                             : "Okay, sorry that I bothered you.")}));
}

// The coding contest.

bool isOtherwiseEngaged(const CharacterPtr& person) {
    // These three states rule a person out of the contest. The trigger uses the test to hold the
    // proposal back, and startContest uses it again to pass over single people.
    const CharacterState state = person->state;
    return state == CharacterState::Researching || state == CharacterState::Training ||
           state == CharacterState::Vacation;
}

bool isTimeForContest(EventContext& context) {
    const Company& company = context.company;
    // All must hold at once: an office or better, at least five on the staff, more than 150,000 in
    // cash, no game in the making, and nobody otherwise engaged. The level test relies on the
    // levels being numbered in the order of the moves.
    return company.currentLevel >= OfficeLevel::OFFICE && !context.flags.codingContest && company.staff.size() > 4 &&
           company.cash() > 150'000 && !company.currentGame && std::ranges::none_of(company.staff, isOtherwiseEngaged);
}

NotificationPtr proposeContest(EventContext& context) {
    const Character& proposer = context.randomEmployee();
    // The proposer is remembered by name here, and answerContest compares names to find them
    // again.
    context.flags.selectedStaffName = proposer.name;
    return compose({.header = nameOf(proposer),
                    .text = say("Boss, we would like to hold a coding contest. Purely to learn from one another, of "
                                "course, and not at all to settle who is best. A sponsor has offered {0} as a prize, "
                                "which would go to charity. Shall we do it?",
                                shortAmount(CODING_CONTEST_PRIZE)),
                    .options = {uiText("btn_yes"), uiText("btn_no")},
                    .source = EventIds::CODING_CONTEST,
                    .icon = Icon::Training,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Coding Contest"});
}

void startContest(EventContext& context) {
    GameManager& gameManager = context.services.gameManager;
    for (const auto& person : context.company.staff) {
        // The proposal may have waited, and whoever has begun paid work since then sits the contest out.
        if (isOtherwiseEngaged(person))
            continue;
        // codingContest is not handed a person, so the participant is chosen through the selection
        // in the UI settings. It must be set before each call, and after the loop it still points
        // to the last one who joined.
        gameManager.uiSettings.selectedChar = person->id;
        gameManager.codingContest(*context.services.training.codingContest, WorkItems::TYPE_TRAINING);
    }
}

void answerContest(EventContext& context, const Answer& answer) {
    // Silent for an automatic dismissal. Each path brings its own button label.
    const auto proposerSays = [&](std::string_view text, std::string button) {
        if (!answer.isAutoDismiss)
            context.reply(compose({.header = signerOf(answer, context),
                                   .text = say(text),
                                   .buttons = {std::move(button)},
                                   .icon = Icon::Training}));
    };
    if (answer.accepted()) {
        // Set on acceptance alone, unlike the air conditioner's flags, which are set on asking. A
        // declined contest can therefore be proposed again.
        context.flags.codingContest = true;
        proposerSays("Great! We will start right away!", Notification::tagDefaultButtonOK);
        startContest(context);
        return;
    }
    // The disappointment falls on the proposer, not on the whole staff. If nobody of that name is
    // left, the loop does nothing.
    for (const auto& person : context.company.staff)
        if (person->name == context.flags.selectedStaffName)
            person->adjustEfficiency(-0.4);
    proposerSays("Okay, maybe another time...", ":-(");
}

// The air conditioner: a request, a plea and a mutiny.

bool isOfficeStuffy(EventContext& context) {
    // The garage and the headquarters are both excluded, so the whole air conditioner story is
    // confined to the two offices in between.
    const int level = context.company.currentLevel;
    return level == OfficeLevel::OFFICE || level == OfficeLevel::RENOVATED_OFFICE;
}

bool isSweltering(EventContext& context) {
    // The same test gates the request, the plea and the mutiny, and it is made afresh each time.
    // If cash or staff drop below the limits, the next step waits until they recover.
    return isOfficeStuffy(context) && context.company.staff.size() >= 4 && context.company.cash() >= 200'000;
}

// The week is empty until the previous request has been refused, so neither the plea nor the
// mutiny can come out of turn. The null check must stand before the dereference. The comparison is
// strict: with 122 noted, the staff speak up once week 122 has passed.
bool hasRunOutOfPatience(EventContext& context, std::optional<double> lastPatientWeek) {
    return !context.flags.airConInstalled && isSweltering(context) && lastPatientWeek &&
           *lastPatientWeek < context.company.currentWeek;
}

NotificationPtr askForAirCon(EventContext& context, const char* source, std::string_view text, double price) {
    // The price fills the {0} of the text and the label of the button. The matching answer
    // function must charge the same constant.
    return compose({.header = nameOf(context.randomEmployee()),
                    .text = say(text, shortAmount(price)),
                    .options = {uiText("btn_pay_formated", shortAmount(price)), uiText("btn_no")},
                    .source = source,
                    .icon = Icon::MoneyRelated,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Office Upgrade"});
}

void installAirCon(EventContext& context) {
    // The flag ends the chain, as hasRunOutOfPatience looks at it first, and the office is then
    // told to show the unit.
    context.flags.airConInstalled = true;
    context.services.office.installAirCon();
}

/// A refusal costs efficiency, and notes the week after which the staff bring the matter up again.
void answerAirCon(EventContext& context, const Answer& answer, double price, double efficiencyLost,
                  std::optional<double>& lastPatientWeek) {
    // The headquarters are cool, so a request that comes along unanswered has no object.
    if (!isOfficeStuffy(context))
        return;
    // Payment comes before installation. No further request follows, because the last patient week
    // is left unset.
    if (answer.accepted()) {
        context.company.adjustCash(-price, say("air conditioner"));
        installAirCon(context);
    } else {
        // Everyone pays for a refusal, not only the one who asked.
        context.adjustEfficiency(Who::Everyone, -efficiencyLost);
        // Written through the reference, so each caller decides which refusal is noted. Refused in
        // week 100 with a draw of 7, the matter rests until week 100 + 15 + 7 = 122 is over.
        lastPatientWeek = context.company.currentWeek + 15 + context.drawUpTo(15);
    }
}

bool isAirConRequestDue(EventContext& context) {
    // Asked once. After a refusal the story goes on through the noted week, not through this
    // trigger.
    return !context.flags.airCon1 && isSweltering(context);
}

NotificationPtr requestAirCon(EventContext& context) {
    context.flags.airCon1 = true;
    return askForAirCon(context, EventIds::AIR_CON_REQUEST,
                        "Boss, it is far too hot in here, and the work is starting to suffer. People are taking "
                        "turns to look in the fridge. I have found the perfect air conditioner for {0}. Shall we "
                        "order it?",
                        AIR_CON_COST);
}

void answerAirConRequest(EventContext& context, const Answer& answer) {
    // The first refusal costs 0.3 and opens the way to the plea by filling airCon1Declined.
    answerAirCon(context, answer, AIR_CON_COST, 0.3, context.flags.airCon1Declined);
}

bool isAirConPleaDue(EventContext& context) {
    // Tests the week noted by the first refusal; the mutiny below tests the one noted by the
    // second. That is what keeps the three steps in order.
    return !context.flags.airCon2 && hasRunOutOfPatience(context, context.flags.airCon1Declined);
}

NotificationPtr pleadForAirCon(EventContext& context) {
    context.flags.airCon2 = true;
    return askForAirCon(context, EventIds::AIR_CON_PLEA,
                        "Boss, the heat has become a serious problem. My mouse has melted into the shape of my "
                        "hand, and I have to wring out my keyboard at lunchtime. We really do need an air "
                        "conditioner.{n}Sadly the old offer has expired, and the price is now {0}. Shall we order it?",
                        LATE_AIR_CON_COST);
}

void answerAirConPlea(EventContext& context, const Answer& answer) {
    // Twice the price and a greater loss than the first time. A refusal fills airCon2Declined,
    // which the mutiny waits for.
    answerAirCon(context, answer, LATE_AIR_CON_COST, 0.4, context.flags.airCon2Declined);
}

bool isAirConMutinyDue(EventContext& context) {
    return !context.flags.airCon3 && hasRunOutOfPatience(context, context.flags.airCon2Declined);
}

NotificationPtr announceAirConMutiny(EventContext& context) {
    context.flags.airCon3 = true;
    // There is nothing to decide, so the card has no options. Its answer function runs all the
    // same and does the installing.
    return compose(
        {.header = nameOf(context.randomEmployee()),
         .text = say("Boss, We've had enough and ordered the air conditioner ourselves. Thanks for nothing."),
         .source = EventIds::AIR_CON_MUTINY,
         .urgency = Urgency::StoryAlert,
         .preview = "Office Upgrade"});
}

void acceptAirConMutiny(EventContext& context, const Answer&) {
    context.flags.evil -= 2;
    // Installed without a charge to the company, since the staff have placed the order themselves.
    installAirCon(context);
}

// Solar panels.

bool couldUseSolarPower(EventContext& context) {
    const Company& company = context.company;
    // The cash must exceed 400,000, twice the price, so at least half is left if the offer is
    // accepted straight away. The flag is set only on acceptance, so a refused offer may return.
    return !context.flags.solarPowerInstalled && company.currentLevel >= OfficeLevel::RENOVATED_OFFICE &&
           company.isLaterOrEqualThan(12, 1, 1) && company.cash() > 400'000;
}

NotificationPtr offerSolarPower(EventContext&) {
    // SOLAR_COST is already the company's share after the agency's sponsorship. It is charged in
    // full and must not be halved again.
    return compose({.header = say("EPA"),
                    .text = say("Good day, I am from the Environmental Protection Agency. Your electrical footprint "
                                "is so large that we took you for a smelter.\nSolar panels would shrink it, and save "
                                "you money in the long run. We sponsor half the cost, which brings your investment "
                                "to {0}. Shall we install them?",
                                shortAmount(SOLAR_COST)),
                    .options = {say("Install (pay {0})", shortAmount(SOLAR_COST)), say("Ignore offer")},
                    .source = EventIds::SOLAR_POWER,
                    .icon = Icon::MoneyRelated,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Solar Panels"});
}

void answerSolarPower(EventContext& context, const Answer& answer) {
    // There is no test for automatic dismissal here, so the agency has the last word on every
    // answer.
    const auto agencySays = [&](std::string_view text, std::string button) {
        context.showNext(compose({.header = say("EPA"), .text = say(text), .buttons = {std::move(button)}}));
    };
    if (!answer.accepted()) {
        ++context.flags.evil;
        agencySays("Sorry to hear that you are declining our offer", uiText("btn_ok"));
        return;
    }
    // Good and evil are separate counters: accepting raises one, refusing raises the other, and
    // neither is ever lowered here.
    ++context.flags.good;
    context.flags.solarPowerInstalled = true;
    context.company.adjustCash(-SOLAR_COST, say("solar panels"));
    agencySays("Great, it was a wise decision installing a solar collector!", ":-)");
    // A plain news story four weeks later. It names no source, so reading it sets off nothing in
    // the table below.
    context.schedule(compose(
        {.header = say("Industry News"),
         .text = say("{0} has installed solar panels on its offices. Games and software are among the cleanest of "
                     "industries, but they get through a lot of electricity, so the panels make a real difference. "
                     "It is thought to be the first use that programmers have found for the sun.",
                     context.companyName()),
         .buttons = {uiText("btn_ok")},
         .icon = Icon::IndustryNews,
         .urgency = Urgency::StoryAlert,
         .preview = "Solar Panels",
         .delayWeeks = 4}));
}

// Firing has buildForEmployee in place of a trigger, because the question is raised about a
// particular person. The plea and the mutiny are not random events: they fall due by the week
// noted at the last refusal.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::FIRE_EMPLOYEE, .buildForEmployee = confirmFiring, .answer = answerFiring},
    {.id = EventIds::SECURITY_UPGRADE,
     .isRandomEvent = true,
     .trigger = lacksSecurity,
     .build = proposeSecurity,
     .answer = answerSecurity},
    {.id = EventIds::CODING_CONTEST,
     .isRandomEvent = true,
     .trigger = isTimeForContest,
     .build = proposeContest,
     .answer = answerContest},
    {.id = EventIds::AIR_CON_REQUEST,
     .isRandomEvent = true,
     .trigger = isAirConRequestDue,
     .build = requestAirCon,
     .answer = answerAirConRequest},
    {.id = EventIds::AIR_CON_PLEA, .trigger = isAirConPleaDue, .build = pleadForAirCon, .answer = answerAirConPlea},
    {.id = EventIds::AIR_CON_MUTINY,
     .trigger = isAirConMutinyDue,
     .build = announceAirConMutiny,
     .answer = acceptAirConMutiny},
    {.id = EventIds::SOLAR_POWER,
     .isRandomEvent = true,
     .trigger = couldUseSolarPower,
     .build = offerSolarPower,
     .answer = answerSolarPower},
};

} // namespace

EventTable officeLifeEvents() {
    return EVENTS;
}

// Can be called whenever someone finishes, as it returns quietly while others are still at work.
// Nothing here records that the result has been announced, so a call after the last entry
// schedules a card each time.
void announceCodingContestResult(EventContext& context) {
    const auto& staff = context.company.staff;
    // A person without current research is skipped before the id is read. One contest entry still
    // in progress is enough to hold back the result.
    const bool isStillRunning = std::ranges::any_of(staff, [](const CharacterPtr& person) {
        return person->currentResearch && person->currentResearch->id == EventIds::CODING_CONTEST;
    });
    if (isStillRunning)
        return;
    // The prize goes to the most thorough entry, which is the last to be handed in.
    const CharacterPtr winner =
        std::ranges::max(staff, {}, [](const CharacterPtr& person) { return person->flags.codingContestDone; });
    // Everyone who took part may have been dismissed.
    if (winner->flags.codingContestDone == 0)
        return;
    // The winner has a mark other than 0, the value that stands for not having taken part. With
    // marks of 0, 41 and 43, the person with 43 is named; if two share the highest, it is the one
    // who comes first in the staff list.
    context.services.gameManager.ScheduleCompanyNotification(compose(
        {.header = say("Coding Contest"),
         .text = say("Thank you for agreeing to the coding contest. It was a big success, and most of us are on "
                     "speaking terms again. The winner is {0}, who has passed the sponsor's {1} on to charity. We "
                     "all learned a great deal along the way.",
                     nameOf(*winner), shortAmount(CODING_CONTEST_PRIZE)),
         .icon = Icon::GamersEnquiry,
         .urgency = Urgency::StoryAlert,
         .preview = "Coding Contest",
         .delayWeeks = 0.6}));
}

} // namespace bwk::EventThemes
