#pragma once

#include "framework/panels/NestedControllerBehaviour.h"
#include "framework/panels/PanelIgnoreList.h"
#include "framework/states/StateChangeRequests.h"

namespace bwk {

class AbstractFSMState;

/// The base of every panel. The state machine shows it while one of its states is current, and calls its hooks.
/// Hiding it ends the routines that were started on it.
class AbstractUIPanel : public NestedControllerBehaviour, public StateChangeRequests {
public:
    // Showing and hiding. The machine uses `SetPanelActive`; the game uses `SetVisible`, which a panel may refine.
    void SetPanelActive(bool active) { setActive(active); }
    virtual bool IsVisible() const { return isActiveInHierarchy(); }
    virtual void SetVisible(bool visible) { SetPanelActive(visible); }

    // Its state: the one that it was last registered with or entered for. The times are 0 while there is none.
    AbstractFSMState* State = nullptr;
    float TimeInState() const;
    float TimeInStateRealTime() const;

    /// Where a point of the world shows on the canvas, counted from the canvas's centre.
    static Vec2 GetAnchoredPositionFromWorldPosition(Vec2 posWorld);

    // Telling panels apart. Only the exact class counts, never a base of it.
    const std::string& ClassName() const;
    static AbstractUIPanel* firstOfType(const std::vector<AbstractUIPanel*>& panels, const std::type_info& type);

    void awake() final;
    void start() final { OnStart(); }

protected:
    /// As it is created. Other panels may not exist yet.
    virtual void OnAwake() {}
    /// Once, as the machine starts. Every panel exists by now.
    virtual void OnInitOnce() {}
    /// After that, once for each state that shows it.
    virtual void OnInitForState(AbstractFSMState& /*state*/) {}
    /// Before the first frame in which it is shown.
    virtual void OnStart() {}
    /// After it has been shown. `std::any_cast<T>(&onEnterParams)` is null when there is no parameter of that type.
    virtual void OnEnter(const std::any& /*onEnterParams*/) {}
    /// After it has been hidden, even if the next state shows it again.
    virtual void OnLeave() {}

    // Every frame while one of its states is current, shown or not.
    virtual void OnUpdate() {}
    virtual void OnLateUpdate() {}
    /// At the very end of the frame, for the developers' overlays.
    virtual void OnGUICustom() {}

    /// Applied before `OnAwake`.
    std::vector<PanelIgnoreList> ignoreLists;
    /// Whether the machine shows and hides it.
    bool AutoUISetActive = false;

private:
    friend class AbstractFSMState;

    void PanelInitialize(FSMSystem& fsmSystem, bool autoUISetActive, AbstractFSMState& state);
    void PanelEnter(const std::any& onEnterParams);
    void PanelLeave();

    bool initOnce = false;
    mutable std::string cachedClassName;
};

} // namespace bwk
