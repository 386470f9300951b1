/*
 * Shows a points total and reacts to shortages and taps. SetCounter rewrites the text when the
 * value changes, ShowShortage blinks and shakes for the same configured time, and a tap shows the
 * name until a timer hides it.
 */
#include "ui/widgets/counters/WidgetGameStatsCounter.h"

#include "config/GameConfig.h"
#include "foundation/scene/IEnumeratorExtensions.h"

namespace bwk {

WidgetGameStatsCounter::WidgetGameStatsCounter() {
    // Matches the initial value, since SetCounter(0) would otherwise write nothing.
    textCounter.setPlainText("0");
    containerStatName.setActive(false);
    buttonStatName.SetCallback([this] { OnButtonStatName(); });
}

void WidgetGameStatsCounter::SetCounter(int points) {
    if (std::exchange(value, points) != points)
        textCounter.setPlainText(std::to_string(points));
}

void WidgetGameStatsCounter::ShowShortage() {
    const float duration = services.gameConfig.buttonShakeDuration;
    IEnumeratorExtensions::Blink(
        *this, duration, [this] { object().set("alarmed", true); }, [this] { object().set("alarmed", false); });
    IEnumeratorExtensions::Shake(*this, object(), duration);
}

void WidgetGameStatsCounter::OnButtonStatName() {
    // A tap while the name is showing neither extends it nor starts a second timer.
    if (containerStatName.isActiveSelf())
        return;
    containerStatName.setActive(true);
    schedule(callAfter(waitScaled(statNameDisplayTime), [this] { containerStatName.setActive(false); }));
}

} // namespace bwk
