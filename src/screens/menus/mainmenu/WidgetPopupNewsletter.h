#pragma once

#include "screens/menus/AbstractPopup.h"
#include "ui/controls/BWKInputFieldRich.h"
#include "ui/controls/BWKToggleContainer.h"
#include "ui/controls/TextLink.h"

namespace bwk {

/// Signs the player up for the makers' newsletter.
class WidgetPopupNewsletter : public AbstractPopup {
public:
    WidgetPopupNewsletter();

    // The service, as the layout names it. Without an address nothing is sent.
    std::string signUpAddress = tuning<std::string>("signUpAddress");
    std::string newsletterListId = tuning<std::string>("newsletterListId");

    void onEnable() override;
    void onDisable() override;

private:
    void OnInitializeLocalization();
    void SetIsNewsletterLicenseConfirmed(bool confirmed);
    void ValidateInputField();
    void OnButtonConfirm();
    Routine SendRequestCoroutine();
    void showError(const std::string& error);

    BWKInputFieldRich& inputEmail = attach<BWKInputFieldRich>("inputEmail", GameConfig::TextInputLimit::None);
    BWKToggleContainer& toggleNewsletterLicense = attach<BWKToggleContainer>("toggleNewsletterLicense");
    /// In the toggle's caption.
    TextLink& linkPolicy = attach<TextLink>("toggleNewsletterLicense");
    BWKButtonContainer& buttonConfirm = attach<BWKButtonContainer>("buttonSubscribe");
    Label& textError = attach<Label>("textError");
    SceneObject& textSuccess = child("textSuccess");
    SceneObject& goInputFieldLock = child("inputFieldLock");
};

} // namespace bwk
