#include "engine/canvas/widgets/Button.h"

namespace bwk {

Button::Button() {
    if (!object().has("inactive"))
        throw SceneError(object().path() + " is not a button");
    listen(onTapped, [this] {
        // A copy, because an action may replace itself.
        if (const std::function<void()> current = action)
            current();
    });
}

} // namespace bwk
