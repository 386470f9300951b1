#pragma once

#include "events/DecisionNotificationDecision.h"

#include <string_view>

namespace bwk {

class Character;
class EventContext;
class Game;
struct RulesServices;

/// One row of the event catalogue. An event leaves out what it does not need; without a trigger or a date it is
/// raised only by the rule that asks for it by id.
struct EventDefinition {
    /// Carried by the event's notifications as `sourceId`, and the key of its trigger count in saves.
    std::string_view id;
    /// Drawn by the random-event clock instead of being polled.
    bool isRandomEvent = false;
    /// "year/month/week": the event fires once on that date, whatever its trigger says.
    std::string_view date = {};
    bool ignoreGameLengthModifier = false;
    /// How often the event may fire in one company; 0 is without limit.
    int maxTriggers = 0;

    bool (*trigger)(EventContext&) = nullptr;
    bool (*isEligible)(EventContext&) = nullptr;
    NotificationPtr (*build)(EventContext&) = nullptr;
    NotificationPtr (*buildForGame)(EventContext&, Game&) = nullptr;
    NotificationPtr (*buildForEmployee)(EventContext&, Character&) = nullptr;
    void (*answer)(EventContext&, const DecisionNotificationDecision&) = nullptr;
    /// Takes the place of `answer` when no company is loaded.
    void (*answerWithoutCompany)(RulesServices&) = nullptr;
    void (*payBack)(EventContext&, Game&, double weeks) = nullptr;
};

} // namespace bwk
