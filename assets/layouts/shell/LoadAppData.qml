import QtQuick
import Brindlewick

Item {
    objectName: "LoadAppData"
    anchors.fill: parent

    Ground {}
    Column {
        anchors.centerIn: parent
        width: 440
        spacing: Theme.spacing

        Line {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: qsTr("Opening the garage…")
            size: Theme.headingSize
            strong: true
            color: Theme.lightInk
        }
        ProgressBar {
            objectName: "imageLoadingBar"
            width: parent.width
            color: Theme.selected
            trackColor: Theme.ink
        }
        Line {
            objectName: "textLoadingStatus"
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            size: Theme.smallSize
            color: Theme.lightInk
        }
    }
}
