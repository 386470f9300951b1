/*
 * Turns what an event wants to say into a notification, and prepares the phrases that go inside
 * it. compose moves a finished draft into a shared Notification, while the other functions supply
 * strings for such a draft: amounts, fan news and names. They keep no state of their own; signerOf
 * alone reads the context's company.
 */
#include "events/themes/Theme.h"

namespace bwk::EventThemes {

NotificationPtr compose(Message draft) {
    auto message = std::make_shared<Notification>(std::move(draft.header), std::move(draft.text));
    // Without buttons, the Notification keeps the button text it was constructed with.
    if (!draft.buttons.empty())
        message->buttonText = std::move(draft.buttons);
    message->options = std::move(draft.options);
    message->sourceId = std::move(draft.source);
    message->iconType = draft.icon;
    message->isStoryAlert = draft.urgency == Urgency::StoryAlert;
    message->isGameInterview = draft.urgency == Urgency::Interview;
    message->isMandatory = draft.urgency == Urgency::Mandatory;
    message->previewTextLocaKey = std::move(draft.preview);
    message->weeksUntilFired = draft.delayWeeks;
    return message;
}

std::string shortAmount(double amount) {
    return BWKExtensions::ToShortNumberString(std::abs(amount));
}

std::string longAmount(double amount) {
    return BWKExtensions::ToLongNumberString(std::abs(amount));
}

std::string fanNews(double change, std::string (*formatAmount)(double)) {
    // The sign picks the sentence, because the formatters above drop it: -1200 is a loss of 1200,
    // and 0 counts as a gain.
    return say(change < 0 ? "We have lost {0} fans!" : "We have gained {0} fans!", formatAmount(change));
}

std::string nameOf(const Character& person) {
    return TextTags::plainName(person.NameLocalized());
}

std::string signerOf(const Answer& answer, EventContext& context) {
    const std::string& signature = answer.notification->header;
    const bool isStillHere = std::ranges::any_of(
        context.company.staff, [&](const CharacterPtr& person) { return nameOf(*person) == signature; });
    // The last employee stands in for a signer who has left, so the staff list must not be empty
    // then.
    return isStillHere ? signature : nameOf(*context.company.staff.back());
}

std::string titleOf(const Game& game) {
    return TextTags::plainName(game.title);
}

std::string outletName(const InterviewSource& source) {
    return General::GetLocalizedInterviewSourceName(source.name);
}

std::string journalistName(const InterviewSource& source) {
    return General::GetLocalizedInterviewSourceAuthor(source.author);
}

} // namespace bwk::EventThemes
