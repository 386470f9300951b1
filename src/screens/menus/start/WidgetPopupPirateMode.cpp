/*
 * Switches pirate mode directly in the running company's flags, then closes and raises onSwitched.
 * The button's text is refreshed on enabling and on a change of language.
 */
#include "screens/menus/start/WidgetPopupPirateMode.h"

#include "foundation/BWKExtensions.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"

namespace bwk {

WidgetPopupPirateMode::WidgetPopupPirateMode() {
    buttonOnOff.SetCallback([this] { OnButtonTogglePirateMode(); });
    listen(services.gameController.OnInitializeLocalization, [this] { OnInitializeLocalization(); });
}

std::string WidgetPopupPirateMode::captionOf(bool pirateMode) {
    return BWKExtensions::localize(pirateMode ? "On" : "Off (recommended)");
}

bool WidgetPopupPirateMode::isPirateModeOn() const {
    // Without a company the mode counts as off, so the caption can be set before one exists.
    return services.gameManager.company && services.company().flags.pirateMode;
}

void WidgetPopupPirateMode::OnInitializeLocalization() {
    // The button names the state that it switches to.
    buttonOnOff.SetText(captionOf(!isPirateModeOn()));
}

void WidgetPopupPirateMode::OnButtonTogglePirateMode() {
    // Unlike the query, this needs a company. With the flag off, the button reads "On" and a press
    // stores true.
    services.company().flags.pirateMode = !isPirateModeOn();
    Close();
    onSwitched();
}

} // namespace bwk
