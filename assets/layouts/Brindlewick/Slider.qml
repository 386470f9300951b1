import QtQuick
import Brindlewick

// A value between `from` and `to`, which are at the left and right, or at the bottom and top of an `upright` one.
TouchArea {
    id: slider

    property real from: 0
    property real to: 1
    property real step: 0
    property real value: 0
    property bool upright: false
    property color tone: Theme.confirm
    property real thickness: 14
    property real handleSize: 38
    readonly property real share: to === from ? 0 : (value - from) / (to - from)
    readonly property real inset: handleSize / 2
    readonly property real length: upright ? height : width
    readonly property real travel: length - handleSize
    readonly property color shownTone: interactable ? tone : Theme.lockedInk

    implicitWidth: upright ? Theme.touchSize : 280
    implicitHeight: upright ? 280 : Theme.touchSize
    draggable: true

    Box {
        anchors.centerIn: parent
        width: slider.upright ? slider.thickness : slider.length
        height: slider.upright ? slider.length : slider.thickness
        radius: Theme.radius
        color: Theme.hairline

        Box {
            anchors.bottom: parent.bottom
            width: slider.upright ? slider.thickness : slider.inset + slider.travel * slider.share
            height: slider.upright ? slider.inset + slider.travel * slider.share : slider.thickness
            radius: Theme.radius
            color: slider.shownTone
        }
    }
    Box {
        objectName: "handle"
        x: slider.upright ? (slider.width - width) / 2 : slider.travel * slider.share
        y: slider.upright ? slider.travel * (1 - slider.share) : (slider.height - height) / 2
        width: slider.handleSize
        height: slider.handleSize
        radius: slider.inset
        color: slider.pressed ? Theme.selectedPale : Theme.innerCard
        borderColor: slider.shownTone
        borderWidth: Theme.selectedLine
        shadowColor: Theme.shadow
        shadowDepth: 3
    }
}
