#pragma once

#include "catalogue/CatalogueFwd.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/ProgressBar.h"
#include "screens/main/cards/WeeklyChart.h"

namespace bwk {

/// The lower half of a console's sales card: each week's backlog and repairs, and how satisfied the owners are.
class WidgetConsoleMaintenance : public Component {
public:
    // The backlogs at which the owners stop growing happier, and begin to grumble.
    static constexpr double BUSY_BACKLOG = 66;
    static constexpr double OVERLOAD_BACKLOG = 99;

    WidgetConsoleMaintenance() { Clear(); }

    /// Null while it shows none.
    PlatformPtr console;

    void showFirstWeek();
    void showPastWeeks();
    /// Also opens the week in the console's log of repairs, and cuts both its logs to what the chart shows.
    void showNextWeek();
    std::size_t weeksShown() const { return chart.weeks().size(); }

    void showRepairsOfThisWeek();
    void showBacklog();
    void showSatisfaction();
    void Clear();

private:
    /// Repairs are logged only while the console has a card, and its backlog always.
    void openWeeksOfRepairs();
    /// The backlog that reaches the top of the chart.
    double chartScale() const;
    void updateLines();

    WeeklyChart& chart = attach<WeeklyChart>("backlogChart");
    Label& pointsText = attach<Label>("textBacklog");
    ProgressBar& satisfaction = attach<ProgressBar>("satisfaction");
    float lerpWorldLoadTime = tuning<float>("lerpWorldLoadTime");
    float lerpMaintenanceTime = tuning<float>("lerpMaintenanceTime");
};

} // namespace bwk
