import QtQuick
import QtQuick.Layouts
import Brindlewick
import "../../../ui"

// A caption over a few buttons, of which those that are shown share the room: stacked, or else side by side.
Item {
    id: group

    property alias title: label.text
    property bool stacked: true
    default property alias buttons: grid.data
    readonly property int count: Math.max(1, grid.visibleChildren.length)

    Layout.fillWidth: true
    Layout.fillHeight: true
    implicitWidth: 100
    implicitHeight: grid.y + Theme.touchSize

    Caption { id: label; x: 4; strong: true }
    RowGrid {
        id: grid

        readonly property real room: (group.stacked ? group.height - y : group.width) + spacing
        readonly property real share: Math.floor(room / group.count - spacing)

        y: 24
        width: group.width
        cellWidth: group.stacked ? group.width : Math.min(220, share)
        cellHeight: group.stacked ? share : Theme.touchSize
        spacing: Theme.gap
    }
}
