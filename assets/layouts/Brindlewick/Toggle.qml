import QtQuick
import Brindlewick

// A caption ("text") with a switch at its right.
ButtonBase {
    id: toggle

    property alias text: label.text

    implicitWidth: label.implicitWidth + Theme.spacing + track.width
    tone: Theme.confirm

    Line {
        id: label
        objectName: "text"
        width: toggle.width - track.width - Theme.spacing
        height: toggle.height
        color: toggle.dimmed ? Theme.quietInk : Theme.ink
    }
    Box {
        id: track
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        width: 68
        height: 38
        radius: height / 2
        color: toggle.dimmed ? Theme.disabled : toggle.selected ? toggle.tone : Theme.lockedInk

        Box {
            x: toggle.selected ? track.width - width - y : y
            y: 4
            width: track.height - 2 * y
            height: width
            radius: width / 2
            color: Theme.innerCard

            Behavior on x { NumberAnimation { duration: Theme.quick } }

            Icon {
                anchors.centerIn: parent
                name: toggle.selected ? "check" : ""
                size: 20
                tint: toggle.dimmed ? Theme.lockedInk : toggle.tone
            }
        }
    }
}
