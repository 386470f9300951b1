pragma ComponentBehavior: Bound

import QtQuick
import Brindlewick

// Scraps of paper that rain down on both sides of a card, for as long as there is something to celebrate.
Item {
    id: confetti

    property bool falling
    property real cardWidth
    property real fall

    visible: falling

    NumberAnimation on fall { running: confetti.visible; from: 0; to: 1; duration: 16000; loops: Animation.Infinite }
    Repeater {
        model: 48

        Box {
            required property int index
            readonly property real margin: (confetti.width - confetti.cardWidth) / 2
            // Some fall twice while others fall once, and all of them start over together.
            readonly property real way: (confetti.fall * (1 + index % 3) + index * 0.618) % 1

            x: (index % 2 ? 0 : confetti.width - margin) + margin * (index * 0.382 % 1) + 12 * Math.sin(4 * Math.PI * way + index)
            y: (confetti.height + 2 * height) * way - height
            width: 8 + index % 3 * 3
            height: 6 + index % 4 * 3
            color: [Theme.gold, Theme.selected, Theme.progress, Theme.technology, Theme.danger][index % 5]
        }
    }
}
