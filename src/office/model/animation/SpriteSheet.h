#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace bwk {

struct BitmapAnimationData;

// The names of a sheet's animations.
namespace AnimationName {
inline constexpr char ALL[] = "all";
inline constexpr char START[] = "start";
inline constexpr char LOOP[] = "loop";
inline constexpr char END[] = "end";
/// Not an animation: in a storyboard, it stops the player.
inline constexpr char STOP[] = "#stop";
} // namespace AnimationName

/// One named animation of a sheet.
struct SpriteSheetAnimation {
    std::string name;
    /// In the order of play.
    std::vector<int> frames;

    /// A single frame stops instead.
    bool loops() const { return frames.size() > 1; }
};

/// The animations of one record, ready to be played.
class SpriteSheet {
public:
    explicit SpriteSheet(const BitmapAnimationData& data);

    /// Null for a name that the sheet lacks.
    const SpriteSheetAnimation* getAnimation(std::string_view name) const;
    int getNumFrames() const { return frameCount; }
    int targetFPS() const { return framesPerSecond; }

private:
    std::vector<SpriteSheetAnimation> animations;
    int frameCount;
    int framesPerSecond;
};

} // namespace bwk
