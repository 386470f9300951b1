/*
 * Draws a console's logs of backlog and repairs as paired bars on a common scale, along with its
 * backlog text and satisfaction. The owner sets `console` first, then shows either the first week
 * or the past ones, and after that one more week at a time. The methods that draw read `console`
 * unchecked, so none of them may run after `Clear` until it is set again.
 */
#include "screens/main/cards/WidgetConsoleMaintenance.h"

#include "catalogue/platforms/PlatformType.h"
#include "foundation/BWKExtensions.h"
#include "ui/widgets/WidgetSaleBar.h"

namespace bwk {
namespace {

void dropOldest(std::vector<double>& log) {
    if (!log.empty())
        log.erase(log.begin());
}

} // namespace

void WidgetConsoleMaintenance::showFirstWeek() {
    // Gives `front()` below an entry to read. The log of backlogs must already have one.
    if (console->repairPointsLog.empty())
        console->repairPointsLog = {0};
    const WeeklyChart::Week bars = chart.addWeek();
    chart.grow(bars.first, console->maintenanceLog.front() / chartScale(), lerpWorldLoadTime);
    bars.second.setScaleY(console->repairPointsLog.front() / chartScale());
    updateLines();
}

void WidgetConsoleMaintenance::showPastWeeks() {
    // Evens out the logs first, because the loop reads both with the same index.
    openWeeksOfRepairs();
    const double scale = chartScale();
    for (std::size_t week = 0; week < console->maintenanceLog.size(); ++week) {
        const WeeklyChart::Week bars = chart.addWeek();
        bars.first.setScaleY(console->maintenanceLog[week] / scale);
        bars.second.setScaleY(console->repairPointsLog[week] / scale);
    }
    updateLines();
}

void WidgetConsoleMaintenance::showNextWeek() {
    std::vector<double>& backlogs = console->maintenanceLog;
    std::vector<double>& repairs = console->repairPointsLog;
    // With 30 backlogs and 29 repairs, both lose their oldest, leaving 29 and 28; the next step
    // then opens the new week with a zero. Cutting both keeps their indices in line with the
    // columns.
    if (backlogs.size() > WeeklyChart::MAX_WEEKS) {
        dropOldest(backlogs);
        dropOldest(repairs);
    }
    openWeeksOfRepairs();

    chart.addWeek();
    const double scale = chartScale();
    // The older weeks are set again too, since a new highest backlog changes the scale for the
    // whole chart.
    for (std::size_t week = 0; week < weeksShown(); ++week) {
        chart.grow(chart.weeks()[week].first, backlogs[week] / scale, lerpWorldLoadTime);
        chart.grow(chart.weeks()[week].second, repairs[week] / scale, lerpMaintenanceTime);
    }
    updateLines();
}

void WidgetConsoleMaintenance::openWeeksOfRepairs() {
    if (console->repairPointsLog.size() < console->maintenanceLog.size()) {
        console->repairPointsLog.resize(console->maintenanceLog.size());
        // The running count starts again with the new week, or last week's repairs would be
        // counted in it.
        console->repairPoints = 0;
    }
}

void WidgetConsoleMaintenance::showRepairsOfThisWeek() {
    if (weeksShown() > 0)
        chart.weeks().back().second.setScaleY(console->repairPoints / chartScale());
}

void WidgetConsoleMaintenance::showBacklog() {
    pointsText.setPlainText(
        BWKExtensions::format(BWKExtensions::localize("Backlog: {0}"), console->maintenancePoints.value_or(0)));
}

void WidgetConsoleMaintenance::showSatisfaction() {
    satisfaction.setFill(static_cast<float>(console->satisFaction));
}

void WidgetConsoleMaintenance::Clear() {
    console = nullptr;
    chart.clear();
    satisfaction.setFill(1);
    pointsText.setPlainText({});
}

double WidgetConsoleMaintenance::chartScale() const {
    double scale = OVERLOAD_BACKLOG;
    // A highest backlog of 132 puts the overload line at 99 / 132 = 0.75 and the busy line at 0.5.
    // Below 99 the scale stays at 99, so the overload line is never above the top.
    for (const double backlog : console->maintenanceLog)
        scale = std::max(scale, backlog);
    return scale;
}

void WidgetConsoleMaintenance::updateLines() {
    object().set("busyLine", BUSY_BACKLOG / chartScale());
    object().set("overloadLine", OVERLOAD_BACKLOG / chartScale());
}

} // namespace bwk
