// In pirate mode, investors buy shares of a company that is short of cash and sell them back when it is not.
// Both offers keep their amounts in the same two flags, so each waits until the other has been answered.

#include "events/themes/Theme.h"
#include "events/tutorial/Tutorial.h"

namespace bwk::EventThemes {
namespace {

// In percent of the company.
constexpr int SMALL_STAKE = 20;
// The texts and buttons of both offers spell out 20 and 30, so they must change along with these
// constants.
constexpr int LARGE_STAKE = 30;
// A sale is offered only below this limit. Even from 69, the larger stake leads to 99, so the
// investors cannot come to hold the whole company.
constexpr int MOST_SHARES_TO_SELL_FROM = 70;

// Counted from the making of an offer, not from its answer.
constexpr double WEEKS_BETWEEN_OFFERS = 24;

/// Investors value the company by what its games cost to make.
double averageGameCost(const Company& company) {
    // Games that cost nothing are left out, or they would drag the price down: costs of 100,000, 0
    // and 300,000 average 200,000, not 133,333.
    const auto paidFor = BWKExtensions::filter(company.gameLog, [](const GamePtr& game) { return game->costs > 0; });
    return BWKExtensions::average(paidFor, &Game::costs);
}

// Completes both kinds of offer. The draft must already have its source and its stakes.
NotificationPtr shareOffer(EventContext& context, Message draft) {
    // Records which offer is open. The other trigger holds back until an answer function clears
    // this, as both offers use the same two amounts.
    context.flags.unansweredShareOffer = draft.source;
    draft.header = uiText("share_offer_lbl");
    // Declining comes last, so its number equals the count of stakes offered: 2 as a rule, 1 when
    // only the smaller stake can be bought back.
    draft.options.push_back(say("Decline"));
    draft.icon = Icon::GenericContracts;
    draft.preview = "Share Offer";
    return compose(std::move(draft));
}

// Selling.

bool needsInvestors(EventContext& context) {
    // Only an open offer of the other kind blocks this one. Repeats of its own kind are held apart
    // by the waiting time.
    const auto& flags = context.flags;
    return flags.pirateMode && flags.unansweredShareOffer != EventIds::BUY_BACK_SHARES &&
           context.now() >= flags.lastShareOffer + context.weeks(WEEKS_BETWEEN_OFFERS) &&
           context.company.cash() < 100'000 && flags.sharesSold < MOST_SHARES_TO_SELL_FROM &&
           context.company.gameLog.size() > 2;
}

NotificationPtr offerToBuyShares(EventContext& context) {
    auto& flags = context.flags;
    flags.lastShareOffer = context.now();
    // Positive amounts, as the company receives them. With an average cost of 200,000, 20% brings
    // 700,000 and 30% brings 1,000,000. They are stored so that the answer pays what was shown,
    // even if the average has moved since.
    flags.shareOffer1 = 3.5 * averageGameCost(context.company);
    flags.shareOffer2 = 5 * averageGameCost(context.company);
    const std::string small = shortAmount(flags.shareOffer1);
    const std::string large = shortAmount(flags.shareOffer2);

    // The placeholders are numbered separately in the two texts: the stake already held takes {1}
    // in the first and moves the amounts up by one.
    const std::string text =
        flags.sharesSold > 0
            ? say("WE still believe in {0}, of which we already OWN {1}%, and would be delighted to help YOU once "
                  "more. We offer {2} in cash for another 20% of the business, or {3} for 30%.",
                  context.companyName(), flags.sharesSold, small, large)
            : say("WE are a group of investors who believe in {0} and would like to OWN a few shares, purely to help "
                  "YOU. We offer {1} in cash for 20% of the business, or {2} for 30%.",
                  context.companyName(), small, large);
    // Drawn once and given to both the tutorial and the offer, so that the two work with the same
    // delay.
    const double delay = 2 + context.drawUpTo(4);
    context.services.tutorial.pirateShareOffers(delay);
    return shareOffer(context, {.text = text,
                                .options = {say("Sell 20 for {0}", small), say("Sell 30 for {0}", large)},
                                .source = EventIds::BUY_SHARES_OFFER,
                                .delayWeeks = delay});
}

void answerOfferToBuy(EventContext& context, const Answer& answer) {
    auto& flags = context.flags;
    // Cleared before the choice is looked at, so that declining also makes way for the other
    // offer.
    flags.unansweredShareOffer.clear();
    if (answer.decision > 1)
        return;
    const bool isLarge = answer.decision == 1;
    context.company.adjustCash(isLarge ? flags.shareOffer2 : flags.shareOffer1, say("Share Offer"));
    // Two small sales and a large one make 70, at which point needsInvestors stops.
    flags.sharesSold += isLarge ? LARGE_STAKE : SMALL_STAKE;
}

// Buying back.

bool couldBuyBack(EventContext& context) {
    // After an offer in year 8, the next cannot come before year 10. The cash must exceed five
    // average games, which covers the smaller stake at 3.8.
    const auto& flags = context.flags;
    return flags.pirateMode && flags.unansweredShareOffer != EventIds::BUY_SHARES_OFFER && flags.sharesSold != 0 &&
           context.company.isLaterOrEqualThan(flags.lastBuyBackOfferYear + 2, 12, 2) &&
           context.company.cash() > 5 * averageGameCost(context.company);
}

NotificationPtr offerToSellBack(EventContext& context) {
    auto& flags = context.flags;
    // Both offers can fall due in the same poll, and then the first one stands.
    if (flags.unansweredShareOffer == EventIds::BUY_SHARES_OFFER)
        return nullptr;
    // Less than a small stake can be left: selling 30 and buying back 20 leaves 10.
    const int stake = std::min(flags.sharesSold, SMALL_STAKE);
    const bool offersLargeStake = flags.sharesSold >= LARGE_STAKE;
    // Noted when the offer is made, so a refusal starts the same wait as a purchase.
    flags.lastBuyBackOfferYear = context.company.getCurrentDate().year;
    // Negative amounts, as the company pays them. The price shrinks with the stake: at an average
    // cost of 200,000, the last 10% costs 3.8 * 200,000 * 10 / 20 = 380,000. Without the cast, 10
    // / 20 would be an integer division and give 0.
    flags.shareOffer1 = -3.8f * averageGameCost(context.company) * (static_cast<double>(stake) / SMALL_STAKE);
    // Zero means that no larger stake is on offer, and answerOfferToSell depends on that.
    flags.shareOffer2 = offersLargeStake ? -5.3f * averageGameCost(context.company) : 0;

    Message draft{.text = say("As holders of {0}% of {1}, we have grown very fond of you. Still, everything has its "
                              "price, and we are prepared to sell some shares back.",
                              flags.sharesSold, context.companyName()) +
                          "\n\n" + say("Buy back {0} for {1}", stake, shortAmount(flags.shareOffer1)),
                  .options = {say("Buy {0} back for {1}", stake, shortAmount(flags.shareOffer1))},
                  .source = EventIds::BUY_BACK_SHARES};
    // Added after the smaller stake so that it becomes choice 1, the number the answer function
    // expects.
    if (offersLargeStake) {
        draft.text += "\n" + say("Buy back 30 for {0}", shortAmount(flags.shareOffer2));
        draft.options.push_back(say("Buy 30 back for {0}", shortAmount(flags.shareOffer2)));
    }
    return shareOffer(context, std::move(draft));
}

void answerOfferToSell(EventContext& context, const Answer& answer) {
    auto& flags = context.flags;
    flags.unansweredShareOffer.clear();
    // The change in cash arrives already negative, so it is passed on as it is.
    const auto buyBack = [&](int stake, double cashChange) {
        context.company.adjustCash(cashChange, uiText("share_offer_lbl"));
        // The caller passes the full small stake even if less was left. With 10 remaining, 10 - 20
        // is raised to 0, and the price was already reduced to match.
        flags.sharesSold = std::clamp(flags.sharesSold - stake, 0, 100);
    };
    // Without the larger stake on offer, the second button declines.
    if (answer.decision == 0)
        buyBack(SMALL_STAKE, flags.shareOffer1);
    else if (answer.decision == 1 && BWKExtensions::IsNotNull(flags.shareOffer2, 0.001))
        buyBack(LARGE_STAKE, flags.shareOffer2);
}

// The offer to buy comes first. Only offerToSellBack checks again while building, so in the
// opposite order a second offer could overwrite the amounts of the first.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::BUY_SHARES_OFFER,
     .trigger = needsInvestors,
     .build = offerToBuyShares,
     .answer = answerOfferToBuy},
    {.id = EventIds::BUY_BACK_SHARES, .trigger = couldBuyBack, .build = offerToSellBack, .answer = answerOfferToSell},
};

} // namespace

EventTable shareEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
