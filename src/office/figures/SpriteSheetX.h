#pragma once

#include "engine/scene/Component.h"

namespace bwk {

class AtlasLibrary;
class BitmapAnimationX;
class Sprite;
class SpriteAtlas;
struct SpriteFrame;

/// The sprites of one animation, a sprite to each of its layers.
class SpriteSheetX : public Component {
public:
    SpriteSheetX(const BitmapAnimationX& animation, AtlasLibrary& atlases);

    /// Shows the animation's present frame and alpha. It costs next to nothing while they stay the same.
    void draw(const BitmapAnimationX& animation);

private:
    struct Layer {
        Sprite* sprite;
        std::shared_ptr<const SpriteAtlas> atlas;
        std::vector<const SpriteFrame*> frames;
    };

    std::vector<Layer> layers;
    int shownFrame = -1;
    double shownAlpha = 1;
};

} // namespace bwk
