import QtQuick
import Brindlewick

// A box to tick, with a caption ("text") at its right.
ButtonBase {
    id: checkBox

    property alias text: label.text

    implicitWidth: label.x + label.implicitWidth
    implicitHeight: Math.max(Theme.touchSize, label.implicitHeight)
    tone: Theme.confirm

    Box {
        anchors.verticalCenter: parent.verticalCenter
        width: 34
        height: 34
        radius: Theme.gap
        color: checkBox.dimmed ? Theme.disabled : checkBox.selected ? checkBox.tone : Theme.innerCard
        borderColor: checkBox.lit ? Theme.selected : Theme.lockedInk
        borderWidth: checkBox.selected ? 0 : Theme.line

        Icon {
            anchors.centerIn: parent
            name: checkBox.selected ? "check" : ""
            size: 26
            tint: checkBox.dimmed ? Theme.quietInk : Theme.lightInk
        }
    }
    Label {
        id: label
        objectName: "text"
        anchors.verticalCenter: parent.verticalCenter
        x: 46
        width: checkBox.width - x
        color: checkBox.dimmed ? Theme.quietInk : Theme.ink
    }
}
