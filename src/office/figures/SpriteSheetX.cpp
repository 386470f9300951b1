/*
 * Shows an animation as a stack of sprites, one per layer, all switched to the same frame number
 * together. The constructor looks up every frame in advance, so that draw only has to swap
 * pointers when the frame or the alpha has changed.
 */
#include "office/figures/SpriteSheetX.h"

#include "engine/world/Sprite.h"
#include "office/figures/AtlasLibrary.h"
#include "office/model/animation/AnimationSpriteSheets.h"
#include "office/model/animation/BitmapAnimationX.h"

namespace bwk {

SpriteSheetX::SpriteSheetX(const BitmapAnimationX& animation, AtlasLibrary& atlases) {
    for (const auto& [data, sortingOrder, tint] : animation.layers()) {
        // The layer holds on to its atlas because the frame pointers lead into it.
        Layer layer{&object().createChild(data->fieldName).add<Sprite>(), atlases.open(data->baseImage), {}};
        layer.sprite->setSortingOrder(sortingOrder);
        layer.sprite->setTint(tint);
        for (int frame = 0; frame < data->count; ++frame)
            layer.frames.push_back(&layer.atlas->frame(data->clip + "_" + std::to_string(frame)));
        layers.push_back(std::move(layer));
    }
    draw(animation);
}

void SpriteSheetX::draw(const BitmapAnimationX& animation) {
    if (animation.alpha != shownAlpha) {
        shownAlpha = animation.alpha;
        object().setOpacity(static_cast<float>(shownAlpha));
    }
    const int frame = animation.currentFrame();
    // While invisible the new frame is not recorded, so the sprites catch up as soon as the alpha
    // rises.
    if (frame == shownFrame || frame < 0 || shownAlpha <= 0)
        return;
    shownFrame = frame;
    // A shorter layer falls back to its first frame: with 4 frames, it shows frame 0 when the
    // animation is at 6.
    for (const Layer& layer : layers)
        layer.sprite->setFrame(*layer.frames.at(frame < std::ssize(layer.frames) ? frame : 0));
}

} // namespace bwk
