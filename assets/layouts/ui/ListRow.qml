import QtQuick
import Brindlewick

// The root of a row of a list. It takes the size that its list asks for, if any, and otherwise its implicit size.
Tile {
    id: row

    readonly property RowGrid list: parent as RowGrid

    implicitWidth: 320
    implicitHeight: 88
    width: list && list.cellWidth > 0 ? list.cellWidth : implicitWidth
    height: list && list.cellHeight > 0 ? list.cellHeight : implicitHeight
    onVisibleChanged: if (visible) appearance.restart()

    NumberAnimation on opacity { id: appearance; from: 0; to: 1; duration: Theme.leisurely; easing.type: Easing.OutCubic }
}
