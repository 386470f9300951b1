/*
 * Runs the main menu: OnInitOnce wires pages, buttons and broadcast events once, and OnEnter then
 * returns the menu to its start page each time it opens. The page controller reports each change
 * of page to MenuControllerOnSubPanelChanged, which sets the frame rate, shows or hides the
 * Velmora UI and refreshes the buttons. The ways back into the game go through closeMenu, which
 * picks the state to return to, and those that continue a game also load one or show pending
 * notifications where needed.
 */
#include "screens/menus/mainmenu/PanelMainMenu.h"

#include "config/GameConfig.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "persistence/DataStore.h"
#include "platform/VelmoraSdkMediator.h"
#include "screens/menus/mainmenu/SubPanelHighscore.h"
#include "screens/menus/mainmenu/SubPanelMenuAchievements.h"
#include "screens/menus/mainmenu/SubPanelMenuCredits.h"
#include "screens/menus/mainmenu/SubPanelMenuHelp.h"
#include "screens/menus/mainmenu/SubPanelNotificationSettings.h"
#include "screens/menus/mainmenu/SubPanelSelectLanguage.h"
#include "screens/menus/mainmenu/SubPanelSettings.h"
#include "screens/menus/mainmenu/WidgetPopupNewsletter.h"
#include "screens/menus/saves/SaveFailures.h"
#include "screens/menus/saves/UnsavedProgress.h"
#include "shell/GameController.h"
#include "shell/Sound.h"
#include "shell/services/ISocialManager.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"

namespace bwk {
namespace {

// True as soon as one active notification carries either of the two feature list headers; an empty
// list gives false.
bool isStageScreenDue(const Company& company) {
    return std::ranges::any_of(company.activeNotifications, [](const NotificationPtr& due) {
        return due->header == Notification::tagFeatureList || due->header == Notification::TAG_FEATURE_FOCUS_LIST;
    });
}

// Keeps the callback attached while the button is greyed out, so that a press then shakes it and
// does nothing else. The state is read at the moment of the press, not when the button is bound.
void bindUnlessGreyedOut(BWKButtonContainer& button, std::function<void()> action) {
    button.SetCallback([&button, action = std::move(action)] { button.IsInteractable() ? action() : button.Shake(); });
}

} // namespace

// Members are initialised in the order of their declaration, whatever the order here. The header
// must therefore declare screenRecorder before pageSettings, and pageSettings before
// pageSelectLanguage, since each is passed to the page after it.
PanelMainMenu::PanelMainMenu()
    : pageMenu(attach<SubPanelMenuContainer>("pageMenu")),
      pageSettings(attach<SubPanelSettings>("pageSettings", screenRecorder)),
      pageHighscore(attach<SubPanelHighscore>("pageHighscore")),
      pageAchievements(attach<SubPanelMenuAchievements>("pageAchievements")),
      pageHelp(attach<SubPanelMenuHelp>("pageHelp")),
      pageSelectLanguage(attach<SubPanelSelectLanguage>("pageSelectLanguage", pageSettings)),
      pageNotificationSettings(attach<SubPanelNotificationSettings>("pageNotificationSettings")),
      pageCredits(attach<SubPanelMenuCredits>("pageCredits")),
      widgetPopupNewsletter(attach<WidgetPopupNewsletter>("popupNewsletter")) {}

void PanelMainMenu::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    bindPages();
    bindButtons();
    followBroadcasts();
    attach<Label>("textBuildVersion").setPlainText(services.gameConfig.GetBuildVersion());
}

void PanelMainMenu::bindPages() {
    menuController.Initialize({&pageMenu, &pageSettings, &pageHighscore, &pageAchievements, &pageHelp,
                               &pageSelectLanguage, &pageNotificationSettings, &pageCredits},
                              *this);
    listen(menuController.OnSubPanelChanged, [this] { MenuControllerOnSubPanelChanged(); });

    const std::pair<const char*, AbstractSubPanel*> links[] = {
        {"buttonSettings", &pageSettings},
        {"buttonHighscore", &pageHighscore},
        {"buttonAchievements", &pageAchievements},
        {"buttonHelp", &pageHelp},
        {"buttonCredits", &pageCredits},
        {"pageSettings/buttonLanguage", &pageSelectLanguage},
        {"pageSettings/buttonNotificationSettings", &pageNotificationSettings},
    };
    // The page pointer is copied into the callback because the links array is gone once bindPages
    // returns.
    for (const auto& [button, page] : links)
        attach<BWKButtonContainer>(button).SetCallback([this, page = page] { menuController.ChangeToSubPanel(*page); });

    panelHeader->SetIsButtonBackEnabled(true);
    // An open help page closes to the list of help pages first; only from the list does the button
    // leave the help page.
    panelHeader->buttonBack.SetCallback([this] { pageHelp.IsDetailView() ? pageHelp.closeDetail() : OnButtonBack(); });
}

