/*
 * Draws one dialog for all the stages of an upload or a download, and turns OK into the next
 * request to the share controller. The controller hands in a ShareMenu; UpdateUI keeps a copy and
 * derives from its state which parts are visible, what they say and whether OK can be used. OK
 * then starts the upload, download or import that the state calls for, or just closes the popup.
 * Editing the code or flipping the toggle does no more than re-evaluate the button.
 */
#include "screens/menus/saves/WidgetPopupShareMenu.h"

#include "engine/system/Desktop.h"
#include "foundation/BWKExtensions.h"
#include "foundation/StringExtensions.h"
#include "foundation/helpers/Translatable.h"
#include "persistence/sharing/ShareGameController.h"

namespace bwk {
namespace {

using BWKExtensions::localize;
using enum ShareMenuState;

struct Wording {
    ShareMenuState state;
    const char* title;
    const char* description;
    const char* action;
};

// showTexts looks up the row by state and uses it without checking that one was found, so a new
// state needs a row here. An empty description hides its label.
constexpr Wording WORDINGS[] = {
    {ConfirmUpload, translatable("Upload"),
     "Upload your game to our servers and receive a short save-code which you can then use to continue playing on a "
     "different device.",
     translatable("Upload")},
    {IsUploading, translatable("Upload"), "", translatable("OK")},
    {UploadSuccess, translatable("Upload"), "Hooray! The servers have generated this beautiful save-code for you.",
     translatable("Close")},
    {UploadError, translatable("Upload"), "", translatable("Close")},
    {ConfirmDownload, translatable("Download"),
     "Enter a save-code to download the corresponding game into the selected save slot.", translatable("Download")},
    {IsDownloading, translatable("Download"), "", translatable("OK")},
    {DownloadSuccess, translatable("Download"), "", "Import and load game"},
    {DownloadError, translatable("Download"), "", translatable("Close")},
};

std::string withoutPrefix(const std::string& code) {
    return StringExtensions::Replace(code, ShareGameController::CODE_PREFIX, "");
}

} // namespace

WidgetPopupShareMenu::WidgetPopupShareMenu(ShareGameController& controller) : controller(controller) {
    buttonOK.SetCallback([this] { OnButtonOK(); });
    inputFieldCode.SetCallback([this](const std::string&) { UpdateUIButtonOK(); });
    // The callback flips the toggle itself, except when the tap fell on the link in the caption.
    // Opening the policy thus neither gives nor withdraws consent.
    toggleConfirmation.SetCallback([this] {
        if (!sharingPolicyClick.isTapped())
            toggleConfirmation.SetSelected(!toggleConfirmation.IsSelected());
        UpdateUIButtonOK();
    });
}

bool WidgetPopupShareMenu::isIn(std::initializer_list<ShareMenuState> states) const {
    return std::ranges::count(states, menu.state) > 0;
}

void WidgetPopupShareMenu::UpdateUI(const ShareMenu& shown) {
    menu = shown;
    // Consent is never given in advance; achievements are on unless the player says otherwise.
    toggleConfirmation.SetSelected(menu.state == DownloadSuccess);
    toggleConfirmation.SetEnabled(isIn({ConfirmUpload, ConfirmDownload, DownloadSuccess}));
    showSaves();
    showCodeAndProgress();
    showTexts();
    // Has to follow the new state and the reset toggle, since both decide whether OK can be used.
    UpdateUIButtonOK();
    // Each redraw in this state copies the code again, and copies it whole, whereas textCode shows
    // it without the prefix.
    if (menu.state == UploadSuccess)
        Desktop::setClipboardText(menu.code);
}

void WidgetPopupShareMenu::showSaves() {
    const bool showsSave = menu.saveGame && isIn({ConfirmUpload, DownloadSuccess});
    // An upload shows the one game that is to be sent. After a download into a taken slot, the old
    // and the new game appear together in overwriteGroup, and the single widget is hidden; into a
    // free slot, the single widget shows the new game.
    const bool replaces = showsSave && menu.state == DownloadSuccess && menu.existingSaveGame;
    widgetSaveSlot.SetEnabled(showsSave && !replaces);
    child("overwriteGroup").setActive(replaces);
    child("textModsNotSupported").setActive(showsSave && menu.state == DownloadSuccess && menu.saveGame->HasMods());
    if (replaces) {
        saveSlotExisting.Initialize(*menu.existingSaveGame);
        saveSlotNew.Initialize(*menu.saveGame);
    } else if (showsSave) {
        widgetSaveSlot.Initialize(*menu.saveGame);
    }
}

void WidgetPopupShareMenu::showCodeAndProgress() {
    child("codeGroup").setActive(isIn({ConfirmDownload, UploadSuccess}));
    inputFieldCode.SetEnabled(menu.state == ConfirmDownload);
    textCode.setPlainText(withoutPrefix(menu.code));
    textCode.setActive(menu.state == UploadSuccess);
    child("textCodeCopied").setActive(menu.state == UploadSuccess);
    child("processing").setActive(isIn({IsUploading, IsDownloading}));
    textError.setPlainText(menu.error);
    textError.setActive(isIn({UploadError, DownloadError}));
}

void WidgetPopupShareMenu::showTexts() {
    const Wording& wording = *std::ranges::find(WORDINGS, menu.state, &Wording::state);
    const bool isImporting = menu.state == DownloadSuccess;
    textTitle.setText(localize(wording.title));
    textDescription.setText(localize(wording.description));
    textDescription.setActive(*wording.description != '\0');
    buttonOK.SetText(localize(isImporting && menu.existingSaveGame ? "Replace and load game" : wording.action));
    toggleConfirmation.SetText(isImporting ? localize("Enable achievements on this save.")
                                           : BWKExtensions::format(localize("I agree to the {0}"),
                                                                   TextLink::markUp(localize("Game Data Policy"))));
}

void WidgetPopupShareMenu::update() {
    // A code pasted with its prefix loses it here, so the field ends up with the same short form
    // that textCode shows after an upload. The text is only set when there is a prefix to remove.
    if (inputFieldCode.IsEnabled() && inputFieldCode.Text().starts_with(ShareGameController::CODE_PREFIX))
        inputFieldCode.inputField.setText(withoutPrefix(inputFieldCode.Text()));
}

bool WidgetPopupShareMenu::IsButtonOKInteractable() const {
    std::string code = inputFieldCode.Text();
    switch (menu.state) {
        case ConfirmUpload: return toggleConfirmation.IsSelected();
        case ConfirmDownload: return toggleConfirmation.IsSelected() && ShareGameController::ValidateCode(code);
        // OK is blocked while a transfer runs and free in the finished states. In DownloadSuccess
        // the toggle does not matter here, because it only decides about achievements.
        default: return !isIn({IsUploading, IsDownloading});
    }
}

void WidgetPopupShareMenu::OnButtonOK() {
    if (!IsButtonOKInteractable())
        return buttonOK.Shake();
    // A copy, because the controller redraws this popup as it works.
    const ShareMenu confirmed = menu;
    switch (confirmed.state) {
        // ConfirmUpload must come with a saved game: value() throws without one, although
        // showSaves would merely show none.
        case ConfirmUpload: return controller.Upload(confirmed.saveGame.value());
        case ConfirmDownload: return controller.Download(inputFieldCode.Text());
        case DownloadSuccess:
            controller.Import(confirmed.settingsSlot, confirmed.bundle, toggleConfirmation.IsSelected());
            return Close();
        default: return Close();
    }
}

} // namespace bwk
