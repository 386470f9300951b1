#include "ui/layout/BlurBehindQuillmoor.h"

#include "engine/canvas/Canvas.h"

namespace bwk {

BlurBehindQuillmoor::BlurBehindQuillmoor() {
    // A still of the old shape would be stretched to the new one.
    listen(Canvas::current().onResized, [this] {
        if (isEnabled)
            still.showBlurredWorld();
    });
}

void BlurBehindQuillmoor::SetIsEnabled(bool enabled) {
    if (enabled)
        still.showBlurredWorld();
    if (std::exchange(isEnabled, enabled) == enabled)
        return;
    setActive(true);
    stopAllRoutines();
    // From where it is, since screens and messages follow each other quickly.
    startRoutine(enabled ? backdrop.Fade(backdrop.Alpha(), 1) : fadeAway());
}

Routine BlurBehindQuillmoor::fadeAway() {
    co_await backdrop.Fade(backdrop.Alpha(), 0);
    setActive(false);
}

} // namespace bwk
