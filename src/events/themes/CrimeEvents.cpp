// Scammers, spies and thieves.

#include "catalogue/FindById.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/Topics.h"
#include "events/DecisionNotifications.h"
#include "events/themes/Theme.h"
#include "platform/CompanyNames.h"

namespace bwk::EventThemes {
namespace {

// Only quoted in the letter. Nothing in the answer ever pays it out.
constexpr double SCAM_BAIT = 2'500'000;
constexpr double SCAM_PAYMENT = 120'000;
// Research and sabotage are counted separately, and an offer counts when it is made, not when it
// is accepted.
constexpr int SPY_OFFERS_OF_EACH_KIND = 2;

// What the agency's messages look like before they are decrypted.
constexpr char SCRAMBLED_RESEARCH_OFFER[] =
    "575yx8xm5MslfY5ubihey d7P4zDL/ak6J0kGODKdinZ LXicaBAg8WY1jzIRlNQb0pr mbh7+wy5yq1XoY1BaI cAxYmfsB4HbQLXjjlAFbVV6 "
    "9rXxtNDFyuzX9k1gnneGEYG +LwiqD9jJBAciI05FhfwK qlUr5Qrec8TNecj9iNOr j5VfqRTk8j1d/bWWbjklo==";
constexpr char SCRAMBLED_SABOTAGE_OFFER[] =
    "647kdNl9cDo/+GbVMszvR4/ PZGz3zBXCOArr/SfiJvo58JB0W/O PjeJfJTNcrZ6ydIEsgo5nVjzz Gwb8ewCISuYCl0Xq56z "
    "WR7PAmpBFXlNPHcSke4R1J+d i2ewQr8t4/lC4LvGNWAMsI/z0 aWdfZp+lvi60ZIF8/qR38Ony1dH==";
constexpr char SCRAMBLED_RECEIPT[] = "tDbKPTF/n/pGz3cW0uABBr===";

// The investment scam.

bool isWorthScamming(EventContext& context) {
    // The flag is raised by offerInvestment, so the letter is sent once at most.
    return !context.flags.scam1 && context.company.isLaterOrEqualThan(10, 1, 1);
}

NotificationPtr offerInvestment(EventContext& context) {
    // Raised while the letter is built and not when it is answered, so a letter still waiting for
    // its answer cannot be followed by another.
    context.flags.scam1 = true;
    return compose(
        {.header = say("Investment"),
         .text = say("ESTEEMED SIR OR MADAME,\nCompliments of the season. I am personal finance advicer to the CEO of "
                     "a very big oil company abroad, who's name I am to modest to mention. He have authorized me to "
                     "invest the sum of {0} in your world famous firm {1}.{n}The monies is already lying at the bank, "
                     "which only need your kind confirmations. To recieve it, simply transfer a one time verification "
                     "payment of {2}. This is 100% riskless and normal.\nYours in truthfulness,\nDr. Barrister "
                     "Goodfellow",
                     shortAmount(SCAM_BAIT), DecisionNotifications::misspell(context.companyName()),
                     shortAmount(SCAM_PAYMENT)),
         .options = {say("Pay ({0})", shortAmount(SCAM_PAYMENT)), uiText("btn_decline")},
         .source = EventIds::INVESTMENT_SCAM,
         .icon = Icon::MoneyRelated,
         .urgency = Urgency::StoryAlert,
         .preview = "Investment"});
}

// Paying costs the fee and some of the employees' efficiency. The news story is scheduled in both
// cases, so it reads as a warning to those who paid and as a confirmation to those who declined.
void answerInvestment(EventContext& context, const Answer& answer) {
    if (answer.accepted()) {
        context.company.adjustCash(-SCAM_PAYMENT, say("Gullibility Tax"));
        context.adjustEfficiency(Who::Employees, -0.3);
    }
    context.schedule(compose(
        {.header = say("News"),
         .text = say("Several companies have lately fallen victim to scammers abroad, who promised them a large "
                     "investment in return for a sizable payment up front.{n}Those who paid will not see their money "
                     "again. The police are investigating, but so far have only been able to confirm that he was not "
                     "a real doctor."),
         .buttons = {uiText("btn_ok")},
         .icon = Icon::LocalNewsAndMedia,
         .urgency = Urgency::StoryAlert,
         .preview = "Scam",
         .delayWeeks = 5 + context.drawUpTo(4)}));
}

// The agency, which sells stolen research and sabotage.

NotificationPtr encryptedOffer(const char* source, const char* scrambled, std::string_view text, std::string_view yes,
                               double price) {
    // The scrambled text stands before {n} and the readable offer after it. The brackets matter:
    // they turn the right-hand side into a std::string first, as two plain character arrays cannot
    // be joined with a plus sign. The price goes into both the text and the accepting option, so
    // each of those needs its own {0}.
    return compose({.header = say("Proposition"),
                    .text = scrambled + ("{n}" + say(text, shortAmount(price))),
                    .options = {say(yes, shortAmount(price)), uiText("btn_decline")},
                    .buttons = {uiText("btn_decrypt_message")},
                    .source = source,
                    .icon = Icon::IllegalActivities,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Special Offer"});
}

// Every purchase from the agency passes through here, which keeps the payment, the receipt and the
// evil count together. The count is what deservesTheft looks at: starting from zero, two purchases
// are enough to meet its condition. The postscript is added to the readable part of the receipt.
void payAgency(EventContext& context, double price, const std::string& postscript = {}) {
    context.company.adjustCash(-price, say("Administrative Expenses"));
    context.showNext(compose({.header = say("Transaction complete"),
                              .text = SCRAMBLED_RECEIPT + ("{n}" + say("Thank you for your business.")) + postscript,
                              .buttons = {uiText("btn_decrypt_message"), Notification::tagDefaultButtonOK},
                              .icon = Icon::IllegalActivities}));
    ++context.flags.evil;
}

/// The topics that the company neither knows nor is researching.
TopicList unexploredTopics(EventContext& context) {
    // Research under way is reduced to topic ids, because the topics are compared by id and not by
    // object.
    const auto underResearch =
        BWKExtensions::map(context.services.gameManager.currentResearches, &ResearchItem::topicId);
    return BWKExtensions::filter(context.services.topics.topics, [&](const TopicPtr& topic) {
        return !findById(context.company.topics, topic->id) && !BWKExtensions::contains(underResearch, topic->id);
    });
}

// Asking for more than three unexplored topics makes sure that offerStolenResearch has something
// to pick from. The offers made so far are counted in industrialSpyTopic, where unset means none.
bool couldBuyResearch(EventContext& context) {
    const Company& company = context.company;
    return company.cash() > 0 && company.isLaterOrEqualThan(4, 1, 1) && company.researchEnabled &&
           unexploredTopics(context).size() > 3 &&
           context.flags.industrialSpyTopic.value_or(0) < SPY_OFFERS_OF_EACH_KIND;
}

NotificationPtr offerStolenResearch(EventContext& context) {
    auto& flags = context.flags;
    // Only the id is kept, so the answer has to look the topic up again and can notice if it is no
    // longer available.
    flags.industrialSpyTopicRef = BWKExtensions::pickRandom(unexploredTopics(context), context.company)->id;
    flags.industrialSpyTopic = flags.industrialSpyTopic.value_or(0) + 1;
    // The price is kept in the flags so that the answer charges what the letter quoted. A draw of
    // 17.6 gives 22.6, rounded down to 22, and so 22,000; the range runs from 5,000 to 65,000.
    flags.industrialSpyTopicAmount = std::floor(5 + context.drawUpTo(60)) * 1000;
    return encryptedOffer(EventIds::INDUSTRIAL_SPY_TOPIC, SCRAMBLED_RESEARCH_OFFER,
                          "This is a very special offer. Our agents have come by some research that may interest "
                          "you. It fell off the back of a laboratory.\nTransfer {0} to the enclosed uplink location "
                          "and it is yours.\nAgent Marmalade",
                          "Transfer ({0})", flags.industrialSpyTopicAmount);
}

// Refusing is rewarded with secrecy and a point for good. Accepting adds the topic to the
// company's own at once, without any research time, and then pays the agency.
void answerStolenResearch(EventContext& context, const Answer& answer) {
    if (!answer.accepted()) {
        context.adjustSecrecy(+1);
        ++context.flags.good;
        return;
    }
    // The company may have turned to the topic itself while the offer waited. Then the agency has another.
    const TopicList topics = unexploredTopics(context);
    // The search covers only topics that are still unexplored, so one that the company has learnt
    // or begun to research since the offer is not found here.
    TopicPtr topic = findById(topics, context.flags.industrialSpyTopicRef);
    if (!topic)
        topic = BWKExtensions::pickRandom(topics, context.company);
    // With nothing left to sell, the answer ends before payAgency, so neither money nor an evil
    // point is taken.
    if (!topic)
        return;
    context.company.topics.push_back(topic);
    payAgency(context, context.flags.industrialSpyTopicAmount,
              "\n\n" + say("You have successfully researched {0}.", topic->NameLocalized()));
}

// Needs neither research nor unexplored topics, only a positive balance, a later date than the
// research offer and fewer than two earlier offers.
bool couldBuySabotage(EventContext& context) {
    return context.company.cash() > 0 && context.company.isLaterOrEqualThan(6, 1, 1) &&
           context.flags.industrialSabotage.value_or(0) < SPY_OFFERS_OF_EACH_KIND;
}

NotificationPtr offerSabotage(EventContext& context) {
    auto& flags = context.flags;
    flags.industrialSabotage = flags.industrialSabotage.value_or(0) + 1;
    // Worked out like the price of research but in a higher range, from 50,000 to 170,000. A draw
    // of 73.4 gives 123.4, rounded down to 123, and so 123,000.
    flags.industrialSabotageAmount = std::floor(50 + context.drawUpTo(120)) * 1000;
    return encryptedOffer(EventIds::INDUSTRIAL_SABOTAGE, SCRAMBLED_SABOTAGE_OFFER,
                          "Our agents have gained access to the critical systems of one of your competitors. It "
                          "would be a shame if something happened to them.\nIf you care to play war games, transfer "
                          "{0} and the sabotage begins.\nAgent Marmalade",
                          "Sabotage ({0})", flags.industrialSabotageAmount);
}

// Unlike the refusal of stolen research, a refusal here earns a point for good but no secrecy.
void answerSabotage(EventContext& context, const Answer& answer) {
    if (!answer.accepted()) {
        ++context.flags.good;
        return;
    }
    payAgency(context, context.flags.industrialSabotageAmount);
    // The victim is drawn only now, and serves just to fill in the news story. Nothing is changed
    // on the competitor's side; what the player gets is the payment, the receipt, the evil point
    // and the story.
    const std::string victim =
        BWKExtensions::pickRandom(context.services.companyNames.InGameCompanyNames, context.company);
    context.schedule(compose(
        {.header = say("News"),
         .text = say("The game developer {0} says in a statement that it has been the victim of industrial sabotage, "
                     "and that its current project is severely affected. The statement was written by hand.\nThe "
                     "police are investigating.",
                     victim),
         .icon = Icon::IndustryNews,
         .urgency = Urgency::StoryAlert,
         .preview = "Police Investigation",
         .delayWeeks = 3 + context.drawUpTo(4)}));
}

// The stolen credit card, which only happens to those who had it coming. The monthly costs take the damage in
// instalments until the message has been read.

bool deservesTheft(EventContext& context) {
    // Every condition must hold at once: more than 50,000 in cash, no earlier theft, at least two
    // people on the staff and an evil count of two or more.
    return context.company.cash() > 50'000 && !context.flags.creditCardStolen && context.company.staff.size() > 1 &&
           context.flags.evil > 1;
}

NotificationPtr stealCreditCard(EventContext& context) {
    constexpr double SHARE_OF_CASH = 0.007;
    // The theft begins now, but the message follows twelve weeks later. Raising the flag here
    // keeps the trigger from firing again during that time.
    context.flags.creditCardStolen = true;
    // Fixed from the cash at the moment of the theft, so the message quotes this sum however the
    // balance has moved since. With 1,000,000 in cash the damage is 7,000.
    context.flags.creditCardDamages = std::nearbyint(context.company.cash() * SHARE_OF_CASH);
    return compose({.header = nameOf(context.randomEmployee()),
                    .text = say("Boss, did you order eleven hot tubs and a falcon? I thought not. Someone has stolen "
                                "our credit card details and has been shopping with them for three months. We have "
                                "lost {0}.",
                                longAmount(context.flags.creditCardDamages)),
                    .buttons = {":-("},
                    .source = EventIds::CREDIT_CARD,
                    .icon = Icon::IllegalActivities,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Theft",
                    .delayWeeks = 12});
}

// The answer itself is ignored, because the message has a single button and leaves nothing to
// choose. What counts is that it was read, which is when the instalments are to stop.
void cancelCreditCard(EventContext& context, const Answer&) {
    context.flags.creditCardSwitched = true;
}

// Each build records itself in the flags that its own trigger reads, and this is what limits
// repetition: once for the scam and the credit card, twice for each of the agency's offers. A new
// entry needs a similar mark, or it can come up again and again.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::INVESTMENT_SCAM,
     .isRandomEvent = true,
     .trigger = isWorthScamming,
     .build = offerInvestment,
     .answer = answerInvestment},
    {.id = EventIds::INDUSTRIAL_SPY_TOPIC,
     .isRandomEvent = true,
     .trigger = couldBuyResearch,
     .build = offerStolenResearch,
     .answer = answerStolenResearch},
    {.id = EventIds::INDUSTRIAL_SABOTAGE,
     .isRandomEvent = true,
     .trigger = couldBuySabotage,
     .build = offerSabotage,
     .answer = answerSabotage},
    {.id = EventIds::CREDIT_CARD,
     .isRandomEvent = true,
     .trigger = deservesTheft,
     .build = stealCreditCard,
     .answer = cancelCreditCard},
};

} // namespace

EventTable crimeEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
