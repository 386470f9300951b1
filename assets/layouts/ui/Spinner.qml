pragma ComponentBehavior: Bound

import QtQuick
import Brindlewick

// Says that the game is busy: a ring of dots with a light running round it.
Item {
    id: spinner

    property color color: Theme.selected
    property real turn
    readonly property int dots: 8

    implicitWidth: 64
    implicitHeight: 64

    NumberAnimation on turn { running: spinner.visible; from: 0; to: 1; duration: 1000; loops: Animation.Infinite }

    Repeater {
        model: spinner.dots

        Box {
            required property int index
            readonly property real place: index / spinner.dots

            x: (spinner.width - width) * (1 + Math.sin(2 * Math.PI * place)) / 2
            y: (spinner.height - height) * (1 - Math.cos(2 * Math.PI * place)) / 2
            width: spinner.width / 5
            height: width
            radius: width / 2
            color: spinner.color
            opacity: 1 - 0.85 * ((spinner.turn - place + 1) % 1)
        }
    }
}
