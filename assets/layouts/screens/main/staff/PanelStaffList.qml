import QtQuick
import Brindlewick
import "../../../ui"

ScreenCard {
    property real itemFadeDelay: 0.1

    headerLocaKey: "Staff List"
    topRoom: Theme.compactBarRoom
    footer: ConfirmButton { text: qsTr("ui/btn_ok") }

    ScrollList { anchors.fill: parent; anchors.rightMargin: -gutter }
}
