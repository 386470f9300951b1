/*
 * Flips its state on each tap and tells listeners only of real changes.
 */
#include "engine/canvas/widgets/Toggle.h"

namespace bwk {

Toggle::Toggle() {
    listen(onTapped, [this] { setOn(!isOn()); });
}

void Toggle::setOn(bool on) {
    if (on == isOn())
        return;
    setSelected(on);
    onChanged(on);
}

} // namespace bwk
