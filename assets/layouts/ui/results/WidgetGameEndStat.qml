import QtQuick
import Brindlewick

// One line of a career's statistics.
Item {
    implicitWidth: 480
    implicitHeight: 34

    Item {
        objectName: "content"
        anchors.fill: parent

        Line { objectName: "textStat"; anchors.fill: parent; size: 18; strong: true; color: Theme.quietInk }
        Divider { anchors.bottom: parent.bottom; width: parent.width; height: 1 }
    }
}
