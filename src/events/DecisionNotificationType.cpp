/*
 * Runs the optional function pointers of one catalogue row against the running game. The methods
 * that call a row's function hand it a fresh `EventContext` made of the services and a company.
 * Conditions and builders get that company from the caller, while answers and repayments take the
 * loaded one from `GameManager`.
 */
#include "events/DecisionNotificationType.h"

#include "events/Notification.h"
#include "events/themes/EventContext.h"
#include "simulation/GameManager.h"

namespace bwk {

bool DecisionNotificationType::isTriggered(Company& company) const {
    EventContext context(*services, company);
    return trigger && trigger(context);
}

bool DecisionNotificationType::canUse(Company& company) const {
    EventContext context(*services, company);
    return isEligible && isEligible(context);
}

NotificationPtr DecisionNotificationType::getNotification(Company& company, Character* employee) const {
    // A fixed message goes before both builders. It is copied, so changes to one showing do not
    // reach the shared original.
    if (notification)
        return std::make_shared<Notification>(*notification);
    EventContext context(*services, company);
    if (buildForEmployee && employee)
        return buildForEmployee(context, *employee);
    // Also reached when an employee was given but the event has no builder for one.
    return build ? build(context) : nullptr;
}

NotificationPtr DecisionNotificationType::getNotificationGame(Company& company, Game& game) const {
    EventContext context(*services, company);
    return buildForGame ? buildForGame(context, game) : nullptr;
}

void DecisionNotificationType::onCompleteAction(const DecisionNotificationDecision& decision) const {
    // An answer can end the company, which must outlive its own last decision.
    const auto company = services->gameManager.company;
    // A loaded company without an `answer` does nothing; `answerWithoutCompany` is no substitute
    // for it.
    if (company && answer) {
        EventContext context(*services, *company);
        answer(context, decision);
    } else if (!company && answerWithoutCompany) {
        answerWithoutCompany(*services);
    }
}

void DecisionNotificationType::triggerPayBack(Game& game, double weeks) const {
    if (const auto company = services->gameManager.company; company && payBack) {
        EventContext context(*services, *company);
        payBack(context, game, weeks);
    }
}

} // namespace bwk
