import QtQuick
import Brindlewick

// Scrolls what is put inside it: usually one Column, Row, Grid or Flow as wide (or as high) as its `parent`. A strip
// at the right (or the bottom) is kept free for the bar, which shows only while there is more to see.
ScrollArea {
    id: view

    default property alias content: sheet.data
    property real gutter: Theme.spacing
    readonly property real viewLength: horizontal ? width : height
    readonly property real contentLength: horizontal ? sheet.childrenRect.right : sheet.childrenRect.bottom
    readonly property real barLength: Math.max(Theme.touchSize, viewLength * viewLength / Math.max(1, viewLength + range))
    readonly property real barTravel: Math.max(1, viewLength - barLength)

    implicitWidth: 320
    implicitHeight: 320
    range: contentLength - viewLength
    clip: true

    Item {
        id: sheet
        x: view.horizontal ? -view.offset : 0
        y: view.horizontal ? 0 : -view.offset
        width: view.width - (view.horizontal ? 0 : view.gutter)
        height: view.height - (view.horizontal ? view.gutter : 0)
    }
    TouchArea {
        id: bar

        readonly property real place: view.range > 0 ? view.barTravel * view.offset / view.range : 0

        objectName: "scrollbar"
        x: view.horizontal ? place : view.width - width
        y: view.horizontal ? view.height - height : place
        width: view.horizontal ? view.barLength : Theme.spacing
        height: view.horizontal ? Theme.spacing : view.barLength
        visible: view.range >= 1
        draggable: true
        onDragged: movement => view.offset += (view.horizontal ? movement.x : movement.y) * view.range / view.barTravel

        Box {
            anchors.fill: parent
            anchors.leftMargin: view.horizontal ? 0 : Theme.gap
            anchors.topMargin: view.horizontal ? Theme.gap : 0
            radius: Theme.gap
            color: bar.hovered || bar.pressed ? Theme.quietInk : Theme.lockedInk
        }
    }
}
