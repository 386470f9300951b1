#pragma once

#include "ui/widgets/ratings/WidgetRatingStar.h"

#include <algorithm>

namespace bwk {

/// A row of `RatingStar`s that shows a score at once.
class WidgetStarsRating : public Component {
public:
    void ResetStars() { SetRating(0); }
    /// An odd score ends in half a star.
    void SetRating(int score) {
        for (WidgetRatingStar* star : widgetsStars) {
            star->SetState(static_cast<WidgetRatingStar::State>(std::clamp(score, 0, WidgetRatingStar::POINTS)));
            score -= WidgetRatingStar::POINTS;
        }
    }

private:
    std::vector<WidgetRatingStar*> widgetsStars = attachAll<WidgetRatingStar>("star");
};

} // namespace bwk
