#include "engine/canvas/items/ScrollArea.h"

#include "engine/core/Engine.h"

namespace bwk {

namespace {
constexpr qreal WHEEL_STEP = 96;
/// A flick is as fast as the last moments of the drag.
constexpr double FLICK_SECONDS = 0.1;
constexpr qreal RESTING_SPEED = 8;
} // namespace

void ScrollArea::setRange(qreal value) {
    range = std::max<qreal>(value, 0);
    Q_EMIT rangeChanged();
    setOffset(offset);
}

void ScrollArea::setOffset(qreal value) {
    value = std::clamp<qreal>(value, 0, range);
    if (std::exchange(offset, value) != value)
        Q_EMIT offsetChanged();
}

void ScrollArea::setVelocity(qreal value) {
    velocity = std::abs(value) < RESTING_SPEED ? 0 : value;
    Q_EMIT velocityChanged();
    if (velocity == 0)
        gliding.reset();
    else if (!gliding)
        gliding = Engine::current().onFrameStart.subscribe([this] { glide(); });
}

bool ScrollArea::turnWheel(QPointF notches) {
    if (range <= 0 || !interactable)
        return false;
    // Most mice have only an upright wheel, so it moves lying lists too.
    const bool sideways = horizontal && std::abs(notches.x()) > std::abs(notches.y());
    setVelocity(0);
    setOffset(offset - (sideways ? notches.x() : notches.y()) * WHEEL_STEP);
    return true;
}

bool ScrollArea::takesDrag(Qt::Orientation direction) const {
    return interactable && range > 0 && (direction == Qt::Horizontal) == horizontal;
}

void ScrollArea::drag(QPointF movement) {
    setOffset(offset - (horizontal ? movement.x() : movement.y()));
    recentDrag.push_back({Engine::current().realTime(), offset});
    setVelocity(measureFlick());
}

void ScrollArea::endDrag() {
    setVelocity(inertia ? measureFlick() : 0);
    recentDrag.clear();
    TouchArea::endDrag();
}

qreal ScrollArea::measureFlick() {
    const double now = Engine::current().realTime();
    while (!recentDrag.empty() && recentDrag.front().time < now - FLICK_SECONDS)
        recentDrag.pop_front();
    if (recentDrag.empty() || recentDrag.front().time >= now)
        return 0;
    return (offset - recentDrag.front().offset) / (now - recentDrag.front().time);
}

void ScrollArea::glide() {
    if (isDragging())
        return setVelocity(measureFlick());
    const qreal seconds = Engine::current().realDeltaTime();
    const qreal target = offset + velocity * seconds;
    setOffset(target);
    const bool reachedEnd = offset != target;
    setVelocity(reachedEnd || !isVisible() ? 0 : velocity * std::pow(decelerationRate, seconds));
}

} // namespace bwk
