#pragma once

#include <any>
#include <string>

namespace bwk {

class FSMSystem;

/// The ways in which a member of a state machine, a state or a panel, asks it for a change. See `FSMSystem`.
class StateChangeRequests {
public:
    void ChangeStateNoFade(const std::string& newStateName, std::any onEnterParam = {}) const;
    void ChangeState(const std::string& newStateName, const std::string& fadeGroupName = {},
                     std::any onEnterParam = {}) const;
    void ChangeStateToNextInList(std::any onEnterParam = {}) const;
    void ChangeStateToPrevious(std::any onEnterParam = {}) const;
    bool GetIsFadeInProgress() const;

    /// Null until the machine has started.
    FSMSystem* FsmSystem = nullptr;

protected:
    /// Throws before the machine has started.
    FSMSystem& machine() const;
};

} // namespace bwk
