/*
 * Adapts a saved state to the names that the leading sheet has before the base class restores it.
 */
#include "office/model/animation/CompositeBitmapAnimation.h"

#include <algorithm>

namespace bwk {

void CompositeBitmapAnimation::loadState(BitmapAnimationSaveState state) {
    const auto isUnknown = [this](const std::string& name) { return !spriteSheet().getAnimation(name); };
    std::ranges::replace_if(state.storyBoard, isUnknown, AnimationName::LOOP);
    // An empty name is kept, as it stands for a player without an animation.
    if (!state.currentAnimation.empty() && isUnknown(state.currentAnimation)) {
        state.currentAnimation = AnimationName::LOOP;
        state.currentFrame = 0;
    }
    BitmapAnimationX::loadState(std::move(state));
}

} // namespace bwk
