#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

/// A small card over a menu screen, on a `Popup`. Its close button, or a tap beside it, hides it.
class AbstractPopup : public UIComponent {
public:
    AbstractPopup() {
        for (const char* wayOut : {"buttonClosePopup", "buttonCloseBackground"})
            attach<BWKButtonContainer>(wayOut).SetCallback([this] { Close(); });
    }

    void Open() { SetEnabled(true); }
    void Close() { SetEnabled(false); }
};

} // namespace bwk
