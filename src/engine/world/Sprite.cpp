/*
 * Steers a SpriteItem on behalf of a component. The constructor settles once which object holds
 * that item, and the accessors then read and write it directly, keeping no copy of their own.
 */
#include "engine/world/Sprite.h"

#include "engine/scene/QtValues.h"
#include "engine/scene/Scene.h"
#include "engine/system/QtText.h"
#include "engine/world/SpriteItem.h"

namespace bwk {

namespace {

SceneObject& spriteObjectOn(SceneObject& object) {
    const bool isSprite = qobject_cast<SpriteItem*>(&object.item()) != nullptr;
    // As a child of the object's item, the new one follows its transform and is deleted with it.
    return isSprite ? object : Scene::current().objectFor(*new SpriteItem(&object.item()));
}

} // namespace

Sprite::Sprite() : holder(spriteObjectOn(object())) {}

bool Sprite::load(const std::string& picture) {
    return PictureStore::load(toQt(picture));
}

SpriteItem& Sprite::item() const {
    return dynamic_cast<SpriteItem&>(holder.item());
}

const SpriteFrame& Sprite::frame() const {
    return item().frame();
}

void Sprite::setFrame(const SpriteFrame& frame) {
    item().setFrame(frame);
}

Color Sprite::tint() const {
    return fromQt(item().tint);
}

void Sprite::setTint(Color tint) {
    item().tint = toQt(tint);
}

void Sprite::setSortingOrder(int order) {
    item().sortingOrder = order;
}

Rect Sprite::worldBounds() const {
    // For a rotated sprite this is the upright rectangle around it, larger than the picture
    // itself.
    return fromQt(item().mapRectToItem(&Scene::current().world().item(), item().localBounds()));
}

} // namespace bwk
