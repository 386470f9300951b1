#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// One star of a review, on a `RatingStar`. It is worth two points.
class WidgetRatingStar : public Component {
public:
    enum class State { Empty, Half, Full };

    void SetState(State state) { object().set("halves", static_cast<int>(state)); }
};

} // namespace bwk
