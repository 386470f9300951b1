#pragma once

#include "engine/canvas/widgets/Button.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "ui/UIComponent.h"

namespace bwk {

/// Any button of a screen: one action, a click that is heard, and the game's ways of saying no and of asking for
/// attention. It goes on the button itself, or on an item with a part named "button".
class BWKButtonContainer : public UIComponent {
public:
    using Callback = std::function<void()>;

    BWKButtonContainer();

    // Its action. While the click lock is set, taps are dropped.
    void SetCallback(Callback call);
    void ClearCallback() { action = nullptr; }
    /// For confirming actions: sets the click lock, and runs the action at once.
    void LockInvokeUnlock(Callback confirmingAction);
    /// As if it had been tapped.
    void DebugInvokeCallbacksManual() { button.click(); }
    /// Runs after the action.
    Callback OnButtonClick;

    // Its caption, which is rich text, and its picture: the parts "text" and "icon".
    void SetText(const std::string& text);
    std::string Text() { return TextComponent().text(); }
    Label& TextComponent() { return attach<Label>("text"); }
    /// An empty name hides the picture.
    void SetIcon(const std::string& picture);
    std::string Icon() { return ImageIcon().source(); }
    Picture& ImageIcon() { return attach<Picture>("icon"); }
    void SetColorNormal(Color color) { button.setColor(color); }
    /// Its top left corner within its parent.
    void SetAnchoredPosition(float x, float y) { object().setPosition({x, y}); }

    // Disabling softly greys it out, but its action still runs: that tests `IsInteractable` and shakes.
    bool IsInteractable() const { return !inactive; }
    void SetIsInteractable(bool interactable);
    /// Disabling it this way makes it deaf.
    void SetInteractive(bool interactive) { button.setInteractable(interactive); }

    // Feedback.
    void Shake();
    void Pulsate();

    Button& button;

protected:
    virtual void OnSetText(const std::string& /*text*/) {}

private:
    void onTapped();

    Callback action;
    bool inactive = false;
};

} // namespace bwk
