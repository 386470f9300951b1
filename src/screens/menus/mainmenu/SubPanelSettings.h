#pragma once

#include "ui/controls/BWKToggleContainer.h"
#include "ui/pages/AbstractSubPanel.h"

namespace bwk {

class ReplayKitBridge;

/// The player's switches. Each change is stored at once.
class SubPanelSettings : public AbstractSubPanel {
public:
    explicit SubPanelSettings(ReplayKitBridge& screenRecorder) : screenRecorder(screenRecorder) {}

private:
    struct Switch {
        BWKToggleContainer& toggle;
        std::function<bool()> isOn;
    };

    void OnInit() override;
    void OnEnter() override;
    void OnLeave() override;
    void OnInitializeLocalization() override;

    void addSwitch(const char* name, std::function<bool()> isOn, std::function<void(bool)> store);
    void showSettings();
    std::size_t tutorialModeIndex() const;
    void OnButtonPrivacy();

    /// The game keeps quiet while the screen recorder has the player's attention.
    void followScreenRecorder();

    ReplayKitBridge& screenRecorder;
    std::vector<Switch> switches;
    std::vector<BWKToggleContainer*> tutorialToggles = attachAll<BWKToggleContainer>("tutorialToggle");
    BWKButtonContainer& buttonLanguage = attach<BWKButtonContainer>("buttonLanguage");
    BWKButtonContainer& buttonPrivacy = attach<BWKButtonContainer>("buttonPrivacy");
};

} // namespace bwk
