/*
 * Collects an e-mail address and a consent toggle and posts them as a form to an address taken
 * from the layout. The confirm button depends on three things, the lock object, the toggle and the
 * address, which are checked together after the lock or the toggle changes and whenever the input
 * field calls back. Confirming starts a coroutine that locks the input and waits frame by frame.
 * It ends either in the success text or in an error that unlocks the input for another attempt.
 */
#include "screens/menus/mainmenu/WidgetPopupNewsletter.h"

#include "engine/system/HttpTransfer.h"
#include "foundation/BWKExtensions.h"
#include "foundation/EMailValidator.h"
#include "foundation/StringExtensions.h"
#include "platform/VelmoraSdkMediator.h"
#include "shell/GameController.h"

namespace bwk {
namespace {

using BWKExtensions::localize;

HttpRequest signUpRequest(const std::string& address, const std::string& list, const std::string& email) {
    HttpRequest request =
        HttpRequest::form(address, {{"list", list}, {"email", email}, {"gdpr", "true"}, {"boolean", "true"}});
    // The service wants its form declared as JSON.
    request.headers = {{"Accept", "application/json"}, {"Content-Type", "application/json"}};
    return request;
}

} // namespace

WidgetPopupNewsletter::WidgetPopupNewsletter() {
    buttonConfirm.SetCallback([this] { OnButtonConfirm(); });
    // The link sits in the toggle's own caption, so a tap on it arrives here too and must not flip
    // the consent.
    toggleNewsletterLicense.SetCallback([this] {
        if (!linkPolicy.isTapped())
            SetIsNewsletterLicenseConfirmed(!toggleNewsletterLicense.IsSelected());
    });
    inputEmail.SetCallback([this](const std::string&) { ValidateInputField(); });
    listen(services.gameController.OnInitializeLocalization, [this] { OnInitializeLocalization(); });
    OnInitializeLocalization();
}

void WidgetPopupNewsletter::OnInitializeLocalization() {
    inputEmail.SetText(localize("email address"));
    toggleNewsletterLicense.SetText(BWKExtensions::format(
        localize(
            "I agree to receive the newsletter by e-mail, as described in the {0}. I can unsubscribe at any time."),
        TextLink::markUp(localize("Newsletter Policy"))));
}

// Each opening starts without consent. The lock is released before the consent is reset, because
// resetting it runs the check that reads the lock.
void WidgetPopupNewsletter::onEnable() {
    textError.setActive(false);
    textSuccess.setActive(false);
    goInputFieldLock.setActive(false);
    buttonConfirm.SetEnabled(true);
    SetIsNewsletterLicenseConfirmed(false);
    services.sdkMediator.HideVelmoraUi();
}

void WidgetPopupNewsletter::onDisable() {
    services.sdkMediator.ShowVelmoraUi();
}

void WidgetPopupNewsletter::SetIsNewsletterLicenseConfirmed(bool confirmed) {
    toggleNewsletterLicense.SetSelected(confirmed);
    ValidateInputField();
}

void WidgetPopupNewsletter::ValidateInputField() {
    buttonConfirm.SetIsInteractable(!goInputFieldLock.isActiveSelf() && toggleNewsletterLicense.IsSelected() &&
                                    EMailValidator::IsValidEmailAddress(inputEmail.Text()));
}

// A press can arrive while the button is not interactable, and is then answered with a shake.
void WidgetPopupNewsletter::OnButtonConfirm() {
    if (!buttonConfirm.IsInteractable())
        buttonConfirm.Shake();
    else if (signUpAddress.empty())
        showError(localize("The newsletter is not available at the moment."));
    else
        startRoutine(SendRequestCoroutine());
}

Routine WidgetPopupNewsletter::SendRequestCoroutine() {
    // Locking before the check makes the button non-interactable, so a second press during the
    // wait sends nothing.
    goInputFieldLock.setActive(true);
    textError.setActive(false);
    ValidateInputField();

    const HttpTransfer transfer(signUpRequest(signUpAddress, newsletterListId, inputEmail.Text()));
    while (!transfer.isDone())
        co_await nextFrame();

    const HttpResponse& answer = transfer.response();
    // Both 1 and "1" in quotes count as success; any other body is shown as an error.
    if (StringExtensions::Replace(answer.body, "\"", "") == "1") {
        // The lock stays on after a success, until the popup is enabled again.
        textSuccess.setActive(true);
        buttonConfirm.SetEnabled(false);
    } else {
        showError(answer.body.empty() ? answer.error.value_or("") : answer.body);
    }
}

void WidgetPopupNewsletter::showError(const std::string& error) {
    textError.setPlainText(error);
    textError.setActive(true);
    goInputFieldLock.setActive(false);
    ValidateInputField();
}

} // namespace bwk
