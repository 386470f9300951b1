#pragma once

#include "events/EventsFwd.h"

#include <functional>
#include <string>

namespace bwk {

class Company;

/// A news story that breaks as soon as its condition holds.
struct TriggerNotification {
    std::string id;
    std::function<bool(Company&)> trigger;
    /// Writes the story when it breaks, unless `notification` holds a finished one.
    std::function<NotificationPtr(Company&)> getNotification;
    NotificationPtr notification;
};

} // namespace bwk
