import QtQuick
import Brindlewick

// A word or figure on a small coloured ground. Its label is named "text".
Box {
    property alias text: label.text
    property alias ink: label.color
    property alias size: label.size

    implicitWidth: label.implicitWidth + 2 * Theme.gap + 4
    implicitHeight: label.implicitHeight + Theme.gap + 2
    color: Theme.neutral
    radius: Theme.smallRadius

    Label {
        id: label
        objectName: "text"
        anchors.centerIn: parent
        size: Theme.captionSize
        leading: 1
        strong: true
    }
}
