import QtQuick
import Brindlewick

// An own console on the market, with the repairs that it needs and how its owners feel about that.
SalesCard {
    closedHeight: 232
    extraHeight: 116

    Item {
        id: upkeep

        // Seconds of game time.
        property real lerpWorldLoadTime: 0.3
        property real lerpMaintenanceTime: 0.4
        // The heights of the guide lines, as shares of the chart's.
        property real busyLine: 2 / 3
        property real overloadLine: 1

        objectName: "maintenance"
        anchors.fill: parent

        Line { objectName: "textBacklog"; y: Theme.gap; width: parent.width; height: 22; size: Theme.smallSize }
        WeeklyChart {
            id: chart

            objectName: "backlogChart"
            y: 34
            width: parent.width
            height: satisfaction.y - y - Theme.gap
            firstColor: Theme.danger
            secondColor: Theme.sales

            Box { y: Math.round(chart.height * (1 - upkeep.busyLine)); width: chart.width; height: 1; color: Theme.selected }
            Box { y: Math.round(chart.height * (1 - upkeep.overloadLine)); width: chart.width; height: 1; color: Theme.danger }
        }
        ProgressBar { id: satisfaction; objectName: "satisfaction"; y: parent.height - height; width: parent.width; text: qsTr("Satisfaction") }
    }
}
