#pragma once

#include "engine/scene/Component.h"

#include <algorithm>

namespace bwk {

/// Five stars that are filled as far as a score says, on a `StarsRatingSimple`.
class WidgetStarsRatingSimple : public Component {
public:
    static constexpr double FULL_SCORE = 10;

    void SetRating(double score) { object().set("fill", std::clamp(score, 0.0, FULL_SCORE) / FULL_SCORE); }
};

} // namespace bwk
