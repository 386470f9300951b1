/*
 * Notes the real time at creation and works out offset and opacity from the time passed since
 * then, until the object is destroyed at full progress.
 */
#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/core/Curve.h"
#include "engine/core/Engine.h"

namespace bwk {

/// A remark, on a `Label`, that drifts upwards in real time, fades, and destroys itself.
class WidgetFadingInfoMessage : public Component {
public:
    void SetText(const std::string& text, Color color = {}) {
        textInfo.setText(text);
        textInfo.setColor(color);
    }

    void update() override {
        const auto progress = static_cast<float>(Engine::current().realTime() - timeRealAtStart) / fadeDuration;
        // With the default tuning, 1 second gives a progress of 0.5 and an offset of -25, where
        // negative is upwards.
        object().setOffset({0, -progress * fadeDistance});
        object().setOpacity(curveAlpha.evaluate(progress));
        if (progress >= 1)
            object().destroy();
    }

private:
    Label& textInfo = attachHere<Label>();
    float fadeDuration = tuning<float>("fadeDuration", 2);
    float fadeDistance = tuning<float>("fadeDistance", 50);
    Curve curveAlpha{{{0, 1}, {0.5f, 1}, {1, 0}}};
    double timeRealAtStart = Engine::current().realTime();
};

} // namespace bwk
