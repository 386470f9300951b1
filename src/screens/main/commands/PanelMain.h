#pragma once

#include "engine/scene/Property.h"
#include "office/OfficeRoles.h"
#include "screens/main/commands/Commands.h"
#include "screens/main/commands/ContextMenu.h"
#include "shell/PanelRoles.h"
#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

/// The screen on which the company runs. A tap on the office opens the commands for whatever was tapped, and stops
/// game time while they are shown.
class PanelMain : public AbstractBWKPanel, public IMainScreen, public ISavingIndicator {
public:
    bool isMenuOpen() const override { return menu.isOpen(); }
    void CloseContextMenuIfOpen();

    /// Shows the button exactly while the current game can be released.
    void UpdateReleaseReadyButton(bool forceStateUpdate) override;
    bool IsButtonFinishEnabled() const { return buttonFinishGame.isActiveSelf(); }

    void ShowSaving() override;

private:
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;
    void OnUpdate() override;
    void OnLateUpdate() override;

    int viewedZone() const;
    bool isOfficeTapped() const;
    void OnClick(Vec2 point);
    void showContextMenu(std::vector<MenuCommand> offered, const std::string& heading, Vec2 point);
    void returnToOffice();
    void OnBackKey();

    void SetIsButtonFinishEnabled(bool enabled);
    void OnButtonFinishGame();
    void updateTapHint();
    void updateDebugTexts();

    ContextMenu& menu = attach<ContextMenu>("contextMenu");
    BWKButtonContainer& buttonFinishGame = attach<BWKButtonContainer>("buttonFinishGame");
    SceneObject& tapHint = child("tapHint");
    SceneObject& goContainerSaving = child("saving");
    SceneObject& goDebugWatermark = child("debugWatermark");
    Label& textResourceErrors = attach<Label>("resourceErrors");
    Property<bool> isFirstTapHint{tapHint, "firstTime"};
    float timeSavingOnScreen = tuning<float>("timeSavingOnScreen");

    Commands commands{services};
    RoutineHandle hidingSaving;
    /// A dialog, a prompt or the save view was in front in the last frame. What closes it is not meant for this screen.
    bool wasCovered = false;
    bool wasTouching = false;
};

} // namespace bwk
