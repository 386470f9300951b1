#pragma once

#include "engine/canvas/widgets/Animator.h"
#include "ui/controls/BWKButtonContainer.h"
#include "ui/widgets/AbstractBWKWidget.h"

namespace bwk {

/// The round counter of one kind of points. It pulses when points arrive, and a tap spells out its name.
class WidgetGameStatsCounter : public AbstractBWKWidget {
public:
    WidgetGameStatsCounter();

    void SetCounter(int points);
    int Value() const { return value; }
    void Pulse() { animator.play("pulse"); }
    /// Turns it red and shakes it, to say that there are too few.
    void ShowShortage();
    /// Where point bubbles fly to, on the canvas.
    Vec2 Center() const { return disc.canvasRect().center(); }

private:
    void OnButtonStatName();

    Label& textCounter = attach<Label>("count");
    SceneObject& disc = child("disc");
    SceneObject& containerStatName = child("nameTip");
    BWKButtonContainer& buttonStatName = attachHere<BWKButtonContainer>();
    Animator& animator = attachHere<Animator>();
    float statNameDisplayTime = tuning<float>("statNameDisplayTime");
    int value = 0;
};

} // namespace bwk
