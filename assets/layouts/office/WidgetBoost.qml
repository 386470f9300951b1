import QtQuick
import Brindlewick

// The boost button beside a staff member's head. Its ring shows the charge.
ButtonBase {
    id: button

    property real charge: 0
    property bool onFire: false
    property bool away: false
    readonly property bool ready: !inactive && !away
    readonly property color ring: away ? Theme.lockedInk : onFire ? Theme.danger : Theme.selected

    objectName: "buttonBoost"
    x: 28
    y: -12
    width: Theme.touchSize
    height: Theme.touchSize
    visible: false

    Box {
        anchors.centerIn: parent
        width: 42
        height: 42
        radius: 21
        color: Theme.card
        shadowColor: Theme.shadow
        shadowDepth: 3
        scale: button.pressed ? 0.92 : 1

        Icon { anchors.centerIn: parent; name: "lens"; size: 50; tint: button.ring; fill: button.charge; fillDirection: Picture.Clockwise }
        Box { anchors.centerIn: parent; width: 32; height: 32; radius: 16; color: button.onFire ? Theme.dangerPale : button.ready ? Theme.gold : Theme.card }
        Icon { anchors.centerIn: parent; name: button.onFire ? "whatshot" : "flash_on"; size: 24; tint: button.onFire ? Theme.danger : button.ready ? Theme.ink : Theme.lockedInk }
        Box {
            x: 26
            y: 26
            width: 26
            height: 20
            radius: 10
            color: Theme.ink
            visible: level.text !== ""

            Label { id: level; objectName: "textLevel"; anchors.centerIn: parent; size: Theme.captionSize; strong: true; color: Theme.lightInk }
        }
    }
}
