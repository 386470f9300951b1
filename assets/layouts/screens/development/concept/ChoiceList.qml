import QtQuick
import "../../../ui"

// A grid that stands in the middle of its page, with larger rows, while its `count` choices fit side by side.
ScrollList {
    property int count
    property int mostLanes: 4
    property real bottomRoom: 0
    readonly property bool oneLine: count <= mostLanes
    readonly property real room: parent.height - bottomRoom

    x: Math.round((parent.width + gutter - width) / 2)
    y: Math.round((room - height) / 2)
    width: Math.min(parent.width, lanes * 340) + gutter
    height: oneLine ? rowLength : room
    lanes: Math.max(1, Math.min(count, mostLanes))
    rowLength: oneLine ? 320 : 208
}
