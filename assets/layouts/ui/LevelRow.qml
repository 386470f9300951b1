import QtQuick
import Brindlewick

// A name above a bar of experience, and the level, which becomes a badge when it is new.
InnerCard {
    id: row

    // Seconds.
    property real animateProgressDuration: 0.6

    implicitWidth: 300
    implicitHeight: 68

    Picture {
        id: picture

        objectName: "icon"
        x: Theme.rowSpacing
        anchors.verticalCenter: parent.verticalCenter
        width: Math.min(64, row.height - 14)
        height: width

        SpecialityBadge { }
    }
    Heading {
        id: name

        objectName: "textName"
        x: bar.x
        y: Math.round((row.height - 54) / 2)
        width: row.width - x - Theme.rowSpacing
        height: 28
        size: Theme.textSize
    }
    Box {
        id: badge

        objectName: "levelUp"
        x: row.width - width - Theme.gap
        anchors.verticalCenter: bar.verticalCenter
        width: level.width + Theme.spacing
        height: 24
        radius: height / 2
        color: Theme.gold
        scale: visible ? 1 : 0

        Behavior on scale { NumberAnimation { duration: Theme.leisurely; easing.type: Easing.OutBack; easing.overshoot: 3 } }

        Row {
            id: level

            anchors.centerIn: parent

            Icon { anchors.verticalCenter: parent.verticalCenter; name: "arrow_upward"; size: 18 }
            Label { id: levelText; objectName: "textLevelUp"; size: Theme.smallSize; strong: true }
        }
    }
    Caption { anchors.centerIn: badge; visible: !badge.visible; text: levelText.text }
    ProgressBar {
        id: bar

        objectName: "progress"
        x: picture.x + picture.width + Theme.rowSpacing
        y: name.y + name.height + 4
        width: badge.x - x - Theme.gap
        height: 14
        color: Theme.selected
    }
    ProgressBar { objectName: "progressBefore"; anchors.fill: bar; trackColor: "transparent" }
}
