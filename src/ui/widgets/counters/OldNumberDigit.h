#pragma once

#include "engine/core/Curve.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

#include <functional>
#include <vector>

namespace bwk {

/// One digit of a split-flap counter.
class OldNumberDigit : public CachedComponentsBehaviour {
public:
    /// Gives the seconds that a flap takes at most. It is asked again for every flap.
    using FlapSpeed = std::function<float()>;

    /// -1 until it has shown one.
    int Number() const { return currentNumber; }
    void SetNumberDirect(int number);

    // Rolling, always forward and through 9 to 0.
    /// Takes the place of a roll under way. `onTick` runs in the middle of each flap.
    void LerpNumber(int next, FlapSpeed flapSpeed, std::function<void()> onTick);
    /// A flap that is falling still lands.
    void StopRolling();
    bool IsAnimating() const { return isAnimating; }

private:
    Routine roll(int next, FlapSpeed flapSpeed, std::function<void()> onTick);
    Routine FlapNumber(int number, float flapSpeed, std::function<void()> onTick);
    static Routine LerpContainer(SceneObject* flap, float seconds, Curve height);
    static void showFlap(SceneObject& flap, int number);

    Curve flapInCurve = Curve::fromPairs(tuning<std::vector<double>>("flapInCurve"));
    Curve flapOutCurve = Curve::fromPairs(tuning<std::vector<double>>("flapOutCurve"));
    SceneObject& flapUp = child("flapUp");
    SceneObject& flapDown = child("flapDown");
    /// The lower half of the old number, until the new one covers it.
    SceneObject& flapBG = child("flapBG");

    int currentNumber = -1;
    bool isAnimating = false;
    RoutineHandle rolling;
    RoutineHandle flapping;
};

} // namespace bwk
