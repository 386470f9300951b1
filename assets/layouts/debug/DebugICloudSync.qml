import QtQuick
import Brindlewick

// The newest lines stay in view.
Box {
    width: parent.width / 2
    height: parent.height
    color: Theme.scrim

    Label {
        objectName: "console"
        anchors.fill: parent
        anchors.margins: Theme.gap
        size: Theme.smallSize
        color: Theme.lightInk
        verticalAlignment: Text.AlignBottom
    }
}
