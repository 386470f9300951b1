#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

/// A free slot, into which a shared game can be downloaded.
class WidgetEmptySaveSlot : public UIComponent {
public:
    BWKButtonContainer& buttonSettings = attach<BWKButtonContainer>("buttonSlotSettings");
};

} // namespace bwk
