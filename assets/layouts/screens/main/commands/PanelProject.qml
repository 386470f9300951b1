import QtQuick
import Brindlewick
import "../../../ui"

// The projects that a lab could take on next.
ScreenCard {
    headerLocaKey: "Lab Projects"
    topRoom: Theme.compactBarRoom
    footer: [ ConfirmButton { text: qsTr("Start Project") } ]

    ScrollList { anchors.fill: parent; anchors.rightMargin: -gutter; emptyText: qsTr("There is nothing for this lab to work on yet.") }
}
