#pragma once

#include "engine/canvas/widgets/Picture.h"
#include "ui/widgets/WidgetBlurBackground.h"

namespace bwk {

/// Covers the office with a blurred still of itself, taken each time it is switched on. Spawn it on the canvas, where
/// it lies behind every panel.
class BlurBehindQuillmoor : public Component {
public:
    BlurBehindQuillmoor();

    static constexpr char LAYOUT[] = "ui/BlurBehind";

    bool IsEnabled() const { return isEnabled; }
    /// It fades in, and away again.
    void SetIsEnabled(bool enabled);
    /// How far it has faded in.
    float Alpha() const { return backdrop.Alpha(); }

private:
    Routine fadeAway();

    Picture& still = attachHere<Picture>();
    WidgetBlurBackground& backdrop = attachHere<WidgetBlurBackground>();
    bool isEnabled = false;
};

} // namespace bwk
