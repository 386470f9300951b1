pragma ComponentBehavior: Bound
import QtQuick
import Brindlewick
import "../../../ui"

// Two bars for each week. The columns grow slimmer as the weeks add up.
Item {
    id: chart

    property int weeks: 0
    property color firstColor: Theme.sales
    property color secondColor: Theme.danger
    // How much of the first bar the second covers.
    property real secondShare: 0.55
    readonly property real pitch: width / Math.max(9, weeks)
    readonly property real barWidth: pitch * 0.78

    Row { objectName: "columns"; height: chart.height - Theme.line }
    Box { y: chart.height - height; width: chart.width; height: Theme.line; color: Theme.hairline }
    Template {
        objectName: "column"

        Item {
            width: chart.pitch
            height: chart.height - Theme.line

            ChartBar { objectName: "first"; width: chart.barWidth; color: chart.firstColor }
            ChartBar { objectName: "second"; x: chart.barWidth - width; width: chart.barWidth * chart.secondShare; color: chart.secondColor }
        }
    }
}
