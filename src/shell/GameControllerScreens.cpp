// The small services that the screens call on.

#include "catalogue/research/Research.h"
#include "engine/canvas/Canvas.h"
#include "shell/GameController.h"
#include "shell/PanelRoles.h"
#include "shell/PresentationServices.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {
namespace {

constexpr float LARGEST_PHONE_INCHES = 6.5f;
/// For a display that does not say how dense it is.
constexpr float USUAL_DESKTOP_DPI = 96;

constexpr std::size_t CONSOLE_LIMIT = 15'000;
constexpr std::size_t CONSOLE_KEPT = 10'000;

} // namespace

void GameController::StartDelayedAction(Callback action, float delay) {
    if (action)
        StartCoroutine(callAfter(waitReal(delay), std::move(action)));
}

void GameController::InvokeDelayedByFramesTimed(Callback callback, int frames) {
    if (callback)
        InvokeDelayedByFrames(std::move(callback), frames);
}

bool GameController::GetIsBackButtonAllowed() const {
    return isKnowledgeLoaded && GetIsBackButtonAllowedForSaveView() &&
           !panelInRole<ISaveGamesView>().panel().IsVisible();
}

bool GameController::GetIsBackButtonAllowedForSaveView() const {
    return !panelInRole<INotificationDialog>().IsNotificationVisible() &&
           !panelInRole<IPrompt>().IsNotificationVisible() && !panelInRole<ITutorialOverlay>().panel().IsVisible() &&
           !panelInRole<ILoadingOverlay>().panel().IsVisible();
}

bool GameController::GetIsMainMenuButtonLocked() const {
    return panelInRole<ISideNotifications>().IsNotificationPending() ||
           panelInRole<INotificationDialog>().IsNotificationVisible() ||
           panelInRole<ITutorialOverlay>().panel().IsVisible();
}

bool GameController::IsSplashScreenVisible() const {
    return currentScreen() == GameStates::SplashScreen;
}

double GameController::_getGameFeatureCosts() const {
    const auto& company = services.gameManager.company;
    if (!company || !company->currentGame)
        return 0;
    return ConceptRules::featureCosts(*company->currentGame, selectedGameFeatures, services);
}

float GameController::DeviceDiagonalSizeInInches() {
    const Canvas& canvas = Canvas::current();
    return canvas.windowSize().length() / (canvas.dpi() > 0 ? canvas.dpi() : USUAL_DESKTOP_DPI);
}

bool GameController::GetIsTablet() {
    return DeviceDiagonalSizeInInches() > LARGEST_PHONE_INCHES;
}

void GameController::LogInMemoryConsole(const std::string& message) {
    consoleInMemory.append(message).append("\n");
    if (consoleInMemory.size() >= CONSOLE_LIMIT)
        consoleInMemory.erase(0, consoleInMemory.size() - CONSOLE_KEPT);
}

void GameController::LogEventsConsole(const std::string& message) {
    panelInRole<IEventsHud>().LogDebug(message);
}

} // namespace bwk
