#pragma once

#include "engine/scene/Component.h"

namespace bwk {

class WidgetSaleBar;

/// How a streamer's reach has grown, on a `ReachHistoryBars` of a layout.
class WidgetReachHistoryBars : public Component {
public:
    /// An empty list changes nothing.
    void Set(const std::vector<double>& reaches);

private:
    Template templateBar = childTemplate("bar");
    SceneObject& transformContent = child("bars");
    std::vector<WidgetSaleBar*> bars;
};

} // namespace bwk
