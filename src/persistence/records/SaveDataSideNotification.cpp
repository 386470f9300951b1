/*
 * Maps the side stack to JSON: cards on screen are stored with the game time of their fade-in,
 * waiting ones as plain notifications.
 */
#include "persistence/records/SaveDataSideNotification.h"

#include "events/Notification.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

void SaveDataSpawnedSideNotification::describe(JsonFields& fields) {
    fields.required("notification", notification);
    fields("timeGameAtFadeInFinish", timeGameAtFadeInFinish);
}

void SaveDataSideNotification::describe(JsonFields& fields) {
    fields("spawnedNotifications", spawnedNotifications);
    fields("delayedNotifications", delayedNotifications);
}

} // namespace bwk
