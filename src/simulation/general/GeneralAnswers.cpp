/*
 * Carries the answer to a notification back to the event it came from. The notification's own
 * actions are applied first; a chosen option then goes to the registered sources, where the event
 * with the matching id receives it.
 */
#include "events/DecisionNotificationDecision.h"
#include "events/DecisionNotificationType.h"
#include "events/Notification.h"
#include "simulation/General.h"

#include <algorithm>

namespace bwk {

// Keeps a bare pointer, so the source has to stay alive as long as answers are passed on.
void General::registerAsNotificationSource(INotificationSource& source) {
    notificationSources.push_back(&source);
}

void General::notificationShown(NotificationPtr notification, std::optional<int> selectedOption, bool isAutoDismiss) {
    // While a further page follows, the actions are held back.
    if (!notification->multiPageNext)
        notification->applyActions(services);
    if (selectedOption)
        broadCastNofificationComplete(std::move(notification), *selectedOption, isAutoDismiss);
}

void General::broadCastNofificationComplete(NotificationPtr notification, int selectedOption, bool isAutoDismiss) {
    if (notification->sourceId.empty())
        return;
    for (const INotificationSource* source : notificationSources) {
        const auto& events = source->getAllNotificationsObjects();
        const auto event =
            std::ranges::find_if(events, [&](const auto& known) { return known.id == notification->sourceId; });
        // The search ends at the first match, so on equal ids the source registered earlier wins.
        if (event != events.end()) {
            event->onCompleteAction({selectedOption, isAutoDismiss, notification});
            return;
        }
    }
}

} // namespace bwk
