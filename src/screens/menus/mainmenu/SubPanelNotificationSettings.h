#pragma once

#include "config/NotificationCategory.h"
#include "ui/controls/BWKToggleContainer.h"
#include "ui/pages/AbstractSubPanel.h"

namespace bwk {

/// The switch of one kind of message.
class ToggleNotificationSetting : public Component {
public:
    Label& textName = attach<Label>("textName");
    BWKToggleContainer& toggle = attachHere<BWKToggleContainer>();
};

/// Lets the player say which kinds of message open by themselves.
class SubPanelNotificationSettings : public AbstractSubPanel {
private:
    void OnInit() override;
    void OnEnter() override { showSettings(); }
    void OnInitializeLocalization() override;

    void OnToggle(NotificationCategory category);
    void showSettings();

    std::vector<ToggleNotificationSetting*> toggleItems;
};

} // namespace bwk
