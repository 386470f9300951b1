// Streamers, real and pretended. The streamers' controllers raise the first two themselves, and add the header, the
// text and the id of the streamer or stream.

#include "events/DecisionNotifications.h"
#include "events/themes/Theme.h"
#include "foundation/Logger.h"
#include "market/streamers/ScammersController.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/Streamers.h"
#include "market/streamers/StreamersController.h"

namespace bwk::EventThemes {
namespace {

constexpr Logger logger{"bwk::DecisionNotifications"};

// Needs an answer that carries its notification. Both callers log before they call a controller,
// so the choice is on record whatever the controller then does.
void logAnswer(const Answer& answer) {
    logger.InfoDefault(
        format("Streamer Decision: {0}, notification: {1}", answer.decision, answer.notification->ToString()));
}

// Only the fixed parts are filled in. The id that the controller adds is what answerFirstContact
// hands back to it.
NotificationPtr makeFirstContact(EventContext&) {
    return compose({.options = {uiText("btn_ok")},
                    .source = EventIds::STREAMER_FIRST_CONTACT,
                    .icon = Icon::Streamers,
                    .preview = "Content Creators"});
}

// There is a single button, so the decision is logged but has no influence.
void answerFirstContact(EventContext& context, const Answer& answer) {
    logAnswer(answer);
    context.services.streamersController.CompleteFirstContact(answer.notification->id);
}

// Watching is the first option, the one that answerStream reads through accepted().
NotificationPtr announceStream(EventContext&) {
    return compose({.options = {uiText("btn_watch_stream"), uiText("btn_ok")},
                    .source = EventIds::STREAMER_STREAMING,
                    .icon = Icon::StreamStarting,
                    .urgency = Urgency::Mandatory,
                    .preview = "Content Creators"});
}

void answerStream(EventContext& context, const Answer& answer) {
    logAnswer(answer);
    // Called for either button: the stream goes ahead in both cases, and the second argument only
    // tells whether the player watches.
    context.services.streamController.StartStream(answer.notification->id, answer.accepted());
}

bool canBeScammed(EventContext& context) {
    return context.services.scammersController.CanBeScammed();
}

NotificationPtr poseAsStreamer(EventContext& context) {
    // Noted as soon as the proposal is built, so the answer makes no difference to it.
    context.services.scammersController.SetScamShown();
    const GamePtr game = context.services.scammersController.FindGameForScam();
    // There may be no suitable game, so the pointer is tested before its title is read. The
    // misspelling affects only the name shown here.
    const std::string title = game ? DecisionNotifications::misspell(titleOf(*game)) : std::string();
    return compose({.header = Scammers::PropositionHeader(),
                    .text = BWKExtensions::ReplaceTag(Scammers::PropositionText(), "{[GAME_NAME]}", title),
                    .options = {uiText("btn_accept"), uiText("btn_decline")},
                    .source = EventIds::STREAMER_SCAMMER,
                    .icon = Icon::MoneyRelated,
                    .urgency = Urgency::StoryAlert,
                    .preview = "Investment"});
}

// Declining has no consequences. Accepting costs nothing at once either: the losses travel with a
// story that appears some weeks later.
void answerImpostor(EventContext& context, const Answer& answer) {
    if (!answer.accepted())
        return;
    const Scammers& scam = context.services.streamers.scammers;
    // The game is looked up again, not remembered from the proposal, so the loss rests on what the
    // controller finds at the time of the answer.
    const GamePtr game = context.services.scammersController.FindGameForScam();
    // Without a royalty rate the full sales count. Sales of 500,000 at a rate of 0.2 give 100,000;
    // no game gives 0.
    const double sales = game ? game->totalSalesCash * game->flags.royaltyRate.value_or(1) : 0;
    const auto story = compose({.header = Scammers::FollowUpHeader(),
                                .text = Scammers::FollowUpText(),
                                .buttons = {uiText("btn_ok")},
                                .icon = Icon::LocalNewsAndMedia,
                                .urgency = Urgency::StoryAlert,
                                .preview = "Scam",
                                .delayWeeks = 2 + context.drawUpTo(2)});
    // Despite its name, the percentage is used as a fraction: 0.1 on 100,000 would take 10,000.
    // The sums are fixed now and attached to the story, so later sales do not change them.
    story->adjustCash(-sales * scam.salesReductionPercent, say("Gullibility Tax"));
    // Based on the number of fans at the time of the answer. The conversion comes before the minus
    // sign, so the calculation is done on a signed floating-point value.
    story->adjustFans(-static_cast<float>(context.company.fans()) * scam.fansReductionPercent);
    context.schedule(story);
}

// The first two have no trigger because the controllers decide when they occur. The third is
// random and asks its controller through canBeScammed.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::STREAMER_FIRST_CONTACT, .build = makeFirstContact, .answer = answerFirstContact},
    {.id = EventIds::STREAMER_STREAMING, .build = announceStream, .answer = answerStream},
    {.id = EventIds::STREAMER_SCAMMER,
     .isRandomEvent = true,
     .trigger = canBeScammed,
     .build = poseAsStreamer,
     .answer = answerImpostor},
};

} // namespace

EventTable streamerEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
