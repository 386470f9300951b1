import QtQuick
import Brindlewick

// A star that pops up as it is earned, by the half.
Icon {
    id: star

    property int halves: 0

    objectName: "star"
    name: "star"
    size: 48
    tint: Theme.hairline

    Item {
        anchors.fill: parent
        scale: star.halves > 0 ? 1 : 0

        Behavior on scale { enabled: star.visible; NumberAnimation { duration: Theme.leisurely; easing.type: Easing.OutBack; easing.overshoot: 3 } }

        Item {
            width: star.width * star.halves / 2
            height: star.height
            clip: true

            Icon { name: "star"; size: star.size; tint: Theme.selected }
        }
    }
}
