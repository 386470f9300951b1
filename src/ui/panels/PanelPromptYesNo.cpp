/*
 * Fills one shared box with a question and wires both answers to it. Each way of asking ends in
 * the longer ShowNotification, which sets the texts, stores the callbacks and only then makes the
 * box visible. A tap on a button and the back key both end in answer.
 */
#include "ui/panels/PanelPromptYesNo.h"

#include "foundation/helpers/Localize.h"
#include "framework/states/FSMSystem.h"
#include "shell/GameController.h"
#include "shell/services/InputTools.h"
#include "simulation/ports/GameStates.h"
#include "ui/UI.h"

namespace bwk {

void PanelPromptYesNo::ShowNotification(const std::string& title, const std::string& text, const std::string& imageName,
                                        Callback onYes, Callback onNo, bool allowDismissWithBackButton) {
    ShowNotification(title, text, imageName, BWKExtensions::localize("Yes"), BWKExtensions::localize("No"),
                     std::move(onYes), std::move(onNo), allowDismissWithBackButton);
}

void PanelPromptYesNo::ShowWarning(const std::string& title, const std::string& text, Callback onYes) {
    // The empty callback makes No, like the back key, do nothing but close the box.
    ShowNotification(title, text, "", std::move(onYes), {});
    // Has to follow ShowNotification, which sets this flag to false for every question.
    object().set("warns", true);
}

void PanelPromptYesNo::ShowNotification(const std::string& title, const std::string& text, const std::string& imageName,
                                        const std::string& captionYes, const std::string& captionNo, Callback onYes,
                                        Callback onNo, bool allowDismissWithBackButton) {
    object().set("warns", false);
    object().set("overOffice", services.gameController.FsmSystem()->NextStateName() == GameStates::Main);
    SetTitle(title);
    textQuestion.setText(text);
    previewImage.setSource(services.ui.GetOptionalNotificationImage(imageName));
    previewImage.setActive(!previewImage.source().empty());

    AllowDismissWithBackButton = allowDismissWithBackButton;
    // Copied before the move below empties it. The back key has its own copy, so
    // LetBackButtonCancel can clear that one while the No button keeps its callback.
    callbackButtonNo = onNo;
    offerAnswer(buttonNo, captionNo, std::move(onNo));
    offerAnswer(buttonYes, captionYes, std::move(onYes));

    SetIsNotificationVisible(true);
    goNotification.relayout();
}

void PanelPromptYesNo::SetTitle(const std::string& title) {
    goTitleBackground.setActive(!title.empty());
    textTitle.setPlainText(title);
}

void PanelPromptYesNo::EnableButtons(bool enabled) {
    buttonYes.SetInteractive(enabled);
    buttonNo.SetInteractive(enabled);
}

void PanelPromptYesNo::offerAnswer(BWKButtonContainer& button, const std::string& caption, Callback callback) {
    button.SetText(caption);
    button.SetCallback(
        [this, &button, callback = std::move(callback)] { button.LockInvokeUnlock([&] { answer(callback); }); });
}

// Takes the callback by value. If it asks a new question, the button's closure that held the
// original is replaced while the callback is still running, but this copy lives on.
void PanelPromptYesNo::answer(Callback callback) {
    Dismiss();
    if (callback)
        callback();
}

// Late, so that the screen beneath still finds the box open in this frame and leaves the back key alone.
void PanelPromptYesNo::lateUpdate() {
    if (AllowDismissWithBackButton && InputTools::IsBackDown() && IsNotificationVisible())
        answer(callbackButtonNo);
}

} // namespace bwk
