/*
 * Runs the dialog: it shows a page in the box, remembers in `open` who waits for the answer, and
 * carries that answer out. Each new page passes through beginPage, which sends a displaced page
 * that still matters to the side notifications and empties `open` before the new question is put
 * there. An answer takes the question out of `open` again, runs its handler or effects, and then
 * compares `pagesShown` to learn whether another page has come up meanwhile. If none has, it turns
 * to the message's next page or makes sure the dialog is closed.
 */
#include "screens/menus/notifications/PanelNotifications.h"

#include "catalogue/genres/GameGenreType.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "engine/core/Engine.h"
#include "events/Notification.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/CommonExtensions.h"
#include "foundation/helpers/Localize.h"
#include "market/licences/MovieLicenseService.h"
#include "market/news/Media.h"
#include "office/VisualsManager.h"
#include "platform/VelmoraSdkMediator.h"
#include "shell/GameController.h"
#include "shell/services/InputTools.h"
#include "simulation/GameManager.h"
#include "simulation/records/game/Game.h"
#include "ui/UI.h"

#include <algorithm>
#include <utility>

namespace bwk {
namespace {

using BWKExtensions::localize;
using CommonExtensions::InvokeSafeNoWarning;

constexpr double REPORT_TUTORIAL_DELAY_WEEKS = 0.1;

// Explicit options win, then a button text of the page's own, and last a standard caption. A page
// with neither therefore shows "Next" if another page follows it and "OK" if not.
std::vector<std::string> captionsOf(const Notification& page) {
    if (!page.options.empty())
        return page.options;
    // A game report keeps its game's title there, which would read oddly on a button.
    const bool isReport = page.id == Notification::tagPostMortemComplete;
    if (!isReport && page.ButtonTextProperty() != Notification::tagDefaultButtonOK)
        return {page.ButtonTextProperty()};
    return {localize(page.multiPageNext ? "Next" : "OK")};
}

// Each button is bound to its position, so the second caption answers with option 1. The same
// number later selects the option's actions and review message.
NotificationBox::Buttons buttonsOf(const Notification& page, const std::function<void(int option)>& choose) {
    NotificationBox::Buttons buttons;
    for (int option = 0; std::string & caption : captionsOf(page))
        buttons.push_back({std::move(caption), std::bind_front(choose, option++)});
    return buttons;
}

/// The result and its copies run the action once between them.
std::function<void()> onlyOnce(std::function<void()> action) {
    // All copies share one pointer, and the action is taken out before it runs. If a handler has
    // already run its copy, the later call in answer finds nothing left, and a call from within
    // the action itself does nothing either.
    return [pending = std::make_shared<std::function<void()>>(std::move(action))] {
        InvokeSafeNoWarning(std::exchange(*pending, nullptr));
    };
}

} // namespace

// A simple message leaves `open` without a notification, so it stays up when a company is
// initialized, whereas a reload closes whatever is showing.
void PanelNotifications::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    listen(services.gameManager.OnCompanyInitialized, [this] {
        // A question that was put to one company must not be answered for the next.
        if (std::exchange(open, {}).notification)
            SetIsNotificationVisible(false);
    });
    // Another player has signed in, and there is no company left to answer for.
    listen(services.sdkMediator.RequestGameReloadEvent, [this] {
        open = {};
        SetIsNotificationVisible(false);
    });
}

void PanelNotifications::ShowGenericNotification(NotificationPtr notification, ClickHandler onClick,
                                                 Callback callback) {
    ask({std::move(notification), std::move(onClick), std::move(callback)});
}

// The handler is not given the callback, so the options' effects are left to answer, which runs
// them after the handler.
void PanelNotifications::ShowReply(NotificationPtr notification, IGameUI::AnswerHandler onAnswer) {
    Question question{.notification = std::move(notification), .isReply = true};
    if (onAnswer)
        question.onClick = [onAnswer](NotificationPtr page, const Callback&, int option) { onAnswer(page, option); };
    ask(std::move(question));
}

void PanelNotifications::ask(Question question) {
    const NotificationPtr page = question.notification;
    if (page->id == Notification::tagPostMortemComplete)
        services.tutorial.gameReportComplete(REPORT_TUTORIAL_DELAY_WEEKS);

    // `open` may be filled only after this call, which stores the displaced page and then resets
    // it. The back key may answer any page but a decision.
    beginPage(!page->IsDecisionNotification());
    open = std::move(question);
    dress(page->iconType, page->image, page->imageSprite);
    if (page->GenrePreferences.empty() && !page->FocusValues.empty())
        askForFocus(page);
    else
        fill(page->header, page->text, page->GenrePreferences,
             buttonsOf(*page, std::bind_front(&PanelNotifications::answer, this)));
    page->runShowAction();
}

