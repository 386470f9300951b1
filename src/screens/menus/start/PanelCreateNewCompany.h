/*
 * Brings together what the player decides before a company is founded: names from two input
 * fields, a founder's look drawn by the preview, and a game length and pirate mode picked in two
 * popups. The look and the game length are kept as members here. Pirate mode has no member,
 * because its popup writes it straight into the running company's flags. Both popups close
 * themselves first and then raise their event.
 */
#pragma once

#include "screens/menus/start/FounderLook.h"
#include "screens/menus/start/WidgetFounderPreview.h"
#include "screens/menus/start/WidgetPopupGameLength.h"
#include "screens/menus/start/WidgetPopupPirateMode.h"
#include "ui/controls/BWKInputFieldRich.h"
#include "ui/controls/BWKToggleContainer.h"
#include "ui/facade/EnterParams.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

/// Where the player names the company and its founder, picks the founder's looks and the length of the game, and has
/// the company stored in a slot of its own.
class PanelCreateNewCompany : public AbstractBWKPanel {
public:
    void setSex(Sex sex);

private:
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnUpdate() override;
    void OnBackRequested() override;
    void OnLeave() override;
    void OnInitializeLocalization() override;

    void waitForWelcomeStory();

    // Choosing.
    void bindLookButtons();
    void bindOptions();
    void showLook();
    void suggestNames();
    void SetIsAdvancedOptionsVisible(bool visible);
    void showOptions();
    float GameLengthModifier() const;

    // Founding.
    void OnButtonContinue();
    void writeChoices();
    void offerEarlierHints();
    void Continue();
    void enterOffice();
    void ShowCompanyCreatedTutorials();
    void grantNameAchievements();

    BWKInputFieldRich& inputCompanyName =
        attach<BWKInputFieldRich>("inputCompanyName", GameConfig::TextInputLimit::CompanyName);
    BWKInputFieldRich& inputPlayerName =
        attach<BWKInputFieldRich>("inputPlayerName", GameConfig::TextInputLimit::PlayerName);
    // Draws a look when show() is called and keeps no copy of it, so a changed look stays unseen
    // until it is shown again.
    WidgetFounderPreview& preview = attach<WidgetFounderPreview>("preview");
    BWKToggleContainer& toggleMale = attach<BWKToggleContainer>("toggleMale");
    BWKToggleContainer& toggleFemale = attach<BWKToggleContainer>("toggleFemale");
    BWKToggleContainer& toggleSettings = attach<BWKToggleContainer>("toggleSettings");
    SceneObject& advancedOptions = child("advancedOptions");
    BWKButtonContainer& buttonGameLength = attach<BWKButtonContainer>("buttonGameLength");
    BWKButtonContainer& buttonPirateMode = attach<BWKButtonContainer>("buttonPirateMode");
    BWKButtonContainer& buttonContinue = attach<BWKButtonContainer>("buttonContinue");
    // It does not remember a choice: the length arrives through onChosen, and the selected button
    // changes through markChosen().
    WidgetPopupGameLength& popupGameLength = attach<WidgetPopupGameLength>("popupGameLength");
    // Switching needs a running company, since the popup changes that company's flag.
    WidgetPopupPirateMode& popupPirateMode = attach<WidgetPopupPirateMode>("popupPirateMode");

    UIModalEnterParams enterParams;
    FounderLook look;
    // The braces give it the value zero instead of leaving it undefined. The popup looks up
    // captions by length, so it must hold one of the three offered lengths before it goes there.
    GameLengthType gameLength{};
    std::string defaultCompanyName;
};

} // namespace bwk
