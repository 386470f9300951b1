/*
 * Builds the list of ways into the headquarters' screens that the benchmark walks through. Nothing
 * opens while the list is built: each entry carries a closure that acts when the benchmark calls
 * it, after loading a save. Many dialogs go through show(), which gives the company a single
 * notification and has the UI display it; others change the game state or call the UI directly.
 * The second function lists the states that must have been reached, and the benchmark compares
 * them with what it saw.
 */
#include "ScreenTour.h"

#include "events/Notification.h"
#include "market/contracts/ProjectContract.h"
#include "market/licences/MovieLicenceData.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/Streamer.h"
#include "market/streamers/StreamersController.h"
#include "shell/GameController.h"
#include "shell/PresentationServices.h"
#include "shell/states/ScreenState.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/Recruitment.h"
#include "ui/UI.h"
#include "ui/facade/EnterParams.h"

namespace bwk {
namespace {

using enum ScreenVisit::Studio;

constexpr char LONG_TEXT[] = "The trade press has been to see the studio, and has a good deal to say about it.";

// The header is one of Notification's tags where a certain dialog is wanted, or plain words such
// as "News" for an ordinary message.
NotificationPtr notice(std::string header, std::string text = {}, std::string button = "OK") {
    return std::make_shared<Notification>(std::move(header), std::move(text), std::move(button));
}

// Replaces whatever notifications the loaded save had active, so the command is the only one when
// the UI is asked to show them. The first member of staff becomes the selected character, so the
// company must have at least one.
void show(PresentationServices& services, const NotificationPtr& command) {
    services.gameManager.uiSettings.selectedChar = services.company().staff.front()->id;
    services.ui.clearSideNotifications();
    services.company().activeNotifications = {command};
    services.ui.showNotifications({});
}

void showContracts(PresentationServices& services, const std::string& type) {
    // The type travels through the UI settings and not in the notification, so it is set before
    // the dialog opens.
    services.gameManager.uiSettings.selectedContractType = type;
    show(services, notice(Notification::tagFindContractWork));
}

void showApplicants(PresentationServices& services) {
    Recruitment::startSearch(services, 1, 1, "");
    show(services, notice(Notification::tagHireStaff));
}

void showStage(PresentationServices& services) {
    const NotificationPtr command = notice(Notification::tagFeatureList);
    // Filled in before show(), which has the notification displayed at once.
    command->features = {"Engine", "Gameplay", "Story/Quests"};
    show(services, command);
}

void showLicenceFocus(PresentationServices& services) {
    const NotificationPtr command = notice(Notification::TAG_FEATURE_FOCUS_LIST);
    // Borrows the values from the notification that the first licence makes of itself, so they
    // belong to a real licence. The save needs at least one.
    command->FocusValues = services.company().movieLicenses.front()->ToPreferencesNotification()->FocusValues;
    show(services, command);
}

void showStreamers(PresentationServices& services) {
    services.streamersController.DebugUnlockFirstStreamer();
    show(services, notice(Notification::tagStreamersList));
}

// A stream needs a streamer and a game. Unlocking comes first so that front() has an element to
// return, the latest game in the log then gets that streamer, and the id from CreateStream() ties
// the notification to the new stream.
void showStream(PresentationServices& services) {
    services.streamersController.DebugUnlockFirstStreamer();
    Company& company = services.company();
    const std::string streamer = services.streamersController.FindUnlockedStreamers().front()->id;
    services.streamersController.AddStreamers(*company.gameLog.back(), {streamer});
    const NotificationPtr command = notice(Notification::tagWatchStream);
    command->id = StreamController::CreateStream(company, streamer, company.gameLog.back()->id);
    show(services, command);
}

void showConvention(PresentationServices& services) {
    // The factor is copied from the last booth, so the company's list of booths must not be empty.
    services.company().conferenceStandFactor = services.company().booths.back().standFactor;
    // Goes straight to the UI and leaves the active notifications alone; the number travels in the
    // place of the button's caption.
    services.ui.showGenericNotification(notice(Notification::tagGameConferenceAnimation, "", "2000000"));
}

} // namespace

// The closures refer to services, which must therefore outlive the list. Tags and state names are
// kept as bare pointers, which suits constants but not the text of a temporary string.
std::vector<ScreenVisit> screenTour(PresentationServices& services) {
    const auto command = [&services](const char* tag) { return [&services, tag] { show(services, notice(tag)); }; };
    // The parameters are copied into the closure, so a visit can be opened long after this
    // function has returned.
    const auto state = [&services](const char* name, std::any params = {}) {
        return [&services, name, params] { services.gameController.ChangeStateNoFade(name, params); };
    };
    // Used once for each button below instead of with four taps in a row: the taps of one visit
    // follow each other without a reload, whereas a new visit starts from a freshly loaded save.
    const auto newGame = [&services] { services.gameManager.transitionToState(GameManagerState::CreateGame); };
    // The first visit opens nothing and only taps the floor. Busy picks the save in the middle of
    // development; visits without it use the idle one.
    return {
        {[] {}, {"floor"}},
        {newGame, {"buttonTopic"}},
        {newGame, {"buttonGenre"}},
        {newGame, {"buttonPlatform"}},
        {newGame, {"buttonEngine"}},
        {command(Notification::tagResearch), {"item_000"}},
        {command(Notification::tagTraining)},
        {command(Notification::tagCreateEngine)},
        {command(Notification::tagDevelopConsole)},
        {[&] { showStreamers(services); }, {}, Busy},
        {command(Notification::tagReviews)},
        {command(Notification::tagMarketingList), {}, Busy},
        {[&] { showLicenceFocus(services); }, {}, Busy},
        {command(Notification::tagReleaseGame), {}, Busy},
        {[&] { showStage(services); }, {}, Busy},
        {[&] { showContracts(services, "generic"); }},
        {[&] { showContracts(services, ProjectContract::typeGameContract); }},
        {[&] { showApplicants(services); }},
        {[&] { showStream(services); }},
        {[&] { showConvention(services); }},
        {state(GameStates::Project)},
        {[&] { services.ui.showConferenceBoothList(nullptr, {}); }},
        {[&] { services.ui.showStaffList(); }},
        {[&] { services.ui.showFindStaffWindow(1); }},
        {[&] { services.ui.showFireStaffPrompt(services.company().staff.back()); }},
        {[&] { services.ui.showGenericNotification(notice("News", LONG_TEXT)); }},
        {state(GameStates::GameHistory, GameHistoryEnterParams{})},
        {state(GameStates::MainMenu), {"buttonSave"}},
        {state(GameStates::MainMenu), {"buttonSettings"}},
        {state(GameStates::MainMenu), {"buttonAchievements"}},
        {state(GameStates::MainMenu), {"buttonHelp"}},
        {state(GameStates::Bankruptcy)},
        {command(Notification::tagGameEnd)},
    };
}

// Starts from the game's own screen definitions, so a newly defined screen is listed without a
// change here, and the benchmark then fails until the tour opens it.
std::vector<std::string> screensOfTheHeadquarters() {
    // These come before a company is founded, or are never entered as states.
    const std::set<std::string_view> elsewhere{GameStates::SplashScreen, GameStates::WelcomeNewGame,
                                               GameStates::CreateNewCompany, GameStates::Loading, GameStates::Tutorial};
    std::vector<std::string> screens;
    for (const ScreenDefinition& screen : ScreenState::definitions())
        if (!elsewhere.contains(screen.name))
            screens.emplace_back(screen.name);
    return screens;
}

} // namespace bwk
