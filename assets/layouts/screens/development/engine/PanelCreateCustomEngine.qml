import QtQuick
import Brindlewick
import "../../../ui"

ScreenCard {
    headerLocaKey: "Create a New Engine"
    cardWidth: 1180
    topRoom: Theme.compactBarRoom
    footerLeft: TextField { objectName: "inputName"; implicitWidth: 360 }
    footer: ConfirmButton { text: qsTr("Create Engine") }
    footerRight: TotalCost { }

    CategoryGrids { anchors.fill: parent; tabCount: 9 }
}
