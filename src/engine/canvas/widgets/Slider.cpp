/*
 * Turns the pointer's place into a value on press and drag, stores it within range, and raises
 * `onChanged` if the stored value differs.
 */
#include "engine/canvas/widgets/Slider.h"

#include "engine/canvas/Input.h"

#include <algorithm>

namespace bwk {

Slider::Slider() {
    listen(onPressed, [this] { followPointer(); });
    listen(onDragged, [this](Vec2) { followPointer(); });
}

void Slider::setValue(float newValue) {
    const float before = value();
    setValueSilently(newValue);
    if (value() != before)
        onChanged(value());
}

void Slider::setValueSilently(float newValue) {
    const float from = tuning<float>("from");
    const float to = tuning<float>("to");
    // Steps count from `from`. Rounding can pass the end, so clamping follows: 10 in 0 to 10 by 4
    // becomes 12, then 10.
    if (const float step = tuning<float>("step"); step > 0)
        newValue = from + std::round((newValue - from) / step) * step;
    // `from` may be the larger end, but `std::clamp` needs its bounds in order.
    object().set("value", std::clamp(newValue, std::min(from, to), std::max(from, to)));
}

void Slider::followPointer() {
    const Vec2 point = object().fromCanvas(Input::current().pointerPosition());
    // y runs down, so an upright slider measures from its bottom edge.
    const float distance = tuning<bool>("upright") ? object().size().y - point.y : point.x;
    const float share = (distance - tuning<float>("inset")) / std::max(tuning<float>("travel"), 1.0f);
    setValue(std::lerp(tuning<float>("from"), tuning<float>("to"), share));
}

} // namespace bwk
