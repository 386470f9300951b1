#include "shell/PanelCatalogue.h"

#include "engine/core/Guarded.h"
#include "engine/scene/Scene.h"

#include <algorithm>

namespace bwk {

void PanelCatalogue::addFolder(const std::string& scene, void (*addPanels)(PanelCatalogue&)) {
    scenes.push_back(scene);
    addPanels(*this);
}

PanelCatalogue::Entry& PanelCatalogue::entryOf(const std::string& panelClass) {
    const auto found = std::ranges::find(entries, panelClass, &Entry::panelClass);
    if (found == entries.end())
        throw SceneError(panelClass + " is not one of the game's panels");
    return *found;
}

void PanelCatalogue::defineScenes(SceneObject& root) const {
    // Panels share one parent, so that their layers interleave and they outlive the scene that brought them.
    for (const std::string& scene : scenes) {
        Scene::current().define(scene, [entries = entries, scene, &root](SceneObject&) {
            for (const Entry& entry : entries) {
                if (entry.scene == scene)
                    guarded(entry.panelClass.c_str(), [&] { create(entry, root); });
            }
        });
    }
}

void PanelCatalogue::create(const Entry& entry, SceneObject& root) {
    SceneObject& object = entry.spawn(root, entry.layout).object();
    object.setActive(false);
    object.setName(entry.panelClass);
    object.setDrawOrder(static_cast<int>(entry.layer));
}

} // namespace bwk
