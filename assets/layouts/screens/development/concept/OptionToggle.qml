import QtQuick
import Brindlewick
import "../../../ui"

// One of a few options side by side in a `ChoiceGroup`. Its picture goes in the 40 units at its left.
Tile {
    id: option

    property alias text: label.text
    property bool fixed: false

    width: (parent as RowGrid).cellWidth
    height: (parent as RowGrid).cellHeight
    radius: Theme.smallRadius
    tone: fixed && !selected ? Theme.disabled : Theme.innerCard
    showsTick: false

    Line {
        id: label

        objectName: "text"
        x: 50
        width: option.width - x - Theme.gap
        height: option.height
        size: 18
        strong: option.selected
    }
    Padlock { shown: option.fixed; size: 14 }
}
