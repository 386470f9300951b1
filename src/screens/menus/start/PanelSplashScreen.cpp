/*
 * Takes the title screen through its phases: waiting for sign-in, a short delay, opening the data
 * store, loading, ready, and starting. OnUpdate polls for sign-in and for time-outs, while the
 * later steps arrive as callbacks that check or set the phase. A time-out opens a prompt that lets
 * the player go on without the platform or wait longer. A tap counts in the ready phase alone, and
 * leads to the newest save, the welcome screen or a new game. Callbacks of the longer steps are
 * guarded by the visit, which is reset on every entry.
 */
#include "screens/menus/start/PanelSplashScreen.h"

#include "engine/core/Engine.h"
#include "engine/system/Unicode.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "persistence/DataStore.h"
#include "platform/VelmoraSdkMediator.h"
#include "shell/GameController.h"
#include "shell/Sound.h"
#include "shell/services/ISocialManager.h"
#include "simulation/GameManager.h"
#include "ui/UI.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk {
namespace {

using BWKExtensions::localize;

constexpr Logger logger{"bwk::PanelSplashScreen"};

} // namespace

void PanelSplashScreen::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    buttonStart.SetCallback([this] { OnButtonStart(); });
}

void PanelSplashScreen::OnInitializeLocalization() {
    AbstractBWKPanel::OnInitializeLocalization();
    // The text depends on hasSavedGame, so this must run again whenever that changes, not just
    // when the language does.
    textTapToStart.setText(BWKExtensions::LocalizeTerm(hasSavedGame ? "ui/tap_continue" : "ui/tap_start"));
}

void PanelSplashScreen::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    // Cuts off guarded callbacks that are still under way from an earlier visit, before this one
    // starts its own.
    visit.reset();
    enterPhase(Phase::WaitingForSignIn);
    startTimeOut(WAIT_FOR_SOCIAL_MANAGER_TIME_OUT);
    // If the sign-in is already settled, the platform's display can appear at once. The phase
    // itself moves on in the next OnUpdate.
    if (services.gameController.SocialAuthenticationState())
        services.sdkMediator.ShowVelmoraUi();
}

void PanelSplashScreen::enterPhase(Phase next) {
    phase = next;
    // Relies on the order of the enumerators: the four phases declared before Ready show the
    // spinner, Ready and Starting do not. A new waiting phase has to be declared before Ready.
    spinner.setActive(phase < Phase::Ready);
    invitation.setActive(IsLoadComplete());
    widgetButtonMainMenu->SetEnabled(IsLoadComplete());
}

void PanelSplashScreen::OnUpdate() {
    AbstractBWKPanel::OnUpdate();
    // An empty time-out never counts as passed, which keeps an open prompt from being opened again
    // in each frame.
    const bool hasTimedOut = timeOut && Engine::current().realTime() >= *timeOut;
    switch (phase) {
        case Phase::WaitingForSignIn:
            // Sign-in is checked before the time-out, so an answer that comes in the same frame as
            // the deadline wins and no prompt appears.
            if (services.gameController.SocialAuthenticationState())
                OnSocialManagerAuthenticate();
            else if (hasTimedOut)
                ShowAuthenticationFailedPopUp();
            break;
        case Phase::WaitingForDataStore:
        case Phase::LoadingData:
            if (hasTimedOut)
                ShowCloudServiceFailedPopUp();
            break;
        case Phase::Ready:
            if (IsBackRequested())
                OnButtonMainMenu();
            break;
        // Neither phase looks at the time-out. A sign-in deadline that passes during the delay
        // therefore has no effect.
        case Phase::CloudDelay:
        case Phase::Starting: break;
    }
}

void PanelSplashScreen::OnSocialManagerAuthenticate() {
    // Both OnUpdate and the prompt's proceed button lead here. The first call leaves the phase, so
    // a second one cannot start the data store twice.
    if (phase != Phase::WaitingForSignIn)
        return;
    enterPhase(Phase::CloudDelay);
    // The sign-in may succeed while the prompt about its failure is still open.
    services.ui.prompt().Dismiss();
    // The guard drops the step if the screen has been entered anew before the delay is over.
    const auto nextStep = visit.guard([this] { startDataStore(); });
    services.gameController.InvokeDelayedBySeconds([nextStep] { Engine::current().mainThread.post(nextStep); },
                                                   cloudInitDelay);
}

bool PanelSplashScreen::usesCloud() const {
    // Asked afresh at each step rather than stored, so the answer can differ between start-up and
    // the tap.
    return services.socialManager.IsAuthenticated() && services.sdkMediator.IsEnabled();
}

void PanelSplashScreen::startDataStore() {
    // The phase must be set before the branches below, because OnDataStoreInit returns at once in
    // any other phase, and without the cloud it is called directly.
    enterPhase(Phase::WaitingForDataStore);
    // Replaces what is left of the sign-in deadline. If sign-in was due at second 10 and this runs
    // at second 8, the new deadline is second 23.
    startTimeOut(WAIT_FOR_DATA_STORE_TIME_OUT);
    if (usesCloud())
        services.dataStore.Init(visit.guard([this] { OnDataStoreInit(); }));
    else
        OnDataStoreInit();
}

