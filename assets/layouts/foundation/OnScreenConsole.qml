import QtQuick
import Brindlewick

// Message lines over everything but a strip at the bottom.
Box {
    width: parent.width
    height: parent.height - 30
    z: 999
    visible: false
    color: "#d9000000"

    ScrollView {
        objectName: "scroll"
        anchors.fill: parent
        anchors.margins: Theme.gap

        Column { objectName: "lines"; width: parent.width }
    }
    Template { objectName: "line"; Label { width: parent.width; size: Theme.smallSize } }
}
