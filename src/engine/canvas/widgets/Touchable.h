#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// The pointer's dealings with a `TouchArea` of a layout, or with a control built on one. A touch goes to the topmost
/// area under it, and from there up through its parents to the first that is `tappable`, `draggable` or a `dropTarget`.
class Touchable : public Component {
public:
    Touchable();

    // Tapping. A press that turns into a drag or ends elsewhere is released without a tap.
    Event<> onPressed;
    Event<> onReleased;
    Event<> onTapped;
    bool isPressed() const { return object().get<bool>("pressed"); }
    /// When false it still catches touches, but does nothing with them and looks disabled.
    bool isInteractable() const { return object().get<bool>("interactable"); }
    void setInteractable(bool value) { object().set("interactable", value); }

    // Dragging, with the pointer's place on the canvas. The object may change its parent on the way.
    Event<Vec2> onDragBegan;
    Event<Vec2> onDragged;
    Event<Vec2> onDragEnded;
    /// Raised on the `dropTarget` under the pointer, before the drag's end. The dragged object never hides a target.
    Event<SceneObject&> onDropped;

    // The pointer comes and goes, pressed or not.
    Event<> onEntered;
    Event<> onExited;
};

} // namespace bwk
