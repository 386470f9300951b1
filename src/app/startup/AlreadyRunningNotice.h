#pragma once

#include "engine/canvas/Input.h"
#include "engine/core/Engine.h"
#include "engine/scene/Component.h"

namespace bwk {

/// What a second copy of the game shows in place of the game. Any click or key closes it.
class AlreadyRunningNotice : public Component {
public:
    void update() override {
        if (Input::current().touchEnded() || Input::current().keyPressed())
            Engine::current().quit();
    }
};

} // namespace bwk
