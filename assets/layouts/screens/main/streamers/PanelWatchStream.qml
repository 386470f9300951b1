pragma ComponentBehavior: Bound

import QtQuick
import Brindlewick
import "../../../ui"
import "../../../ui/results"

ScreenCard {
    closable: false
    cardWidth: 1220
    cardHeight: 620
    topRoom: Theme.compactBarRoom
    footer: [
        ConfirmButton { id: close; text: qsTr("Close") },
        Caption { visible: !close.visible; text: qsTr("Tap to speed up") }
    ]

    Box {
        id: video
        width: results.x - Theme.padding
        height: parent.height
        radius: Theme.radius
        color: Theme.groundTop

        Box {
            id: picture
            x: Theme.spacing
            y: Theme.spacing
            width: chat.x - x - Theme.gap
            height: video.height - 2 * y
            radius: Theme.smallRadius
            color: Theme.groundBottom

            Picture { id: topic; objectName: "imageTopic"; anchors.horizontalCenter: parent.horizontalCenter; y: 48; width: 132; height: 132 }
            Title { objectName: "textGame"; x: Theme.spacing; y: topic.y + topic.height + Theme.gap; width: picture.width - 2 * x; size: 26; centered: true; color: Theme.gold }
            Chip { x: Theme.rowSpacing; y: Theme.rowSpacing; color: Theme.danger; ink: Theme.lightInk; size: Theme.smallSize; text: qsTr("LIVE") }
            Picture { objectName: "imageFace"; x: Theme.rowSpacing; y: picture.height - height - x; width: 160; height: 160 }
            Reactions {
                objectName: "reactions"
                x: picture.width - width - Theme.gap
                y: picture.height - height
                width: 112
                height: 300

                Template {
                    objectName: "bubble"

                    ReactionBubble {
                        id: reaction

                        Picture { anchors.fill: parent; source: ["emoji:😍", "emoji:👍", "emoji:😴"][reaction.emotion] }
                    }
                }
            }
        }
        Line { x: chat.x + Theme.gap; y: Theme.spacing; width: chat.width; strong: true; color: Theme.lightInk; text: qsTr("Chat") }
        Reactions {
            id: chat

            // For each emotion.
            readonly property var remarks: [
                [qsTr("I need this!"), qsTr("Instant buy!"), qsTr("So good!")],
                [qsTr("Looks fun"), qsTr("Not bad at all"), qsTr("Keep playing")],
                [qsTr("Boring..."), qsTr("Next game?"), qsTr("Not for me")]
            ]
            property int bubblesMade: 0

            objectName: "chat"
            x: video.width - width - Theme.gap
            y: 56
            width: 260
            height: video.height - y

            Template {
                objectName: "bubble"

                ReactionBubble {
                    id: message

                    // Each bubble takes the next, so that the chat does not repeat itself.
                    property int wording

                    Component.onCompleted: wording = chat.bubblesMade++ % chat.remarks[0].length

                    Box { anchors.fill: parent; anchors.margins: 4; radius: Theme.smallRadius; color: [Theme.gold, Theme.innerCard, Theme.dangerPale][message.emotion] }
                    Line { anchors.fill: parent; anchors.margins: Theme.gap; size: Theme.smallSize; strong: true; centered: true; text: chat.remarks[message.emotion][message.wording] }
                }
            }
        }
    }
    CrowdResults { id: results; anchors.right: parent.right; caption: qsTr("Viewers"); digitCount: 8; digitHeight: 56 }
}
