/*
 * Keeps a row of weekly columns in step with the list of their bars, and lets bars grow by the
 * game's clock.
 */
#include "screens/main/cards/WeeklyChart.h"

#include "screens/main/cards/GameClock.h"
#include "ui/widgets/WidgetSaleBar.h"

namespace bwk {

WeeklyChart::Week WeeklyChart::addWeek() {
    if (columns.size() == MAX_WEEKS) {
        // Destroyed before the entry goes, since the entry holds the reference to the column.
        columns.front().column.destroy();
        columns.pop_front();
    }
    SceneObject& column = container.instantiate(columnTemplate);
    columns.push_back({column, column.find("first").add<WidgetSaleBar>(), column.find("second").add<WidgetSaleBar>()});
    object().set("weeks", static_cast<int>(columns.size()));
    return columns.back();
}

void WeeklyChart::clear() {
    columns.clear();
    container.destroyChildren();
}

void WeeklyChart::grow(WidgetSaleBar& bar, double share, float gameSeconds) const {
    bar.growTo(share, gameSeconds, gameClock(services.gameManager));
}

} // namespace bwk
