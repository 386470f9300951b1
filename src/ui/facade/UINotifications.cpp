// From a due notification to the screen, and from the player's answer back to the rules.

#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "market/reports/GameReport.h"
#include "shell/GameController.h"
#include "shell/PanelRoles.h"
#include "shell/PresentationServices.h"
#include "shell/Sound.h"
#include "simulation/BWK.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/GameStates.h"
#include "simulation/ports/IStatusBar.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "ui/UI.h"
#include "ui/facade/EnterParams.h"

#include <variant>

namespace bwk {

namespace {

using BWKExtensions::localize;
using CommonExtensions::InvokeSafeNoWarning;

constexpr Logger logger{"bwk::UI"};

constexpr std::string_view INTERVIEW_QUESTION_PREFIX = "gameInterviewQ";

constexpr bool USER_ACTION = true;
constexpr bool NEEDS_GAME = true;

bool isCommand(std::string_view header) {
    return header.starts_with('{') && header.ends_with('}');
}

/// The player has agreed to the interview, so its question is no news to them.
bool isInterviewQuestion(const Notification& message) {
    return message.sourceId.starts_with(INTERVIEW_QUESTION_PREFIX);
}

/// Straight into the dialog, without waiting on the side for a tap.
bool opensAtOnce(const Notification& message) {
    return message.skipAnimation || isInterviewQuestion(message);
}

void sendStaffToRest(Company& company) {
    for (const CharacterPtr& person : company.staff) {
        if (person->state == CharacterState::Working) {
            person->state = CharacterState::Idle;
            person->currentFeature = nullptr;
        }
        person->resetLeftOverPoints();
    }
}

} // namespace

struct UI::Command {
    using Handler = void (UI::*)(const NotificationPtr&, const Callback&);

