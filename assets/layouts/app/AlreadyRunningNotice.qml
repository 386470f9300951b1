import QtQuick
import Brindlewick
import "../screens/menus"

// The title screen's town, with a message in place of the invitation.
Item {
    objectName: "AlreadyRunningNotice"
    anchors.fill: parent

    NightSky {}
    Item {
        anchors.centerIn: parent
        width: 1270
        height: 640

        Picture { x: 630; y: 124; width: 640; height: 516; source: "title_picture" }
        Column {
            x: 30
            y: 130
            width: 570
            spacing: Theme.spacing

            Picture { width: parent.width; height: 150; source: "logo" }
            Title {
                width: parent.width
                centered: true
                color: Theme.lightInk
                text: qsTr("The game is already running")
            }
            Label {
                width: parent.width
                bottomPadding: Theme.spacing
                centered: true
                color: Theme.sand
                size: Theme.headingSize
                text: qsTr("Your studio is open in another window. Close that one first if you would rather play here.")
            }
            Button {
                objectName: "buttonClose"
                anchors.horizontalCenter: parent.horizontalCenter
                minimumWidth: 220
                tone: Theme.selected
                text: qsTr("Close")
            }
        }
    }
}
