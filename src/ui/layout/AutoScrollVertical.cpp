#include "ui/layout/AutoScrollVertical.h"

#include "engine/core/Engine.h"
#include "ui/controls/TouchWrapper.h"

namespace bwk {

void AutoScrollVertical::update() {
    const std::optional<float> touchY =
        TouchWrapper::IsTouching() ? std::optional(TouchWrapper::TouchPosition().y) : std::nullopt;
    if (touchY && lastTouchY) {
        scrollTo(scrolled + (*lastTouchY - *touchY) * scrollSpeedFactorTouch);
    } else {
        const float distance = std::max(scrolled, 0.0f) + scrollSpeedFactor * Engine::current().deltaTime();
        scrollTo(distance > object().size().y ? 0 : distance);
    }
    lastTouchY = touchY;
}

void AutoScrollVertical::scrollTo(float distance) {
    scrolled = distance;
    object().setOffset({0, -scrolled});
}

} // namespace bwk
