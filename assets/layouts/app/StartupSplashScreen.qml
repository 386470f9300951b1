import QtQuick
import Brindlewick

Item {
    objectName: "StartupSplashScreen"
    anchors.fill: parent

    Ground {}
    Picture {
        objectName: "foregroundImage"
        anchors.centerIn: parent
        width: 600
        height: 440
    }
}
