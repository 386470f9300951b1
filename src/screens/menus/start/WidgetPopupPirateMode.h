#pragma once

#include "screens/menus/AbstractPopup.h"

namespace bwk {

/// Explains pirate mode, and switches it for the company that is being founded.
class WidgetPopupPirateMode : public AbstractPopup {
public:
    WidgetPopupPirateMode();

    static std::string captionOf(bool pirateMode);
    bool isPirateModeOn() const;

    /// Raised after it has closed.
    Event<> onSwitched;

    void onEnable() override { OnInitializeLocalization(); }

private:
    void OnInitializeLocalization();
    void OnButtonTogglePirateMode();

    BWKButtonContainer& buttonOnOff = attach<BWKButtonContainer>("buttonOnOff");
};

} // namespace bwk
