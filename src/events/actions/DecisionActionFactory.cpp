/*
 * Turns the gains attached to challenge and interview options into callable actions, grouped by
 * the option's position. Challenges and plain gain lists share one private builder, which decides
 * for each gain whether it acts at once or is put off, while interview gains go straight to the
 * strategy functions. Gains that were put off are collected on the company and run later in one
 * batch.
 */
#include "events/actions/DecisionActionFactory.h"

#include "events/actions/ActionStrategyProvider.h"
#include "market/licences/shows/ChallengeEventData.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

#include <utility>

namespace bwk {

OptionActions DecisionActionFactory::GetActions(const ChallengeEventData& challenge) const {
    return actionsOf(challenge.gainsCollection, challenge.headerStringKey);
}

OptionActions DecisionActionFactory::GetActions(const std::vector<DecisionGain>& gains) const {
    return actionsOf(gains, {});
}

OptionActions DecisionActionFactory::GetActions(const LicenseInterviewData& interview) const {
    OptionActions actions;
    for (int choice = 0; const auto& option : interview.gainsCollection) {
        auto& ofOption = actions[choice++];
        for (const auto& gain : option.decisions)
            ofOption.push_back(ActionStrategyProvider::interviewAction(services, gain));
    }
    return actions;
}

OptionActions DecisionActionFactory::actionsOf(const std::vector<DecisionGain>& gains,
                                               const std::string& challengeId) const {
    OptionActions actions;
    for (int choice = 0; const auto& option : gains) {
        auto& ofOption = actions[choice];
        for (const auto& gain : option.decisions)
            ofOption.push_back(gain.isInstant ? CreateDecisionAction(gain, challengeId, choice)
                                              : ActionStrategyProvider::DelayAction(services, gain));
        // The number is also handed to the actions of this option, so it may only advance once the
        // inner loop is done.
        ++choice;
    }
    return actions;
}

OptionAction DecisionActionFactory::CreateDecisionAction(const DecisionType& gain, const std::string& challengeId,
                                                         int choice) const {
    return ActionStrategyProvider::challengeAction(services, gain, challengeId, choice);
}

void DecisionActionFactory::applyDelayedGains() const {
    // The list is swapped for an empty one before any gain runs, so a gain put off in the meantime
    // lands in the new list and waits for the next call. The actions are made directly because
    // actionsOf would put these gains off again.
    for (const auto& gain : std::exchange(services.company().delayedNotificationActions, {}))
        CreateDecisionAction(gain)();
}

} // namespace bwk
