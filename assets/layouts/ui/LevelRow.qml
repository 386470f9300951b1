import QtQuick
import Brindlewick

// A name above a bar of experience, and the badge of a new level.
InnerCard {
    id: row

    // Seconds.
    property real animateProgressDuration: 0.6

    implicitWidth: 300
    implicitHeight: 68

    Picture { id: picture; objectName: "icon"; x: Theme.rowSpacing; anchors.verticalCenter: parent.verticalCenter; width: 48; height: 48 }
    Heading {
        objectName: "textName"
        x: bar.x
        y: Theme.gap
        width: bar.width - (badge.visible ? badge.width + Theme.gap : 0)
        height: badge.height
        size: Theme.textSize
    }
    Box {
        id: badge

        objectName: "levelUp"
        anchors.right: bar.right
        y: Theme.gap
        width: level.width + Theme.spacing
        height: 28
        radius: height / 2
        color: Theme.gold
        scale: visible ? 1 : 0

        Behavior on scale { NumberAnimation { duration: Theme.leisurely; easing.type: Easing.OutBack; easing.overshoot: 3 } }

        Row {
            id: level

            anchors.centerIn: parent

            Icon { anchors.verticalCenter: parent.verticalCenter; name: "arrow_upward"; size: 18 }
            Label { objectName: "textLevelUp"; size: Theme.smallSize; strong: true }
        }
    }
    ProgressBar {
        id: bar

        objectName: "progress"
        x: picture.x + picture.width + Theme.rowSpacing
        y: row.height - height - Theme.rowSpacing
        width: row.width - x - Theme.spacing
        height: 14
        color: Theme.selected
    }
    ProgressBar { objectName: "progressBefore"; anchors.fill: bar; trackColor: "transparent" }
}
