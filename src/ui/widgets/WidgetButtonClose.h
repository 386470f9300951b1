#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

/// The `CloseButton` of a screen. It answers even while the click lock is set.
class WidgetButtonClose : public CachedComponentsBehaviour {
public:
    Button& button = attachHere<Button>();
};

/// The `CloseButton` of a pop-up within a screen. Give it another name than "buttonClose", which is the screen's.
class WidgetButtonClosePopup : public CachedComponentsBehaviour {
public:
    BWKButtonContainer& button = attachHere<BWKButtonContainer>();
};

} // namespace bwk