// Nothing is put into `open`, so a simple message that gets replaced is simply gone and is not
// held by a save either.
void PanelNotifications::ShowNotification(SimpleMessage message) {
    beginPage(true);
    dress(message.icon, message.imageName);
    const std::string caption = BWKExtensions::Localized(GlobalLocalizationsDefinition::OK_STR_KEY);
    fill(message.title, message.text, message.genrePreferences, {closingButton(caption, std::move(message.onOk))});
}

void PanelNotifications::Redraw(NotificationPtr notification, const std::string& gameTitle) {
    // Emptying `open` for the same page keeps beginPage from sending it to the side notifications
    // as displaced. Only the notification is set again afterwards, so an earlier handler or
    // callback no longer applies and the answer runs the page's own effects.
    services.gameManager.SetNotificationStrings(*notification, gameTitle);
    // A page that has only changed has not been displaced.
    if (open.notification == notification)
        open = {};
    beginPage(!notification->IsDecisionNotification());
    open.notification = notification;
    fill(notification->header, notification->text, notification->GenrePreferences,
         buttonsOf(*notification, std::bind_front(&PanelNotifications::answer, this)));
}

void PanelNotifications::Redraw(NotificationPtr notification, const std::string& header, std::string text,
                                const std::string& gameTitle,
                                std::vector<std::pair<std::string, std::vector<OptionAction>>> options) {
    if (!header.empty())
        notification->header = header;
    notification->text = std::move(text);
    notification->options.clear();
    notification->OptionActionsCollection.clear();
    for (auto& [caption, actions] : options) {
        // The key is the number of captions stored so far, so the actions must go in before their
        // caption: the first pair gets key 0, the second key 1.
        notification->OptionActionsCollection[static_cast<int>(notification->options.size())] = std::move(actions);
        notification->options.push_back(std::move(caption));
    }
    if (IsNotificationVisible())
        Redraw(std::move(notification), gameTitle);
}

// A queued question is always kept, a reply only if it has actions that its answer could still
// run.
NotificationPtr PanelNotifications::pageToSave() const {
    const bool matters = open.notification && (!open.isReply || !open.notification->actions.empty());
    return matters ? open.notification : nullptr;
}

/// Late, so that the screen beneath has already found the key taken.
void PanelNotifications::lateUpdate() {
    const bool isInFront =
        IsNotificationVisible() && !services.gameController.panelInRole<ITutorialOverlay>().panel().IsVisible();
    if (isInFront && isBackKeyAnAnswer && InputTools::IsBackDown(Engine::current().realTime() - timeRealPageBegan))
        box.pressOn();
}

// The displaced page has to be read before `open` is reset. Counting up here is what tells answer
// that another page has appeared.
void PanelNotifications::beginPage(bool backKeyAnswers) {
    if (const NotificationPtr displaced = pageToSave())
        services.gameController.panelInRole<ISideNotifications>().Spawn(displaced);
    ++pagesShown;
    open = {};
    isBackKeyAnAnswer = backKeyAnswers;
    timeRealPageBegan = Engine::current().realTime();
    SetIsNotificationVisible(true);
}

void PanelNotifications::dress(NotificationIconType icon, const std::string& imageName,
                               const std::string& fallbackPicture) {
    // The fallback is used only if the named image yields nothing and the fallback picture exists;
    // otherwise the picture stays empty.
    std::string picture = imageName.empty() ? imageName : services.ui.GetOptionalNotificationImage(imageName);
    if (picture.empty() && !fallbackPicture.empty() && Picture::exists(fallbackPicture))
        picture = fallbackPicture;
    box.setIcon(icon);
    box.setPicture(picture);
}

/// With sliders if there are some for the genre of the game in development, and otherwise as plain text.
void PanelNotifications::fill(const std::string& title, const std::string& text,
                              std::span<const TopicGenreSliderValue> preferences, NotificationBox::Buttons buttons) {
    // Without a game, or with one that has no genre yet, the search is skipped and the page
    // appears as text.
    const auto game = services.gameManager.CurrentGame();
    const auto sliders = game && game->genre
                             ? std::ranges::find(preferences, game->genre->GenreType(), &TopicGenreSliderValue::genre)
                             : preferences.end();
    if (sliders != preferences.end())
        box.showGenreSliders(title, text, *sliders, std::move(buttons));
    else
        box.showText(title, text, std::move(buttons));
}

