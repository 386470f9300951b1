import QtQuick
import Brindlewick
import "../../../ui"

ScreenCard {
    headerLocaKey: "Marketing"
    cardHeight: 610
    topRoom: Theme.compactBarRoom
    footer: ConfirmButton { text: qsTr("Choose") }

    Line { id: question; objectName: "textSubtitle"; width: parent.width; height: 32; size: Theme.headingSize; centered: true }
    RowGrid {
        objectName: "rows"
        anchors.fill: parent
        anchors.topMargin: question.height + Theme.spacing
        cellWidth: Math.floor((width - spacing) / 2)
        cellHeight: Math.floor((height - spacing) / 2)
    }
}
