import QtQuick
import Brindlewick
import "../../assets/layouts/ui"

ScreenCard {
    headerLocaKey: "Pick Topic"

    ScrollList { anchors.fill: parent; lanes: 5; rowLength: 170 }

    footer: ConfirmButton { text: qsTr("Select") }
}
