/*
 * Expands the frame ranges of a record into explicit lists, so that players can step through them
 * by index.
 */
#include "office/model/animation/SpriteSheet.h"

#include "office/model/animation/AnimationSpriteSheets.h"

#include <algorithm>

namespace bwk {
namespace {

// Counts in either direction and includes both ends: 5 to 3 gives 5, 4, 3, and 4 to 4 gives just
// 4.
std::vector<int> framesFromTo(int first, int last) {
    std::vector<int> frames{first};
    while (frames.back() != last)
        frames.push_back(frames.back() + (last > first ? 1 : -1));
    return frames;
}

} // namespace

SpriteSheet::SpriteSheet(const BitmapAnimationData& data) : frameCount(data.count), framesPerSecond(data.targetFPS) {
    for (const auto& [name, range] : data.animations) {
        // Skipping empty ranges means that an animation has at least one frame, which players rely
        // on when they take the first or last.
        if (!range.empty())
            animations.push_back({name, framesFromTo(range[0], range[range.size() > 1 ? 1 : 0])});
    }
}

const SpriteSheetAnimation* SpriteSheet::getAnimation(std::string_view name) const {
    const auto found = std::ranges::find(animations, name, &SpriteSheetAnimation::name);
    return found == animations.end() ? nullptr : &*found;
}

} // namespace bwk
