/*
 * Registers the menu panels with the catalogue, each as a class, a layout path and a layer. The
 * start, save and ending panels go on Page or Screen, while the notification panels use Dialog,
 * Hud and Tutorial. A new panel needs both its include and its line here.
 */
#include "screens/menus/endings/PanelBankruptcy.h"
#include "screens/menus/endings/PanelGameEnd.h"
#include "screens/menus/mainmenu/PanelMainMenu.h"
#include "screens/menus/notifications/PanelNotifications.h"
#include "screens/menus/notifications/PanelSideNotifications.h"
#include "screens/menus/notifications/PanelTutorial.h"
#include "screens/menus/saves/PanelSaveGamesView.h"
#include "screens/menus/start/PanelCreateNewCompany.h"
#include "screens/menus/start/PanelSplashScreen.h"
#include "screens/menus/start/PanelWelcomeNewGame.h"
#include "shell/PanelCatalogue.h"

namespace bwk {

// The attribute keeps the compiler quiet about an unused parameter should no registration be left
// in the body.
void addMenuPanels([[maybe_unused]] PanelCatalogue& panels) {
    // One line for each panel of this folder.
    panels.add<PanelSplashScreen>("screens/menus/start/PanelSplashScreen", PanelLayer::Page);
    panels.add<PanelWelcomeNewGame>("screens/menus/start/PanelWelcomeNewGame", PanelLayer::Screen);
    panels.add<PanelCreateNewCompany>("screens/menus/start/PanelCreateNewCompany", PanelLayer::Screen);
    panels.add<PanelMainMenu>("screens/menus/mainmenu/PanelMainMenu", PanelLayer::Page);
    panels.add<PanelSaveGamesView>("screens/menus/saves/PanelSaveGamesView", PanelLayer::Page);
    panels.add<PanelNotifications>("screens/menus/notifications/PanelNotifications", PanelLayer::Dialog);
    panels.add<PanelSideNotifications>("screens/menus/notifications/PanelSideNotifications", PanelLayer::Hud);
    panels.add<PanelTutorial>("screens/menus/notifications/PanelTutorial", PanelLayer::Tutorial);
    panels.add<PanelBankruptcy>("screens/menus/endings/PanelBankruptcy", PanelLayer::Screen);
    panels.add<PanelGameEnd>("screens/menus/endings/PanelGameEnd", PanelLayer::Screen);
}

} // namespace bwk
