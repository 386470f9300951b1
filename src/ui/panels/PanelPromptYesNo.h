#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "shell/PanelRoles.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

/// The question box that every screen shares: `services.ui.prompt()`. A new question replaces the open one.
class PanelPromptYesNo : public AbstractBWKPanel, public IPrompt {
public:
    using Callback = std::function<void()>;

    // Asking. The text is rich; the title is shown letter for letter, and may be empty, as may the image's name. The
    // box is hidden before an answer's callback runs. The back key, where allowed, answers no.
    void ShowNotification(const std::string& title, const std::string& text, const std::string& imageName,
                          Callback onYes, Callback onNo, bool allowDismissWithBackButton = true);
    void ShowNotification(const std::string& title, const std::string& text, const std::string& imageName,
                          const std::string& captionYes, const std::string& captionNo, Callback onYes, Callback onNo,
                          bool allowDismissWithBackButton = true);
    /// Asks before something is lost for good, with a Yes in red.
    void ShowWarning(const std::string& title, const std::string& text, Callback onYes);
    /// For a question where "No" goes on, too: the back key takes back what led to it.
    void LetBackButtonCancel() { callbackButtonNo = {}; }
    /// Hides the box without an answer.
    void Dismiss() { SetIsNotificationVisible(false); }

    bool IsNotificationVisible() const override { return goNotification.isActiveSelf(); }
    void SetIsNotificationVisible(bool visible) { goNotification.setActive(visible); }
    void SetTitle(const std::string& title);
    void EnableButtons(bool enabled);

    bool AllowDismissWithBackButton = false;

    void lateUpdate() override;

private:
    void OnAwake() override { Dismiss(); }
    void offerAnswer(BWKButtonContainer& button, const std::string& caption, Callback callback);
    void answer(Callback callback);

    SceneObject& goNotification = child("prompt");
    SceneObject& goTitleBackground = child("titleBand");
    Label& textTitle = attach<Label>("title");
    Label& textQuestion = attach<Label>("question");
    Picture& previewImage = attach<Picture>("previewImage");
    BWKButtonContainer& buttonYes = attach<BWKButtonContainer>("buttonYes");
    BWKButtonContainer& buttonNo = attach<BWKButtonContainer>("buttonNo");
    Callback callbackButtonNo;
};

} // namespace bwk
