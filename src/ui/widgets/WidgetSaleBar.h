#pragma once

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
        growth.stop();
        growth = schedule(GUITools::FromToLerpCoroutineCustomTime(std::move(clock), scaleY(), static_cast<float>(share),
                                                                  seconds, 0, [this](float now) { show(now); }));
    }

private:
    void show(float share) { object().set("share", std::isfinite(share) ? share : 0.0f); }

    RoutineHandle growth;
};

} // namespace bwk
