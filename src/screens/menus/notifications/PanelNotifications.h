#pragma once

#include "events/OptionAction.h"
#include "screens/menus/notifications/NotificationBox.h"
#include "shell/PanelRoles.h"
#include "shell/states/FrameRate.h"
#include "ui/panels/AbstractBWKPanel.h"

#include <span>
#include <utility>

namespace bwk {

/// The dialog through which messages, news and decisions reach the player, one page at a time. What comes next, and
/// what an answer means, is up to whoever opens it. A page that is replaced before its answer goes to the stack.
class PanelNotifications : public AbstractBWKPanel, public INotificationDialog {
public:
    using Callback = std::function<void()>;

    // Opening it.
    /// A callback takes the place of the options' own effects. Whichever of them applies is handed to `onClick`.
    void ShowGenericNotification(NotificationPtr notification, ClickHandler onClick, Callback callback) override;
    void ShowReply(NotificationPtr notification, IGameUI::AnswerHandler onAnswer) override;
    void ShowNotification(SimpleMessage message) override;
    /// Goes on with a follow-up question, under the same icon and picture.
    void Redraw(NotificationPtr notification, const std::string& gameTitle) override;
    /// Turns a message into another question, here too if the dialog is open. An empty header leaves the one it has.
    void Redraw(NotificationPtr notification, const std::string& header, std::string text, const std::string& gameTitle,
                std::vector<std::pair<std::string, std::vector<OptionAction>>> options);

    // What is open.
    bool IsNotificationVisible() const override { return box.isActiveInHierarchy(); }
    /// The page that waits for its answer, unless that is a simple message.
    const NotificationPtr& ActiveNotification() const { return open.notification; }
    /// That page, if a save has to hold it: it is on none of the company's lists, and answering it still matters.
    NotificationPtr pageToSave() const;

    void lateUpdate() override;

protected:
    void OnAwake() override { box.setActive(false); }
    void OnInitOnce() override;

private:
    /// A page, and who waits for its answer.
    struct Question {
        NotificationPtr notification{};
        ClickHandler onClick{};
        Callback callback{};
        /// It came past the queues, so no event waits for its answer.
        bool isReply = false;
    };

    void ask(Question question);
    void beginPage(bool backKeyAnswers);
    void dress(NotificationIconType icon, const std::string& imageName, const std::string& fallbackPicture = {});
    void fill(const std::string& title, const std::string& text, std::span<const TopicGenreSliderValue> preferences,
              NotificationBox::Buttons buttons);
    void askForFocus(const NotificationPtr& page);
    NotificationButton closingButton(std::string caption, Callback action);

    void answer(int option);
    void turnPage(Question question);
    void runEffects(const Notification& page, int option);
    void Dismiss(const Notification& page);
    void SetIsNotificationVisible(bool visible);

    NotificationBox& box = attach<NotificationBox>("notification");

    Question open;
    /// Tells whether an answer has led to another page.
    unsigned pagesShown = 0;
    bool isBackKeyAnAnswer = false;
    double timeRealPageBegan = 0;
    FrameRate frameRateOnShow = FrameRate::Default;
};

} // namespace bwk
