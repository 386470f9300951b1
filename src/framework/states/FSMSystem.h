#pragma once

#include "engine/scene/Component.h"
#include "framework/states/ChangeStateData.h"

#include <optional>

namespace bwk {

class AbstractFSMState;
class PanelFadeState;

/// Keeps exactly one of its states current, and hands that state and its panels their turns in each frame. It owns
/// neither. It starts before its first frame; switched off, it does nothing.
class FSMSystem : public Component {
public:
    /// Makes a machine on an object of its own. Null, with an error, when there are no states. An unknown start-up
    /// state gives way to the first of the list.
    static FSMSystem* CreateFSM(const std::string& systemName, std::vector<AbstractFSMState*> states,
                                const std::string& startupState);
    FSMSystem(std::vector<AbstractFSMState*> states, const std::string& startupState);

    // Asking for a change. It is carried out at the end of the frame, and a later request replaces an earlier one.
    // All requests are refused while a fade runs. Panels read the parameter with `std::any_cast<T>(&onEnterParams)`.
    void ChangeStateNoFade(const std::string& stateName, std::any onEnterParam = {});
    /// Switches when half of the fade has passed. The empty group name stands for `DefaultFadeGroupName`.
    void ChangeState(const std::string& stateName, const std::string& fadeGroupName = {}, std::any onEnterParam = {});
    void ChangeStateToNextInList(std::any onEnterParam = {});
    /// The one that will be current when the frame has ended; empty while a change is being carried out.
    const std::string& NextStateName() const { return requested ? requested->State : CurrentStateName(); }
    /// Raised with the new state's name between leaving one state and entering the next; not for the start-up state.
    Event<const std::string&> OnStateEnter;

    // Fades.
    std::string DefaultFadeGroupName;
    bool GetIsFadeInProgress() const;
    /// Plays the group's fade and ends when it covers the screen.
    Routine FadeOutStateCoroutine(std::string fadeGroupName);

    // The states.
    const std::vector<AbstractFSMState*>& States() const { return states; }
    AbstractFSMState& CurrentState() const { return *currentState; }
    const std::string& CurrentStateName() const;
    /// Empty until the first switch.
    const std::string& PreviousStateName() const { return previousStateName; }
    float TimeInCurrentState() const;
    void SetAllPanelsActive(bool active);

    void start() override;
    void update() override;
    void lateUpdate() override;

private:
    AbstractFSMState* findState(const std::string& name) const;
    bool accepts(const std::string& stateName) const;
    Routine changeBehindFade(ChangeStateData change, std::string fadeGroupName);
    void switchState();

    std::vector<AbstractFSMState*> states;
    AbstractFSMState* currentState;
    std::string previousStateName;
    std::optional<ChangeStateData> requested;
    Handle<PanelFadeState> fade;
};

} // namespace bwk
