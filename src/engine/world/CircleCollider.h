#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// A circle around a world object that taps can be tested against. The layout may declare its `radius`.
class CircleCollider : public Component {
public:
    /// In the object's own units.
    float radius = tuning<float>("radius", 0.5f);
    Vec2 center;

    /// False while it is hidden or switched off.
    bool contains(Vec2 worldPoint) const;
    /// All that contain the point, the nearest first.
    static std::vector<CircleCollider*> allAt(Vec2 worldPoint);
};

} // namespace bwk
