#pragma once

#include "foundation/online/ReplayKitBridge.h"
#include "ui/pages/ControllerForSubMenus.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

class SubPanelMenuHelp;
class WidgetPopupNewsletter;

/// The main menu's first page, which only holds the buttons.
class SubPanelMenuContainer : public AbstractSubPanel {};

/// The main menu and its pages. Game time stands still while it is open.
class PanelMainMenu : public AbstractBWKPanel {
public:
    PanelMainMenu();

    ReplayKitBridge screenRecorder;

private:
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnUpdate() override;
    void OnLeave() override;
    void OnInitializeLocalization() override;

    // The pages.
    void bindPages();
    bool isOn(const AbstractSubPanel& page) const { return menuController.CurrentSubPanel() == &page; }
    void MenuControllerOnSubPanelChanged();
    void OnButtonBack();
    void OnBackRequested() override;

    // The buttons of the first page.
    void bindButtons();
    void refreshButtons();
    void OnContinueButton();
    void OnNewButton();
    void startNewGame();
    void OnSaveButton();
    void save();
    void OnDebugButton();

    // Returning to the game.
    void OnButtonClose() override;
    void CloseAndContinue();
    void closeMenu();

    // Broadcasting the screen, where the device can.
    void followBroadcasts();
    void OnButtonStream();
    void LocalizeStreamButton();

    ControllerForSubMenus menuController;
    AbstractSubPanel& pageMenu;
    AbstractSubPanel& pageSettings;
    AbstractSubPanel& pageHighscore;
    AbstractSubPanel& pageAchievements;
    SubPanelMenuHelp& pageHelp;
    AbstractSubPanel& pageSelectLanguage;
    AbstractSubPanel& pageNotificationSettings;
    AbstractSubPanel& pageCredits;
    WidgetPopupNewsletter& widgetPopupNewsletter;

    BWKButtonContainer& buttonContinue = attach<BWKButtonContainer>("buttonContinue");
    BWKButtonContainer& buttonSave = attach<BWKButtonContainer>("buttonSave");
    BWKButtonContainer& buttonLoad = attach<BWKButtonContainer>("buttonLoad");
    BWKButtonContainer& buttonStream = attach<BWKButtonContainer>("buttonStream");

    bool socialAuthStateLastFrame = false;
};

} // namespace bwk
