import QtQuick
import Brindlewick

// A part of the founder's looks, between two arrows.
InnerCard {
    property alias text: label.text

    implicitHeight: Theme.touchSize

    IconButton { objectName: "buttonPrevious"; icon: "chevron_left"; flat: true }
    Heading { id: label; x: Theme.touchSize; width: parent.width - 2 * x; height: parent.height; size: Theme.textSize; centered: true }
    IconButton { objectName: "buttonNext"; anchors.right: parent.right; icon: "chevron_right"; flat: true }
}
