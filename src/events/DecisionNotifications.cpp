/*
 * Polls the event catalogue, counts what fires and turns it into messages. A poll first raises the
 * ordinary events that are due, and only when they give no message does it turn to the
 * random-event clock kept in the company's flags. Both paths select through `availableEvents` and
 * fire through `raise`, whose counts stop dated and limited events from repeating. `Initialize`
 * has to run first, because the list of events is empty until then. Replies to an answer take a
 * separate path, straight to the dialog.
 */
#include "events/DecisionNotifications.h"

#include "engine/system/Unicode.h"
#include "engine/system/UnreplayedRandom.h"
#include "events/Notification.h"
#include "events/themes/EventCatalogue.h"
#include "events/themes/EventContext.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/records/game/Game.h"

#include <cmath>
#include <numeric>
#include <stdexcept>

namespace bwk {
namespace {

// The first random event comes in the first half of the second year, later ones some three to seven quarters apart.
constexpr double FIRST_RANDOM_EVENT_WEEK = 48;
constexpr double FIRST_RANDOM_EVENT_SPREAD = 24;
constexpr double RANDOM_EVENT_GAP = 36;
constexpr double RANDOM_EVENT_GAP_SPREAD = 48;

// Looks the id up without inserting it, so an event that has not fired counts as 0 and leaves no
// entry behind.
int triggerCount(const Company& company, std::string_view id) {
    const auto found = company.eventTriggerCounts.find(std::string(id));
    return found == company.eventTriggerCounts.end() ? 0 : found->second;
}

} // namespace

void DecisionNotifications::Initialize() {
    services.general.registerAsNotificationSource(*this);
    // Appends to the list, so a second call would hold each event twice. Growth would also
    // invalidate the pointers that `availableEvents` hands out.
    for (const EventDefinition& definition : EventThemes::catalogue())
        events.emplace_back(definition, services);
}

const DecisionNotificationType& DecisionNotifications::event(std::string_view id) const {
    const auto found = std::ranges::find(events, id, &DecisionNotificationType::id);
    if (found == events.end())
        throw std::out_of_range("There is no decision event " + std::string(id));
    return *found;
}

NotificationList DecisionNotifications::getNewNotifications(Company& company) {
    NotificationList messages;
    // Building a message sets flags, which must not change what else is due in the same poll.
    for (const auto* event : availableEvents(company, false))
        if (auto message = raise(*event, company))
            messages.push_back(std::move(message));
    // An event that was counted but built no message leaves the list empty too, and the random
    // clock then gets its turn.
    return messages.empty() ? getRandomEvents(company) : messages;
}

NotificationList DecisionNotifications::getRandomEvents(Company& company) {
    EventContext context(services, company);
    // A reference, so the assignments below wind the clock in the company itself. The value 0
    // means that it has not been wound yet.
    double& dueTime = company.flags.nextRandomEvent;
    if (dueTime == 0) {
        dueTime = EventContext::weeks(FIRST_RANDOM_EVENT_WEEK + context.drawUpTo(FIRST_RANDOM_EVENT_SPREAD));
        return {};
    }
    if (dueTime > context.now())
        return {};

    // Rewound before the pick. If no event is available or the picked one builds no message, the
    // next try still waits for a whole new gap of 36 to 84 weeks instead of coming with the next
    // poll.
    dueTime = context.now() + EventContext::weeks(RANDOM_EVENT_GAP + context.drawUpTo(RANDOM_EVENT_GAP_SPREAD));
    const auto* picked = BWKExtensions::pickRandom(availableEvents(company, true), company);
    if (!picked)
        return {};
    // Remembered before the message is built, so the event sits out the next draw even if it had
    // nothing to say.
    company.flags.lastRandomEventId = picked->id;
    const auto message = raise(*picked, company);
    return message ? NotificationList{message} : NotificationList{};
}

std::vector<const DecisionNotificationType*> DecisionNotifications::availableEvents(Company& company,
                                                                                    bool random) const {
    std::vector<const DecisionNotificationType*> available;
    for (const auto& event : events) {
        const bool wouldRepeat = random && event.id == company.flags.lastRandomEventId;
        // `isAvailable` comes last because asking a trigger may leave marks on the company. Events
        // of the other kind, and the random event drawn last, are not asked at all.
        if (event.isRandomEvent == random && !wouldRepeat && isAvailable(event, company))
            available.push_back(&event);
    }
    return available;
}

bool DecisionNotifications::isAvailable(const DecisionNotificationType& event, Company& company) const {
    // A date decides alone: neither the trigger nor `maxTriggers` is read. For a date in week 100,
    // week 99.9 floors to 99 and waits, while 100.0 or any later week fires it. A date that was
    // passed between polls is therefore caught up once.
    if (!event.date.empty()) {
        const double week =
            services.general.getWeekFromDateString(std::string(event.date), event.ignoreGameLengthModifier);
        return std::floor(company.currentWeek) >= week && triggerCount(company, event.id) == 0;
    }
    // Checked before the trigger, so a used-up event is not asked again.
    if (event.maxTriggers != 0 && triggerCount(company, event.id) >= event.maxTriggers)
        return false;
    return event.isTriggered(company);
}

bool DecisionNotifications::HasBeenTriggered(std::string_view id) const {
    const auto& company = services.gameManager.company;
    return company && triggerCount(*company, id) > 0;
}

NotificationPtr DecisionNotifications::raise(const DecisionNotificationType& event, Company& company) {
    // Counted before the message is written: the builder already sees the new count, and a null
    // message still uses up one firing.
    ++company.eventTriggerCounts[std::string(event.id)];
    return event.getNotification(company);
}

void DecisionNotifications::ShowChoiceFollowUpNotification(const NotificationPtr& reply,
                                                           std::function<void()> onFirstClick) {
    // `split` returns at least one page, so `front` is valid, and the later pages hang on the
    // first through `multiPageNext`. The reply itself must not be null.
    ShowChoiceRemaining(reply->split().front(), std::move(onFirstClick));
}

void DecisionNotifications::ShowChoiceRemaining(const NotificationPtr& page, std::function<void()> onClick) {
    const auto turnPage = [this, next = page->multiPageNext, onClick](const NotificationPtr&, int) {
        // Showing the next page replaces this handler, and what it has captured.
        const auto clicked = onClick;
        // Later pages get an empty callback, so `onClick` runs once, after the second page is up.
        // The handle is copied because the captured one may be destroyed while the call still
        // refers to it.
        if (next)
            ShowChoiceRemaining(NotificationPtr(next), {});
        if (clicked)
            clicked();
    };
    services.ui.showDialog(page, lifetime.guard(turnPage));
}

void DecisionNotifications::codingContestParticipationFinished() {
    EventContext context(services, services.company());
    EventThemes::announceCodingContestResult(context);
}

void DecisionNotifications::SetSalesBoost(Game& game, double amount) {
    game.currentSalesRank = amount;
}

// Swaps the third and fourth letters and, from eight letters on, the sixth and seventh as well:
// "Solar" becomes "Soalr" and "Keyboard" becomes "Kebyorad". Shorter names than four letters stay
// as they are. Working on code points keeps multi-byte letters whole.
std::string DecisionNotifications::misspell(std::string_view name) {
    std::u32string letters = Unicode::toCodePoints(name);
    if (letters.size() >= 4)
        std::swap(letters[2], letters[3]);
    if (letters.size() >= 8)
        std::swap(letters[5], letters[6]);
    return Unicode::fromCodePoints(letters);
}

// Each step draws afresh against the weight that is left. With weights 1, 1 and 2, the first wins
// 1 time in 4, the second 1 in 3 of the remaining 3/4, which is again 1/4, and the last takes the
// other half without a draw. An empty span gives 0, which is then no valid index, so callers need
// at least one weight.
int DecisionNotifications::GetRandomWeightedIndex(std::span<const float> weights) {
    float remaining = std::accumulate(weights.begin(), weights.end(), 0.0f);
    std::size_t index = 0;
    for (; index + 1 < weights.size(); ++index) {
        if (weights[index] > UnreplayedRandom::range(0.0f, remaining))
            break;
        remaining -= weights[index];
    }
    return static_cast<int>(index);
}

} // namespace bwk
