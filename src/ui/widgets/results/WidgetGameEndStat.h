#pragma once

#include "engine/canvas/widgets/Label.h"
#include "foundation/scene/CachedComponentsBehaviour.h"
#include "simulation/CareerStatistics.h"

namespace bwk {

/// One line of a career's statistics. It takes its place in the list before it has anything to show.
class WidgetGameEndStat : public CachedComponentsBehaviour {
public:
    WidgetGameEndStat() { SetIsContentVisible(false); }

    void SetIsContentVisible(bool visible) { goContent.setActive(visible); }
    void SetStat(const CareerStatistics::AnimationItem& stat);

private:
    Label& textName = attach<Label>("textName");
    Label& textFigure = attach<Label>("textFigure");
    Label& textBonus = attach<Label>("textBonus");
    /// The plate of a record has one.
    Label* textHolder = attachOptional<Label>("textHolder");
    SceneObject& goContent = child("content");
};

} // namespace bwk
