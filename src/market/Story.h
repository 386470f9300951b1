#pragma once

#include "events/EventsFwd.h"
#include "events/NotificationKinds.h"

#include <string>

namespace bwk {

class Company;
class Game;

/// A plain message with an OK button, spelt out field by field where it is written.
struct Story {
    std::string header = {};
    std::string text = {};
    NotificationIconType icon = NotificationIconType::Info;
    NotificationCategory category = NotificationCategory::Default;
    /// Weeks until it is shown.
    double delay = 0;
    bool mandatory = false;
    /// Marks the side card as breaking news.
    bool alert = false;
    /// The English source text of the preview on the side card.
    std::string preview = {};
    std::string image = {};

    NotificationPtr toNotification() const;
};

/// Queues the story for the company and returns it, so that effects can be attached.
Notification& post(Company& company, const Story& story);

// Names that the player typed, made safe to print in a story.
std::string printedName(const Company& company);
std::string printedTitle(const Game& game);
std::string printedFounder(const Company& company);

} // namespace bwk
