pragma ComponentBehavior: Bound

import QtQuick
import Brindlewick

// The dusk behind the world. It has no more shades than these bands, which fill far faster than a gradient.
Item {
    id: ground

    readonly property int bands: 32

    anchors.fill: parent

    Repeater {
        model: ground.bands

        Box {
            required property int index

            y: index * ground.height / ground.bands
            width: ground.width
            height: ground.height / ground.bands + 2
            color: Qt.tint(Theme.groundTop, Qt.alpha(Theme.groundBottom, index / (ground.bands - 1)))
        }
    }
}
