#pragma once

#include <vector>

namespace bwk {

class JsonFields;

/// How every scroll view glides, and when its bars fade.
struct ScrollViewConfig {
    bool inertia = true;
    float decelerationRate = 0.15f;
    std::vector<float> multiSwipeVelocityFactors{1.0f, 2.2f};
    int minVelocityBeforeReset = 30;
    float multiSwipeTouchThreshold = 0.5f;
    bool isScrollbarsAutoHiding = true;
    float scrollbarsAutoHidingVelocityThreshold = 20;
    float scrollbarsFadeDuration = 0.3f;
    bool performManualScrollbarsUpdate = true;

    void describe(JsonFields& fields);
};

} // namespace bwk
