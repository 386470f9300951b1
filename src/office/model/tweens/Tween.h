#pragma once

#include "office/model/tweens/DisplayObject.h"

#include <functional>
#include <memory>
#include <vector>

namespace bwk {

/// A queue of timed steps and calls, in milliseconds of game time. `Tweens` makes and runs them.
///
/// Until its spawn phase is finished a tween does not move its target sideways, but keeps it over the spot of the
/// office where it appeared, however the camera pans.
class Tween {
public:
    using Easing = double (*)(double);

    /// The target may be null, for a tween that only waits and calls. `officeX` is where the office is on the canvas.
    Tween(std::shared_ptr<DisplayObject> target, double officeX);

    // Building the queue. A step of no length is dropped.
    Tween& wait(double duration);
    /// Linear without an easing.
    Tween& to(const TweenProperties& properties, double duration, Easing easing = nullptr);
    Tween& call(std::function<void(Tween&)> action);

    void OnSpawnPhaseFinished() { spawnPhaseOffsetX = shift; }

    /// The target keeps the values of the last tick before the end, and never quite gets those of the last step.
    void tick(double delta, double officeX);
    bool hasEnded() const { return position >= duration; }

private:
    struct TweenStep {
        double start;
        double length;
        TweenProperties from;
        TweenProperties to;
        Easing easing;
    };
    struct TweenAction {
        double position;
        std::function<void(Tween&)> run;
    };

    void updateValues();

    std::shared_ptr<DisplayObject> target;
    TweenProperties initial;
    /// The values at the tail of the queue while it is built, and those last computed once it runs.
    TweenProperties current;
    std::vector<TweenStep> steps;
    std::vector<TweenAction> actions;
    double duration = 0;
    /// Negative before the first tick, so that calls at the very start are made.
    double position = -1;
    double officeXOnSpawn;
    double shift = 0;
    std::optional<double> spawnPhaseOffsetX;
};

} // namespace bwk
