import QtQuick
import Brindlewick

// One category of `CategoryGrids`: a name above columns of rows.
Item {
    id: grid

    property int lanes
    property real rowWidth
    // How far the strip has moved. The name stays in sight for as long as the category does.
    property real scrolled
    readonly property int inset: Theme.rowSpacing
    readonly property alias picture: emblem.source

    width: Math.max(rows.width, heading.width) + 2 * inset

    Box {
        objectName: "categoryBackground"
        anchors.fill: parent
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

            x: grid.inset + Math.max(0, Math.min(grid.scrolled - grid.x, rows.width - width))
            height: 44
            spacing: Theme.gap

            Picture { id: emblem; objectName: "imageCategory"; anchors.verticalCenter: parent.verticalCenter; width: 28; height: 28; visible: source !== "" }
            Heading { objectName: "textCategory"; height: parent.height; size: Theme.textSize }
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
        cellWidth: grid.rowWidth
        cellHeight: grid.lanes > 0 ? Math.floor((height + spacing) / grid.lanes - spacing) : 0
    }
}
