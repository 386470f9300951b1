#pragma once

#include "engine/canvas/widgets/Touchable.h"

namespace bwk {

/// A `Button`, `IconButton` or `Tile` of a layout, or any other `ButtonBase`. Its caption and picture are the parts
/// named "text" and "icon"; `onTapped` and `setInteractable` come from `Touchable`.
class Button : public Touchable {
public:
    Button();

    /// The one thing a tap does, besides raising `onTapped`. Replaces the one before; empty for none.
    void setAction(std::function<void()> newAction) { action = std::move(newAction); }
    /// Acts as if it had been tapped.
    void click() { onTapped(); }

    // Looks.
    /// Greyed out, though taps still arrive, so that the screen can say no.
    void setInactive(bool value) { object().set("inactive", value); }
    bool isSelected() const { return object().get<bool>("selected"); }
    void setSelected(bool value) { object().set("selected", value); }
    void setColor(Color color) { object().set("tone", color); }

private:
    std::function<void()> action;
};

} // namespace bwk
