#pragma once

#include "engine/core/routines/Routine.h"
#include "framework/states/StateChangeRequests.h"

#include <typeinfo>
#include <vector>

namespace bwk {

class AbstractUIPanel;

/// One screen of a state machine, with the panels that are shown while it is current. Panels are entered before their
/// state, and left before it too.
class AbstractFSMState : public StateChangeRequests {
public:
    explicit AbstractFSMState(std::string stateName) : StateName(std::move(stateName)) {}
    virtual ~AbstractFSMState() = default;

    const std::string StateName;
    bool IsCurrentlyInState() const;

    // Its panels: the names of their classes, and the objects that the controller has found for those.
    std::vector<std::string> PanelTypes;
    std::vector<AbstractUIPanel*> MultiPanelDeclarations;
    /// The panel of exactly this class; null, with an error, when the state has none.
    template <class T>
    T* GetPanel() const {
        return static_cast<T*>(panelOfType(typeid(T)));
    }

    // Seconds since it was entered, in scaled and in real time.
    float TimeInState = 0;
    float TimeInStateRealTime() const;
    void ResetTimeInStateCounters();

    // Routines, which run on the machine.
    RoutineHandle StartCoroutine(Routine routine) const;
    void StopAllCoroutines() const;

protected:
    virtual void OnInitialize() {}
    virtual void OnEnter(const std::any& /*onEnterParams*/) {}
    virtual void OnUpdate() {}
    virtual void OnLateUpdate() {}
    virtual void OnGUI() {}
    virtual void OnLeave() {}

private:
    friend class FSMSystem;

    void Initialize(FSMSystem& fsmSystem);
    void Enter(const std::any& onEnterParams);
    void Update();
    void LateUpdate();
    void DrawGUI();
    void Leave();

    template <class Step>
    void forEachPanel(Step step) const;
    AbstractUIPanel* panelOfType(const std::type_info& type) const;

    double timeRealOnStateEnter = 0;
};

} // namespace bwk
