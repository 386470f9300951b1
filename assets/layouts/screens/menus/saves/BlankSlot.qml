import QtQuick
import Brindlewick
import "../../../ui"

// A place in the list of saved games where there is none.
Box {
    id: slot

    property alias icon: picture.name
    property alias text: label.text
    readonly property RowGrid list: parent as RowGrid

    width: list ? list.cellWidth : 0
    height: list ? list.cellHeight : 0
    radius: Theme.radius
    color: Theme.neutral

    Icon { id: picture; anchors.horizontalCenter: parent.horizontalCenter; y: 30; size: 44; tint: Theme.lockedInk }
    Line { id: label; x: Theme.spacing; y: 86; width: slot.width - 2 * x; centered: true; color: Theme.quietInk }
}
