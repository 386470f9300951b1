import QtQuick
import Brindlewick
import "../../../office"
import "../../../ui"

ScreenCard {
    headerLocaKey: "Training"
    cardWidth: 1180
    topRoom: Theme.compactBarRoom
    footer: ConfirmButton { text: qsTr("Start Training") }

    WidgetCharacterStats { id: trainee; objectName: "trainee"; anchors.horizontalCenter: parent.horizontalCenter; width: 860 }
    CategoryGrids {
        anchors.fill: parent
        anchors.topMargin: trainee.height + Theme.gap
        tabCount: 5
        leastLanes: 2
        leastRowHeight: 96
    }
}
