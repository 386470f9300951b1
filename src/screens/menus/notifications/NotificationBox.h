#pragma once

#include "events/NotificationKinds.h"
#include "ui/controls/BWKButtonContainer.h"
#include "ui/widgets/TextAnimator.h"

#include <functional>
#include <string>
#include <vector>

namespace bwk {

class WidgetSliderAdjustmentNotification;
struct TopicSliderValue;

/// One answer that a page of the dialog offers.
struct NotificationButton {
    std::string Text;
    std::function<void()> OnNotificationButton;
};

/// What the notification dialog looks like: its icon, title, picture, text or sliders, and buttons.
class NotificationBox : public UIComponent {
public:
    using Buttons = std::vector<NotificationButton>;

    NotificationBox();

    // What stays the same through a chain of follow-up questions.
    /// Also chooses the style.
    void setIcon(NotificationIconType type);
    /// After the icon, which decides whether it gets a frame. An empty name hides it.
    void setPicture(const std::string& picture);

    // The page. Each of these replaces the one before.
    /// The buttons appear once the text has been typed.
    void showText(const std::string& heading, const std::string& text, Buttons answers);
    void showGenreSliders(const std::string& heading, const std::string& text, const TopicSliderValue& sliders,
                          Buttons answers);
    /// Nothing but the sliders and their own button.
    void showFocusSliders(const TopicSliderValue& sliders, std::function<void(const TopicSliderValue&)> onConfirm);
    /// Ends the typing and forgets the buttons.
    void clear();

    /// Hurries the typing up, or presses the first button once it is there.
    void pressOn();

private:
    void showSliders(const TopicSliderValue& sliders, const std::string& message);
    void prepareButtons(Buttons answers);
    void EnableButtons();
    void press(std::size_t index);

    Label& title = attach<Label>("title");
    Picture& imageIconNotificationType = attach<Picture>("iconType");
    Picture& imageOptional = attach<Picture>("imageOptional");
    TextAnimator& textAnimator = attach<TextAnimator>("message");
    Button& buttonSkipAnimation = attach<Button>("buttonSkipAnimation");
    std::vector<BWKButtonContainer*> buttons = attachAll<BWKButtonContainer>("buttonOption");
    WidgetSliderAdjustmentNotification& sliderPanel;
    SceneObject& sliderConfirm = child("sliderConfirm");

    NotificationIconType iconType = NotificationIconType::Info;
    Buttons offered;
};

} // namespace bwk