void PanelNotifications::askForFocus(const NotificationPtr& page) {
    // Dismiss leaves the dialog open for a page that has a next one, so the link is cut to let the
    // confirmation close it. The caller has made sure that there is a first focus value.
    page->multiPageNext.reset();
    box.showFocusSliders(page->FocusValues.front(), [this, page](const TopicSliderValue& choice) {
        if (const auto game = services.gameManager.CurrentGame())
            game->SaveFocusPreferences({page->FocusValues.front(), choice});
        open = {};
        Dismiss(*page);
    });
}

NotificationButton PanelNotifications::closingButton(std::string caption, Callback action) {
    // It closes first, in case the action has another message to show.
    return {std::move(caption), [this, action = std::move(action)] {
                SetIsNotificationVisible(false);
                InvokeSafeNoWarning(action);
            }};
}

// The question leaves `open` first, so that a page brought up by the handler does not find the
// answered one there and send it to the side notifications.
void PanelNotifications::answer(int option) {
    Question question = std::exchange(open, {});
    const NotificationPtr page = question.notification;
    const unsigned answeredPage = pagesShown;
    const bool leadsOn = page->isDialogueOption(option);
    // The page's own effects are dropped if a callback replaces them or if further pages follow.
    const Callback effects = page->multiPageNext || question.callback
                                 ? Callback()
                                 : onlyOnce([this, page, option] { runEffects(*page, option); });

    // An ordinary answer closes the dialog before the handler runs, so a page the handler shows
    // stays open. A dialogue option keeps it open until it is clear whether a follow-up has come.
    if (!leadsOn)
        Dismiss(*page);
    if (question.onClick)
        question.onClick(page, question.callback ? question.callback : effects, option);
    else
        InvokeSafeNoWarning(question.callback);
    // The handler passes its callback on to whatever is due next, and some screens never run theirs.
    InvokeSafeNoWarning(effects);

    // If the count was 7 and the handler showed a page, it is now 8, and closing or turning the
    // page here would hit that new page.
    if (pagesShown != answeredPage)
        return;
    if (page->multiPageNext)
        turnPage(std::move(question));
    else if (leadsOn)
        Dismiss(*page);
}

/// For a message whose handler has not brought up its next page, as with a challenge.
void PanelNotifications::turnPage(Question question) {
    // The click handler is carried over to the next page but the callback is not, so the last page
    // of the chain can run its own options' effects.
    question.notification = question.notification->multiPageNext;
    question.callback = nullptr;
    ask(std::move(question));
}

void PanelNotifications::runEffects(const Notification& page, int option) {
    services.movieLicenseService.SaveChallengeProgress(page, option);
    page.runOptionActions(option);
    // There may be fewer review messages than options: with two messages, option 2 adds none.
    if (std::cmp_less(option, page.ReviewMessages.size()))
        services.gameManager.AddReviewMessage(page.ReviewMessages[option]);
}

/// The dialog stays open between the pages of one message.
void PanelNotifications::Dismiss(const Notification& page) {
    if (page.multiPageNext)
        return;
    // The dialog closes before the close action runs, so a page which that action opens is not
    // hidden again.
    SetIsNotificationVisible(false);
    if (page.sourceId == Media::idMessageGameFinish) {
        const auto command = std::make_shared<Notification>(Notification::tagGameEnd);
        command->isMandatory = true;
        services.gameManager.ScheduleCompanyNotification(command);
    }
    InvokeSafeNoWarning(page.OnCloseAction);
}

void PanelNotifications::SetIsNotificationVisible(bool visible) {
    // Leaving early when nothing changes protects the stored frame rate. A second page in the open
    // dialog would otherwise store the default rate set for the first, and closing would no longer
    // restore the rate from before.
    if (visible == box.isActiveSelf())
        return;
    GameController& controller = services.gameController;
    if (visible)
        frameRateOnShow = controller.GetFrameRate();
    else
        box.clear();
    controller.SetFrameRate(visible ? FrameRate::Default : frameRateOnShow);
    box.setActive(visible);
    services.visualsManager.gameCamera.SetIsBlurEnabled(visible);
}

} // namespace bwk
