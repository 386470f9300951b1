#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// A `ScrollView` of a layout: dragged, flicked, or moved by the wheel or its bar, along one axis. Its content is as
/// large as what the layout puts in it, usually one named row, column or grid that the screen fills.
class ScrollView : public Component {
public:
    ScrollView();

    /// Lengths along the axis.
    float viewportLength() const;
    float contentLength() const;

    // Where it is. Moving it brings the content's layout up to date first, and ends any glide.
    /// How far the content has moved, from 0 at the left or top.
    float scrollOffset() const { return object().get<float>("offset"); }
    void setScrollOffset(float offset);
    /// From 0 at the left or top to 1 at the right or bottom.
    float normalizedPosition() const;
    void setNormalizedPosition(float position);
    void scrollToStart() { setScrollOffset(0); }
    /// Puts an object of the content at the start of the view, or as near as the content allows.
    void snapTo(const SceneObject& target);
    /// Moves no further than it takes to show the object whole.
    void reveal(const SceneObject& target);

    // Gliding on after a flick, in units a second.
    bool isDragging() const { return object().get<bool>("dragging"); }
    float velocity() const { return object().get<float>("velocity"); }
    void setVelocity(float velocity) { object().set("velocity", velocity); }
    void setInertia(bool glides) { object().set("inertia", glides); }
    /// The share of its speed that is left after a second.
    void setDecelerationRate(float rate) { object().set("decelerationRate", rate); }

private:
    float along(Vec2 vector) const { return horizontal ? vector.x : vector.y; }
    float offsetOf(const SceneObject& target);

    bool horizontal = tuning<bool>("horizontal");
};

} // namespace bwk
