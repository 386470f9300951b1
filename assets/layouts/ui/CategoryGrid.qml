import QtQuick
import Brindlewick

// One category of `CategoryGrids`: a name above columns of rows.
Item {
    id: grid

    // How many rows it will hold, once all have appeared.
    property int count
    // How many rows stand above each other in a whole column, and the size of that.
    property int lanes
    property real columnWidth
    property real columnHeight
    // How far the strip has moved. The name stays in sight for as long as the category does.
    property real scrolled
    // It leaves the room below its rows to the next category.
    property bool sharesColumn
    readonly property int span: Math.max(1, Math.ceil(count / lanes))
    // A single column ends below its last row.
    readonly property real groundHeight: span > 1 ? columnHeight : rows.y + count * (rows.cellHeight + rows.spacing) - rows.spacing + inset
    readonly property int inset: Theme.rowSpacing
    readonly property alias picture: emblem.source

    width: span * (columnWidth + Theme.spacing) - Theme.spacing
    height: sharesColumn ? groundHeight : columnHeight

    Box {
        objectName: "categoryBackground"
        width: parent.width
        height: grid.groundHeight
        radius: Theme.radius
        color: Theme.neutral

        Box {
            objectName: "categoryFocus"
            anchors.fill: parent
            radius: Theme.radius
            color: Theme.selectedPale
            borderColor: Theme.selected
            borderWidth: Theme.line
        }
        Row {
            id: heading

            x: grid.inset + Math.max(0, Math.min(grid.scrolled - grid.x, grid.width - grid.columnWidth))
            height: 44
            spacing: Theme.gap

            Picture { id: emblem; objectName: "imageCategory"; anchors.verticalCenter: parent.verticalCenter; width: 28; height: 28; visible: source !== "" }
            Label {
                objectName: "textCategory"
                width: grid.columnWidth - 2 * grid.inset - (emblem.visible ? emblem.width + heading.spacing : 0)
                anchors.verticalCenter: parent.verticalCenter
                height: 38
                strong: true
                leading: 1
                maximumLineCount: 2
                fontSizeMode: Text.Fit
                minimumPixelSize: Theme.smallSize
                wrapMode: Text.WordWrap
                elide: Text.ElideRight
            }
        }
    }
    RowGrid {
        id: rows

        objectName: "categoryRows"
        x: grid.inset
        y: heading.height
        height: grid.height - y - grid.inset
        flow: Flow.TopToBottom
        spacing: Theme.gap
        cellWidth: Math.floor((grid.width - 2 * grid.inset + spacing) / grid.span) - spacing
        cellHeight: Math.floor((grid.columnHeight - y - grid.inset + spacing) / grid.lanes) - spacing
    }
}
