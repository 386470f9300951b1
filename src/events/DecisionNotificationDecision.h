#pragma once

#include "events/EventsFwd.h"

namespace bwk {

/// The answer to a notification, as the event that raised it receives it.
struct DecisionNotificationDecision {
    /// The index of the chosen option.
    int decision = 0;
    /// The player never opened the card, and it answered itself.
    bool isAutoDismiss = false;
    NotificationPtr notification;

    /// Offers put their "yes" first.
    bool accepted() const { return decision == 0; }
};

} // namespace bwk
