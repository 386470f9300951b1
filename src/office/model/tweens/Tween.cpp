/*
 * Runs a queue of steps and calls laid end to end on one time line. Building appends at
 * `duration`, and each tick moves `position` along, computes the values of the running step, makes
 * the calls that were passed and then writes the values to the target.
 */
#include "office/model/tweens/Tween.h"

#include <algorithm>
#include <utility>

namespace bwk {
namespace {

using Value = std::optional<double>;

/// A value that a step does not start with starts from `initial`, and one that it does not end with stays.
Value interpolate(Value from, Value to, Value initial, double ratio) {
    if (!to)
        return from;
    const Value start = from ? from : initial;
    return start ? Value(*start + (*to - *start) * ratio) : std::nullopt;
}

Value shifted(Value value, double shift) {
    return value ? Value(*value + shift) : std::nullopt;
}

} // namespace

// `initial` reads the member, as the parameter has been moved from by then; this needs `target` to
// be declared first.
Tween::Tween(std::shared_ptr<DisplayObject> target, double officeX)
    : target(std::move(target)), initial(this->target ? this->target->GetProperties() : TweenProperties()),
      officeXOnSpawn(officeX) {}

Tween& Tween::wait(double length) {
    return to(current, length);
}

Tween& Tween::to(const TweenProperties& properties, double length, Easing easing) {
    if (length > 0) {
        steps.push_back({duration, length, current, properties, easing});
        duration += length;
    }
    // Even a step of no length sets where the next one starts.
    current = properties;
    return *this;
}

Tween& Tween::call(std::function<void(Tween&)> action) {
    actions.push_back({duration, std::move(action)});
    return *this;
}

void Tween::tick(double delta, double officeX) {
    const double previous = std::exchange(position, std::min(std::max(position, 0.0) + delta, duration));
    shift = officeX - officeXOnSpawn;
    if (!hasEnded())
        updateValues();
    for (const TweenAction& action : actions) {
        // The interval excludes its start, so a call is not repeated: one at 700 runs on the tick
        // from 690 to 700, not on the next.
        if (previous < action.position && action.position <= position)
            action.run(*this);
    }
    if (target)
        target->ApplyProperties(current);
}

void Tween::updateValues() {
    // Picks the last step that has begun. With steps at 0 and 300, position 300 is already in the
    // second.
    const TweenStep& step = *std::prev(std::ranges::upper_bound(steps, position, {}, &TweenStep::start));
    const double share = (position - step.start) / step.length;
    const double ratio = step.easing ? step.easing(share) : share;

    // During the spawn phase x just follows the office. Afterwards the shift reached by then is
    // frozen into the starting point: 100 with an offset of 20 starts from 120.
    current.x = spawnPhaseOffsetX ? interpolate(step.from.x, step.to.x, shifted(initial.x, *spawnPhaseOffsetX), ratio)
                                  : shifted(initial.x, shift);
    for (const auto value : {&TweenProperties::y, &TweenProperties::scale, &TweenProperties::alpha})
        current.*value = interpolate(step.from.*value, step.to.*value, initial.*value, ratio);
}

} // namespace bwk
