#pragma once

#include "ui/UIComponent.h"

namespace bwk {

class AbstractSubPanelController;

/// One page of a screen, on a `Page` of its layout. Pages are hidden, not destroyed, when they are left.
class AbstractSubPanel : public UIComponent {
public:
    /// The name of its class, unless it says otherwise.
    virtual std::string Id() const;
    bool IsStartPanel() const { return isStartPanel; }

    // Going to other pages of the same screen.
    void ChangeToStart();
    void ChangeTo(AbstractSubPanel& page);

    /// Translates its texts again.
    void Redraw();

    /// What it was last entered for, such as which of two genre slots it fills.
    int EntryId = 0;
    AbstractSubPanelController* SubPanelController = nullptr;

protected:
    virtual void OnInit() {}
    /// After it has been shown.
    virtual void OnEnter() {}
    /// After it has been hidden.
    virtual void OnLeave() {}
    /// After `OnInit`, and whenever the language changes.
    virtual void OnInitializeLocalization() {}

    bool isStartPanel = tuning<bool>("isStartPanel", false);
    /// The screen's English title while this page is shown; empty to leave the title as it is.
    std::string headerLocaKey = tuning<std::string>("headerLocaKey", "");

private:
    friend class AbstractSubPanelController;

    void Initialize(AbstractSubPanelController& controller);
    void Enter(int entryId);
    void Leave();
    void showTitle() const;
};

} // namespace bwk
