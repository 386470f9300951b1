/*
 * Turns a story into a notification and queues it for a company, and prepares names for use in
 * such texts.
 */
#include "market/Story.h"

#include "events/Notification.h"
#include "events/TextTags.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {

// Each call makes a new notification, so effects attached to one do not reach another made from
// the same story.
NotificationPtr Story::toNotification() const {
    auto notification = std::make_shared<Notification>(header, text, Notification::tagDefaultButtonOK, delay);
    notification->iconType = icon;
    notification->category = category;
    notification->isMandatory = mandatory;
    notification->isStoryAlert = alert;
    notification->previewTextLocaKey = preview;
    notification->image = image;
    return notification;
}

// The reference is to the notification itself and not to its place in the list, so it stays valid
// when the list grows.
Notification& post(Company& company, const Story& story) {
    return *company.notifications.emplace_back(story.toNotification());
}

std::string printedName(const Company& company) {
    return TextTags::plainName(company.name);
}

std::string printedTitle(const Game& game) {
    return TextTags::plainName(game.title);
}

std::string printedFounder(const Company& company) {
    return TextTags::plainName(company.PlayerName());
}

} // namespace bwk
