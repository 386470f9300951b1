import QtQuick
import Brindlewick

// The boost button on a staff member's tag. Its ring shows the charge. It is larger to the touch than to the eye.
ButtonBase {
    id: button

    property real charge: 0
    property bool onFire: false
    property bool away: false
    readonly property bool ready: !inactive && !away
    readonly property color ring: away ? Theme.lockedInk : onFire ? Theme.danger : Theme.selected

    objectName: "buttonBoost"
    width: Theme.touchSize
    height: Theme.touchSize
    visible: false

    Box {
        anchors.centerIn: parent
        width: 40
        height: 40
        radius: 20
        color: Theme.card
        scale: button.pressed ? 0.92 : 1

        Icon { anchors.centerIn: parent; name: "lens"; size: 48; tint: button.ring; fill: button.charge; fillDirection: Picture.Clockwise }
        Box { anchors.centerIn: parent; width: 30; height: 30; radius: 15; color: button.onFire ? Theme.dangerPale : button.ready ? Theme.gold : Theme.card }
        Icon {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: level.visible ? -7 : 0
            name: button.onFire ? "whatshot" : "flash_on"
            size: level.visible ? 16 : 22
            tint: button.onFire ? Theme.danger : button.ready ? Theme.ink : Theme.lockedInk
        }
        Label {
            id: level

            objectName: "textLevel"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 18
            visible: text !== ""
            size: Theme.captionSize
            strong: true
            color: button.ready ? Theme.ink : Theme.quietInk
        }
    }
}
