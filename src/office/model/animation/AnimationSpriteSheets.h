#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

class JsonFields;

/// One frame animation of the office: where its sprites are, and which of them form its named animations.
struct BitmapAnimationData {
    std::string fieldName;
    /// The atlas in which sprite n is the frame `clip` + "_" + n.
    std::string baseImage;
    std::string clip;
    int count = 0;
    /// By "all", "start", "loop" or "end": one sprite, or the first and last of a range, which may run backwards.
    std::map<std::string, std::vector<int>> animations;
    int targetFPS = 0;

    void describe(JsonFields& fields);
};

/// The catalogue of every frame animation, from `assets/data/animations.json`.
class AnimationSpriteSheets {
public:
    /// Reads the catalogue when it is first asked for.
    const std::vector<BitmapAnimationData>& GetAll() const;
    /// Throws, naming it, when no record has exactly this name.
    const BitmapAnimationData& Item(std::string_view fieldName) const;

private:
    mutable std::vector<BitmapAnimationData> animationData;
};

} // namespace bwk
