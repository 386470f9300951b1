#pragma once

#include "framework/panels/AbstractUIPanel.h"
#include "shell/PresentationServices.h"
#include "ui/controls/BWKButtonContainer.h"
#include "ui/widgets/WidgetButtonClose.h"
#include "ui/widgets/WidgetPanelHeader.h"

namespace bwk {

/// The base of every screen. It wires up the parts named "panelHeader", "buttonClose" and "buttonMainMenu", those that
/// the layout has, and counts the taps that hit no button. An override of a hook calls this class's first.
class AbstractBWKPanel : public AbstractUIPanel {
public:
    void SetVisible(bool visible) override;
    /// Seconds of real time since it was last hidden by `SetVisible`.
    double TimeSinceVisibleFalse() const;
    bool HasButtonClose() const { return widgetButtonClose != nullptr; }

protected:
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnUpdate() override;
    void OnLeave() override;

    virtual void OnButtonMainMenu();
    virtual void OnButtonClose() {}
    /// The back key, whenever `IsBackRequested`.
    virtual void OnBackRequested() { OnButtonClose(); }
    /// A tap outside any button, counted from 1 since the screen was entered.
    virtual void OnUserClick(int /*clickCount*/) {}
    /// During `OnInitOnce`, and whenever the language changes.
    virtual void OnInitializeLocalization();

    /// Whether the back key went down in this frame, with no message or overlay in front of the screen and after the
    /// player has had the time to see it.
    bool IsBackRequested() const;
    /// Shows or hides the event log and the project display behind the screen.
    void EnableBackgroundPanels(bool enabled);

    PresentationServices& services = service<PresentationServices>();
    /// The English title; empty for a screen that sets its own.
    std::string headerLocaKey = tuning<std::string>("headerLocaKey", "");
    WidgetPanelHeader* panelHeader = attachOptional<WidgetPanelHeader>("panelHeader");
    WidgetButtonClose* widgetButtonClose = attachOptional<WidgetButtonClose>("buttonClose");
    BWKButtonContainer* widgetButtonMainMenu = attachOptional<BWKButtonContainer>("buttonMainMenu");

private:
    bool isTapOutsideButtons() const;

    int clickCount = 0;
    bool isTouchingSinceEnter = false;
    std::optional<double> timeRealLastVisibleFalse;
};

} // namespace bwk
