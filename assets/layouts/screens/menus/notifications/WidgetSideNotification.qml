import QtQuick
import Brindlewick

// A message waiting at the side of the office: its icon, and for the first few seconds a preview.
Item {
    id: card

    // Seconds of game time.
    property real spawnDuration: 0.8
    property real despawnDuration: 0.3
    property real reorderDelay: 0.3
    property real warningFadeDuration: 5
    property real durationPreviewTextFade: 0.2
    property var spawnCurve: [0, 0, 0.3, 0.6, 0.7, 0.97, 1, 1]
    property var despawnCurve: [0, 0, 1, 1]
    property var warningFadeCurve: [0, 1, 0.14, 0.4, 0.28, 1, 0.4, 0.4, 0.52, 1, 0.62, 0.35, 0.72, 1, 0.8, 0.3, 0.87, 1, 0.94, 0.3, 1, 1]

    property alias style: look.style
    property bool isChoice: false
    property bool isMandatory: false
    property bool isPlatform: false
    property bool isStoryAlert: false
    // How far it has appeared, and how far its preview is out, from 0 to 1.
    property real presence: 1
    property real previewShare: 0

    objectName: "sideCard"
    width: 72
    height: 72

    NotificationStyle { id: look }
    Clip { id: attention; objectName: "attention"; duration: 1.2; keys: [0, 0, 0.15, -8, 0.35, 8, 0.55, -6, 0.75, 4, 1, 0] }
    ButtonBase {
        id: paper

        objectName: "buttonCard"
        width: card.width + card.previewShare * words.width
        height: card.height
        opacity: card.presence
        rotation: attention.value
        radius: Theme.radius
        color: card.isChoice ? Theme.selectedPale : lit ? Theme.innerCard : Theme.card
        borderColor: card.isChoice ? Theme.selected : look.accent
        borderWidth: card.isMandatory || card.isChoice ? Theme.selectedLine : 0
        shadowColor: Theme.shadow
        shadowDepth: Theme.shadowDepth

        Box {
            anchors.verticalCenter: parent.verticalCenter
            x: Theme.gap
            width: card.width - 2 * x
            height: width
            radius: Theme.smallRadius
            color: look.pale

            Picture { objectName: "icon"; anchors.fill: parent; anchors.margins: card.isPlatform ? 2 : 10 }
        }
        Item {
            x: card.width
            width: paper.width - x
            height: card.height
            visible: card.previewShare > 0
            opacity: card.previewShare
            clip: true

            Column {
                id: words

                anchors.verticalCenter: parent.verticalCenter
                width: 236
                leftPadding: 4
                spacing: 2

                Heading { objectName: "textPreview"; width: words.width - Theme.spacing; size: Theme.textSize }
                Caption { objectName: "textExcerpt"; width: words.width - Theme.spacing; visible: text !== ""; color: Theme.ink; wrapMode: Text.NoWrap; elide: Text.ElideRight }
            }
        }
        Box {
            objectName: "marker"
            x: paper.width - 18
            y: -6
            width: 26
            height: 26
            radius: 13
            visible: card.isStoryAlert || card.isChoice || card.isMandatory
            color: card.isMandatory ? Theme.danger : card.isStoryAlert ? Theme.info : Theme.selected

            Icon { anchors.centerIn: parent; size: 18; name: card.isMandatory ? "priority_high" : card.isStoryAlert ? "star" : "call_split"; tint: Theme.inkOn(parent.color) }
        }
    }
}
