import QtQuick
import Brindlewick

// A bar that is filled from 0 to 1, with an optional caption ("text") inside.
Item {
    id: bar

    property real fill: 0
    property color color: Theme.progress
    property color trackColor: Theme.hairline
    property real radius: height / 2
    property alias text: label.text

    implicitWidth: 200
    implicitHeight: 22

    Box {
        anchors.fill: parent
        radius: bar.radius
        color: bar.trackColor
    }
    // A sliver is cut from a full-height end, so that it keeps within the track's rounding.
    Item {
        width: bar.width * bar.fill
        height: bar.height
        clip: width < 2 * bar.radius

        Box {
            width: Math.max(parent.width, 2 * bar.radius)
            height: bar.height
            visible: bar.fill > 0
            radius: bar.radius
            color: bar.color
        }
    }
    Line {
        id: label
        objectName: "text"
        x: Theme.gap + 2
        width: bar.width - 2 * x
        height: bar.height
        size: Theme.captionSize
        strong: true
    }
}
