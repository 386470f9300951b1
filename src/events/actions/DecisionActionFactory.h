#pragma once

#include "events/OptionAction.h"
#include "market/licences/shows/DecisionGain.h"

#include <string>
#include <vector>

namespace bwk {

struct ChallengeEventData;
struct DecisionType;
struct LicenseInterviewData;
struct RulesServices;

/// Turns the gains that licence content attaches to its options into actions. Making an action changes nothing;
/// each acts on the game as it is when it runs.
class DecisionActionFactory {
public:
    explicit DecisionActionFactory(RulesServices& services) : services(services) {}

    // One list of actions for every option. A gain that is not instant becomes an action that puts it off until the
    // next release has been reviewed; interviews have no such gains.
    OptionActions GetActions(const ChallengeEventData& challenge) const;
    OptionActions GetActions(const std::vector<DecisionGain>& gains) const;
    OptionActions GetActions(const LicenseInterviewData& interview) const;

    /// The action of one gain, instant or not. Gains that are scored against the press need the challenge and choice.
    OptionAction CreateDecisionAction(const DecisionType& gain, const std::string& challengeId = {},
                                      int choice = 0) const;

    /// Grants and forgets the gains that were put off. The reviews screen calls this when it is confirmed.
    void applyDelayedGains() const;

private:
    OptionActions actionsOf(const std::vector<DecisionGain>& gains, const std::string& challengeId) const;

    RulesServices& services;
};

} // namespace bwk
