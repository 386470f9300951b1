#include "app/PanelCatalogue.h"
#include "screens/menus/mainmenu/PanelMainMenu.h"
#include "screens/menus/saves/PanelSaveGamesView.h"
#include "screens/menus/start/PanelCreateNewCompany.h"
#include "screens/menus/start/PanelSplashScreen.h"
#include "screens/menus/start/PanelWelcomeNewGame.h"

namespace bwk {

void addMenuPanels([[maybe_unused]] PanelCatalogue& panels) {
    // One line for each panel of this folder.
    panels.add<PanelSplashScreen>("screens/menus/start/PanelSplashScreen", PanelLayer::Page);
    panels.add<PanelWelcomeNewGame>("screens/menus/start/PanelWelcomeNewGame", PanelLayer::Screen);
    panels.add<PanelCreateNewCompany>("screens/menus/start/PanelCreateNewCompany", PanelLayer::Screen);
    panels.add<PanelMainMenu>("screens/menus/mainmenu/PanelMainMenu", PanelLayer::Page);
    panels.add<PanelSaveGamesView>("screens/menus/saves/PanelSaveGamesView", PanelLayer::Page);
}

} // namespace bwk
