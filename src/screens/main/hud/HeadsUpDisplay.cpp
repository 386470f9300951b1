#include "screens/main/hud/HeadsUpDisplay.h"

#include "shell/GameController.h"
#include "shell/PresentationServices.h"
#include "simulation/GameManager.h"

#include <algorithm>

namespace bwk::HeadsUpDisplay {
namespace {

constexpr std::string_view SCREENS_OUTSIDE_PLAY[] = {GameStates::SplashScreen, GameStates::MainMenu,
                                                     GameStates::WelcomeNewGame, GameStates::CreateNewCompany};

} // namespace

bool isWanted(const PresentationServices& services) {
    return services.gameManager.company &&
           std::ranges::count(SCREENS_OUTSIDE_PLAY, services.gameController.currentScreen()) == 0;
}

void raise(SceneObject& part, const AbstractUIPanel& panel, PanelLayer layer) {
    part.setParent(*panel.object().parent());
    part.setDrawOrder(static_cast<int>(layer));
}

} // namespace bwk::HeadsUpDisplay
