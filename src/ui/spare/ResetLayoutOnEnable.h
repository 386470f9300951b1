#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// Lays its object out anew shortly after each time it is shown, once whatever fills it has done so.
class ResetLayoutOnEnable : public Component {
public:
    void onEnable() override {
        startRoutine(callAfter(waitFrames(2), [this] { object().relayout(); }));
    }
};

} // namespace bwk
