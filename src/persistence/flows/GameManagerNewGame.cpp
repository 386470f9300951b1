/*
 * Founds a new company, continues or restarts a saved one, and ends a session on the way back to
 * the splash screen. Founding and ending both go through replaceCompany, which drops the work in
 * progress and keeps the outgoing company alive for a while. A new game stays in GameStarting
 * until completeFounding gives it a slot. Continuing and restarting only pick the slot:
 * ReloadGameUsingSlotId does the reading, and the player is offered other saves if it fails.
 */
#include "catalogue/missions/Missions.h"
#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "foundation/CommonExtensions.h"
#include "market/licences/MovieLicenseService.h"
#include "market/news/Media.h"
#include "persistence/AutoSaveService.h"
#include "persistence/DataStore.h"
#include "persistence/records/SaveData.h"
#include "platform/VelmoraSdkMediator.h"
#include "simulation/BWK.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/GameStates.h"
#include "simulation/ports/IGameController.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/ISound.h"
#include "simulation/records/company/Company.h"

namespace bwk {
namespace {

constexpr double STARTING_CASH = 70'000;
constexpr std::size_t STARTING_TOPICS = 4;

UISettings createDefaultUISettings() {
    UISettings settings;
    settings.stage1SliderValues = settings.stage2SliderValues = settings.stage3SliderValues = {50, 50, 50};
    settings.selectedGameFeatures = {"Text Based", "Basic Sound"};
    return settings;
}

// The new company is passed along explicitly, because the manager's own company is still the old
// one until replaceCompany has run.
std::shared_ptr<Company> foundCompany(RulesServices& services) {
    auto company = std::make_shared<Company>(services);
    company->uid = Company::getGUID();
    company->restartRandom();
    company->setCash(STARTING_CASH);
    company->topics = services.general.GetTopicOrder(*company);
    // Cuts the list but never pads it: ten topics become four, while three stay three. A plain
    // resize to four would add an empty topic to those three.
    company->topics.resize(std::min(company->topics.size(), STARTING_TOPICS));
    // What takes no time to research is known from the start.
    company->features = BWKExtensions::filter(services.research.getAllItems(),
                                              [](const ResearchItemPtr& item) { return !item->duration; });
    return company;
}

} // namespace

void GameManager::init() {
    reloadRequests = services.sdkMediator.RequestGameReloadEvent.subscribe([this] { ReloadGame(); });
}

void GameManager::startNewGame() {
    // The company that is running is given up, but it stands until the next one does.
    services.ui.fadeInTransitionOverlay({});
    // Founding waits for the garage's resources, and the overlay is lifted only after
    // _startNewGame, so the change of company happens behind it.
    services.controller.loadOfficeResources(OfficeLevel::GARAGE, lifetime.guard([this] {
        services.sound.playBackgroundMusic();
        _startNewGame();
        services.ui.fadeOutTransitionOverlay({});
        // The clock, which brings up everything else, waits for the company to be founded.
        showPendingNotifications();
    }));
}

void GameManager::_startNewGame() {
    services.ui.clearSideNotifications();
    useKnowledgeAnswered = false;
    _setupNewGame();
    // A company carries its own notifications, so the welcome ones are made once the new company
    // is in place.
    services.media.createWelcomeNotifications();
}

void GameManager::_setupNewGame() {
    forgetExperience();
    replaceCompany(foundCompany(services));
    flags = {};
    flags.gameLengthModifier = services.gameConfig.defaultGameLengthModifier;
    uiSettings = createDefaultUISettings();
    gameTime = 0;
    playerPause = loadInProgress = false;
    OnCompanyInitialized();

    services.general.proceedOneWeek(*company);
    gameId = company->getRandom();
    // The office is reset before the old company is released, so whatever in it still refers to
    // that company refers to a live object until then.
    services.office.reset();
    retiredCompany.reset();
    state = GameManagerState::GameStarting;
    services.hooks.fire(BWK::Saves::NEW_GAME);
}

// Until this runs, findUnsavedCompany treats the new game as having nothing to save. The slot is
// set before the state, so a founded company that turns Idle already has a place to be saved to.
void GameManager::completeFounding(const std::string& slot) {
    company->slot = slot;
    state = GameManagerState::Idle;
}

// Missions and research items belong to the services and outlive a company. Without this reset a
// new company would start with the experience gathered by the last one.
void GameManager::forgetExperience() {
    for (BaseMission* mission : services.missions.AllMissions())
        mission->experience = mission->percentage = 0;
    for (const ResearchItemPtr& item : services.research.getAllItems())
        item->experience = 0;
}

void GameManager::replaceCompany(std::shared_ptr<Company> successor) {
    services.controller.setBankrupt(false);
    services.office.clearTweens();
    services.movieLicenseService.Invalidate();
    // Only the first of several outgoing companies is kept. If ReloadGame replaces company A with
    // null and a new game follows, the second call finds A already retired and leaves it there
    // until _setupNewGame releases it.
    if (!retiredCompany)
        retiredCompany = company;
    company = std::move(successor);
    // Assigns to the WorkInProgress base alone, which resets its fields and leaves the company
    // that was just put in place untouched.
    static_cast<WorkInProgress&>(*this) = {};
    allowFinishButton = true;
}

void GameManager::continueGame() {
    const std::optional<SaveGameData> newest = GetGameToContinue();
    services.ui.fadeInTransitionOverlay({});
    if (!newest) {
        services.controller.changeScreen(GameStates::WelcomeNewGame);
        services.ui.fadeOutTransitionOverlay({});
        return;
    }
    // The slot is copied into the lambda, since newest is a local that may be gone when a failure
    // arrives.
    const auto refuse = [this, slot = newest->slot](const std::string& reason) { offerOtherSaves(slot, reason); };
    ReloadGameUsingSlotId(newest->slot, [this] { services.sound.playBackgroundMusic(); }, refuse, true);
}

// Goes back to the snapshot kept for the company's slot and current level. A successful load
// autosaves at once, so that the autosave stops holding the company's end.
void GameManager::restartLevel() {
    // The autosave is no way out: it holds the company's end.
    const auto refuse = [this](const std::string&) {
        offerOtherSaves(DataStore::SAVE_SLOT_AUTO,
                        "The game that was saved at the start of this level is missing or damaged.");
    };
    const std::string snapshot = DataStore::snapshotId(company->slot, company->currentLevel);
    // Read here only to learn whose snapshot it is. One with another uid is refused before the
    // running company is touched, while an unreadable one passes, because the load may still find
    // a good copy in the cloud.
    const auto saved = SaveData::tryFromJSON(bodyIn(snapshot), services);
    services.ui.fadeInTransitionOverlay({});
    // The slot's previous company has left it, and this one's could not be written.
    if (saved && saved->company.value().uid != company->uid)
        return refuse({});
    // As when a game is continued, the cloud's copy stands in for a damaged one.
    ReloadGameUsingSlotId(snapshot, [this] { services.autoSave.AutoSave(); }, refuse, true);
}

void GameManager::ReloadGame() {
    // The flag is cleared at the end of the callback below, so a second request that arrives in
    // between, for instance out of the screen change, is dropped.
    if (std::exchange(IsReloading, true))
        return;
    services.dataStore.InitSettings(true);
    services.ui.fadeInTransitionOverlay({});
    InvalidateGameSession([this] {
        services.controller.changeScreen(GameStates::SplashScreen);
        services.ui.fadeOutTransitionOverlay({});
        services.sound.allowMusic(services.sound.getMusicAllowed());
        services.sound.playJingle();
        IsReloading = false;
    });
}

void GameManager::InvalidateGameSession(const Callback& callback) {
    state = GameManagerState::Idle;
    // There may be no company to end. If there is one, retiredCompany can keep it alive past the
    // replacement, so its notifications and delayed actions are cleared explicitly.
    if (company) {
        company->notifications.clear();
        company->activeNotifications.clear();
        company->delayedNotificationActions.clear();
        company->triggerNotificationsShown.clear();
    }
    replaceCompany(nullptr);
    loadInProgress = false;
    CommonExtensions::InvokeSafeNoWarning(callback);
}

} // namespace bwk
