import QtQuick
import Brindlewick
import "../../../ui"

// In a `ChoiceGroup`, opens the page of one choice, and shows what was chosen there: a tall one with the picture
// over the name, a low one with the picture beside it.
Tile {
    id: slot

    property bool filled: false
    property bool fixed: false
    readonly property bool tall: height > 170
    readonly property real pictureSize: tall ? Math.min(150, height - 100) : Math.min(72, height - 20)
    readonly property alias caption: caption

    width: (parent as RowGrid).cellWidth
    height: (parent as RowGrid).cellHeight
    tone: filled ? Theme.innerCard : fixed ? Theme.disabled : Theme.sand

    Item {
        id: frame

        x: slot.tall ? (slot.width - width) / 2 : 12
        y: Math.round((slot.height - height - (slot.tall ? caption.height : 0)) / 2)
        width: slot.tall ? slot.pictureSize * 1.2 : slot.pictureSize
        height: slot.pictureSize

        Picture { objectName: "icon"; anchors.fill: parent }
        Icon {
            anchors.centerIn: parent
            name: slot.filled ? "" : slot.fixed ? "remove_circle_outline" : "add_circle_outline"
            size: slot.tall ? 80 : 40
            tint: slot.fixed ? Theme.lockedInk : Theme.quietInk
        }
    }
    Heading {
        id: caption

        objectName: "text"
        x: slot.tall ? Theme.gap : frame.x + frame.width + 12
        y: slot.tall ? frame.y + frame.height + 4 : (slot.height - height) / 2
        width: slot.width - x - Theme.gap
        height: 44
        size: slot.tall ? 26 : Theme.headingSize
        centered: slot.tall
        color: slot.fixed && !slot.filled ? Theme.quietInk : Theme.ink
    }
    Padlock { shown: slot.fixed }
}
