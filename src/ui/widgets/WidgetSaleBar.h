#pragma once

#include "engine/scene/Property.h"
#include "foundation/scene/CachedComponentsBehaviour.h"
#include "foundation/scene/Interpolation.h"

namespace bwk {

/// One bar of a small chart, on a `ChartBar` of a layout.
class WidgetSaleBar : public CachedComponentsBehaviour {
public:
    void SetColor(Color color) { object().set("color", color); }

    // Its height, as a share of the chart's. A taller bar is drawn only up to the top.
    float scaleY() const { return object().get<float>("share"); }
    void setScaleY(double share) {
        growth.stop();
        show(static_cast<float>(share));
    }
    /// Takes so many seconds on the given clock.
    void growTo(double share, float seconds, LerpClock clock) {
        if (seconds == 0 || scaleY() == static_cast<float>(share)) {
            setScaleY(share);
            return;
        }
        growth.stop();
        growth = schedule(GUITools::FromToLerpCoroutineCustomTime(
            std::move(clock), scaleY(), static_cast<float>(share), seconds, 0,
            [this, share](float now) { show(now == static_cast<float>(share) ? now : toStep(now)); }));
    }

private:
    /// On its way a bar moves by about a pixel at a time.
    static constexpr float GROWTH_STEPS = 48;

    static float toStep(float share) { return std::floor(share * GROWTH_STEPS) / GROWTH_STEPS; }
    void show(float share) { shownShare.set(std::isfinite(share) ? share : 0.0f); }

    Property<float> shownShare{object(), "share"};
    RoutineHandle growth;
};

} // namespace bwk
