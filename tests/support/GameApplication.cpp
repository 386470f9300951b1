/*
 * Drives the real game from a test by stepping frames until a condition holds. Starting,
 * activating, founding a company and quitting each wait in this way, and throw through `require`
 * when the wait runs out, so a test never goes on from a half-ready game. Founding a company
 * activates the title screen itself, and so needs a started game.
 */
#include "support/GameApplication.h"

#include "foundation/helpers/Localize.h"
#include "foundation/localization/LocalizationManager.h"
#include "foundation/localization/TranslationFiles.h"
#include "persistence/DataStore.h"
#include "screens/menus/start/PanelSplashScreen.h"
#include "shell/GameController.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

namespace bwk {
namespace {

// Tries the text itself first, then each English term that has this text, since several keys may
// share one English text and differ in translation. In English nothing counts as a translation.
bool isTranslationOf(std::string_view translation, std::string_view english) {
    if (LocalizationManager::CurrentLanguageCode() == "en")
        return false;
    if (BWKExtensions::localize(english) == translation)
        return true;
    for (const std::string& category : TranslationFiles::listCategories("en"))
        for (const auto& term : TranslationFiles::readCategory("en", category))
            if (term.text == english && BWKExtensions::LocalizeTerm(term.key) == translation)
                return true;
    return false;
}

void require(bool hasHappened, const std::string& what) {
    if (!hasHappened)
        throw std::runtime_error("Waited in vain for " + what);
}

} // namespace

GameApplication::GameApplication(Start when, Vec2 windowSize, float dpi) : TestApplication(windowSize, dpi) {
    translates = isTranslationOf;
    if (when == Start::Now)
        start();
}

void GameApplication::start() {
    StartupSettings settings = StartupSettings::Load();
    settings.splashScreens.clear();
    game.start(settings);
    require(advanceToScreen(settings.startupGameState), "the first screen");
    frame();
}

void GameApplication::activate() {
    const auto& title = services.gameController.requirePanel<PanelSplashScreen>();
    require(advanceUntil([&title] { return title.IsLoadComplete(); }), "the title screen");
}

Company& GameApplication::foundCompany() {
    activate();
    services.gameFlags.TUTORIAL_DISABLED = true;
    // The callback shares the flag, so it can still be called after the wait has thrown and the
    // locals here are gone.
    const auto hasOffice = std::make_shared<bool>(false);
    services.gameController.loadOfficeResources(1, [hasOffice] { *hasOffice = true; });
    require(advanceUntil([&hasOffice] { return *hasOffice; }), "the garage's pictures");
    services.gameManager._setupNewGame();
    services.gameManager.state = GameManagerState::Idle;
    // Relies on `_setupNewGame` having put someone on the staff.
    services.company().staff.front()->startAnimations();
    open(GameStates::Main);
    return services.company();
}

void GameApplication::quit() {
    engine.quit();
    frame();
    // The store may still be busy after the closing frame, so frames go on until it is idle.
    require(advanceUntil([this] { return !services.dataStore.isBusy(); }), "the last save");
}

std::string GameApplication::screen() const {
    return services.gameController.currentScreen();
}

void GameApplication::open(const std::string& stateName, std::any onEnterParams) {
    services.gameController.ChangeStateNoFade(stateName, std::move(onEnterParams));
    frame();
}

bool GameApplication::advanceToScreen(std::string_view stateName, double limitSeconds) {
    return advanceUntil([&] { return screen() == stateName; }, limitSeconds);
}

} // namespace bwk
