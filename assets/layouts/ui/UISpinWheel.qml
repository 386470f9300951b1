pragma ComponentBehavior: Bound

import QtQuick
import Brindlewick

// A wheel of evenly spaced wedges, which may turn by itself.
Item {
    id: wheel

    property color color: Theme.gold
    property int trisCount: 5
    // Degrees: the width of a wedge, and the turn in a second.
    property real trisAngle: 25
    property real autoSpin: 0

    implicitWidth: 160
    implicitHeight: 160

    NumberAnimation on rotation {
        running: wheel.visible && wheel.autoSpin > 0
        from: 0
        to: 360
        duration: wheel.autoSpin > 0 ? 360000 / wheel.autoSpin : 0
        loops: Animation.Infinite
    }

    Repeater {
        model: Math.max(0, wheel.trisCount)

        Icon {
            required property int index

            size: wheel.width
            name: "lens"
            tint: wheel.color
            fill: wheel.trisAngle / 360
            fillDirection: Picture.Clockwise
            rotation: index * 360 / wheel.trisCount
        }
    }
}
