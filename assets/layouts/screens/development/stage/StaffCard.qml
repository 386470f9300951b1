import QtQuick
import Brindlewick
import "../../../ui"

// One member of staff, to be dragged to a focus area.
TouchArea {
    id: card

    property color colorWorkLoadNone: Theme.progress
    property color colorWorkLoadFull: Qt.lighter(Theme.danger, 1.25)
    readonly property RowGrid list: parent as RowGrid

    objectName: "staffCard"
    width: list ? list.cellWidth : 0
    height: list ? list.cellHeight : 0
    radius: Theme.smallRadius
    color: pressed ? Theme.selectedPale : Theme.innerCard
    borderColor: hovered ? Theme.selected : Theme.hairline
    borderWidth: Theme.line
    draggable: true

    Line { objectName: "textName"; x: Theme.gap; y: 4; width: card.width - 2 * x; height: 22; size: Theme.smallSize; strong: true }
    Picture {
        id: face

        objectName: "face"
        x: 4
        y: 24
        width: height
        height: card.height - y - 4

        SpecialityBadge { }
    }
    Column {
        x: face.x + face.width + 2
        anchors.verticalCenter: face.verticalCenter
        width: card.width - x - Theme.gap
        spacing: 4

        Row {
            spacing: 4

            IconText { objectName: "design"; spacing: 1; picture: "icon_design"; size: Theme.captionSize }
            IconText { objectName: "technology"; spacing: 1; picture: "icon_technology"; size: Theme.captionSize }
        }
        ProgressBar {
            objectName: "workLoad"
            width: parent.width
            height: 20

            Line { objectName: "textWorkLoad"; anchors.centerIn: parent; size: Theme.captionSize; strong: true }
        }
    }
}