void PanelSplashScreen::OnDataStoreInit() {
    // The platform may still answer after the player has given up on it.
    if (phase != Phase::WaitingForDataStore)
        return;
    // Leaving the waiting phase here makes a second answer run into the check above. The deadline
    // is not renewed, so its 15 seconds cover opening the store and loading together.
    enterPhase(Phase::LoadingData);
    if (usesCloud())
        schedule(services.dataStore.SyncWithRemoteStorageCoroutineNoReplace());
    services.ui.prompt().Dismiss();
    // Knowledge, sound and the game manager are set up in there before resourcesReady is called,
    // which can then ask the game manager for saves.
    services.gameController.OnAppActivated(visit.guard([this] { resourcesReady(); }));
    services.gameController.HideLoadingBar();
}

void PanelSplashScreen::resourcesReady() {
    services.ui.prompt().Dismiss();
    const std::optional<SaveGameData> newest = services.gameManager.GetGameToContinue();
    hasSavedGame = newest.has_value();
    // Without a save the name is set to an empty text, which clears a name left from an earlier
    // visit.
    textCompanyName.set("companyName", Unicode::separableParts(newest ? newest->companyName : std::string()));
    // hasSavedGame has just been set, and the invitation must say the right thing before Ready
    // makes it visible.
    OnInitializeLocalization();
    enterPhase(Phase::Ready);
    services.sdkMediator.ShowVelmoraUi();
    services.gameManager.startDrawLoop();
}

void PanelSplashScreen::startTimeOut(double seconds) {
    // A point in time, not a countdown: OnUpdate compares it with the same real-time clock.
    timeOut = Engine::current().realTime() + seconds;
}

void PanelSplashScreen::ShowAuthenticationFailedPopUp() {
    logger.WarnDefault("Social Authentication timed out. Continuing game without social manager.");
    offerToProceed(
        "{0} Authentication Failed", "Disable {0} and proceed, or retry to authenticate?",
        [this] { OnSocialManagerAuthenticate(); }, WAIT_FOR_SOCIAL_MANAGER_TIME_OUT);
}

void PanelSplashScreen::ShowCloudServiceFailedPopUp() {
    const auto proceedWithoutCloud = [this] {
        services.dataStore.DisableCloudStore();
        OnDataStoreInit();
    };
    offerToProceed("{0} Cloud Sync Failed", "Disable {0} Cloud Sync and proceed, or retry to sync?",
                   proceedWithoutCloud, WAIT_FOR_DATA_STORE_TIME_OUT);
}

void PanelSplashScreen::offerToProceed(const char* title, const char* question, std::function<void()> proceed,
                                       double retrySeconds) {
    // Must be cleared before the prompt opens, or OnUpdate would open it again in the next frame.
    // Retry sets a new deadline and asks for nothing again; the request already under way simply
    // gets more time.
    timeOut.reset();
    // The loading bar would cover the question.
    services.gameController.HideLoadingBar();
    const auto withPlatform = [](const char* text) {
        // The text is translated first and filled in afterwards, so translations have to keep the
        // {0}.
        return BWKExtensions::format(localize(text), GetSocialManagerName());
    };
    services.ui.prompt().ShowNotification(
        withPlatform(title), withPlatform(question), "", localize("Disable and Proceed"), localize("Retry"),
        std::move(proceed), [this, retrySeconds] { startTimeOut(retrySeconds); }, false);
}

void PanelSplashScreen::OnButtonStart() {
    if (!IsLoadComplete())
        return logger.InfoDefault("Loading process not yet finished.");
    // Leaving Ready also turns away a second tap while the first is still waiting for the data
    // store.
    enterPhase(Phase::Starting);
    // Another device may have saved while the title screen was up.
    if (usesCloud())
        services.dataStore.Init(visit.guard([this] { StartGame(); }));
    else
        StartGame();
}

void PanelSplashScreen::StartGame() {
    services.sdkMediator.HideVelmoraUi();
    services.ui.fadeInTransitionOverlay();
    // Stays empty without the cloud, so the choice below then rests on the local saves alone.
    const auto cloudSlots = usesCloud() ? services.dataStore.CloudSlotList() : std::vector<std::string>();
    // A save to continue always wins; its slot id gets the prefix before it is looked up among the
    // cloud slots. With no such save, an empty cloud list leads to the welcome screen, while a
    // list with even one slot skips it and starts a new game directly.
    if (const std::optional<SaveGameData> newest = services.gameManager.GetGameToContinue())
        load(*newest, std::ranges::count(cloudSlots, services.dataStore.GetProperSlotIdWithPrefix(newest->slot)) > 0);
    else if (cloudSlots.empty())
        ChangeStateNoFade(GameStates::WelcomeNewGame);
    else
        services.gameManager.startNewGame();
}

void PanelSplashScreen::load(const SaveGameData& save, bool hasCloudCopy) {
    const auto onLoaded = visit.guard([this] { ChangeToNoFade(); });
    // The slot is copied into the callback, because the save belongs to StartGame and is gone by
    // the time a later failure is reported.
    const auto onFailed = visit.guard(
        [this, slot = save.slot](const std::string& reason) { services.gameManager.offerOtherSaves(slot, reason); });
    if (hasCloudCopy)
        services.gameManager.reloadGameComparingCopies(save.slot, onLoaded, onFailed);
    else
        services.gameManager.ReloadGameUsingSlotId(save.slot, onLoaded, onFailed);
}

// Runs once the game has loaded, and lifts the overlay that StartGame drew over the screen.
void PanelSplashScreen::ChangeToNoFade() {
    services.sound.playBackgroundMusic();
    ChangeStateNoFade(GameStates::Main);
    services.ui.fadeOutTransitionOverlay();
}

} // namespace bwk
