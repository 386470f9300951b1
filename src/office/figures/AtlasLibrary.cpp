/*
 * Hands out one shared atlas per name, remembered only weakly, so that the last user's release
 * frees both the picture and the atlas.
 */
#include "office/figures/AtlasLibrary.h"

#include "engine/canvas/widgets/Picture.h"
#include "engine/world/SpriteAtlas.h"

namespace bwk {

std::shared_ptr<const SpriteAtlas> AtlasLibrary::open(const std::string& name) {
    // A name asked for the first time gets an empty entry, which locks to null just like an
    // expired one.
    std::shared_ptr<const SpriteAtlas> atlas = opened[name].lock();
    if (!atlas) {
        atlas.reset(new SpriteAtlas(name), [name](const SpriteAtlas* unused) {
            Picture::release(name);
            delete unused;
        });
        opened[name] = atlas;
    }
    return atlas;
}

} // namespace bwk
