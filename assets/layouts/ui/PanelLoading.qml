import QtQuick
import Brindlewick

TouchArea {
    anchors.fill: parent

    Ground { }
    Column {
        anchors.centerIn: parent
        spacing: Theme.padding

        Picture { anchors.horizontalCenter: parent.horizontalCenter; width: 480; height: 180; source: "logo" }
        Spinner { anchors.horizontalCenter: parent.horizontalCenter }
        Heading { anchors.horizontalCenter: parent.horizontalCenter; color: Theme.lightInk; text: qsTr("Loading...") }
    }
}
