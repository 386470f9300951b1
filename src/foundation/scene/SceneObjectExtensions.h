#pragma once

#include "engine/canvas/widgets/ScrollView.h"

/// The few operations on objects and scroll views that they do not offer themselves.
namespace bwk::SceneObjectExtensions {

/// For an optional part of a layout.
inline void SetActiveSafe(SceneObject* object, bool active) {
    if (object && !object->isDestroyed())
        object->setActive(active);
}

inline void ScrollToLeft(ScrollView& view) {
    view.setNormalizedPosition(0);
}

inline void ScrollToRight(ScrollView& view) {
    view.setNormalizedPosition(1);
}

/// Where `content` would lie, relative to the view's corner, with `target` at that corner. It is the negative of the
/// scroll offset to aim for, and not limited to what the view can reach.
inline Vec2 GetAnchoredTargetPosition(const ScrollView& view, const SceneObject& content, const SceneObject& target) {
    return view.object().fromCanvas(content.toCanvas({})) - view.object().fromCanvas(target.toCanvas({}));
}

} // namespace bwk::SceneObjectExtensions
