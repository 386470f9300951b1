/*
 * Presents a bankruptcy as pages of typed text. Entering the panel builds the pages, and each page
 * hides the buttons until its text is written. Confirm turns to the next page, and on the last one
 * it restarts the level, where a decision page also offers a new game. The current page survives
 * leaving the panel, so a visit to the main menu does not send the player back to the start.
 */
#include "screens/menus/endings/PanelBankruptcy.h"

#include "config/GlobalLocalizationsDefinition.h"
#include "engine/core/Engine.h"
#include "events/DecisionNotifications.h"
#include "events/EventIds.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "foundation/BWKExtensions.h"
#include "framework/states/FSMSystem.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "screens/menus/OfficeBackdrop.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"

namespace bwk {
namespace {

using BWKExtensions::format;
using BWKExtensions::localize;

/// From this year on, another giant buys up what is left of failed studios.
constexpr int LATE_BUYER_YEAR = 15;
/// The tap that turned the page must not hurry the next one too.
constexpr float SKIP_GUARD_SECONDS = 0.1f;
// The screens that were just entered or left need these frames to settle.
constexpr int FRAMES_UNTIL_DISPLAYS_HIDE = 2;
constexpr int FRAMES_UNTIL_TYPING = 3;

NotificationPtr takeoverNews(const Company& company) {
    // Year 14 still names the early buyer, year 15 the late one.
    const std::string buyer = BWKExtensions::LocalizeTerm(
        company.getCurrentDate().year < LATE_BUYER_YEAR ? "early_buyer" : "late_buyer", "game_companies");
    const std::string name = TextTags::plainName(company.name);
    std::string text = format(localize("We have just got confirmation that {0}, which has been in financial trouble "
                                       "lately, has gone bankrupt.\nIt appears that {1}, a behemoth in the gaming "
                                       "industry, has purchased the remains of the company."),
                              name, buyer);
    // A company with an empty game log has no titles to sell, so the statement is left out. The
    // split key lets writePages() cut it off as a page of its own.
    if (!company.gameLog.empty())
        text += GlobalLocalizationsDefinition::SPLIT_STR_KEY +
                format(localize("A spokesperson of {0} said, 'We are very excited to have acquired the rights to all "
                                "of {1} previously released titles.'\n\nHearing this news, many fans of {1} have "
                                "expressed their disappointment."),
                       buyer, name);
    return std::make_shared<Notification>(localize("Breaking News"), text, localize("OK"));
}

} // namespace

void PanelBankruptcy::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    buttonConfirm.SetCallback([this] { OnButtonConfirm(); });
    buttonNewGame.SetCallback([this] { OnButtonNewGame(); });
    // Whoever starts over founds the next company in front of its garage, not of the office that was lost.
    listen(services.gameManager.OnCompanyInitialized, [this] {
        // The listener is registered once and stays while the panel is hidden, so companies set up
        // at other times must not blur the office.
        if (IsVisible())
            OfficeBackdrop::setBlurred(services, true);
    });
}

void PanelBankruptcy::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    // Only a return from the main menu resumes; from any other state the story starts over.
    const bool isBackFromMenu = services.gameController.FsmSystem()->PreviousStateName() == GameStates::MainMenu;
    services.telemetry.OnGameComplete();

    notifications = writePages();
    // The pages have just been rewritten and may be fewer: page index 3 is kept if there are 4
    // pages or more, otherwise it falls back to 0.
    if (!isBackFromMenu || currentPage >= notifications.size())
        currentPage = 0;
    ShowCurrentPage();
    // A player who comes back has probably seen this text, so it is completed instead of typed out
    // again.
    if (isBackFromMenu)
        startRoutine(callAfter(waitFrames(FRAMES_UNTIL_TYPING), [this] { textAnimator.FinishAnimation(); }));
    startRoutine(callAfter(waitFrames(FRAMES_UNTIL_DISPLAYS_HIDE), [this] { EnableBackgroundPanels(false); }));
}

NotificationList PanelBankruptcy::writePages() const {
    Company& company = services.company();
    NotificationList pages{
        std::make_shared<Notification>(localize("Game Over"), localize("Unfortunately you are bankrupt."), ":-(")};
    const NotificationPtr lastChoice =
        services.decisionNotifications.event(EventIds::GAME_OVER).getNotification(company);
    // The choice has to come last, because Confirm restarts the level on the last page and merely
    // turns the others. split() may yield several pages for one message.
    for (const NotificationPtr& message : {takeoverNews(company), lastChoice})
        std::ranges::copy(message->split(), std::back_inserter(pages));
    return pages;
}

void PanelBankruptcy::OnUpdate() {
    AbstractBWKPanel::OnUpdate();
    // Counts from the last ShowCurrentPage(), which sets it to 0; OnUserClick() compares it with
    // the guard.
    timeInCurrentPage += static_cast<float>(Engine::current().deltaTime());
}

void PanelBankruptcy::OnLeave() {
    AbstractBWKPanel::OnLeave();
    // Stops the writing, so that it does not go on behind the next screen.
    textAnimator.Stop();
    EnableBackgroundPanels(true);
}

void PanelBankruptcy::OnUserClick(int /*clickCount*/) {
    if (timeInCurrentPage > SKIP_GUARD_SECONDS)
        textAnimator.SkipText();
}

void PanelBankruptcy::ShowCurrentPage() {
    const Notification& page = *notifications[currentPage];
    timeInCurrentPage = 0;
    textTitle.setPlainText(page.header);
    // Hidden before writing begins, so that the callback has the last word on the buttons however
    // soon it comes.
    EnableButtons(false);
    textAnimator.WriteText(page.text, [this] { EnableButtons(true); });
}

void PanelBankruptcy::EnableButtons(bool enabled) {
    const Notification& page = *notifications[currentPage];
    const bool isChoice = page.IsDecisionNotification();
    // A decision page takes its labels from its options and must have at least two; any other page
    // has a single button with its own text.
    buttonConfirm.SetText(isChoice ? page.options[0] : page.ButtonTextProperty());
    if (isChoice)
        buttonNewGame.SetText(page.options[1]);
    buttonConfirm.setActive(enabled);
    buttonNewGame.setActive(enabled && isChoice);
}

void PanelBankruptcy::OnButtonConfirm() {
    // Adding to the index rather than subtracting from the size avoids unsigned wraparound on an
    // empty list.
    if (currentPage + 1 >= notifications.size()) {
        OnButtonRestartLevel();
        return;
    }
    ++currentPage;
    ShowCurrentPage();
}

void PanelBankruptcy::OnButtonRestartLevel() {
    ChangeStateNoFade(GameStates::Main);
    services.gameManager.restartLevel();
    // Hides both buttons, so a second press cannot start the restart again.
    EnableButtons(false);
}

void PanelBankruptcy::OnButtonNewGame() {
    // Unlike the restart, this asks for no change of state itself; if the panel is still visible
    // when the company is initialised, the listener in OnInitOnce() blurs the office.
    services.gameManager.startNewGame();
    EnableButtons(false);
}

} // namespace bwk
