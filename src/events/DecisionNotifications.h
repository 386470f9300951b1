#pragma once

#include "engine/core/Lifetime.h"
#include "events/DecisionNotificationType.h"
#include "events/EventIds.h"

#include <functional>
#include <span>
#include <string>

namespace bwk {

/// Owns the decision events (offers, interviews, emergencies, follow-up stories) and decides when they happen.
class DecisionNotifications : public INotificationSource {
public:
    explicit DecisionNotifications(RulesServices& services) : services(services) {}
    /// Builds the catalogue and registers with `General`, so that answers find their events.
    void Initialize();

    // The catalogue. Its order decides which of several events that are due together comes first.
    const std::vector<DecisionNotificationType>& getAllNotificationsObjects() const override { return events; }
    /// The event with one of the `EventIds`.
    const DecisionNotificationType& event(std::string_view id) const;

    // What happens now.
    /// The messages of every event whose condition holds or, when there is none, of the random event that is due.
    NotificationList getNewNotifications(Company& company);
    /// Winds the random-event clock and returns at most one message.
    NotificationList getRandomEvents(Company& company);
    bool isAvailable(const DecisionNotificationType& event, Company& company) const;
    bool HasBeenTriggered(std::string_view id) const;

    // Messages that follow from an answer.
    /// Shows a reply in the dialog at once, page by page, bypassing the queues: its deferred actions are not applied
    /// and no event hears of it. `onFirstClick` runs after the button of the first page.
    void ShowChoiceFollowUpNotification(const NotificationPtr& reply, std::function<void()> onFirstClick = {});
    /// Announces the winner once the last employee has finished the coding contest.
    void codingContestParticipationFinished();

    // Small tools of the events.
    /// Puts the game at this place in the charts.
    static void SetSalesBoost(Game& game, double amount);
    /// The name as a careless writer spells it.
    static std::string misspell(std::string_view name);
    /// An index drawn, outside the company's generator, with a chance in proportion to its weight.
    static int GetRandomWeightedIndex(std::span<const float> weights);

private:
    std::vector<const DecisionNotificationType*> availableEvents(Company& company, bool random) const;
    /// Counts the event as fired and writes its message.
    NotificationPtr raise(const DecisionNotificationType& event, Company& company);
    void ShowChoiceRemaining(const NotificationPtr& page, std::function<void()> onClick);

    RulesServices& services;
    std::vector<DecisionNotificationType> events;
    Lifetime lifetime;
};

} // namespace bwk