    std::string_view header;
    /// The name of a screen, for a command that does no more than open it.
    std::variant<const char*, Handler> action;
    /// Whether the player has asked for it, so that it must not wait behind the news.
    bool isUserAction = false;
    /// Whether it is about the game in development.
    bool needsGame = false;
};

const UI::Command* UI::commandOf(const Notification& notification) {
    static constexpr Command COMMANDS[] = {
        {Notification::tagGameDefinition, &UI::openConceptScreen, USER_ACTION, NEEDS_GAME},
        {Notification::tagFeatureList, &UI::_showFeatureList, USER_ACTION, NEEDS_GAME},
        {Notification::TAG_FEATURE_FOCUS_LIST, &UI::ShowFocusFeatureList, USER_ACTION, NEEDS_GAME},
        {Notification::tagResearch, GameStates::Research, USER_ACTION},
        {Notification::tagTraining, GameStates::Training, USER_ACTION},
        {Notification::tagHireStaff, GameStates::HireStaff, USER_ACTION},
        {Notification::tagFindContractWork, GameStates::ContractWork, USER_ACTION},
        {Notification::tagCreateEngine, &UI::showCreateEngineMenu, USER_ACTION},
        {Notification::tagMarketingList, GameStates::Marketing, USER_ACTION},
        {Notification::tagStreamersList, GameStates::Streamers, USER_ACTION},
        {Notification::tagDevelopConsole, GameStates::Console, USER_ACTION},
        {Notification::tagEnterCompanyName, GameStates::CreateNewCompany, USER_ACTION},
        {Notification::tagBoothPicker, &UI::SpawnSideNotificationForMenuNotification, USER_ACTION},
        {Notification::tagGameConferenceAnimation, &UI::SpawnSideNotificationForMenuNotification},
        {Notification::tagWatchStream, GameStates::WatchStream, USER_ACTION},
        {Notification::tagReviews, &UI::showReviewWindow},
        {Notification::tagReleaseGame, &UI::_showReleaseGame},
        {Notification::tagPlatformReleaseNews, &UI::showPlatformReleaseNews},
        {Notification::tagPostMortemComplete, &UI::showPostMortemComplete},
        {Notification::tagGameEnd, GameStates::GameEnd},
        {Notification::tagSupportCorvantis, &UI::dropCommand},
    };
    const auto* found = std::ranges::find(COMMANDS, notification.header, &Command::header);
    return found == std::end(COMMANDS) ? nullptr : found;
}

bool UI::isUserAction(const Notification& notification) {
    const Command* command = commandOf(notification);
    return command && command->isUserAction;
}

void UI::showNotifications(Callback callback) {
    NotificationList& due = services.company().activeNotifications;
    // The player's latest request comes first.
    const auto others = std::ranges::stable_partition(due, [](const auto& pending) { return isUserAction(*pending); });
    std::reverse(due.begin(), others.begin());
    if (due.empty() || mustWait(*due.front()))
        return InvokeSafeNoWarning(callback);
    services.hooks.fire(BWK::Ui::BEFORE_SHOWING_NOTIFICATION);
    dispatch(due.front(), callback);
}

/// What opens by itself comes one at a time, and after the cards that were there before it. The clock brings it up
/// again.
bool UI::mustWait(const Notification& notification) const {
    const bool isFounding = notification.header == Notification::tagEnterCompanyName;
    if (isFounding || (!isCommand(notification.header) && !opensAtOnce(notification)))
        return false;
    const bool isExpected = isUserAction(notification) || isInterviewQuestion(notification);
    return !isOfficeInFront() ||
           (!isExpected && services.gameController.panelInRole<ISideNotifications>().isCardAboutToOpen());
}

void UI::dispatch(NotificationPtr notification, Callback callback) {
    const Command* command = commandOf(*notification);
    if (!command) {
        if (isCommand(notification->header))
            logger.WarnDefault("Not implemented _showNotification for " + notification->header);
        return showMessage(notification, callback);
    }
    if (command->needsGame && !services.gameManager.CurrentGame())
        return dropCommand(notification, callback);
    if (const auto* screen = std::get_if<const char*>(&command->action))
        return openScreen(*screen, UIModalEnterParams{notification, callback});
    (this->*std::get<Command::Handler>(command->action))(notification, callback);
}

void UI::openScreen(const char* stateName, std::any enterParams) {
    services.gameController.ChangeStateNoFade(stateName, std::move(enterParams));
}

void UI::_showGameDefinition(NotificationPtr notification, Callback callback, bool ignoreSequelFlag) {
    openScreen(GameStates::DevelopNewGame,
               GameDefinitionEnterParams{std::move(notification), std::move(callback), ignoreSequelFlag});
}

void UI::openConceptScreen(const NotificationPtr& command, const Callback& callback) {
    _showGameDefinition(command, callback);
}

void UI::showGameDefinitionCancelled(NotificationPtr notification) {
    if (!notification)
        logger.ErrorDefault("notification == null. Cannot properly remove from activeNotifications.");
    removeDueNotification(std::move(notification));
    services.gameManager.gameDefinitionCancelled();
}

void UI::_showFeatureList(const NotificationPtr& command, const Callback& callback) {
    DevelopmentStageEnterParams params;
    for (const std::string& id : command->features) {
        if (const BaseMission* focusArea = services.missions.getMissionWithId(id))
            params.features.push_back({*focusArea});
    }
    params.options.notification = command;
    params.options.onClose = [this, command, callback] {
        removeDueNotification(command);
        InvokeSafeNoWarning(callback);
    };
    openScreen(GameStates::DevelopmentStage, std::move(params));
}

void UI::ShowFocusFeatureList(const NotificationPtr& command, const Callback&) {
    const std::weak_ptr<Game> licensedGame = services.gameManager.CurrentGame();
    const auto applyFocus = [this, command, licensedGame](const TopicSliderValue& choice) {
        removeDueNotification(command);
        if (const GamePtr game = licensedGame.lock()) {
            const TopicSliderValue wanted =
                command->FocusValues.empty() ? TopicSliderValue() : command->FocusValues.front();
            game->state = GameState::development;
            game->SaveFocusPreferences({wanted, choice});
        }
    };
    openScreen(GameStates::LicenseFocusStage, UILicenseFocusArguments{command, applyFocus});
}

void UI::showCreateEngineMenu(const NotificationPtr& command, const Callback& callback) {
    selectedEngineParts.clear();
    openScreen(GameStates::CreateCustomEngine, UIModalEnterParams{command, callback});
}

void UI::showReviewWindow(const NotificationPtr& command, const Callback& callback) {
    const GamePtr newest = BWKExtensions::last(services.company().gameLog);
    if (!newest)
        return dropCommand(command, callback);
    newest->reviewMessageDisplayed = true;
    openScreen(GameStates::Reviews, UIModalEnterParams{command, callback});
}

void UI::_showReleaseGame(const NotificationPtr& command, const Callback& callback) {
    sendStaffToRest(services.company());
    services.statusBar.endDevelopment();
    if (services.company().currentGame)
        return openScreen(GameStates::GameComplete, UIModalEnterParams{command, callback});

    services.research.checkForNewResearch();
    removeDueNotification(command);
    services.gameManager.notifyIdleState();
    InvokeSafeNoWarning(callback);
}

void UI::showPlatformReleaseNews(const NotificationPtr& command, const Callback& callback) {
    const PlatformPtr platform = services.platforms.findById(command->text);
    if (!platform)
        return dropCommand(command, callback);

    const auto onOk = [this, command] {
        services.sound.click();
        removeDueNotification(command);
        services.hooks.fire(BWK::Ui::DIALOG_CLOSE);
    };
    services.gameController.panelInRole<INotificationDialog>().ShowNotification({
        .title = localize("News", "heading"),
        .text = BWKExtensions::format(localize("Today the new game platform {0} by {1} has been released."),
                                      platform->NameLocalized(), platform->CompanyLocalized()),
        .imageName = services.platforms.getPlatformImage(platform, services.company().currentWeek),
        .isRTL = command->isRTL,
        .icon = NotificationIconType::PlatformRelease,
        .onOk = onOk,
        .genrePreferences = command->GenrePreferences,
        .focusValues = command->FocusValues,
    });
}

void UI::showPostMortemComplete(const NotificationPtr& command, const Callback& callback) {
    removeDueNotification(command);
    if (const GamePtr game = services.company().getGameById(command->text))
        GameReport::publish(services, *game);
    InvokeSafeNoWarning(callback);
}

void UI::StartGameReport(const std::string& gameId, Character* analyst) {
    GameReport::start(services, gameId, analyst);
}

void UI::SpawnSideNotificationForMenuNotification(const NotificationPtr& command, const Callback& callback) {
    removeDueNotification(command);
    InvokeSafeNoWarning(callback);
    putOnSideStack(command);
}

/// Left on the due list, a command with nothing to show would hold up everything behind it for ever.
void UI::dropCommand(const NotificationPtr& command, const Callback& callback) {
    logger.WarnDefault("There is nothing to show for " + command->header);
    removeDueNotification(command);
    InvokeSafeNoWarning(callback);
}

void UI::showMessage(const NotificationPtr& message, const Callback& callback) {
    // Its later pages are due together with it, but each is read by answering the page before.
    for (NotificationPtr page = message; page; page = page->multiPageNext)
        removeDueNotification(page);
    InvokeSafeNoWarning(callback);
    if (opensAtOnce(*message))
        showGenericNotification(message);
    else
        putOnSideStack(message);
    services.gameManager.showPendingNotifications();
}

void UI::putOnSideStack(const NotificationPtr& notification) {
    services.gameController.panelInRole<ISideNotifications>().Spawn(notification);
}

void UI::showGenericNotification(NotificationPtr notification, Callback callback) {
    if (notification->header == Notification::tagBoothPicker)
        showConferenceBoothList(std::move(notification), std::move(callback));
    else if (notification->header == Notification::tagGameConferenceAnimation)
        openScreen(GameStates::GameConvention, UIModalEnterParams{std::move(notification), std::move(callback)});
    else
        services.gameController.panelInRole<INotificationDialog>().ShowGenericNotification(
            std::move(notification), std::bind_front(&UI::notificationOKClick, this), std::move(callback));
}

/// A game that is saved before the choice is made must ask again, so the invitation becomes due once more.
void UI::showConferenceBoothList(NotificationPtr notification, Callback callback) {
    if (notification)
        services.company().activeNotifications.push_back(notification);
    openScreen(GameStates::GameConventionBooth, UIModalEnterParams{std::move(notification), std::move(callback)});
}

void UI::notificationOKClick(NotificationPtr notification, Callback callback, int selectedOption) {
    services.sound.click();
    removeDueNotification(notification);
    services.general.notificationShown(notification, selectedOption, false);
    // The answer may have ended the company.
    if (!services.gameManager.company)
        return;
    const NotificationPtr& nextPage = notification->multiPageNext;
    if (nextPage)
        nextPage->isRTL = notification->isRTL;
    // A challenge draws its follow-up into the open dialog itself, and nothing follows the end of the company.
    if (notification->isChallengeEvent() || services.gameController.IsBankrupt)
        InvokeSafeNoWarning(callback);
    else if (nextPage)
        showGenericNotification(nextPage, std::move(callback));
    else
        showNotifications(std::move(callback));
}

void UI::removeDueNotification(NotificationPtr notification) {
    if (const auto& company = services.gameManager.company)
        std::erase(company->activeNotifications, notification);
}

void UI::showDialog(NotificationPtr notification, AnswerHandler onAnswer) {
    services.gameController.panelInRole<INotificationDialog>().ShowReply(std::move(notification), std::move(onAnswer));
}

void UI::redrawNotification(NotificationPtr notification, const std::string& gameTitle) {
    services.gameController.panelInRole<INotificationDialog>().Redraw(std::move(notification), gameTitle);
}

void UI::showGenericProjectWindow() {
    openScreen(GameStates::Project, services.company().flags.currentZone);
}

void UI::showStaffList(Callback callback) {
    openScreen(GameStates::StaffList, UIModalEnterParams{.callback = std::move(callback)});
}

void UI::showFireStaffPrompt(std::shared_ptr<Character> staff) {
    openScreen(GameStates::FireEmployee, std::move(staff));
}

void UI::showFindStaffWindow(int slot) {
    if (!isStaffSearchInProgress())
        openScreen(GameStates::FindStaff, slot);
}

bool UI::isStaffSearchInProgress() const {
    return services.gameManager.uiSettings.findStaffData.has_value();
}

} // namespace bwk
