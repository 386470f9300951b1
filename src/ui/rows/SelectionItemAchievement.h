/*
 * A list row that wraps a single achievement widget and does no drawing of its own.
 */
#pragma once

#include "ui/lists/AbstractSelectionItem.h"
#include "ui/widgets/results/WidgetAchievement.h"

namespace bwk {

struct AchievementType;

/// An achievement, in grey until it is earned.
class SelectionItemAchievement : public AbstractSelectionItem<const AchievementType*> {
public:
    static constexpr char LAYOUT[] = "ui/rows/SelectionItemAchievement";

private:
    // The pointer must not be null, because the widget is given the object behind it.
    void OnSetContent(const AchievementType* const& achievement, const std::any& params) override;

    WidgetAchievement& widgetAchievement = attach<WidgetAchievement>("widgetAchievement");
};

} // namespace bwk
