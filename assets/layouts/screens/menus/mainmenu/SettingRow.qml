import QtQuick
import Brindlewick

// A setting's picture and name ("textName"). What shows its value is put at the right, and says how much room it takes.
Tile {
    id: row

    property alias icon: picture.name
    property alias name: label.text
    property real valueWidth: 0

    implicitHeight: 64
    showsTick: false
    color: pressed ? Theme.selectedPale : tone
    borderColor: lit ? Theme.selected : Theme.hairline
    borderWidth: Theme.line

    Icon { id: picture; x: Theme.spacing; anchors.verticalCenter: parent.verticalCenter; size: 28; tint: Theme.quietInk }
    Line {
        id: label
        objectName: "textName"
        x: Theme.spacing + (picture.name ? picture.width + Theme.rowSpacing : 0)
        width: row.width - x - row.valueWidth - Theme.padding
        height: row.height
    }
}
