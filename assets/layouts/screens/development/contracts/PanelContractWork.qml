import QtQuick
import Brindlewick
import "../../../ui"

ScreenCard {
    headerLocaKey: "Contract Work"
    cardWidth: 1120
    topRoom: Theme.compactBarRoom
    footer: ConfirmButton { text: qsTr("Accept Contract") }

    ScrollList { anchors.fill: parent; anchors.rightMargin: -gutter }
    Column {
        objectName: "noContracts"
        anchors.centerIn: parent
        width: 640
        spacing: Theme.spacing

        Picture { anchors.horizontalCenter: parent.horizontalCenter; width: 112; height: 112; source: "icon_contract"; opacity: 0.6 }
        Heading { width: parent.width; centered: true; text: qsTr("There are no offers at the moment.") }
        Caption { width: parent.width; size: Theme.textSize; centered: true; text: qsTr("New ones come in every few months.") }
    }
}
