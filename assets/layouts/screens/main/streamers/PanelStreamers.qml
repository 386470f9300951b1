import QtQuick
import Brindlewick
import "../../../ui"

ScreenCard {
    headerLocaKey: "Streamers"
    cardWidth: 1240
    topRoom: Theme.compactBarRoom
    footer: ConfirmButton { }
    footerLeft: Line { objectName: "textStreamersSelected" }

    ScrollList { id: games; rowsName: "games"; width: parent.width; height: 96; horizontal: true; rowLength: 384 }
    Divider { y: games.height + 2; width: parent.width }
    ScrollList { anchors.fill: parent; anchors.rightMargin: -gutter; anchors.topMargin: games.height + Theme.spacing }
}
