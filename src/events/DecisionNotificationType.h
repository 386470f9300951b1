#pragma once

#include "events/EventDefinition.h"

namespace bwk {

class Company;

/// An event of the catalogue, bound to the running game. What the event does not define answers false, gives no
/// notification or does nothing.
class DecisionNotificationType : public EventDefinition {
public:
    DecisionNotificationType(const EventDefinition& definition, RulesServices& services)
        : EventDefinition(definition), services(&services) {}

    // Conditions. A trigger may leave marks on the company, so ask it once per poll.
    bool isTriggered(Company& company) const;
    bool canUse(Company& company) const;

    /// What the event says every time, if nothing has to be written for it.
    std::shared_ptr<const Notification> notification;

    // Writing the event's message. These record the offer in the company and draw from its generator.
    NotificationPtr getNotification(Company& company, Character* employee = nullptr) const;
    NotificationPtr getNotificationGame(Company& company, Game& game) const;

    // Consequences.
    void onCompleteAction(const DecisionNotificationDecision& decision) const;
    /// Schedules the repayment of a credit on `game`, which goes on sale in `weeks`.
    void triggerPayBack(Game& game, double weeks) const;

private:
    RulesServices* services;
};

/// A service that owns decision events, through which `General` routes answers.
class INotificationSource {
public:
    virtual ~INotificationSource() = default;
    virtual const std::vector<DecisionNotificationType>& getAllNotificationsObjects() const = 0;
};

} // namespace bwk
