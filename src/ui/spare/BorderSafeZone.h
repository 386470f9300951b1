#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// Moves an element at the left or right edge clear of a display's rounded corners. A desktop window has none.
class BorderSafeZone : public Component {
public:
    enum class Edge { Left, Right };

    explicit BorderSafeZone(Edge edge, bool hasRoundedCorners = false) {
        const float clearance = tuning<float>("cornerClearance", 55);
        if (hasRoundedCorners)
            object().setOffset({edge == Edge::Left ? clearance : -clearance, 0});
    }
};

} // namespace bwk
