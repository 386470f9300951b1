#include "app/GamePanels.h"

namespace bwk {

void addInterfacePanels(PanelCatalogue& panels);
void addDevelopmentPanels(PanelCatalogue& panels);
void addMainPanels(PanelCatalogue& panels);
void addMenuPanels(PanelCatalogue& panels);

PanelCatalogue gamePanels() {
    PanelCatalogue panels;
    panels.addFolder("ui", addInterfacePanels);
    panels.addFolder("development", addDevelopmentPanels);
    panels.addFolder("main", addMainPanels);
    panels.addFolder("menus", addMenuPanels);
    return panels;
}

} // namespace bwk
