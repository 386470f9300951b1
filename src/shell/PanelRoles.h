#pragma once

#include "framework/panels/AbstractUIPanel.h"

namespace bwk {

// What the controller and the screen states ask of particular panels. Each panel named here derives from its role.

/// `PanelNotifications` and `PanelPromptYesNo`, which are always there but only sometimes show their box.
class IMessageBox {
public:
    virtual ~IMessageBox() = default;
    virtual bool IsNotificationVisible() const = 0;
};

/// `PanelSideNotifications`.
class IMessageStack {
public:
    virtual ~IMessageStack() = default;
    /// Whether a card is on its way into the dialog.
    virtual bool IsNotificationPending() const = 0;
};

/// `PanelMain`.
class IContextMenu {
public:
    virtual ~IContextMenu() = default;
    virtual bool isMenuOpen() const = 0;
};

/// `PanelStats`.
class IStatsBar {
public:
    virtual ~IStatsBar() = default;
    virtual void SetIsOffsetForCloseButton(bool isOffset) = 0;
    virtual bool IsOffsetForCloseButton() const = 0;
};

/// `PanelGameEvents`.
class IDebugConsole {
public:
    virtual ~IDebugConsole() = default;
    virtual void LogDebug(const std::string& message) = 0;
    virtual void SetIsDebugConsoleEnabled(bool enabled) = 0;
};

/// Throws for a panel that does not derive from the role.
template <class Role>
Role& inRole(AbstractUIPanel& panel) {
    if (auto* role = dynamic_cast<Role*>(&panel))
        return *role;
    throw SceneError(panel.ClassName() + " does not derive from the role that is asked of it");
}

} // namespace bwk
