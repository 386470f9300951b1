#pragma once

#include "engine/core/Geometry.h"

#include <map>
#include <string>
#include <string_view>

namespace bwk {

/// What a sprite shows: a picture, or a part of one.
struct SpriteFrame {
    /// Named as for a `Picture`. Empty shows nothing.
    std::string picture;
    /// In the picture's pixels. Empty for all of it.
    Rect region = {};
    /// The point that lies on the object's position, as shares of the region from its top left. It may lie outside.
    Vec2 pivot = {0.5f, 0.5f};
    float pixelsPerUnit = 100;

    bool operator==(const SpriteFrame&) const = default;
};

/// Named frames packed into one picture. The atlas "people/ada" is assets/art/people/ada.png with ada.json beside it:
///
///     { "pixelsPerUnit": 100, "frames": { "typing_0": [x, y, width, height, pivotX, pivotY] } }
///
/// where the pivot is in pixels from the frame's top left corner.
class SpriteAtlas {
public:
    /// Reads the list of frames; the picture is not read until it is drawn. Throws when the list is missing.
    explicit SpriteAtlas(std::string name);

    bool contains(std::string_view frameName) const { return frames.contains(frameName); }
    /// Throws, naming the frame and the atlas, when there is none.
    const SpriteFrame& frame(std::string_view frameName) const;

private:
    std::string name;
    std::map<std::string, SpriteFrame, std::less<>> frames;
};

} // namespace bwk
