#include "screens/main/hud/WidgetHype.h"

#include "foundation/BWKExtensions.h"
#include "foundation/scene/Interpolation.h"

namespace bwk {

void WidgetHype::show(int points) {
    const int counted = points - pointsYetToCount;
    if (std::exchange(shownPoints, counted) != counted)
        writeText();
    SetEnabled(true);
}

void WidgetHype::writeText() {
    text.setPlainText(BWKExtensions::format(BWKExtensions::localize("Hype {0}", "hype {0} points"), shownPoints));
}

void WidgetHype::pulsate(int addedPoints) {
    const auto step = [this, addedPoints](float progress) {
        object().setScale(animationHypePulsate.evaluate(progress));
        pointsYetToCount = BWKExtensions::FloorToInt(addedPoints * (1.0 - progress));
    };
    pulsing.stop();
    pulsing = schedule(GUITools::FromToLerpCoroutineGameTime(0, 1, durationPulsateHype, 0, step));
}

} // namespace bwk
