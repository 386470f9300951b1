pragma ComponentBehavior: Bound
import QtQuick
import Brindlewick

// The commands, on a card that opens at the tapped point and keeps within the window and, if it can, off the displays at
// the top.
TouchArea {
    id: menu

    property real commandButtonFadeDelay: 0.025
    property real closeDuration: 0.12

    property bool open: false
    property string heading
    property int count: 1
    property real tapX: 0
    property real tapY: 0
    readonly property real lineWidth: 340
    readonly property real headingHeight: heading ? 44 : 0
    readonly property int linesThatFit: Math.max(1, Math.floor((height - headingHeight - 2 * Theme.hudMargin - 2 * Theme.gap) / Theme.touchSize))
    readonly property int columns: Math.ceil(count / linesThatFit)

    objectName: "contextMenu"
    anchors.fill: parent
    tappable: true
    color: Qt.alpha(Theme.scrim, 0.25)
    opacity: open ? 1 : 0

    Behavior on opacity { NumberAnimation { duration: 1000 * menu.closeDuration } }

    Card {
        objectName: "menuCard"
        x: Math.round(Math.max(Theme.hudMargin, Math.min(menu.tapX - width / 2, menu.width - width - Theme.hudMargin)))
        y: Math.round(Math.max(height + Theme.statsBarRoom + Theme.hudMargin < menu.height ? Theme.statsBarRoom : Theme.hudMargin, Math.min(menu.tapY - height / 2, menu.height - height - Theme.padding)))
        width: lines.width + 2 * Theme.gap
        height: lines.y + lines.height + Theme.gap
        radius: Theme.largeRadius
        scale: menu.open ? 1 : 0.92

        Behavior on scale { NumberAnimation { duration: Theme.leisurely; easing.type: Easing.OutBack } }

        Heading {
            x: Theme.padding
            y: 4
            width: parent.width - 2 * x
            height: menu.headingHeight
            size: Theme.textSize
            centered: true
            color: Theme.quietInk
            text: menu.heading
        }
        Divider { y: menu.headingHeight + 2; width: parent.width; visible: menu.heading !== "" }
        Grid {
            id: lines

            objectName: "commands"
            x: Theme.gap
            y: Theme.gap + menu.headingHeight
            rows: Math.ceil(menu.count / menu.columns)
            flow: Grid.TopToBottom
        }
    }
    Template {
        objectName: "command"

        ButtonBase {
            id: line

            property real alphaFadeDuration: 0.12

            width: menu.lineWidth
            radius: Theme.radius
            color: pressed ? Theme.sand : lit ? Theme.selectedPale : "transparent"

            Box {
                x: 6
                y: 6
                width: 44
                height: 44
                radius: Theme.rowSpacing
                color: line.lit ? Theme.innerCard : Theme.neutral

                Picture { objectName: "icon"; anchors.centerIn: parent; width: 30; height: 30 }
            }
            Heading { objectName: "text"; x: 64; width: line.width - x - Theme.gap; height: line.height; size: Theme.textSize }
        }
    }
}
