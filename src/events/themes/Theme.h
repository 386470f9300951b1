#pragma once

#include "events/EventDefinition.h"
#include "events/EventIds.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/themes/EventCatalogue.h"
#include "events/themes/EventContext.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>

/// The vocabulary in which the themes of the event catalogue are written.
namespace bwk::EventThemes {

using Answer = DecisionNotificationDecision;
using Icon = NotificationIconType;
using Who = EventContext::Who;
using BWKExtensions::format;

/// How a message draws attention to itself.
enum class Urgency {
    Quiet,
    StoryAlert,
    Interview,
    /// Opens by itself.
    Mandatory,
};

/// The draft of a notification, so that an event names only what it needs.
struct Message {
    std::string header = {};
    std::string text = {};
    std::vector<std::string> options = {};
    /// One for each page; "OK" when there are none.
    std::vector<std::string> buttons = {};
    /// The event that hears the answer.
    std::string source = {};
    Icon icon = Icon::Info;
    Urgency urgency = Urgency::Quiet;
    /// The English preview on the side card.
    std::string preview = {};
    double delayWeeks = 0;
};

NotificationPtr compose(Message draft);

/// An English text in the player's language, with "{0}", "{1}", ... filled in.
template <typename... Values>
std::string say(std::string_view english, const Values&... values) {
    return format(BWKExtensions::localize(english), values...);
}

/// A caption from the interface's texts.
template <typename... Values>
std::string uiText(std::string_view key, const Values&... values) {
    return format(BWKExtensions::LocalizeTerm(key, "ui"), values...);
}

/// A text of the licensed shows' storylines.
template <typename... Values>
std::string storyText(std::string_view key, const Values&... values) {
    return format(BWKExtensions::LocalizeTerm(key, "license_challenge"), values...);
}

// Amounts, without their sign: the sentence says whether they were won or lost.
std::string shortAmount(double amount);
std::string longAmount(double amount);
/// "We have gained 1.2K fans!" or "We have lost 1.2K fans!"
std::string fanNews(double change, std::string (*formatAmount)(double) = shortAmount);

// Names, safe to put into a message.
std::string nameOf(const Character& person);
/// The employee whose message is being answered, or a colleague if they have left since.
std::string signerOf(const Answer& answer, EventContext& context);
std::string titleOf(const Game& game);
std::string outletName(const InterviewSource& source);
std::string journalistName(const InterviewSource& source);

} // namespace bwk::EventThemes
