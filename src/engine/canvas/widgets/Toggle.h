#pragma once

#include "engine/canvas/widgets/Button.h"

namespace bwk {

/// A `Toggle` or `CheckBox` of a layout: a button that each tap turns on or off.
class Toggle : public Button {
public:
    Toggle();

    bool isOn() const { return isSelected(); }
    /// Raises `onChanged` when that changes it; `setSelected` does not.
    void setOn(bool on);
    Event<bool> onChanged;
};

} // namespace bwk
