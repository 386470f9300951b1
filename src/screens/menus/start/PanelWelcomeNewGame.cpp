#include "screens/menus/start/PanelWelcomeNewGame.h"

#include "screens/menus/OfficeBackdrop.h"
#include "shell/GameController.h"
#include "shell/Sound.h"
#include "simulation/GameManager.h"

namespace bwk {

void PanelWelcomeNewGame::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    // The blur is a still, so it is taken again once the garage stands.
    listen(services.gameManager.OnCompanyInitialized, [this] {
        if (IsVisible())
            OfficeBackdrop::setBlurred(services, true);
    });
}

void PanelWelcomeNewGame::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    startRoutine(OfficeBackdrop::hideStatusDisplays(services));
    OfficeBackdrop::setBlurred(services, true);
    services.sound.playBackgroundMusic();
    services.gameManager.startNewGame();
}

} // namespace bwk
