import QtQuick
import QtQuick.Layouts
import Brindlewick
import "../../../ui"

ScreenCard {
    property real itemFadeDelay: 0.1

    headerLocaKey: "Applicants"
    cardWidth: 920
    topRoom: Theme.compactBarRoom
    footer: ConfirmButton { text: qsTr("Hire") }
    footerLeft: Label { Layout.preferredWidth: 230; size: 18; text: qsTr("The search is paid for. Closing this ends it.") }

    ScrollList { anchors.fill: parent; anchors.rightMargin: -gutter }
}
