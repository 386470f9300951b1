/*
 * Presents one page of the dialog at a time: a heading with either typed text or sliders, and the
 * answers below. Every page first clears the one before, then sets its title and hands its answers
 * to prepareButtons, which keeps them in `offered` and lays out their room while the buttons are
 * still inactive. EnableButtons reveals them, at once beside genre sliders but only after the
 * typing for text. A press looks its action up in `offered` by the button's index.
 */
#include "screens/menus/notifications/NotificationBox.h"

#include "config/GameConfig.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "engine/canvas/widgets/ScrollView.h"
#include "engine/system/Unicode.h"
#include "events/Notification.h"
#include "foundation/Logger.h"
#include "foundation/helpers/Localize.h"
#include "screens/development/stage/WidgetSliderAdjustmentNotification.h"
#include "ui/UI.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::PanelNotifications"};

/// So many characters of captions fit side by side.
constexpr std::size_t ROW_CAPACITY = 60;
constexpr double SECONDS_TO_NOTICE_BUTTONS = 0.25;

// The longest caption decides for all: two answers fit with up to 30 characters each, three with
// up to 20. Without answers the result is true.
bool fitInOneRow(const NotificationBox::Buttons& answers) {
    return std::ranges::all_of(answers, [&](const NotificationButton& answer) {
        return Unicode::length(answer.Text) * answers.size() <= ROW_CAPACITY;
    });
}

std::string captionOf(const NotificationButton& answer) {
    if (!answer.Text.empty())
        return answer.Text;
    logger.WarnDefault("Empty button text. Falling back to 'OK'");
    return BWKExtensions::Localized(GlobalLocalizationsDefinition::OK_STR_KEY);
}

} // namespace

// The callbacks are set once and hold only an index, so the same buttons serve each new page
// through whatever `offered` holds by then.
NotificationBox::NotificationBox() : sliderPanel(attach<WidgetSliderAdjustmentNotification>("sliderPanel")) {
    buttonSkipAnimation.setAction([this] { textAnimator.SkipText(); });
    for (std::size_t index = 0; index < buttons.size(); ++index)
        buttons[index]->SetCallback([this, index] { press(index); });
}

void NotificationBox::setIcon(NotificationIconType type) {
    iconType = type;
    imageIconNotificationType.setSource(services.gameConfig.GetSpriteForNotificationItem(type));
    object().set("style", static_cast<int>(Notification::GetStyleFromIcon(type)));
}

void NotificationBox::setPicture(const std::string& picture) {
    imageOptional.setSource(picture);
    object().set("framed", iconType == NotificationIconType::EntertainmentNews);
}

// The answers are prepared before the typing starts, since the callback at its end reveals
// whatever is in `offered`.
void NotificationBox::showText(const std::string& heading, const std::string& text, Buttons answers) {
    clear();
    title.setPlainText(heading);
    prepareButtons(std::move(answers));
    buttonSkipAnimation.setActive(true);
    textAnimator.WriteText(text, [this] { EnableButtons(); });
    attach<ScrollView>("page").scrollToStart();
}

void NotificationBox::showGenreSliders(const std::string& heading, const std::string& text,
                                       const TopicSliderValue& sliders, Buttons answers) {
    // This has to come first, because it clears the box and would otherwise wipe the new answers.
    showSliders(sliders, text);
    sliderConfirm.setActive(false);
    title.setPlainText(heading);
    prepareButtons(std::move(answers));
    EnableButtons();
}

void NotificationBox::showFocusSliders(const TopicSliderValue& sliders,
                                       std::function<void(const TopicSliderValue&)> onConfirm) {
    // No answers are offered here and the skip button stays inactive, so pressOn does nothing and
    // only the panel's own button confirms.
    showSliders(sliders, {});
    sliderConfirm.setActive(true);
    title.setPlainText(BWKExtensions::Localized("ui/ntf_header_slider_notxt"));
    prepareButtons({});
    sliderPanel.SetButtonAction(std::move(onConfirm));
}

void NotificationBox::showSliders(const TopicSliderValue& sliders, const std::string& message) {
    clear();
    object().set("showsSliders", true);
    sliderPanel.Show(sliders, message, {});
}

void NotificationBox::clear() {
    textAnimator.Stop();
    sliderPanel.Hide();
    object().set("showsSliders", false);
    buttonSkipAnimation.setActive(false);
    offered.clear();
    for (BWKButtonContainer* button : buttons)
        button->setActive(false);
}

/// The buttons take their room at once, so that the box does not grow under the player's finger.
void NotificationBox::prepareButtons(Buttons answers) {
    // Surplus answers are dropped from the end: with three buttons, five answers keep their first
    // three. The log entry quotes the title, so callers set that beforehand.
    if (answers.size() > buttons.size()) {
        logger.ErrorDefault("The dialog has too few buttons for \"" + title.text() + "\"");
        answers.resize(buttons.size());
    }
    offered = std::move(answers);
    for (std::size_t index = 0; index < offered.size(); ++index)
        buttons[index]->TextComponent().setPlainText(captionOf(offered[index]));
    object().set("answerCount", static_cast<int>(offered.size()));
    object().set("stacked", !fitInOneRow(offered));
    object().relayout();
}

/// They may appear under a finger that meant to hurry the typing.
void NotificationBox::EnableButtons() {
    services.ui.clickLock.lock(SECONDS_TO_NOTICE_BUTTONS);
    buttonSkipAnimation.setActive(false);
    for (std::size_t index = 0; index < offered.size(); ++index)
        buttons[index]->setActive(true);
}

// The skip button is active only while text is being typed, which makes it the sign of what a key
// press should do. Once it is gone, the first answer is clicked as if by a finger.
void NotificationBox::pressOn() {
    if (buttonSkipAnimation.isActiveSelf())
        textAnimator.FinishAnimation();
    else if (!offered.empty())
        buttons.front()->button.click();
}

void NotificationBox::press(std::size_t index) {
    // The action is handed over as a copy, since it usually replaces these buttons.
    buttons[index]->LockInvokeUnlock(offered.at(index).OnNotificationButton);
}

} // namespace bwk
