#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

/// Stands at either end of the game history, and leads to the page before or after.
class WidgetGameHistorySwitchPage : public CachedComponentsBehaviour {
public:
    BWKButtonContainer& ButtonSwitch() const { return buttonSwitch; }

private:
    BWKButtonContainer& buttonSwitch = attach<BWKButtonContainer>("buttonSwitch");
};

} // namespace bwk
