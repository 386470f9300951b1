/*
 * Passes the requests of a state or panel on to its machine, which decides whether to accept them.
 */
#include "framework/states/StateChangeRequests.h"

#include "framework/states/FSMSystem.h"

namespace bwk {

void StateChangeRequests::ChangeStateNoFade(const std::string& newStateName, std::any onEnterParam) const {
    machine().ChangeStateNoFade(newStateName, std::move(onEnterParam));
}

void StateChangeRequests::ChangeState(const std::string& newStateName, const std::string& fadeGroupName,
                                      std::any onEnterParam) const {
    machine().ChangeState(newStateName, fadeGroupName, std::move(onEnterParam));
}

void StateChangeRequests::ChangeStateToNextInList(std::any onEnterParam) const {
    machine().ChangeStateToNextInList(std::move(onEnterParam));
}

// Each switch records the state it leaves, so repeated calls go back and forth: after A to B, the
// first returns to A and the next to B.
void StateChangeRequests::ChangeStateToPrevious(std::any onEnterParam) const {
    machine().ChangeStateNoFade(machine().PreviousStateName(), std::move(onEnterParam));
}

// Answers false when there is no machine yet, where the requests above throw.
bool StateChangeRequests::GetIsFadeInProgress() const {
    return FsmSystem && FsmSystem->GetIsFadeInProgress();
}

FSMSystem& StateChangeRequests::machine() const {
    if (!FsmSystem)
        throw std::logic_error("This state or panel belongs to no running state machine");
    return *FsmSystem;
}

} // namespace bwk