void PanelMainMenu::bindButtons() {
    bindUnlessGreyedOut(buttonContinue, [this] { OnContinueButton(); });
    bindUnlessGreyedOut(buttonSave, [this] { OnSaveButton(); });
    bindUnlessGreyedOut(buttonLoad, [this] { services.gameManager.openLoadView(); });
    attach<BWKButtonContainer>("buttonNew").SetCallback([this] { OnNewButton(); });

    // The layout keeps these three out of sight.
    attach<BWKButtonContainer>("buttonNewsletter").SetCallback([this] { widgetPopupNewsletter.Open(); });
    attach<BWKButtonContainer>("buttonDebug").SetCallback([this] { OnDebugButton(); });
    buttonStream.SetCallback([this] { OnButtonStream(); });
}

// The stream button's text is set from code, so it has to be set again for each language.
void PanelMainMenu::OnInitializeLocalization() {
    AbstractBWKPanel::OnInitializeLocalization();
    LocalizeStreamButton();
}

void PanelMainMenu::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    // Tells the layout whether a company exists behind the menu. This is a test for null only, so
    // a company that is not founded yet counts too.
    object().set("overOffice", services.gameManager.company != nullptr);
    menuController.ChangeToStart();
    // The text also depends on whether a broadcast is running, which may have changed since the
    // menu was last open.
    LocalizeStreamButton();
}

void PanelMainMenu::OnLeave() {
    AbstractBWKPanel::OnLeave();
    services.sdkMediator.HideVelmoraUi();
}

void PanelMainMenu::OnUpdate() {
    AbstractBWKPanel::OnUpdate();
    const bool isAuthenticated = services.socialManager.IsAuthenticated();
    // exchange stores the new state and returns the old one, so the condition holds only in the
    // frame where the player signs in or out. The remembered state starts as false, so a player
    // who is already signed in triggers it on the first update.
    if (std::exchange(socialAuthStateLastFrame, isAuthenticated) != isAuthenticated)
        services.sdkMediator.ShowVelmoraUi();
}

void PanelMainMenu::MenuControllerOnSubPanelChanged() {
    // The help and achievements pages hold long lists to scroll, which get the high frame rate.
    // SubPanelMenuHelp lowers it again while a single page is being read.
    const bool scrolls = isOn(pageHelp) || isOn(pageAchievements);
    services.gameController.SetFrameRate(scrolls ? FrameRate::High : FrameRate::Default);
    // The Velmora UI belongs to the start page alone, and the buttons refreshed below are visible
    // only there, so the other pages stop here.
    if (!isOn(pageMenu))
        return services.sdkMediator.HideVelmoraUi();
    services.sdkMediator.ShowVelmoraUi();
    refreshButtons();
}

void PanelMainMenu::refreshButtons() {
    GameManager& gameManager = services.gameManager;
    const bool hasSaves = !gameManager.GetSaveGames().empty();
    // A player who has deleted every save must still find the way back to the running game.
    const bool canContinue = hasSaves || gameManager.IsValidCompany();
    // Without a save or a valid company, Continue is both disabled and greyed out, whereas Save
    // and Load below are only greyed out and still shake when pressed.
    buttonContinue.SetEnabled(canContinue);
    buttonContinue.SetIsInteractable(canContinue);
    // A bankrupt company can't be saved, even though it may still be valid.
    buttonSave.SetIsInteractable(gameManager.IsValidCompany() && !services.gameController.IsBankrupt);
    buttonLoad.SetIsInteractable(hasSaves);
}

void PanelMainMenu::OnButtonBack() {
    // These two pages are opened from the settings, so back leads there; from the others it leads
    // to the start page.
    if (isOn(pageSelectLanguage) || isOn(pageNotificationSettings))
        menuController.ChangeToSubPanel(pageSettings);
    else
        menuController.ChangeToStart();
}

// Goes back one step at a time: from a page to the one above it, then from an open newsletter
// popup to the start page, and from there out of the menu. Without a company there is no game to
// return to, so the last step leads to the splash screen.
void PanelMainMenu::OnBackRequested() {
    if (!isOn(pageMenu)) {
        services.sound.click();
        OnButtonBack();
    } else if (widgetPopupNewsletter.IsEnabled()) {
        widgetPopupNewsletter.Close();
    } else {
        services.sound.click();
        if (services.gameManager.company)
            CloseAndContinue();
        else
            ChangeStateNoFade(GameStates::SplashScreen);
    }
}

