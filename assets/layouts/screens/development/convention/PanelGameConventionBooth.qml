import QtQuick
import Brindlewick
import "../../../ui"

ScreenCard {
    headerLocaKey: "Game Convention"
    cardWidth: 1120
    cardHeight: 620
    topRoom: Theme.compactBarRoom
    footer: ConfirmButton { text: qsTr("Choose") }

    Line {
        id: question
        width: parent.width
        height: 32
        centered: true
        text: qsTr("The big game convention will take place in four weeks time. Do you want to participate?")
    }
    RowGrid {
        objectName: "rows"
        anchors.fill: parent
        anchors.topMargin: question.height + Theme.spacing
        cellWidth: Math.floor((width - 2 * spacing) / 3)
        cellHeight: height
    }
}
