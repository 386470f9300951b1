pragma ComponentBehavior: Bound

import QtQuick
import Brindlewick
import "../../../ui"
import "../../../ui/results"

ScreenCard {
    closable: false
    cardWidth: 1220
    cardHeight: 654
    topRoom: Theme.compactBarRoom
    footer: ConfirmButton { id: close; text: qsTr("Close") }
    footerRight: Caption { visible: !close.visible; text: qsTr("Tap to speed up") }

    Box {
        id: video

        width: results.x - Theme.padding
        height: parent.height
        radius: Theme.radius
        color: Theme.groundTop

        Item {
            id: picture

            // The player looks around in the world, while the controls stay where they are.
            property real turn

            x: Theme.rowSpacing
            y: Theme.rowSpacing
            width: chat.x - x - Theme.rowSpacing
            height: Math.round(width / 1.6)
            clip: true

            NumberAnimation on turn { running: picture.visible; from: 0; to: 2 * Math.PI; duration: 16000; loops: Animation.Infinite }
            Picture {
                objectName: "imageWorld"
                x: Math.round((picture.width - width) * (0.5 - 0.5 * Math.cos(picture.turn)))
                y: Math.round((picture.height - height) * (0.5 - 0.5 * Math.sin(2 * picture.turn)))
                width: Math.round(1.12 * picture.width)
                height: Math.round(1.12 * picture.height)
            }
            Picture { objectName: "imageControls"; anchors.fill: parent }
            Reactions {
                objectName: "reactions"
                x: picture.width - width - Theme.gap
                y: picture.height - height
                width: 112
                height: 300

                Item { objectName: "column"; width: parent.width / 2; height: parent.height }
                Item { objectName: "column"; x: width; y: -Theme.padding; width: parent.width / 2; height: parent.height }
                Template {
                    objectName: "bubble"

                    ReactionBubble {
                        id: reaction

                        Picture { anchors.fill: parent; source: ["emoji:😍", "emoji:👍", "emoji:😴"][reaction.emotion] }
                    }
                }
            }
        }
        Box {
            id: webcam

            x: picture.x
            y: video.height - height - Theme.rowSpacing
            width: video.height - picture.y - picture.height - 2 * Theme.rowSpacing
            height: width
            radius: Theme.radius
            color: Theme.lightInk

            Picture { objectName: "imageFace"; anchors.fill: parent; anchors.margins: 4 }
            Chip { anchors.right: parent.right; anchors.rightMargin: -Theme.gap; y: -Theme.gap; color: Theme.danger; ink: Theme.lightInk; size: Theme.smallSize; text: qsTr("LIVE") }
        }
        Picture { id: topic; objectName: "imageTopic"; anchors.verticalCenter: webcam.verticalCenter; x: webcam.x + webcam.width + Theme.padding; width: 80; height: 80 }
        Label {
            objectName: "textGame"
            anchors.verticalCenter: webcam.verticalCenter
            x: topic.x + topic.width + Theme.spacing
            width: picture.x + picture.width - x
            size: 26
            leading: 1
            strong: true
            color: Theme.gold
        }

        Box { x: chat.x; y: picture.y; width: chat.width; height: video.height - 2 * y; radius: Theme.smallRadius; color: Theme.groundBottom }
        Line { x: chat.x + Theme.rowSpacing; y: picture.y + Theme.rowSpacing; width: chat.width; strong: true; color: Theme.lightInk; text: qsTr("Chat") }
        Reactions {
            id: chat

            // For each emotion.
            readonly property var remarks: [
                [qsTr("I need this!"), qsTr("Instant buy!"), qsTr("So good!"), qsTr("Best game ever!"), qsTr("On my wish list!")],
                [qsTr("Looks fun"), qsTr("Not bad at all"), qsTr("Keep playing"), qsTr("Nice music"), qsTr("Hello everyone!")],
                [qsTr("Boring..."), qsTr("Next game?"), qsTr("Not for me"), qsTr("Wake me up later"), qsTr("Is it over yet?")]
            ]
            property int messages: 0

            objectName: "chat"
            x: video.width - width - Theme.rowSpacing
            y: 52
            width: 236
            height: video.height - y - Theme.rowSpacing
            steps: 8
            // Slow enough to be read.
            delayBetweenSpawns: 2.4

            Item { objectName: "column"; anchors.fill: parent; anchors.leftMargin: Theme.gap; anchors.rightMargin: Theme.gap }
            Template {
                objectName: "bubble"

                ReactionBubble {
                    id: message

                    // Everyone says something else than the one before.
                    property int turn

                    // It is shown as soon as it is made, and used again later.
                    Component.onCompleted: turn = chat.messages++
                    onVisibleChanged: if (visible) turn = chat.messages++

                    Box { id: tile; y: 4; width: 36; height: 36; radius: 18; color: Theme.focusTones[message.turn % 3] }
                    Picture { anchors.fill: tile; source: "se_head" + (message.turn * 5 % 12 + 1) }
                    Box {
                        x: tile.width + Theme.gap
                        y: 4
                        width: Math.min(remark.implicitWidth + 2 * Theme.rowSpacing, message.width - x)
                        height: 36
                        radius: Theme.smallRadius
                        color: [Theme.gold, Theme.innerCard, Theme.dangerPale][message.emotion]

                        Line {
                            id: remark

                            x: Theme.rowSpacing
                            anchors.verticalCenter: parent.verticalCenter
                            width: parent.width - 2 * x
                            size: Theme.smallSize
                            strong: true
                            text: chat.remarks[message.emotion][message.turn % chat.remarks[0].length]
                        }
                    }
                }
            }
        }
    }
    CrowdResults { id: results; anchors.right: parent.right; caption: qsTr("Viewers"); digitCount: 8; digitHeight: 56 }
}
