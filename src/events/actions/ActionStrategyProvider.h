#pragma once

#include "events/OptionAction.h"
#include "market/licences/shows/LicenseInterviewData.h"

#include <string>

namespace bwk {

struct RulesServices;

/// What each kind of gain does. A gain that finds no game, employee or record to act on does nothing.
namespace ActionStrategyProvider {

OptionAction challengeAction(RulesServices& services, const DecisionType& gain, const std::string& challengeId,
                             int choice);
OptionAction interviewAction(RulesServices& services, const LicenseInterviewData::DecisionType& gain);
/// Puts the gain off until the next release has been reviewed.
OptionAction DelayAction(RulesServices& services, const DecisionType& gain);

// The next question, named by the gain's key: in the open dialog, or as many weeks later as the gain's value says.
OptionAction DialogueAction(RulesServices& services, const GainTerms& gain);
OptionAction InterviewDialogueAction(RulesServices& services, const GainTerms& gain);

/// The game in development or, failing that, the latest release; null when there is neither.
Game* subjectGame(RulesServices& services);

} // namespace ActionStrategyProvider
} // namespace bwk
