#pragma once

#include "ui/UIComponent.h"

#include <deque>

namespace bwk {

class WidgetSaleBar;

/// A chart with a column for each of the last weeks. Its bars move in game time, and so stand still during a pause.
class WeeklyChart : public UIComponent {
public:
    /// More do not fit, and a product keeps no more in its logs.
    static constexpr std::size_t MAX_WEEKS = 29;

    /// Both start flat. The second is drawn over the first.
    struct Week {
        SceneObject& column;
        WidgetSaleBar& first;
        WidgetSaleBar& second;
    };

    /// In a full chart, the oldest week makes room.
    Week addWeek();
    void clear();
    /// Oldest first.
    const std::deque<Week>& weeks() const { return columns; }

    void grow(WidgetSaleBar& bar, double share, float gameSeconds) const;

private:
    SceneObject& container = child("columns");
    Template columnTemplate = childTemplate("column");
    std::deque<Week> columns;
};

} // namespace bwk
