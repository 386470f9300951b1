import QtQuick
import QtQuick.Layouts
import Brindlewick

// A named figure of a released game.
RowLayout {
    spacing: Theme.gap

    Line { objectName: "textLabel"; Layout.fillWidth: true; size: Theme.smallSize; color: Theme.quietInk }
    Label { objectName: "textValue"; size: Theme.smallSize; strong: true }
    Item {
        implicitWidth: 22
        implicitHeight: 22

        Picture { objectName: "icon"; anchors.fill: parent }
    }
}
