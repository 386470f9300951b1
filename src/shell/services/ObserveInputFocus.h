#pragma once

#include "engine/canvas/widgets/TextField.h"
#include "engine/core/Engine.h"

namespace bwk {

/// Times how long the player has been in a text field. It goes on the field's own object.
class ObserveInputFocus : public Component {
public:
    ObserveInputFocus() {
        listen(field.onEditingBegan, [this] { lastFocus = Engine::current().realTime(); });
    }

    /// Raised in every frame while the field is being edited, with the real seconds since that began.
    Event<double> onFocusTimer;

    void update() override {
        if (field.isEditing())
            onFocusTimer(Engine::current().realTime() - lastFocus);
    }

private:
    TextField& field = attachHere<TextField>();
    double lastFocus = 0;
};

} // namespace bwk
