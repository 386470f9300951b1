// The three steps from the garage to the headquarters, and the two labs that open there.

#include "events/themes/Theme.h"
#include "events/tutorial/Tutorial.h"
#include "market/news/Media.h"
#include "persistence/AutoSaveService.h"
#include "persistence/DataStore.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/ports/IOfficeView.h"

namespace bwk::EventThemes {
namespace {

// Each move has a price, which is charged, and a savings threshold, which only decides when to
// ask. A company that moves with exactly 1,000,000 pays 150,000 and keeps 850,000.
constexpr double LEVEL_2_COST = 150'000;
constexpr double LEVEL_2_SAVINGS = 1'000'000;
constexpr double LEVEL_3_COST = 150'000;
constexpr double LEVEL_3_SAVINGS = 500'000;
constexpr Date LEVEL_3_DATE{11, 6, 2};
constexpr double LEVEL_4_COST = 8'000'000;
// Tied to the price, so that 8,000,000 remain for a company that accepts with just the 16,000,000
// required.
constexpr double LEVEL_4_SAVINGS = 2 * LEVEL_4_COST;
constexpr Date LEVEL_4_DATE{13, 9, 2};
constexpr int LEVEL_4_DESKS = 7;
constexpr double HARDWARE_LAB_COST = 5'000'000;
constexpr double RND_LAB_COST = 2'500'000;
// Counted from the last time the question was put, for the moves and for each lab.
constexpr double WEEKS_BEFORE_ASKING_AGAIN = 20;

bool mayAskAgain(EventContext& context, std::optional<double> lastAsked) {
    // An empty value means never asked, and allows the question at once. Otherwise the full 20
    // weeks must have gone by, and the moment they are complete already counts.
    return !lastAsked || *lastAsked <= context.now() - context.weeks(WEEKS_BEFORE_ASKING_AGAIN);
}

/// A question that the player may put off, whose first option names the price.
NotificationPtr proposal(Message draft, std::string_view yes, double price) {
    // Options and urgency are overwritten here, so a caller need not set them in the draft. The
    // text for yes must contain {0}, where the price goes.
    draft.options = {say(yes, shortAmount(price)), uiText("btn_not_yet")};
    draft.urgency = Urgency::Mandatory;
    return compose(std::move(draft));
}

// Offices.

bool isReadyToLeave(EventContext& context, int level, double savings) {
    // The level must match exactly, so at most one of the three moves can be ready at a time. They
    // share one time of asking. It is set when the card is built, so even an accepted move holds
    // back the next proposal for 20 weeks.
    return context.company.currentLevel == level && context.services.gameManager.IsIdle() &&
           context.company.cash() >= savings && mayAskAgain(context, context.flags.lastMoveUpLevelQ);
}

bool hasReached(EventContext& context, const Date& date) {
    // The date is turned into a week number so that it can be compared with the company's week.
    // The week itself counts as reached.
    return context.company.currentWeek >= context.services.general.getWeekFromDateString(date, true);
}

void moveIn(EventContext& context, int level, double price, std::string_view label) {
    // The level changes first, so that the office is already the new one in the company's data
    // when NextLevel is called. The price is taken without a look at the cash; the savings
    // threshold was tested before the question was put.
    context.company.currentLevel = level;
    context.company.adjustCash(-price, say(label));
    context.services.office.NextLevel();
}

/// The snapshot is what "Restart level" goes back to.
void recordMove(EventContext& context) {
    // Must run after moveIn, because the id of the snapshot is made from the current level. The
    // callback captures the services and not the context, so only the services have to live until
    // it is called.
    RulesServices& services = context.services;
    // The autosave that follows stores the player's knowledge, and commits both.
    services.gameManager.Save(
        DataStore::snapshotId(context.company.slot, context.company.currentLevel),
        [&services] { services.autoSave.RequestAutoSave(true); }, {}, false, false);
    // The level is already the new one here, so the checkpoint number is one below it.
    context.services.telemetry.OnProgressCheckpoint(context.company.currentLevel - 1, "New Office");
}

bool hasOutgrownGarage(EventContext& context) {
    // Money alone is not enough: the company must also have a last game to its name.
    return isReadyToLeave(context, OfficeLevel::GARAGE, LEVEL_2_SAVINGS) && context.lastGame();
}

NotificationPtr proposeFirstOffice(EventContext& context) {
    // Noted on asking, so "not yet" needs no handling of its own in the answer.
    context.flags.lastMoveUpLevelQ = context.now();
    return proposal(
        {.header = say("New Office?"),
         .text = say("Congratulations! You have made a name for yourself, and saved more money than anyone should "
                     "keep next to a lawnmower.\nThe next step is a real office, and the perfect one has just come "
                     "free in a technology park. Would you like to take your company to the next level?"),
         .source = EventIds::MOVE_TO_LEVEL_2,
         .icon = Icon::NewOffice},
        "Move (pay {0})", LEVEL_2_COST);
}

void answerFirstOffice(EventContext& context, const Answer& answer) {
    if (!answer.accepted())
        return;
    // The move comes first and recordMove last. The snapshot thus holds the new level, the payment
    // and whatever the news and the tutorial have added.
    moveIn(context, OfficeLevel::OFFICE, LEVEL_2_COST, "New Office");
    context.services.media.createLevel2Notifications();
    context.services.tutorial.level2();
    recordMove(context);
}

bool needsRenovation(EventContext& context) {
    // The threshold is lower than for the first office, since the earlier move has been paid for
    // by now. A second person on the staff is needed as well, because an employee puts the
    // question.
    return isReadyToLeave(context, OfficeLevel::OFFICE, LEVEL_3_SAVINGS) && context.company.staff.size() > 1 &&
           hasReached(context, LEVEL_3_DATE);
}

NotificationPtr proposeRenovation(EventContext& context) {
    context.flags.lastMoveUpLevelQ = context.now();
    return proposal(
        {.header = nameOf(context.randomEmployee()),
         .text = say("Boss, the carpet has worn through, and a museum has written to ask about our computers.\nA "
                     "modern office with upgraded machines would do us all a world of good. Shall we renovate?"),
         .source = EventIds::MOVE_TO_LEVEL_3,
         .icon = Icon::MoneyRelated},
        "Invest (pay {0})", LEVEL_3_COST);
}

void answerRenovation(EventContext& context, const Answer& answer) {
    if (!answer.accepted())
        return;
    // The renovation counts as a level of its own, although the label in the accounts speaks of
    // equipment.
    moveIn(context, OfficeLevel::RENOVATED_OFFICE, LEVEL_3_COST, "New equipment");
    const auto invitation = compose(
        {.header = say("G3 training"),
         .text = say("Dear {0},\nOne meetup a year has turned out to be too little, so from now on we are holding "
                     "game development challenges all year round. Any developer may join. There are no prizes, only "
                     "the chance to learn something, and you will find us among the courses in your training menu.\n"
                     "The G3 Committee",
                     context.companyName()),
         .icon = Icon::Training,
         .urgency = Urgency::StoryAlert,
         .preview = "G3 training",
         .delayWeeks = 2});
    // The invitation is kept in a variable so that the flag can be attached before it is
    // scheduled. The flag travels with the message and is not set on the company here.
    invitation->setFlag("trainingV2Enabled", true);
    // Scheduled before recordMove, so the invitation is already pending when the snapshot is
    // saved.
    context.schedule(invitation);
    recordMove(context);
}

bool needsHeadquarters(EventContext& context) {
    // More than three on the staff also guarantees the second entry of the list, which
    // proposeHeadquarters takes as its speaker.
    return isReadyToLeave(context, OfficeLevel::RENOVATED_OFFICE, LEVEL_4_SAVINGS) &&
           context.company.staff.size() > 3 && hasReached(context, LEVEL_4_DATE);
}

NotificationPtr proposeHeadquarters(EventContext& context) {
    context.flags.lastMoveUpLevelQ = context.now();
    // Always the second in the staff list, not a random choice. With fewer than two people at()
    // would throw, so the staff test in the trigger must not be dropped.
    return proposal(
        {.header = nameOf(*context.company.staff.at(1)),
         .text = say("Boss, {0} has come a long way, and visitors still ring at the dentist's next door. It is time "
                     "we left the technology park for a building worthy of our success.\nI have found the perfect "
                     "headquarters. It isn't cheap, but there is room to grow and space to expand. Shall we move?",
                     context.companyName()),
         .source = EventIds::MOVE_TO_LEVEL_4,
         .icon = Icon::NewOffice},
        "Move (pay {0})", LEVEL_4_COST);
}

void answerHeadquarters(EventContext& context, const Answer& answer) {
    if (!answer.accepted())
        return;
    // The larger staff limit is set before recordMove, so that restarting from this level brings
    // it back too.
    context.company.maxStaff = LEVEL_4_DESKS;
    moveIn(context, OfficeLevel::HEADQUARTERS, LEVEL_4_COST, "New office");
    context.services.media.createLevel4Notifications();
    recordMove(context);
}

// Labs.

struct Lab {
    // The member pointers let one set of functions serve both labs: each lab says which flag,
    // budget or tutorial step is its own, and the functions apply that to the company at hand.
    const char* eventId;
    const char* name;
    const char* question;
    const char* announcement;
    double cost;
    // Picks out the flag that a member of staff must have before this lab can be proposed.
    bool CharacterFlagsType::* specialist;
    // Each lab keeps its own time, so putting off one does not delay the question about the other.
    std::optional<double> CompanyFlagsType::* lastAsked;
    bool CompanyFlagsType::* unlocked;
    double CompanyFlagsType::* budget;
    double CompanyFlagsType::* runningCosts;
    // A member function, so it has to be called on the tutorial object with the .* syntax, as
    // openLab does.
    void (Tutorial::*tutorialStep)();
};

// Both labs are constants at namespace scope, which allows them to be template arguments below.
constexpr Lab HARDWARE_LAB{.eventId = EventIds::UNLOCK_HW_LAB,
                           .name = "Hardware lab",
                           .question = "We can open our own hardware lab now.",
                           .announcement = "Our hardware lab is ready.",
                           .cost = HARDWARE_LAB_COST,
                           .specialist = &CharacterFlagsType::technologySpecialist,
                           .lastAsked = &CompanyFlagsType::lastHwQuestion,
                           .unlocked = &CompanyFlagsType::hwLabUnlocked,
                           .budget = &CompanyFlagsType::hwBudget,
                           .runningCosts = &CompanyFlagsType::fractionalHwLabCosts,
                           .tutorialStep = &Tutorial::hwLabReady};

constexpr Lab RND_LAB{.eventId = EventIds::UNLOCK_RND_LAB,
                      .name = "R&D lab",
                      .question = "We can open our own research and development lab now.",
                      .announcement = "Our R&D lab is ready.",
                      .cost = RND_LAB_COST,
                      .specialist = &CharacterFlagsType::designSpecialist,
                      .lastAsked = &CompanyFlagsType::lastRnDQuestion,
                      .unlocked = &CompanyFlagsType::rndLabUnlocked,
                      .budget = &CompanyFlagsType::rndBudget,
                      .runningCosts = &CompanyFlagsType::fractionalRndLabCosts,
                      .tutorialStep = &Tutorial::rndLabReady};

// Returns the first specialist in staff order, or null if there is none. The pointer does not own
// the person, and must not be kept beyond a change of staff.
const Character* findSpecialist(EventContext& context, const Lab& lab) {
    for (const auto& person : context.company.staff)
        if (person->flags.*lab.specialist)
            return person.get();
    return nullptr;
}

// As a template on the lab, this yields one plain function per lab with the signature that the
// event table expects, which leaves no room for a lab parameter.
template <const Lab& lab>
bool canOpen(EventContext& context) {
    // The parentheses are needed, because ! binds more tightly than .* and would otherwise apply
    // to the flags as a whole.
    return context.company.currentLevel == OfficeLevel::HEADQUARTERS && !(context.flags.*lab.unlocked) &&
           findSpecialist(context, lab) && mayAskAgain(context, context.flags.*lab.lastAsked);
}

bool canOpenHardwareLab(EventContext& context) {
    // The hardware lab has one condition more than the other: custom hardware must have been
    // researched.
    return context.flags.customHardwareResearched && canOpen<HARDWARE_LAB>(context);
}

template <const Lab& lab>
NotificationPtr proposeLab(EventContext& context) {
    // A fallback for the header. canOpen has already demanded a specialist, so it is used only if
    // that person is gone by the time the card is built.
    constexpr char NOBODY[] = "-no staff found-";
    // Each build restarts the 20 weeks for this lab alone.
    context.flags.*lab.lastAsked = context.now();
    const Character* specialist = findSpecialist(context, lab);
    return proposal({.header = specialist ? nameOf(*specialist) : NOBODY,
                     .text = say(lab.question),
                     .source = lab.eventId,
                     .icon = Icon::MoneyRelated},
                    "Let's do it! (pay {0})", lab.cost);
}

/// The builders work behind a curtain.
void rebuildOffice(RulesServices& services) {
    // The stage is rebuilt inside the callback of the fade-in, and the curtain is lifted only
    // after the crew and the status cards have been refreshed. The callback holds a reference to
    // the services, which must still exist when it runs.
    services.ui.fadeInTransitionOverlay([&services] {
        services.office.loadStage();
        services.office.refreshLabCrew();
        services.office.updateProjectStatusCards();
        services.ui.fadeOutTransitionOverlay({});
    });
}

void openLab(EventContext& context, const Lab& lab) {
    context.company.adjustCash(-lab.cost, say(lab.name));
    context.flags.*lab.unlocked = true;
    // Spending and the running fraction of the costs both start from zero when the lab opens.
    context.flags.*lab.budget = 0;
    context.flags.*lab.runningCosts = 0;
    context.schedule(compose({.header = say(lab.name),
                              .text = say(lab.announcement),
                              .icon = Icon::Unlock,
                              .urgency = Urgency::StoryAlert,
                              .preview = lab.name}));
    (context.services.tutorial.*lab.tutorialStep)();
    // Comes last, so that the stage is loaded with the lab already unlocked.
    rebuildOffice(context.services);
}

template <const Lab& lab>
void answerLab(EventContext& context, const Answer& answer) {
    // A refusal changes nothing about the lab. Since proposeLab has noted the time, the question
    // returns after 20 weeks if the conditions still hold.
    if (answer.accepted())
        openLab(context, lab);
    context.services.telemetry.OnProgressCheckpoint(1, lab.name);
}

// None of these is marked as a random event: each comes up when its trigger finds the conditions
// met. The lab entries use the same templates with a different lab, except that the hardware
// trigger goes through its extra test.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::MOVE_TO_LEVEL_2,
     .trigger = hasOutgrownGarage,
     .build = proposeFirstOffice,
     .answer = answerFirstOffice},
    {.id = EventIds::MOVE_TO_LEVEL_3,
     .trigger = needsRenovation,
     .build = proposeRenovation,
     .answer = answerRenovation},
    {.id = EventIds::MOVE_TO_LEVEL_4,
     .trigger = needsHeadquarters,
     .build = proposeHeadquarters,
     .answer = answerHeadquarters},
    {.id = EventIds::UNLOCK_HW_LAB,
     .trigger = canOpenHardwareLab,
     .build = proposeLab<HARDWARE_LAB>,
     .answer = answerLab<HARDWARE_LAB>},
    {.id = EventIds::UNLOCK_RND_LAB,
     .trigger = canOpen<RND_LAB>,
     .build = proposeLab<RND_LAB>,
     .answer = answerLab<RND_LAB>},
};

} // namespace

EventTable officeMoveEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
