import QtQuick
import Brindlewick

// A scrolling list or grid. Its rows go into the container named by `rowsName`.
ScrollView {
    id: list

    property alias rowsName: grid.objectName
    // How many rows share the width or, in a `horizontal` list, the height. With 0 they keep their own size.
    property int lanes: 1
    // The height of a row or, in a `horizontal` list, its width. With 0 each row says.
    property real rowLength: 0
    property alias spacing: grid.spacing
    // Shown in the middle while there are no rows.
    property alias emptyText: hint.text
    // The colour that the list stands on.
    property color ground: Theme.card
    readonly property real laneSize: lanes > 0 ? Math.floor(((horizontal ? grid.height : grid.width) + spacing) / lanes - spacing) : 0

    objectName: "list"

    RowGrid {
        id: grid

        objectName: "rows"
        flow: list.horizontal ? Flow.TopToBottom : Flow.LeftToRight
        width: list.horizontal ? undefined : parent.width
        height: list.horizontal ? parent.height : undefined
        cellWidth: list.horizontal ? list.rowLength : list.laneSize
        cellHeight: list.horizontal ? list.laneSize : list.rowLength
    }
    ScrollEdge { view: list; ground: list.ground }
    ScrollEdge { view: list; ground: list.ground; atEnd: true }
    Caption {
        id: hint

        parent: list
        anchors.fill: parent
        visible: text !== "" && grid.children.length === 0
        size: Theme.textSize
        centered: true
    }
}
