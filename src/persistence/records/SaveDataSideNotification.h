#pragma once

#include "events/EventsFwd.h"

#include <vector>

namespace bwk {

class JsonFields;

/// A card of the side stack that is on screen.
struct SaveDataSpawnedSideNotification {
    NotificationPtr notification;
    double timeGameAtFadeInFinish = 0;

    void describe(JsonFields& fields);
};

/// The stack of messages at the side of the screen, and those that wait for a place in it.
struct SaveDataSideNotification {
    std::vector<SaveDataSpawnedSideNotification> spawnedNotifications;
    NotificationList delayedNotifications;

    void describe(JsonFields& fields);
};

} // namespace bwk
