#include "office/stage/StageProp.h"

#include "engine/core/Engine.h"
#include "office/model/animation/AnimationSpriteSheets.h"
#include "shell/resources/OfficePlan.h"

namespace bwk {

StageProp::StageProp(const PlacedProp& placed, const AnimationSpriteSheets& sheets, AtlasLibrary& atlases)
    : animation({&sheets.Item(placed.record), placed.order}), sprites(attachHere<SpriteSheetX>(animation, atlases)) {
    object().setPosition(placed.position);
    animation.gotoAndPlay(AnimationName::LOOP);
    animation.onAnimationEnded = [this] { run(false); };
    setActive(false);
}

void StageProp::run(bool shown, bool moving) {
    animation.paused = !moving;
    if (std::exchange(isShown, shown) != shown)
        setActive(shown);
}

bool StageProp::playOnce() {
    if (isShown)
        return false;
    run(true);
    animation.playStoryBoard({AnimationName::ALL, AnimationName::STOP});
    return true;
}

void StageProp::update() {
    const int frameBefore = animation.currentFrame();
    milliseconds += Engine::current().deltaTime() * 1000.0;
    animation.Tick(milliseconds);
    sprites.draw(animation);
    for (int frame = frameBefore + 1; frame <= animation.currentFrame(); ++frame)
        onFrame(frame);
}

} // namespace bwk
