#pragma once

#include "engine/core/Color.h"
#include "office/model/animation/SpriteSheet.h"
#include "simulation/records/people/VisualState.h"

#include <functional>

namespace bwk {

/// One sprite sheet in a stack that moves as one.
struct AnimationLayer {
    const BitmapAnimationData* data;
    int sortingOrder = 0;
    Color tint = {};
};

/// Plays a sheet on game time. It only counts frames; a `SpriteSheetX` shows them.
class BitmapAnimationX {
public:
    using StoryBoard = std::vector<std::string>;

    explicit BitmapAnimationX(AnimationLayer layer, double speedFactor = 1);
    BitmapAnimationX(const BitmapAnimationX&) = delete;
    BitmapAnimationX& operator=(const BitmapAnimationX&) = delete;
    virtual ~BitmapAnimationX() = default;

    // Steering. A name that the sheet lacks only rewinds what is playing.
    void gotoAndPlay(std::string_view name);
    void gotoAndStop(std::string_view name);
    /// Plays the animations in turn, and repeats the last unless it is followed by `AnimationName::STOP`.
    void playStoryBoard(StoryBoard names);
    /// Called when a storyboard has run out, and after every further pass of its last animation.
    std::function<void()> onAnimationEnded;
    bool paused = false;

    // Time. Whatever is left over after a whole frame is dropped.
    void Tick(double gameTime);
    double speedFactor;
    /// Doubles the pace.
    bool onFire = false;

    // What there is to see.
    const std::vector<AnimationLayer>& layers() const { return stack; }
    const SpriteSheet& spriteSheet() const { return sheet; }
    /// The sprite to show; negative until something has been played.
    int currentFrame() const { return frame; }
    /// Empty when it has been stopped for good, or never started.
    std::string_view currentAnimation() const { return animation ? animation->name : std::string_view(); }
    double alpha = 1;

    // Saving.
    BitmapAnimationSaveState saveState() const;
    virtual void loadState(BitmapAnimationSaveState state);

protected:
    std::vector<AnimationLayer> stack;

private:
    void _goto(std::string_view name);
    void advance();
    void _normalizeFrame();
    void playFirstEntry();
    void onAnimationEnd();
    void _stopAnimation();

    SpriteSheet sheet;
    const SpriteSheetAnimation* animation = nullptr;
    int currentAnimationFrame = 0;
    int frame = -1;
    /// A player that was never given one reports no ends; an empty one reports every end.
    std::optional<StoryBoard> currentStoryBoard;
    std::optional<double> lastFrameTime;
};

} // namespace bwk
