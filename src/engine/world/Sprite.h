#pragma once

#include "engine/scene/Component.h"
#include "engine/world/SpriteAtlas.h"

namespace bwk {

class SpriteItem;

/// A picture in the world. It goes on a `Sprite` of a layout or on any other world object, and follows that object's
/// position, scale, rotation and opacity.
class Sprite : public Component {
public:
    Sprite();

    /// Decodes a picture ahead of the first sprite that shows it. False when it does not exist or cannot be read.
    static bool load(const std::string& picture);

    const SpriteFrame& frame() const;
    void setFrame(const SpriteFrame& frame);

    /// Multiplies its colours and its opacity.
    Color tint() const;
    void setTint(Color tint);
    void setAlpha(float alpha) { setTint(tint().withAlpha(alpha)); }

    /// Higher orders are drawn over lower ones throughout the world, whatever their parents; among equals, the one
    /// later in the hierarchy is on top. World items that are not sprites, such as text, are drawn over all sprites.
    void setSortingOrder(int order);

    /// What it covers, in world units.
    Rect worldBounds() const;

private:
    SpriteItem& item() const;

    SceneObject& holder;
};

} // namespace bwk
