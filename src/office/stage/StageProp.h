#pragma once

#include "office/figures/SpriteSheetX.h"
#include "office/model/animation/BitmapAnimationX.h"

namespace bwk {

class AnimationSpriteSheets;
struct PlacedProp;

/// A machine or a toy that moves on the engine's time, whether the game is paused or not. It starts hidden.
class StageProp : public Component {
public:
    StageProp(const PlacedProp& placed, const AnimationSpriteSheets& sheets, AtlasLibrary& atlases);

    /// Shows or hides a prop that loops. One that is not `moving` holds its frame.
    void run(bool shown, bool moving = true);
    /// Shows it, plays it through, and hides it again. False when it is already playing.
    bool playOnce();
    /// With every frame that it reaches or passes.
    Event<int> onFrame;

    void update() override;

private:
    BitmapAnimationX animation;
    SpriteSheetX& sprites;
    bool isShown = false;
    double milliseconds = 0;
};

} // namespace bwk
