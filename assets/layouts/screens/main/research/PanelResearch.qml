import QtQuick
import Brindlewick
import "../../../ui"
import "../../development/concept"

ScreenCard {
    cardWidth: 1180
    topRoom: Theme.compactBarRoom
    footer: [
        Row {
            id: confirm

            objectName: "containerButtonConfirm"

            ConfirmButton { text: qsTr("Start Research") }
        },
        Caption { visible: !confirm.visible; size: Theme.textSize; text: qsTr("Choose something to research") }
    ]

    Page {
        objectName: "pageResearch"
        isStartPanel: true
        headerLocaKey: "Research"

        CategoryGrids { anchors.fill: parent }
    }
    TopicPage { }
}
