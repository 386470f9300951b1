pragma ComponentBehavior: Bound
import QtQuick
import Brindlewick

// One line of text that arches like a shop sign. The top of the arch is the middle of this item's top edge.
Item {
    id: sign

    property var letters: []
    property int size: 40
    property color color: Theme.gold
    property real radius: 520
    readonly property string text: Array.from(letters).join("")
    readonly property real length: metrics.advanceWidth(text)
    // A long text shrinks to the item's width.
    readonly property real squeeze: Math.min(1, width / Math.max(1, length))

    function lengthOf(count: int): real { return metrics.advanceWidth(Array.from(letters).slice(0, count).join("")); }

    implicitHeight: size

    FontMetrics { id: metrics; font.family: Theme.fontFamily; font.weight: Theme.titleWeight; font.pixelSize: sign.size; font.letterSpacing: 2 }
    Repeater {
        model: sign.letters

        Label {
            required property int index
            required property string modelData
            readonly property real middle: (sign.lengthOf(index) + sign.lengthOf(index + 1)) / 2
            readonly property real angle: sign.squeeze * (middle - sign.length / 2) / sign.radius

            x: (sign.width - width) / 2 + sign.radius * Math.sin(angle)
            y: sign.radius * (1 - Math.cos(angle))
            rotation: angle * 180 / Math.PI
            scale: sign.squeeze
            text: modelData
            size: sign.size
            strong: true
            color: sign.color
        }
    }
}
