#include "screens/menus/notifications/PanelTutorial.h"

#include "config/GameConfig.h"
#include "engine/core/Engine.h"
#include "events/Notification.h"
#include "events/tutorial/TutorialMessages.h"
#include "foundation/BWKExtensions.h"
#include "foundation/scene/Interpolation.h"
#include "framework/states/FSMSystem.h"
#include "platform/VelmoraSdkMediator.h"
#include "shell/GameController.h"
#include "shell/services/InputTools.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "ui/UI.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk {
namespace {

/// The seconds of real time for which a tap is still taken for a slip.
constexpr double GRACE_AFTER_CLOSING = 0.5;

/// The choice of an audience is at the foot of its screen, where a note would cover it.
bool explainsFoot(const Notification& page) {
    return page.header == TutorialMessages::find("targetAudience").value().heading;
}

} // namespace

void PanelTutorial::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    SetVisible(false);
    buttonSkipAnimation.SetCallback([this] { textAnimator.SkipText(); });
    buttonContinue.SetCallback([this] { OnButtonContinue(); });
    listen(services.gameManager.OnCompanyInitialized, [this] { forgetPages(); });
    listen(services.sdkMediator.RequestGameReloadEvent, [this] { forgetPages(); });
}

void PanelTutorial::ShowMessageDelayed(NotificationList pages) {
    std::ranges::move(pages, std::back_inserter(pendingPages));
    waiting.stop();
    waiting = schedule(showWhenUnobstructed());
}

Routine PanelTutorial::showWhenUnobstructed() {
    co_await GUITools::WaitForSecondsRealTime(services.gameConfig.tutorialOverlayDelay);
    while (isObstructed())
        co_await nextFrame();
    ShowMessage(std::exchange(pendingPages, {}));
}

bool PanelTutorial::isObstructed() const {
    return services.gameController.panelInRole<INotificationDialog>().IsNotificationVisible() ||
           services.gameController.panelInRole<ISideNotifications>().IsNotificationPending() ||
           services.ui.prompt().IsNotificationVisible() || services.ui.isTransitionVisible() ||
           services.gameController.FsmSystem()->NextStateName() == GameStates::MainMenu;
}

NotificationList PanelTutorial::unreadPages() const {
    return BWKExtensions::concat(BWKExtensions::skip(notifications, currentPage), pendingPages);
}

bool PanelTutorial::isInTheWay() const {
    return IsVisible() || TimeSinceVisibleFalse() <= GRACE_AFTER_CLOSING;
}

void PanelTutorial::ShowMessage(const NotificationList& pages) {
    if (pages.empty())
        return;
    notifications.insert(notifications.end(), pages.begin(), pages.end());
    if (!IsVisible()) {
        InitializeForMessage();
        ShowCurrentPage();
    }
    showPageCounter();
}

void PanelTutorial::InitializeForMessage() {
    currentPage = 0;
    const std::string& screen = services.gameController.FsmSystem()->NextStateName();
    isOverOffice.set(screen == GameStates::Main);
    isOverLogo.set(screen == GameStates::WelcomeNewGame || screen == GameStates::CreateNewCompany);
    const std::shared_ptr<Company>& company = services.gameManager.company;
    hasLabs.set(company && (company->flags.hwLabUnlocked || company->flags.rndLabUnlocked));
    SetVisible(true);
    timeRealShown = Engine::current().realTime();
    frameRateOnShow = services.gameController.GetFrameRate();
    services.gameController.SetFrameRate(FrameRate::Default);
}

void PanelTutorial::ShowCurrentPage() {
    const Notification& page = *notifications[currentPage];
    textTitle.setPlainText(page.header);
    isAtTop.set(explainsFoot(page));
    buttonSkipAnimation.setActive(true);
    textTapToContinue.setActive(false);
    textAnimator.WriteText(page.text, [this] {
        buttonSkipAnimation.setActive(false);
        textTapToContinue.setActive(true);
    });
}

void PanelTutorial::showPageCounter() {
    textPage.setPlainText(std::to_string(currentPage + 1) + "/" + std::to_string(notifications.size()));
    textPage.setActive(notifications.size() > 1);
}

void PanelTutorial::OnButtonContinue() {
    if (currentPage + 1 < notifications.size()) {
        ++currentPage;
        ShowCurrentPage();
        showPageCounter();
    } else {
        Dismiss();
    }
}

/// Late, so that the screen beneath has already found the key taken.
void PanelTutorial::lateUpdate() {
    if (InputTools::IsBackDown(Engine::current().realTime() - timeRealShown))
        Dismiss();
}

void PanelTutorial::Dismiss() {
    close();
    OnDismiss();
}

void PanelTutorial::close() {
    textAnimator.Stop();
    notifications.clear();
    SetVisible(false);
    services.gameController.SetFrameRate(frameRateOnShow);
}

/// The lessons of one company are not for the next.
void PanelTutorial::forgetPages() {
    waiting.stop();
    pendingPages.clear();
    if (IsVisible())
        close();
}

} // namespace bwk
