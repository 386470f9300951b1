#pragma once

#include "engine/canvas/widgets/Touchable.h"

namespace bwk {

/// A `TouchArea` that acts as soon as it is pressed, and not when it is let go.
class ButtonPointerDown : public Touchable {
public:
    ButtonPointerDown() { object().set("tappable", true); }

    Event<>& onClick = onPressed;
};

} // namespace bwk
