/*
 * Plays the reviews of the latest released game card by card, and uncovers the confirm button at
 * the end. OnEnter sets the header and pictures and starts the reveal as a routine; taps change
 * animationSpeedMod, which that routine keeps reading. Confirming applies the delayed gains and
 * changes the state to Main. OnLeave deals with the notification that opened the screen and fades
 * the panel out while it takes no more input.
 */
#include "screens/main/reviews/PanelReviews.h"

#include "events/actions/DecisionActionFactory.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/LicenceReward.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "ui/UI.h"
#include "ui/rows/GamePlatforms.h"
#include "ui/rows/concept/TopicPicture.h"

namespace bwk {

using IEnumeratorExtensions::WaitScaleable;

namespace {

constexpr float SPEED_PER_TAP = 0.5f;
constexpr float TOP_SPEED = 3;

} // namespace

void PanelReviews::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    buttonConfirm.SetCallback([this] { OnButtonConfirm(); });
}

void PanelReviews::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    enterParams = paramsAs<UIModalEnterParams>(onEnterParams).value_or(UIModalEnterParams{});
    const GamePtr game = reviewedGame();
    panelHeader->SetTextNoLoca(
        BWKExtensions::format(BWKExtensions::localize("Reviews for {0}"), game ? game->title : ""));
    imageTopic.setSource(game && game->topic ? pictureOf(*game->topic, services.gameConfig) : "");
    imagePlatform.setSource(game ? GamePlatforms::picture(*game, services) : "");

    // replayAnimation stops the panel's routines, including a fade-out still waiting to deactivate
    // it, so it has to run before the routine below is started.
    replayAnimation();
    object().setBlocksInput(true);
    fadeCanvasGroup.StartFade(false);
    // The displays are entered after this panel, and show themselves then.
    startRoutine(callAfter(nextFrame(), [this] { EnableBackgroundPanels(false); }));
}

void PanelReviews::OnLeave() {
    AbstractBWKPanel::OnLeave();
    // Taking the parameters out leaves the member empty, so a later leave does not run the same
    // callback again.
    const UIModalEnterParams opened = std::exchange(enterParams, {});
    services.ui.removeDueNotification(opened.notification);
    if (opened.callback && services.gameManager.company)
        opened.callback();
    EnableBackgroundPanels(true);
    fadeAway();
}

void PanelReviews::fadeAway() {
    // The fade needs an active panel; the routine below deactivates it once the fade's duration
    // has passed.
    setActive(true);
    object().setBlocksInput(false);
    fadeCanvasGroup.StartFade();
    startRoutine(callAfter(waitReal(fadeCanvasGroup.duration), [this] { setActive(false); }));
}

void PanelReviews::OnBackRequested() {
    // Back counts as a press of confirm, and does nothing until DoAnimate has shown that button.
    if (buttonConfirm.isActiveSelf())
        buttonConfirm.button.click();
}

void PanelReviews::OnUserClick(int clickCount) {
    AbstractBWKPanel::OnUserClick(clickCount);
    // A clickCount of 1 gives 1.5, and from 4 on the speed stays at 3.
    animationSpeedMod = std::min(1 + static_cast<float>(clickCount) * SPEED_PER_TAP, TOP_SPEED);
}

void PanelReviews::replayAnimation() {
    const GamePtr game = reviewedGame();
    stopAllRoutines();
    ResetAnimation();
    startRoutine(DoAnimate(game ? game->reviews : std::vector<ReviewType>()));
}

void PanelReviews::ResetAnimation() {
    animationSpeedMod = 1;
    buttonConfirm.setActive(false);
    for (WidgetReviewItem* card : widgetsReviews) {
        card->setActive(false);
        card->ResetAnimation();
    }
}

// The list is taken by value because the coroutine outlives the call that starts it; a reference
// to the caller's temporary would dangle after the first wait.
Routine PanelReviews::DoAnimate(std::vector<ReviewType> reviews) {
    const IEnumeratorExtensions::TimeScale speed = [this] { return animationSpeedMod; };
    co_await WaitScaleable(animationStartDelay, speed);
    // Reviews beyond the number of cards are left out: six reviews and four cards give four steps.
    for (std::size_t index = 0; index < std::min(reviews.size(), widgetsReviews.size()); ++index) {
        widgetsReviews[index]->setActive(true);
        widgetsReviews[index]->DoAnimate(reviews[index], speed);
        co_await WaitScaleable(delayBetweenReviews, speed);
    }
    buttonConfirm.setActive(true);
    services.gameController.SetFrameRate(FrameRate::Default);
}

void PanelReviews::OnButtonConfirm() {
    buttonConfirm.LockInvokeUnlock([this] {
        DecisionActionFactory(services).applyDelayedGains();
        if (const GamePtr game = reviewedGame())
            ShowLicenseReward(services, *game);
        ChangeStateNoFade(GameStates::Main);
    });
}

GamePtr PanelReviews::reviewedGame() const {
    const GameList& released = services.company().gameLog;
    return released.empty() ? nullptr : released.back();
}

} // namespace bwk
