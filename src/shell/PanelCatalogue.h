#pragma once

#include "framework/panels/AbstractUIPanel.h"
#include "framework/utilities/ClassName.h"

namespace bwk {

/// How far to the front a panel is drawn. Within a layer, later entries cover earlier ones.
enum class PanelLayer {
    /// The main screen, right over the office.
    Office,
    /// The displays that a screen covers: the project and the event log.
    Hud,
    Screen,
    /// The displays that stay over a screen: the stats bar and the side notifications.
    StatusBar,
    /// Pages that open over any screen, such as the save slots.
    Page,
    Dialog,
    Tutorial,
    Prompt,
    Toast,
    /// Covers everything while a game loads.
    Curtain,
};

/// Every panel of the game, by the scene that it is loaded with.
class PanelCatalogue {
public:
    /// The panels that `addPanels` lists are loaded together, as the given scene.
    void addFolder(const std::string& scene, void (*addPanels)(PanelCatalogue&));

    /// `add<PanelMain>("screens/main/PanelMain")`. The root of the layout should fill its parent.
    template <class Panel>
    void add(const Template& layout, PanelLayer layer = PanelLayer::Screen) {
        entries.push_back({className(typeid(Panel)), layout, layer, scenes.back(), spawn<Panel>});
    }

    /// For a test: puts a panel in the place of the listed one whose class has the same name.
    template <class Panel>
    void replace(const Template& layout) {
        Entry& entry = entryOf(className(typeid(Panel)));
        entry.layout = layout;
        entry.spawn = spawn<Panel>;
    }

    /// Defines one scene for each folder. Loading it puts its panels, hidden, under `root`.
    void defineScenes(SceneObject& root) const;

private:
    struct Entry {
        std::string panelClass;
        Template layout;
        PanelLayer layer;
        std::string scene;
        AbstractUIPanel& (*spawn)(SceneObject& root, const Template& layout);
    };

    template <class Panel>
    static AbstractUIPanel& spawn(SceneObject& root, const Template& layout) {
        return root.spawn<Panel>(layout);
    }
    static void create(const Entry& entry, SceneObject& root);
    Entry& entryOf(const std::string& panelClass);

    std::vector<std::string> scenes;
    std::vector<Entry> entries;
};

} // namespace bwk
