/*
 * Does the panel's side of a state's life: registration, entering and leaving, each of which sets
 * the visibility before the matching hook runs. A panel may be shared by several states, so State
 * moves with each registration and entry, and the time getters follow it.
 */
#include "framework/panels/AbstractUIPanel.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/Camera.h"
#include "foundation/Logger.h"
#include "framework/states/AbstractFSMState.h"
#include "framework/states/FSMSystem.h"
#include "framework/utilities/ClassName.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::AbstractUIPanel"};

} // namespace

float AbstractUIPanel::TimeInState() const {
    return State ? State->TimeInState : 0;
}

float AbstractUIPanel::TimeInStateRealTime() const {
    return State ? State->TimeInStateRealTime() : 0;
}

Vec2 AbstractUIPanel::GetAnchoredPositionFromWorldPosition(Vec2 posWorld) {
    // Subtracting half the size moves the origin to the centre: on a canvas of 1000 by 600, the
    // point (700, 300) becomes (200, 0).
    return Camera::current().worldToCanvas(posWorld) - Canvas::current().size() / 2;
}

const std::string& AbstractUIPanel::ClassName() const {
    // The name is worked out on the first call and then kept. That call must not come from a
    // constructor, where typeid still yields the base class under construction.
    if (cachedClassName.empty())
        cachedClassName = className(typeid(*this));
    return cachedClassName;
}

AbstractUIPanel* AbstractUIPanel::firstOfType(const std::vector<AbstractUIPanel*>& panels, const std::type_info& type) {
    // The pointers must not be null, since typeid throws on a dereferenced null pointer.
    const auto found = std::ranges::find_if(panels, [&type](AbstractUIPanel* panel) { return typeid(*panel) == type; });
    return found == panels.end() ? nullptr : *found;
}

void AbstractUIPanel::awake() {
    PanelIgnoreList::ApplyIgnoreList(ignoreLists);
    OnAwake();
}

void AbstractUIPanel::PanelInitialize(FSMSystem& fsmSystem, bool autoUISetActive, AbstractFSMState& state) {
    AutoUISetActive = autoUISetActive;
    if (FsmSystem && FsmSystem != &fsmSystem)
        logger.ErrorDefault("Trying to register panel in more than one states that are in different FsmSystems. This "
                            "is currently not tested and shouldn't be done.");
    FsmSystem = &fsmSystem;
    State = &state;
    if (AutoUISetActive)
        SetPanelActive(false);
    // The flag is set before the hook runs, so registering with a second state doesn't run it
    // again, even if the hook threw.
    if (!std::exchange(initOnce, true))
        OnInitOnce();
    OnInitForState(state);
}

void AbstractUIPanel::PanelEnter(const std::any& onEnterParams) {
    // After registration State points at the last state registered, so a shared panel needs it set
    // again here. The machine must already have made the new state current.
    State = &machine().CurrentState();
    if (AutoUISetActive)
        SetPanelActive(true);
    OnEnter(onEnterParams);
}

void AbstractUIPanel::PanelLeave() {
    if (AutoUISetActive)
        SetPanelActive(false);
    OnLeave();
}

} // namespace bwk
