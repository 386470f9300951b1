#pragma once

#include "simulation/records/TrendSettings.h"
#include "ui/controls/BWKButtonContainer.h"
#include "ui/widgets/AbstractBWKWidget.h"

namespace bwk {

/// Names what the market fancies at the moment, on a `TrendButton` of a layout. A tap says what that is good for.
class WidgetButtonPopularTrend : public UIComponent {
public:
    WidgetButtonPopularTrend();

    /// Hides itself while there is no trend, or one without a label.
    void SetTrend(const std::optional<TrendType>& trend);

private:
    std::string pictureOf(const TrendType& trend) const;
    void OnButtonDescription();

    BWKButtonContainer& buttonDescription = attachHere<BWKButtonContainer>();
    DefaultBWKWidget& widgetDescription = attach<DefaultBWKWidget>("description");
    SceneObject& audienceBadge = child("audience");
    float durationDescription = tuning<float>("durationDescription");
    std::string shownLabel;
};

} // namespace bwk
