/*
 * Lets the player set up a new company and then starts the game with it. The look, names and game
 * length stay in the panel until Continue writes them to the company, its founder and the game
 * manager. From there control passes through callbacks: a question about earlier hints if there
 * are any, the choice of a save slot, the way into the office, and then tutorials and achievements
 * for the company's name. The steps before the office can run more than once, since the player may
 * come back from choosing a slot.
 */
#include "screens/menus/start/PanelCreateNewCompany.h"

#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/platforms/PlatformShim.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "office/VisualsManager.h"
#include "persistence/AutoSaveService.h"
#include "platform/CompanyNames.h"
#include "platform/VelmoraSdkMediator.h"
#include "platform/achievements/Achievements.h"
#include "screens/menus/OfficeBackdrop.h"
#include "screens/menus/notifications/PanelTutorial.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "ui/UI.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk {
namespace {

using BWKExtensions::localize;

constexpr float FAST_GAME_MODIFIER = 1.0f;
constexpr float SLOW_GAME_MODIFIER = 1.4f;
constexpr std::string_view MAKERS_NAME = "Corvantis Games";

} // namespace

void PanelCreateNewCompany::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    bindLookButtons();
    bindOptions();
    buttonContinue.SetCallback([this] { buttonContinue.LockInvokeUnlock([this] { OnButtonContinue(); }); });
    panelHeader->SetIsButtonBackEnabled(true);
    panelHeader->buttonBack.SetCallback([this] { OnButtonMainMenu(); });
}

void PanelCreateNewCompany::bindLookButtons() {
    // Attaches a button and follows its change with a redraw, because FounderLook does not report
    // its changes itself.
    const auto bind = [this](const char* button, auto change) {
        attach<BWKButtonContainer>(button).SetCallback([this, change] {
            change();
            showLook();
        });
    };
    bind("hair/buttonPrevious", [this] { look.stepHead(-1); });
    bind("hair/buttonNext", [this] { look.stepHead(1); });
    bind("clothes/buttonPrevious", [this] { look.stepBody(-1); });
    bind("clothes/buttonNext", [this] { look.stepBody(1); });
    bind("buttonRandomize", [this] { look.randomize(); });
    toggleMale.SetCallback([this] { setSex(Sex::male); });
    toggleFemale.SetCallback([this] { setSex(Sex::female); });
}

void PanelCreateNewCompany::bindOptions() {
    SetIsAdvancedOptionsVisible(false);
    toggleSettings.SetCallback([this] { SetIsAdvancedOptionsVisible(!toggleSettings.IsSelected()); });
    buttonGameLength.SetCallback([this] { popupGameLength.Open(); });
    buttonPirateMode.SetCallback([this] { popupPirateMode.Open(); });
    listen(popupPirateMode.onSwitched, [this] { showOptions(); });
    listen(popupGameLength.onChosen, [this](GameLengthType length) {
        gameLength = length;
        showOptions();
    });
}

// Suggested names and captions are localized text, so they are set again here. Names already typed
// are replaced by the suggestions.
void PanelCreateNewCompany::OnInitializeLocalization() {
    AbstractBWKPanel::OnInitializeLocalization();
    suggestNames();
    showOptions();
}

void PanelCreateNewCompany::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    // Parameters of another type, or none, count as empty ones. That is why the notification and
    // the callback are checked before they are used.
    enterParams = paramsAs<UIModalEnterParams>(onEnterParams).value_or(UIModalEnterParams{});
    services.visualsManager.gameCamera.SetState(GameCamera::State::CreateNewCompany);
    // Otherwise the still behind the welcome story stays as it is.
    if (!services.visualsManager.gameCamera.IsBlurEnabled())
        OfficeBackdrop::setBlurred(services, true);
    // OnUpdate does this as well; calling it here sets the flag before the first update.
    waitForWelcomeStory();
    startRoutine(OfficeBackdrop::hideStatusDisplays(services));

    // Only the sex goes back to its default. The steps taken through heads and bodies are kept in
    // look, so a head chosen earlier is still there.
    setSex(Sex::male);
    suggestNames();
    popupGameLength.Close();
    popupPirateMode.Close();
    gameLength = GameLengthType::Default_35;
    // Comes after the game length is reset, because it writes the current length to the button and
    // marks it in the popup.
    showOptions();
}

void PanelCreateNewCompany::OnLeave() {
    AbstractBWKPanel::OnLeave();
    services.visualsManager.gameCamera.SetState(GameCamera::State::Regular);
    OfficeBackdrop::showStatusDisplays(services);
}

void PanelCreateNewCompany::OnUpdate() {
    AbstractBWKPanel::OnUpdate();
    waitForWelcomeStory();
}

// An open popup takes the request for itself; only with both closed does it lead to the main menu.
void PanelCreateNewCompany::OnBackRequested() {
    if (popupGameLength.IsEnabled())
        popupGameLength.Close();
    else if (popupPirateMode.IsEnabled())
        popupPirateMode.Close();
    else
        OnButtonMainMenu();
}

void PanelCreateNewCompany::waitForWelcomeStory() {
    const auto& tutorial = services.gameController.requirePanel<PanelTutorial>();
    // A message that is still waiting counts like one on screen, so the flag is set before the
    // story appears.
    object().set("welcoming", tutorial.IsMessagePending() || tutorial.IsVisible());
}

void PanelCreateNewCompany::setSex(Sex sex) {
    look.sex = sex;
    showLook();
}

