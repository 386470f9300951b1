#pragma once

#include "engine/canvas/widgets/ProgressBar.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

namespace bwk {

/// A progress bar. It goes on a `ProgressBar`, or on an item with one named "bar".
class BWKFilledImage : public CachedComponentsBehaviour {
public:
    // From 0 to 1.
    float Fill() const { return bar.fill(); }
    void SetFill(float share) { bar.setFill(share); }
    double Progress() const { return Fill(); }
    void SetProgress(double share) { SetFill(static_cast<float>(share)); }

    void SetColor(Color color) { bar.setColor(color); }
    float Alpha() const { return object().opacity(); }
    void SetAlpha(float alpha) { object().setOpacity(alpha); }
    void SetText(const std::string& text) { bar.setText(text); }
    /// Its top left corner within its parent.
    void SetAnchoredPosition(float x, float y) { object().setPosition({x, y}); }

private:
    ProgressBar& bar = object().has("fill") ? attachHere<ProgressBar>() : attach<ProgressBar>("bar");
};

} // namespace bwk
