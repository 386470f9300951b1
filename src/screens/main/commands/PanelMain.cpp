#include "screens/main/commands/PanelMain.h"

#include "config/GameConfig.h"
#include "engine/canvas/Input.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "office/VisualsManager.h"
#include "screens/main/hud/HeadsUpDisplay.h"
#include "shell/GameController.h"
#include "shell/Sound.h"
#include "simulation/BWK.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

namespace bwk {
namespace {

using BWKExtensions::localize;

constexpr Logger logger{"bwk::PanelMain"};

/// The tap that has closed another screen must not open the menu.
constexpr float SECONDS_BEFORE_FIRST_TAP = 0.1f;
constexpr double GAME_READY_VOLUME = 0.2;
/// By then the player knows where the commands are.
constexpr std::size_t GAMES_WITH_TAP_HINT = 3;

} // namespace

void PanelMain::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    HeadsUpDisplay::raise(menu.object(), *this, PanelLayer::StatusBar);
    listen(menu.onTappedBeside, [this] { returnToOffice(); });
    buttonFinishGame.SetCallback([this] { OnButtonFinishGame(); });
    buttonFinishGame.SetEnabled(false);
    goContainerSaving.setActive(false);
    attach<Label>("textVersion").setPlainText(services.gameConfig.GetBuildVersion());
}

void PanelMain::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    services.visualsManager.gameCamera.SetIsBlurEnabled(false);
    services.gameManager.SetStaffHighlighting(false);
    textResourceErrors.setPlainText(services.gameController.DebugLoadedResourceList);
}

void PanelMain::OnLeave() {
    AbstractBWKPanel::OnLeave();
    menu.hideAtOnce();
    services.visualsManager.gameCamera.SetIsBlurEnabled(true);
    services.gameManager.SetStaffHighlighting(false);
}

void PanelMain::OnUpdate() {
    AbstractBWKPanel::OnUpdate();
    const Input& input = Input::current();
    if (std::exchange(wasTouching, input.isTouching()) != input.isTouching())
        services.gameManager.SetStaffHighlighting(input.isTouching());
    if (isOfficeTapped())
        OnClick(input.touchPosition());
    if (IsBackRequested() && !wasCovered)
        OnBackKey();
    updateTapHint();
    updateDebugTexts();
}

void PanelMain::OnLateUpdate() {
    wasCovered = !services.gameController.GetIsBackButtonAllowed();
}

int PanelMain::viewedZone() const {
    const std::shared_ptr<Company>& company = services.gameManager.company;
    return company ? company->flags.currentZone.value_or(GameManager::OFFICE_ZONE) : GameManager::OFFICE_ZONE;
}

bool PanelMain::isOfficeTapped() const {
    const Input& input = Input::current();
    return input.touchEnded() && !input.touchBeganOnCanvas() && !services.visualsManager.gameCamera.wasDragged() &&
           TimeInStateRealTime() > SECONDS_BEFORE_FIRST_TAP && !wasCovered;
}

void PanelMain::OnClick(Vec2 point) {
    if (services.gameController.panelInRole<ISideNotifications>().IsNotificationPending()) {
        logger.InfoDefault("PanelSideNotifications.IsShowingNotification - suppressing user click.");
        return;
    }
    if (services.gameController.IsDebugUIEnabled || !services.gameManager.company)
        return;

    const Company& company = services.company();
    const int zone = viewedZone();
    if (zone != GameManager::OFFICE_ZONE) {
        const bool isHardwareLab = zone == GameManager::HW_LAB_ZONE;
        showContextMenu(commands.forLab(zone), isHardwareLab ? localize("Hardware lab") : localize("R&D lab"), point);
    } else if (company.currentLevel <= OfficeLevel::GARAGE) {
        // In the garage, the founder is the company.
        showContextMenu(BWKExtensions::concat(commands.forCompany(), commands.forPerson(company.PlayerCharacter())), {},
                        point);
    } else if (const CharacterPtr person = services.visualsManager.GetCharacterAtScreenPosition(point)) {
        showContextMenu(commands.forPerson(person), person->NameLocalized(), point);
    } else {
        showContextMenu(commands.forCompany(), {}, point);
    }
}

void PanelMain::showContextMenu(std::vector<MenuCommand> offered, const std::string& heading, Vec2 point) {
    if (services.gameConfig.isRelease || !services.gameConfig.isMenuFullyUnlocked)
        std::erase_if(offered, [](const MenuCommand& command) { return !command.isAvailable; });
    services.hooks.fire(BWK::Ui::CONTEXT_MENU_SHOWING);
    if (offered.empty())
        return;

    for (MenuCommand& command : offered) {
        command.action = [this, run = std::move(command.action)] {
            CloseContextMenuIfOpen();
            run();
        };
    }
    services.sound.click();
    menu.open(offered, heading, point);
    services.gameController.SetFrameRate(FrameRate::Default);
    services.visualsManager.gameCamera.SetIsBlurEnabled(true);
}

void PanelMain::CloseContextMenuIfOpen() {
    if (!menu.isOpen())
        return;
    menu.close();
    services.visualsManager.gameCamera.SetIsBlurEnabled(false);
    services.gameController.SetFrameRate(FrameRate::High);
}

void PanelMain::returnToOffice() {
    services.sound.click();
    CloseContextMenuIfOpen();
}

void PanelMain::OnBackKey() {
    if (menu.isOpen())
        returnToOffice();
    else
        OnButtonMainMenu();
}

void PanelMain::UpdateReleaseReadyButton(bool forceStateUpdate) {
    const GamePtr game = services.gameManager.CurrentGame();
    const bool isReady =
        game && game->flags.releaseReady && !game->flags.devCompleted && services.gameManager.IsFinishButtonAllowed();
    if (isReady == IsButtonFinishEnabled() && !forceStateUpdate)
        return;
    SetIsButtonFinishEnabled(isReady);
    if (isReady)
        services.sound.playSoundOnce("gameReady", GAME_READY_VOLUME);
}

void PanelMain::SetIsButtonFinishEnabled(bool enabled) {
    buttonFinishGame.SetEnabled(enabled);
    GameCamera& camera = services.visualsManager.gameCamera;
    if (camera.IsGameFinishPosition() != enabled)
        camera.SetIsGameFinishPosition(enabled);
}

void PanelMain::OnButtonFinishGame() {
    SetIsButtonFinishEnabled(false);
    services.gameManager.ReleaseGame();
}

void PanelMain::ShowSaving() {
    goContainerSaving.setActive(true);
    hidingSaving.stop();
    hidingSaving = schedule(callAfter(waitReal(timeSavingOnScreen), [this] { goContainerSaving.setActive(false); }));
}

void PanelMain::updateTapHint() {
    const std::shared_ptr<Company>& company = services.gameManager.company;
    const bool isWaiting = company && !menu.isOpen() && !wasCovered && commands.isStudioIdle();
    tapHint.setActive(isWaiting && company->gameLog.size() < GAMES_WITH_TAP_HINT &&
                      company->currentLevel <= OfficeLevel::GARAGE);
    isFirstTapHint.set(company && company->gameLog.empty());
}

void PanelMain::updateDebugTexts() {
    const bool isDebugging = services.gameController.IsDebugUIEnabled;
    goDebugWatermark.setActive(isDebugging && !services.gameConfig.isRelease);
    textResourceErrors.setActive(isDebugging);
}

} // namespace bwk
