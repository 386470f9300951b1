// The bank's three ways of postponing bankruptcy, and the end that comes when they run out. None of these is polled:
// the game manager asks for them when the money is gone.

#include "catalogue/FindById.h"
#include "events/themes/Theme.h"
#include "foundation/Logger.h"

namespace bwk::EventThemes {
namespace {

constexpr Logger logger{"bwk::DecisionNotifications"};

/// How many times the overdraft the bank lends, by office level.
constexpr double BAILOUT_LEVEL_FACTORS[] = {1.5, 2, 3.2, 2.5};
// Multiplies the loan, so a company that borrows 100,000 owes 180,000.
constexpr double BAILOUT_PAY_BACK_FACTOR = 1.8;
constexpr double BAILOUT_TERM_WEEKS = 48;
// Counted from acceptance, like the term. 48 - 36 leaves 12 weeks, the three months that the
// reminder speaks of.
constexpr double BAILOUT_REMINDER_WEEKS = 36;
constexpr double WEEKS_BETWEEN_BAILOUTS = 24;
constexpr double MINI_BAILOUT_FEE = 25'000;
constexpr double MINI_BAILOUT_TERM_WEEKS = 8;
// A share of the credit, unlike the flat fee of the mini-credit.
constexpr double IN_DEVELOPMENT_FEE_RATE = 0.05;
constexpr double IN_DEVELOPMENT_GRACE_WEEKS = 5;

// The three credits share this form. The button quotes the amount that the answer will pay out, so
// callers must pass the same figure they store in the flags.
NotificationPtr creditOffer(const char* source, std::string header, std::string text, double amount) {
    return compose({.header = std::move(header),
                    .text = std::move(text),
                    .options = {uiText("btn_agree_receive_formated", shortAmount(amount)), uiText("btn_no_bncrpt")},
                    .source = source,
                    .icon = Icon::Bankruptcy,
                    .urgency = Urgency::Mandatory});
}

// The debit is attached to the notice and not made on the company, so building or scheduling the
// notice takes no money. The debt is rounded once, which keeps the sum in the text equal to the
// sum deducted.
NotificationPtr repayment(double debt, double delayWeeks) {
    const double amount = std::nearbyint(debt);
    auto notice = compose({.header = say("Bank"),
                           .text = say("The amount of {0} has been deducted from your account.", longAmount(amount)),
                           .icon = Icon::MoneyRelatedPenalty,
                           .urgency = Urgency::Mandatory,
                           .delayWeeks = delayWeeks});
    notice->adjustCash(-amount, say("Bailout payback"));
    return notice;
}

// The bailout: a large loan for a year.

bool qualifiesForBailout(EventContext& context) {
    // No due date means that no bailout has been accepted yet. Otherwise the wait runs from the
    // due date: a loan taken in week 100 is due in week 148, and the bank offers again only after
    // week 172.
    const auto& lastDue = context.flags.bailoutPaybackTime;
    return context.flags.bailoutAmount == 0 &&
           (!lastDue || *lastDue < context.now() - context.weeks(WEEKS_BETWEEN_BAILOUTS));
}

NotificationPtr offerBailout(EventContext& context) {
    // Levels outside 1 to 4 use the nearest end of the table. At level 3, an overdraft of 40,500
    // gives 40,500 × 3.2 = 129,600, which is rounded down to 129,000.
    const double factor = BAILOUT_LEVEL_FACTORS[std::clamp(context.company.currentLevel, 1, 4) - 1];
    const double amount = std::floor(std::abs(context.company.cash()) * factor / 1000) * 1000;
    // Only the repayment clears the amount, so the bank does not ask twice after a refusal.
    context.flags.bailoutAmount = amount;
    // For a loan of 129,000 this is 232,200. It is the figure the offer quotes, and takeBailout
    // arrives at the same one from the stored loan.
    context.flags.bailoutPaybackAmount = amount * BAILOUT_PAY_BACK_FACTOR;
    return creditOffer(EventIds::BAILOUT, say("Bank offer"),
                       say("We could not help noticing that your company is close to bankruptcy, and as your bank we "
                           "would like to offer you a deal.\nWe will give you {0} today, if you undertake to pay us "
                           "{1} in a year's time.",
                           longAmount(amount), longAmount(context.flags.bailoutPaybackAmount)),
                       amount);
}

// Pays out the loan stored by offerBailout and schedules two notices, the reminder and the
// repayment. It relies on bailoutAmount still holding what was offered.
void takeBailout(EventContext& context) {
    const double debt = context.flags.bailoutAmount * BAILOUT_PAY_BACK_FACTOR;
    context.company.adjustCash(context.flags.bailoutAmount, say("Bailout"));
    // qualifiesForBailout measures the pause before another offer from this date.
    context.flags.bailoutPaybackTime = context.now() + context.weeks(BAILOUT_TERM_WEEKS);
    context.flags.bailouts = context.flags.bailouts.value_or(0) + 1;

    context.schedule(compose(
        {.header = say("Bank"),
         .text = say("This is a reminder that we require you to pay back the agreed amount of {0} in three months' "
                     "time.",
                     longAmount(debt)),
         .icon = Icon::Bankruptcy,
         .urgency = Urgency::StoryAlert,
         .preview = "Bailout",
         .delayWeeks = BAILOUT_REMINDER_WEEKS}));

    const auto notice = repayment(debt, BAILOUT_TERM_WEEKS);
    // The flags are cleared by the notice and not here. Until the debt is deducted the amount
    // stays above zero, which keeps qualifiesForBailout from allowing a second loan on top of the
    // first.
    notice->setFlag("bailoutAmount", false);
    notice->setFlag("bailoutOffered", false);
    context.schedule(notice);
}

// A refusal leaves the cash as it was, so the game manager has to check again whether the game is
// over. The stored amount remains, so this check does not meet with the same offer.
void answerBailout(EventContext& context, const Answer& answer) {
    context.flags.bailoutOffered = true;
    if (answer.accepted())
        takeBailout(context);
    else
        context.services.gameManager.checkGameOver();
}

// The mini-credit, which tides the company over until a fresh release starts to sell.

bool qualifiesForMiniBailout(EventContext& context) {
    // The mark sits on the game and not on the company, so every new release brings one more
    // chance.
    return context.lastGame() && !context.lastGame()->flags.miniBailoutUsed;
}

NotificationPtr offerMiniBailout(EventContext& context) {
    Game* game = context.lastGame();
    if (!game)
        return nullptr;
    // Marked when the offer is made, so a refusal uses up the chance as well.
    game->flags.miniBailoutUsed = true;
    // Covers the overdraft plus two months of costs. With cash at -10,000 and monthly costs of
    // 15,000, the credit is 40,000.
    const double amount =
        std::nearbyint(std::abs(context.company.cash()) + 2 * General::getMonthlyCosts(context.company));
    context.flags.miniBailoutAmount = amount;
    return creditOffer(EventIds::MINI_BAILOUT, say("Bank"),
                       say("It would be a pity to close you down just when {0} has been released. We can offer a "
                           "mini-credit of {1} to cover this month's payments.\nYou would pay it back in full in two "
                           "months, with a small administration fee of {2}. We do a great deal of administration.",
                           titleOf(*game), longAmount(amount), shortAmount(MINI_BAILOUT_FEE)),
                       amount);
}

void answerMiniBailout(EventContext& context, const Answer& answer) {
    if (!answer.accepted()) {
        context.services.gameManager.checkGameOver();
        return;
    }
    context.company.adjustCash(context.flags.miniBailoutAmount, say("Bailout"));
    // The fee is added only here, so the flag keeps the bare credit. A credit of 40,000 is paid
    // back as 65,000 after eight weeks.
    context.schedule(repayment(context.flags.miniBailoutAmount + MINI_BAILOUT_FEE, MINI_BAILOUT_TERM_WEEKS));
}

// The credit that lets a nearly finished game reach the shops.

bool qualifiesForDevelopmentCredit(EventContext& context) {
    // Tests whether the amount is set, not whether it is above zero. An offer sets it to zero, so
    // a game that has had its offer does not qualify again, whatever the answer was.
    return context.company.currentGame && !context.company.currentGame->flags.miniBailoutAmount;
}

NotificationPtr offerDevelopmentCredit(EventContext& context) {
    constexpr double SAFETY_MARGIN = 6;
    const auto game = context.company.currentGame;
    if (!game)
        return nullptr;
    const double periods = context.services.general.getApproxWeeksToCompletion(*game) + SAFETY_MARGIN;
    const double amount =
        std::nearbyint(std::abs(context.company.cash()) + General::getMonthlyCosts(context.company) * periods);
    context.flags.miniBailoutAmount = amount;
    // The game has had its offer, but owes nothing until that is accepted.
    game->flags.miniBailoutAmount = 0;
    auto offer = creditOffer(EventIds::IN_DEV_BAILOUT, say("Bank"),
                             say("Your company is in serious difficulty again. Since half a game is of no use to "
                                 "either of us, we can offer a mini-credit until your current one is on the market.\n"
                                 "You would receive {1} now. We expect the full amount back, plus a fee of {2}, one "
                                 "month after the release.",
                                 titleOf(*game), longAmount(amount), shortAmount(amount * IN_DEVELOPMENT_FEE_RATE)),
                             amount);
    // The offer carries the game's id so that the answer can find the game again after it has left
    // development.
    offer->id = game->id;
    return offer;
}

// Also entered in the table as payBack, because a game still in development when the credit is
// accepted has no release to count from yet. A credit of 60,000 is paid back as 63,000, five weeks
// after the release.
void repayDevelopmentCredit(EventContext& context, Game& game, double weeksUntilRelease) {
    const auto amount = game.flags.miniBailoutAmount;
    // The sum is read from the game, so it must have been noted there first. An unset amount is
    // logged and nothing is scheduled.
    if (!amount) {
        logger.ErrorDefault("company == null || game == null || game.flags == null || "
                            "game.flags.miniBailoutAmount == null. triggerPayBack failed.");
        return;
    }
    context.schedule(
        repayment(*amount + *amount * IN_DEVELOPMENT_FEE_RATE, weeksUntilRelease + IN_DEVELOPMENT_GRACE_WEEKS));
}

void answerDevelopmentCredit(EventContext& context, const Answer& answer) {
    Company& company = context.company;
    if (!answer.accepted()) {
        context.services.gameManager.checkGameOver();
        return;
    }
    // The game may have been released or thrown away while the offer waited.
    const auto finished =
        findById(BWKExtensions::concat(company.gameLog, company.trashedGames), answer.notification->id);
    // An id found in neither list means that the game is still being developed.
    const auto game = finished ? finished : company.currentGame;
    if (!game)
        return;
    // An offer from an older save is already noted on the game.
    const double noted = game->flags.miniBailoutAmount.value_or(0);
    // Zero is what the offer leaves on the game, so the amount then comes from the flags.
    const double amount = noted == 0 ? context.flags.miniBailoutAmount : noted;
    // From here on the game owes the money. This has to come before repayDevelopmentCredit, which
    // reads the sum from the game.
    game->flags.miniBailoutAmount = amount;
    company.adjustCash(amount, say("Bailout"));
    // A finished game may still be waiting for its release. With release in week 210 and the
    // current week 207, repayment is due in 3 + 5 = 8 weeks; a release in the past counts as zero
    // weeks away.
    if (finished)
        repayDevelopmentCredit(context, *game, std::max(game->releaseWeek - company.currentWeek, 0.0));
}

// Game over.

NotificationPtr announceGameOver(EventContext&) {
    return compose({.header = say("Game Over"),
                    .text = say("This is the end of your journey.\n\nYou can either load a saved game, restart this "
                                "level or start a new game."),
                    .options = {say("Restart level"), say("Start over")},
                    .source = EventIds::GAME_OVER,
                    .urgency = Urgency::Mandatory});
}

// Takes the services and not an event context, so that the table can also use it as the answer for
// when there is no company.
void startOver(RulesServices& services) {
    services.gameManager.startNewGame();
}

// Accepting restarts the level, and any other answer begins a new game.
void answerGameOver(EventContext& context, const Answer& answer) {
    if (answer.accepted())
        context.services.gameManager.restartLevel();
    else
        startOver(context.services);
}

// Only the development credit needs a payBack, since its due date hangs on the release. The other
// two schedule their repayment as soon as they are accepted.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::BAILOUT, .isEligible = qualifiesForBailout, .build = offerBailout, .answer = answerBailout},
    {.id = EventIds::MINI_BAILOUT,
     .isEligible = qualifiesForMiniBailout,
     .build = offerMiniBailout,
     .answer = answerMiniBailout},
    {.id = EventIds::IN_DEV_BAILOUT,
     .isEligible = qualifiesForDevelopmentCredit,
     .build = offerDevelopmentCredit,
     .answer = answerDevelopmentCredit,
     .payBack = repayDevelopmentCredit},
    {.id = EventIds::GAME_OVER, .build = announceGameOver, .answer = answerGameOver, .answerWithoutCompany = startOver},
};

} // namespace

EventTable bankEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