// CloseAndContinue loads a game only when there is no company at all. A company that exists but is
// not founded would make it merely close the menu, so that case calls continueGame itself.
void PanelMainMenu::OnContinueButton() {
    if (services.gameManager.isFounded())
        return CloseAndContinue();
    // Whoever thinks better of founding another company wants the one before it.
    closeMenu();
    services.gameManager.continueGame();
}

void PanelMainMenu::OnNewButton() {
    UnsavedProgress::askBeforeLeaving(services, {}, [this] { startNewGame(); });
}

// Runs as the callback of askBeforeLeaving. The save goes to the automatic slot whatever slot the
// company uses, and leaves the knowledge out. A company that is not founded is not saved, so that
// slot keeps what it held.
void PanelMainMenu::startNewGame() {
    GameManager& gameManager = services.gameManager;
    // Until the next company is founded, the way back leads to this one.
    if (gameManager.isFounded())
        gameManager.Save(DataStore::SAVE_SLOT_AUTO, {}, {}, /*commit=*/true, /*saveKnowledge=*/false);
    ChangeStateNoFade(GameStates::WelcomeNewGame);
}

void PanelMainMenu::OnSaveButton() {
    UnsavedProgress::askBeforeSaving(services, [this] { save(); });
}

// Reads the company's slot without a test for null. That holds because refreshButtons greys out
// Save without a valid company, and bindUnlessGreyedOut then ignores the press.
void PanelMainMenu::save() {
    closeMenu();
    services.gameManager.Save(services.company().slot, {},
                              [this](const std::string& reason) { SaveFailures::explainFailedSave(services, reason); });
    services.ui.showSaving();
}

void PanelMainMenu::OnDebugButton() {
    closeMenu();
    services.gameController.IsDebugUIEnabled = !services.gameController.IsDebugUIEnabled;
}

void PanelMainMenu::OnButtonClose() {
    // The page is tested after this call, so the commit below counts on closing the menu to leave
    // the current page unchanged.
    CloseAndContinue();
    if (isOn(pageSettings) || isOn(pageNotificationSettings))
        services.dataStore.commit();
}

// With no company in memory, continueGame has to bring one back. The null test must come first,
// because the stage check reads the company. A stage screen that is still due is shown again on
// return, since the player can't go on without it being brought up.
void PanelMainMenu::CloseAndContinue() {
    closeMenu();
    if (!services.gameManager.company)
        services.gameManager.continueGame();
    else if (isStageScreenDue(services.company()))
        services.gameManager.showPendingNotifications();
}

void PanelMainMenu::closeMenu() {
    // A bankrupt company returns to the bankruptcy state, so opening and closing the menu is no
    // way around it.
    ChangeStateNoFade(services.gameController.IsBankrupt ? GameStates::Bankruptcy : GameStates::Main);
}

// Choosing a service is what starts the broadcast; OnButtonStream only asks for the choice. The
// events sit in two loops because failures carry a ReplayKitError and the others carry nothing.
void PanelMainMenu::followBroadcasts() {
    listen(screenRecorder.BroadcastServiceSelected, [this] { screenRecorder.StartBroadcast(); });
    for (Event<>* change :
         {&screenRecorder.BroadcastStarted, &screenRecorder.BroadcastStopped, &screenRecorder.BroadcastFinished})
        listen(*change, [this] { LocalizeStreamButton(); });
    // After a failure the text is derived from IsBroadcasting again, so it shows the state that
    // really holds.
    for (Event<ReplayKitError>* failure : {&screenRecorder.BroadcastStartFailed, &screenRecorder.BroadcastStopFailed,
                                           &screenRecorder.BroadcastFinishFailed})
        listen(*failure, [this](ReplayKitError) { LocalizeStreamButton(); });
}

void PanelMainMenu::OnButtonStream() {
    // Over a running game the menu closes first, both for starting and for stopping; without a
    // company it stays open.
    if (services.gameManager.company)
        closeMenu();
    if (screenRecorder.IsBroadcasting)
        return screenRecorder.StopBroadcast();
    screenRecorder.SelectBroadcastingService();
}

void PanelMainMenu::LocalizeStreamButton() {
    buttonStream.SetText(
        BWKExtensions::LocalizeTerm(screenRecorder.IsBroadcasting ? "ui/stop_stream" : "ui/start_stream"));
}

} // namespace bwk
