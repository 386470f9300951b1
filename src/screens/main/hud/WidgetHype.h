#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/core/Curve.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

namespace bwk {

/// The hype of the game in development.
class WidgetHype : public CachedComponentsBehaviour {
public:
    /// Less whatever a running pulse has yet to count in.
    void show(int points);
    /// Throbs while the points of a campaign are counted in.
    void pulsate(int addedPoints);
    void writeText();

private:
    Label& text = attach<Label>("text");
    Curve animationHypePulsate = Curve::fromPairs(tuning<std::vector<double>>("animationHypePulsate"));
    float durationPulsateHype = tuning<float>("durationPulsateHype");
    int shownPoints = 0;
    int pointsYetToCount = 0;
    RoutineHandle pulsing;
};

} // namespace bwk
