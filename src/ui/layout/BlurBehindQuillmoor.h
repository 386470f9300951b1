#pragma once

#include "engine/canvas/widgets/Picture.h"

namespace bwk {

/// Covers the office with a blurred still of itself, taken each time it is switched on. Spawn it on the canvas, where
/// it lies behind every panel.
class BlurBehindQuillmoor : public Component {
public:
    static constexpr char LAYOUT[] = "ui/BlurBehind";

    bool IsEnabled() const { return isActiveSelf(); }
    void SetIsEnabled(bool enabled) {
        if (enabled)
            still.showBlurredWorld();
        setActive(enabled);
    }

private:
    Picture& still = attachHere<Picture>();
};

} // namespace bwk
