import QtQuick
import Brindlewick

// A coloured disc with a number, and the name of its kind of points below it or, when `compact`, beside it.
ButtonBase {
    id: counter

    property string name
    property bool compact: false
    // No project makes these points.
    property bool idle: false
    // There are too few of these points.
    property bool alarmed: false
    property real statNameDisplayTime: 1.5

    width: compact ? 150 : 72
    height: compact ? 48 : 76

    Clip { id: pulse; objectName: "pulse"; duration: 0.35; keys: [0, 0, 0.3, 1, 1, 0] }

    Box {
        anchors.centerIn: disc
        width: disc.width + 20 * pulse.progress
        height: disc.height + 20 * pulse.progress
        visible: pulse.progress > 0 && pulse.progress < 1
        radius: height / 2
        color: counter.tone
        opacity: 0.6 * (1 - pulse.progress)
    }
    Box {
        id: disc

        objectName: "disc"
        x: counter.compact ? Theme.gap : (counter.width - width) / 2
        y: counter.compact ? (counter.height - height) / 2 : 4
        width: Math.max(height, Math.min(66, number.implicitWidth + 14))
        height: counter.compact ? 36 : 48
        radius: height / 2
        color: counter.alarmed ? Theme.danger : counter.idle ? Qt.tint(Theme.card, Qt.alpha(counter.tone, 0.2)) : counter.tone
        scale: 1 + 0.16 * pulse.value

        Line {
            id: number

            objectName: "count"
            anchors.centerIn: parent
            width: 60
            size: counter.compact ? Theme.smallSize + 2 : Theme.textSize
            strong: true
            centered: true
            color: Theme.inkOn(disc.color)
        }
    }
    Line {
        x: counter.compact ? disc.x + disc.width + Theme.gap : 0
        y: counter.compact ? 0 : disc.y + disc.height + 2
        width: counter.width - x - (counter.compact ? Theme.gap : 0)
        height: counter.compact ? counter.height : 20
        size: counter.compact ? Theme.smallSize : Theme.captionSize
        minimumPixelSize: Theme.captionSize - 2
        centered: !counter.compact
        text: counter.name
    }
    Chip {
        objectName: "nameTip"
        anchors.horizontalCenter: parent.horizontalCenter
        y: counter.height + Theme.rowSpacing
        color: Theme.ink
        ink: Theme.lightInk
        size: Theme.textSize
        text: counter.name
    }
}
