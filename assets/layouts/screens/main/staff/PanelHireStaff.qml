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
    footerLeft: Caption { Layout.preferredWidth: 280; text: qsTr("Closing this ends the search.") }

    ScrollList { anchors.fill: parent; anchors.rightMargin: -gutter }
}
