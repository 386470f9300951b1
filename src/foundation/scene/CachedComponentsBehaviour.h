#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// The base of the game's widgets, rows, pages and figures: a component with shortcuts to its own object.
class CachedComponentsBehaviour : public Component {
public:
    /// Whether its object exists and is shown, along with all its parents.
    bool IsEnabled() const { return !object().isDestroyed() && isActiveInHierarchy(); }
    /// Shows or hides the object itself; its parents stay as they are.
    void SetEnabled(bool enabled) {
        if (!object().isDestroyed())
            setActive(enabled);
    }

    // Its place in the world.
    Vec2 Position() const { return object().worldPosition(); }
    void SetPosition(Vec2 point) { object().setWorldPosition(point); }
};

} // namespace bwk
