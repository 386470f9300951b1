/*
 * Moves the view along one axis by turning objects' places and shares of the range into offsets,
 * all of which go through `setScrollOffset`.
 */
#include "engine/canvas/widgets/ScrollView.h"

#include <algorithm>

namespace bwk {

ScrollView::ScrollView() {
    if (!object().has("contentLength"))
        throw SceneError(object().path() + " is not a ScrollView");
}

float ScrollView::viewportLength() const {
    return along(object().size());
}

float ScrollView::contentLength() const {
    return tuning<float>("contentLength");
}

void ScrollView::setScrollOffset(float offset) {
    object().relayout();
    setVelocity(0);
    object().set("offset", offset);
}

float ScrollView::normalizedPosition() const {
    const float range = tuning<float>("range");
    return range > 0 ? scrollOffset() / range : 0;
}

void ScrollView::setNormalizedPosition(float position) {
    // The range is read before `setScrollOffset` runs its own relayout, so it must be brought up
    // to date here.
    object().relayout();
    setScrollOffset(position * tuning<float>("range"));
}

float ScrollView::offsetOf(const SceneObject& target) {
    object().relayout();
    return scrollOffset() + along(object().fromCanvas(target.toCanvas({})));
}

void ScrollView::snapTo(const SceneObject& target) {
    setScrollOffset(offsetOf(target));
}

void ScrollView::reveal(const SceneObject& target) {
    const float start = offsetOf(target);
    // The smallest offset that shows the target's end. In a view of 200, a target of 50 at 500
    // gives 350. When the target is longer than the view, its start wins.
    const float leastOffset = start + along(target.size()) - viewportLength();
    setScrollOffset(std::min(std::max(scrollOffset(), leastOffset), start));
}

} // namespace bwk
