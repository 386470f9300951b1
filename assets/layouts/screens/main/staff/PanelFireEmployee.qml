import QtQuick
import Brindlewick
import "../../../office"
import "../../../ui"

ScreenCard {
    headerLocaKey: "Fire Employee"
    cardWidth: 860
    cardHeight: 396
    footer: [
        Button { objectName: "buttonNo"; minimumWidth: 200; text: qsTr("No") },
        Button { objectName: "buttonYes"; minimumWidth: 200; decisive: true; tone: Theme.danger; text: qsTr("Yes") }
    ]

    Label { objectName: "textDetail"; width: parent.width; height: 64; size: Theme.headingSize; centered: true }
    InnerCard {
        y: 72
        width: parent.width
        height: 128

        WidgetCharacterStats { objectName: "stats"; anchors.fill: parent; anchors.leftMargin: Theme.spacing; anchors.rightMargin: Theme.spacing }
    }
}
