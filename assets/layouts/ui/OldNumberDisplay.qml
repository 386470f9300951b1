import QtQuick
import Brindlewick

// A mechanical counter board.
Box {
    id: board

    property int digitCount: 7
    property real digitHeight: 72
    property string startingNumber: "0"
    property real flapSoundDelay: 0.08

    implicitWidth: row.width + 2 * Theme.gap
    implicitHeight: digitHeight + 2 * Theme.gap
    radius: Theme.radius
    color: Qt.darker(Theme.groundTop, 1.6)

    Row { id: row; objectName: "digitLayout"; anchors.centerIn: parent; height: board.digitHeight; spacing: 4 }
    Template {
        objectName: "digitTemplate"

        OldNumberDigit { height: parent.height }
    }
}