void PanelCreateNewCompany::showLook() {
    preview.show(look);
    toggleMale.SetSelected(look.sex == Sex::male);
    toggleFemale.SetSelected(look.sex == Sex::female);
}

// The suggested company name is remembered, because writeChoices compares the typed name with it.
// A player who leaves it, or types the very same words, has no custom name.
void PanelCreateNewCompany::suggestNames() {
    defaultCompanyName = localize("Company Name");
    inputCompanyName.SetText(defaultCompanyName);
    const std::string userName = PlatformShim::getUserName();
    inputPlayerName.SetText(userName.empty() ? localize("Player Name") : userName);
}

// Sets the options and the toggle together, because the toggle's callback reads its selection to
// know which way to switch.
void PanelCreateNewCompany::SetIsAdvancedOptionsVisible(bool visible) {
    advancedOptions.setActive(visible);
    toggleSettings.SetSelected(visible);
}

void PanelCreateNewCompany::showOptions() {
    buttonGameLength.SetText(WidgetPopupGameLength::GetGameLengthString(gameLength));
    popupGameLength.markChosen(gameLength);
    buttonPirateMode.SetText(WidgetPopupPirateMode::captionOf(popupPirateMode.isPirateModeOn()));
}

float PanelCreateNewCompany::GameLengthModifier() const {
    // The fast and slow lengths have fixed factors, 1.0 and 1.4. Default_35 leaves the switch and
    // takes its factor from the game's configuration.
    switch (gameLength) {
        case GameLengthType::Fast_30: return FAST_GAME_MODIFIER;
        case GameLengthType::Slow_42: return SLOW_GAME_MODIFIER;
        case GameLengthType::Default_35: break;
    }
    return services.gameConfig.defaultGameLengthModifier;
}

void PanelCreateNewCompany::OnButtonContinue() {
    if (enterParams.notification)
        services.ui.removeDueNotification(enterParams.notification);
    // The choices must be written before the hints are offered, because both answers lead on to
    // Continue, which puts the staff on show and opens the save view.
    writeChoices();
    services.sdkMediator.HideVelmoraUi();
    if (services.knowledge.isPlayerKnowledgeAvailable())
        offerEarlierHints();
    else
        Continue();
}

// Assigns each value outright, so a second run, after the player has come back and changed
// something, simply replaces the first.
void PanelCreateNewCompany::writeChoices() {
    Company& company = services.company();
    company.name = inputCompanyName.Text();
    company.flags.hasCustomName = company.name != defaultCompanyName;

    // Needs a company that already has its player character.
    Character& founder = *company.PlayerCharacter();
    founder.name = inputPlayerName.Text();
    founder.sex = look.sex;
    founder.flags.body = look.body();
    founder.flags.head = look.head();

    services.gameManager.flags.gameLengthModifier = GameLengthModifier();
}

void PanelCreateNewCompany::offerEarlierHints() {
    const std::string question = localize("Since you have played the game before you can choose to use all previously "
                                          "gained hints in this new game.") +
                                 "\n\n" +
                                 localize("Would you like to import all previously gained hints into this game?");
    // Importing writes to the company's knowledge, which the other answer replaces with an empty
    // one.
    const auto importHints = [this] {
        services.knowledge.UsePlayerKnowledge(services.company());
        Continue();
    };
    const auto startAfresh = [this] {
        // The player may have said yes, and then come back from choosing a save slot.
        services.company().knowledge = std::make_shared<KnowledgeType>();
        Continue();
    };
    services.ui.prompt().ShowNotification(localize("Unlock hints?"), question, "", importHints, startAfresh, false);
}

// Prepares the characters once the founder's look has been written, then hands over to the save
// view. The office is entered only through the callback.
void PanelCreateNewCompany::Continue() {
    services.visualsManager.resetAllCharacters();
    for (const CharacterPtr& member : services.company().staff)
        member->startAnimations();
    services.gameManager.OpenSaveView([this] { enterOffice(); });
}

void PanelCreateNewCompany::enterOffice() {
    services.autoSave.RequestAutoSave(true);
    ChangeStateNoFade(GameStates::Main);
    ShowCompanyCreatedTutorials();
    // The parameters are emptied before the callback runs, so it is called once for each time the
    // panel was entered. If it enters the panel again, the new parameters are not wiped
    // afterwards.
    if (const auto callback = std::exchange(enterParams, {}).callback)
        callback();
}

// Works as a chain: notifications already pending come first, then whatever createdCompany adds,
// and the achievements follow when those are done.
void PanelCreateNewCompany::ShowCompanyCreatedTutorials() {
    services.gameManager.showPendingNotifications([this] {
        services.tutorial.createdCompany();
        services.gameManager.showPendingNotifications([this] { grantNameAchievements(); });
    });
}

void PanelCreateNewCompany::grantNameAchievements() {
    const std::string& name = services.company().name;
    Achievements& achievements = services.achievements;
    // The name has to match exactly, upper and lower case included. At most one of the two
    // achievements is activated in a call, and the list of names is only searched while fanBoy is
    // still to be earned.
    if (name == MAKERS_NAME)
        achievements.activate(AchievementIds::admirer);
    else if (!achievements.hasAchieved(AchievementIds::fanBoy) &&
             std::ranges::count(services.companyNames.RealCompanyNames, name) > 0)
        achievements.activate(AchievementIds::fanBoy);
}

} // namespace bwk
