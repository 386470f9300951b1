import QtQuick
import Brindlewick

// One of several settings that exclude each other.
Tile {
    id: row

    implicitHeight: 64
    showsTick: false

    Icon {
        x: Theme.spacing
        anchors.verticalCenter: parent.verticalCenter
        name: row.selected ? "radio_button_checked" : "radio_button_unchecked"
        size: 28
        tint: row.selected ? Theme.confirm : Theme.quietInk
    }
    Line { objectName: "text"; x: 56; width: row.width - x - Theme.spacing; height: row.height }
}
