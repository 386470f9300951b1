#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// One star of a review, on a `RatingStar`.
class WidgetRatingStar : public Component {
public:
    /// How much of a score a full star stands for.
    static constexpr int POINTS = 2;
    /// Each has the value of its points.
    enum class State { Empty, Half, Full };

    void SetState(State state) { object().set("halves", static_cast<int>(state)); }
};

} // namespace bwk
