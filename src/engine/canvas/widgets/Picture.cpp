/*
 * Checks that a layout's item is a `PictureItem` and passes requests on to it, while questions
 * about a picture by name go to `PictureStore` and need no item at all.
 */
#include "engine/canvas/widgets/Picture.h"

#include "engine/canvas/items/PictureItem.h"
#include "engine/system/QtText.h"

namespace bwk {

Picture::Picture() {
    if (!qobject_cast<PictureItem*>(&object().item()))
        throw SceneError(object().path() + " is not a Picture");
}

bool Picture::exists(std::string_view name) {
    return PictureStore::exists(toQt(name));
}

bool Picture::isInMemory(std::string_view name) {
    return PictureStore::isInMemory(toQt(name));
}

void Picture::release(std::string_view name) {
    PictureStore::release(toQt(name));
}

void Picture::showBlurredWorld() {
    if (auto* picture = qobject_cast<PictureItem*>(&object().item()))
        picture->showBlurredWorld();
}

} // namespace bwk
