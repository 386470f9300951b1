#include "ui/layout/ScrollRectVelocity.h"

#include "config/GameConfig.h"
#include "engine/canvas/Input.h"
#include "engine/core/Engine.h"

namespace bwk {

ScrollRectVelocity::ScrollRectVelocity() : settings(services.gameConfig.globalScrollViewConfig) {
    scrollRect.setInertia(settings.inertia);
    scrollRect.setDecelerationRate(settings.decelerationRate);
}

void ScrollRectVelocity::addToAllIn(const SceneObject& root) {
    for (const SceneObject* bar : root.findAll("scrollbar"))
        bar->parent()->getOrAdd<ScrollRectVelocity>();
}

void ScrollRectVelocity::onEnable() {
    multiSwipeCount = 0;
    isScrollbarFadingIn = false;
    scrollbar.setOpacity(settings.isScrollbarsAutoHiding ? 0 : 1);
}

void ScrollRectVelocity::update() {
    const Input& input = Input::current();
    if (input.touchBegan())
        timeRealStartTouch = Engine::current().realTime();
    if (input.touchEnded())
        finishSwipe();
    if (!input.isTouching() && std::abs(scrollRect.velocity()) <= static_cast<float>(settings.minVelocityBeforeReset))
        multiSwipeCount = 0;
}

void ScrollRectVelocity::finishSwipe() {
    const bool wasQuick = Engine::current().realTime() - timeRealStartTouch <= settings.multiSwipeTouchThreshold;
    if (!wasQuick)
        multiSwipeCount = 0;
    if (const std::vector<float>& factors = settings.multiSwipeVelocityFactors; !factors.empty())
        scrollRect.setVelocity(scrollRect.velocity() * factors[std::min(multiSwipeCount, factors.size() - 1)]);
    if (wasQuick)
        ++multiSwipeCount;
}

void ScrollRectVelocity::lateUpdate() {
    if (!settings.isScrollbarsAutoHiding)
        return;
    // Once it has begun to appear it does so fully, however short the swipe.
    isScrollbarFadingIn = isScrollingFast() || (isScrollbarFadingIn && scrollbar.opacity() < 1);
    const float step =
        settings.scrollbarsFadeDuration > 0 ? Engine::current().deltaTime() / settings.scrollbarsFadeDuration : 1;
    scrollbar.setOpacity(std::clamp(scrollbar.opacity() + (isScrollbarFadingIn ? step : -step), 0.0f, 1.0f));
}

bool ScrollRectVelocity::isScrollingFast() const {
    return Input::current().isTouching() && scrollRect.contentLength() > scrollRect.viewportLength() &&
           std::abs(scrollRect.velocity()) > settings.scrollbarsAutoHidingVelocityThreshold;
}

} // namespace bwk
