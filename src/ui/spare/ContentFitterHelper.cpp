/*
 * Keeps a filler as the row's last child and resizes it on each update.
 */
#include "ui/spare/ContentFitterHelper.h"

namespace bwk {

void ContentFitterHelper::update() {
    if (!viewPort)
        return;
    if (!filler)
        filler = object().createChild("fillEmpty");
    filler->setAsLastSibling();

    const std::vector<SceneObject*> items = object().children();
    // The filler is last, so the item before it counts: view 300, item 80, spacing 10 give 210.
    const float lastWidth = items.size() > 1 ? items[items.size() - 2]->size().x : 0;
    // A row skips an item without height.
    filler->setSize({std::max(viewPort->size().x - lastWidth - tuning<float>("spacing", 0), 0.0f), 1});
}

} // namespace bwk
