/*
 * Declares the popup that shows one stage of sharing at a time. The drawing methods and the check
 * behind OK all read the same stored menu, so what is shown and what OK does belong to the same
 * state. The controller learns what the player confirmed and supplies the next menu in turn.
 */
#pragma once

#include "persistence/sharing/IShareView.h"
#include "screens/menus/AbstractPopup.h"
#include "screens/menus/saves/WidgetSaveSlot.h"
#include "ui/controls/BWKInputFieldRich.h"
#include "ui/controls/BWKToggleContainer.h"
#include "ui/controls/TextLink.h"

namespace bwk {

class ShareGameController;

/// Takes the player through trading a saved game for a code, or a code for a game.
class WidgetPopupShareMenu : public AbstractPopup {
public:
    explicit WidgetPopupShareMenu(ShareGameController& controller);

    /// Redraws it, without opening it.
    void UpdateUI(const ShareMenu& shown);

    void update() override;

private:
    bool isIn(std::initializer_list<ShareMenuState> states) const;
    void showSaves();
    void showCodeAndProgress();
    void showTexts();
    // Depends on the toggle and the typed code as well as on the state, so UpdateUIButtonOK must
    // follow a change to any of them.
    bool IsButtonOKInteractable() const;
    void UpdateUIButtonOK() { buttonOK.SetIsInteractable(IsButtonOKInteractable()); }
    void OnButtonOK();

    // Not owned; it must outlive the popup.
    ShareGameController& controller;
    // A copy of the menu last given to UpdateUI.
    ShareMenu menu;

    Label& textTitle = attach<Label>("textTitle");
    Label& textDescription = attach<Label>("textDescription");
    Label& textError = attach<Label>("textError");
    Label& textCode = attach<Label>("textCode");
    WidgetSaveSlot& widgetSaveSlot = attach<WidgetSaveSlot>("widgetSaveSlot");
    WidgetSaveSlot& saveSlotExisting = attach<WidgetSaveSlot>("saveSlotExisting");
    WidgetSaveSlot& saveSlotNew = attach<WidgetSaveSlot>("saveSlotNew");
    BWKInputFieldRich& inputFieldCode = attach<BWKInputFieldRich>("inputFieldCode", GameConfig::TextInputLimit::None);
    // Has two meanings: consent before an upload or download, and achievements when a downloaded
    // game is imported.
    BWKToggleContainer& toggleConfirmation = attach<BWKToggleContainer>("toggleConfirmation");
    /// In the toggle's caption.
    TextLink& sharingPolicyClick = attach<TextLink>("toggleConfirmation");
    BWKButtonContainer& buttonOK = attach<BWKButtonContainer>("buttonOK");
};

} // namespace bwk
