import QtQuick
import Brindlewick
import "../../../ui"

Item {
    anchors.fill: parent

    Backdrop { objectName: "backdrop" }
    DialogCard {
        id: card

        anchors.centerIn: parent
        width: Theme.dialogWidth
        height: message.y + message.implicitHeight + answers.height + 2 * Theme.margin + Theme.padding

        Box {
            id: medal

            anchors.horizontalCenter: parent.horizontalCenter
            y: Theme.margin
            width: 96
            height: 96
            radius: width / 2
            color: Theme.dangerPale

            Picture { anchors.centerIn: parent; width: 60; height: 60; source: "icon_notification_bankruptcy" }
        }
        Title {
            id: title

            objectName: "textTitle"
            anchors.top: medal.bottom
            anchors.topMargin: Theme.gap
            x: Theme.margin
            width: card.width - 2 * x
            size: Theme.displaySize
            centered: true
        }
        Label {
            id: message

            objectName: "textMessage"
            anchors.top: title.bottom
            anchors.bottom: answers.top
            anchors.margins: Theme.gap
            x: 2 * Theme.padding
            width: card.width - 2 * x
            size: Theme.headingSize
            centered: true
            leading: Theme.proseLeading
        }
        Row {
            id: answers

            anchors.horizontalCenter: parent.horizontalCenter
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Theme.margin
            height: Theme.buttonHeight
            spacing: Theme.spacing

            Button { id: startOver; objectName: "buttonNewGame"; minimumWidth: 260; decisive: true }
            ConfirmButton { decisive: startOver.visible }
        }
    }
    MainMenuButton { }
}
