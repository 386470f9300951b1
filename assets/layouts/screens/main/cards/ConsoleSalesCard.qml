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
        // The backlogs that are much and too much, as shares of the chart's height.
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
            secondShare: 1

            // A bar grows out of the first ground and into the others as the repairs get out of hand.
            Box { z: -1; width: chart.width; height: chart.height; color: Theme.confirmPale }
            Box { z: -1; width: chart.width; height: Math.round(chart.height * (1 - upkeep.busyLine)); color: Theme.selectedPale }
            Box { z: -1; width: chart.width; height: Math.round(chart.height * (1 - upkeep.overloadLine)); color: Theme.dangerPale }
        }
        ProgressBar { id: satisfaction; objectName: "satisfaction"; y: parent.height - height; width: parent.width; text: qsTr("Satisfaction") }
    }
}
