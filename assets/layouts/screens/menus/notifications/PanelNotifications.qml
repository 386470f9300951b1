import QtQuick
import Brindlewick
import "../../../ui"
import "../../development/stage"

Item {
    anchors.fill: parent

    Backdrop {
        id: dialog

        property alias style: look.style
        // A picture in the entertainment news is shown on a television.
        property bool framed: false
        property bool showsSliders: false
        property int answerCount: 0
        // The answers are too long to stand side by side.
        property bool stacked: false

        objectName: "notification"

        NotificationStyle { id: look }
        Card {
            id: card

            readonly property real inner: width - 2 * Theme.margin
            readonly property real trim: band.height + 2 * Theme.padding + (dialog.answerCount > 0 ? answers.height + Theme.padding : 0)
            readonly property bool fitsBelowStats: height <= dialog.height - Theme.statsBarRoom - Theme.gap
            readonly property real roomBesideStats: (dialog.width - width) / 2 - Theme.hudMargin - Theme.hudColumn - Theme.gap

            // The company's figures stay in front. A tall dialog moves below them or, if it is too tall for that, aside.
            x: (dialog.width - width) / 2 + (fitsBelowStats ? 0 : Math.min(0, roomBesideStats))
            y: Math.round(Math.max((dialog.height - height) / 2, fitsBelowStats ? Theme.statsBarRoom : 0))
            width: Theme.dialogWidth
            height: Math.min(dialog.height - 2 * Theme.spacing, Math.max(Theme.dialogHeight, trim + (dialog.showsSliders ? sliders.height : story.height)))
            radius: Theme.largeRadius

            Item {
                id: band

                width: card.width
                height: 96
                clip: true

                Box { width: band.width; height: band.height + card.radius; radius: card.radius; color: look.pale }
                Box { anchors.bottom: parent.bottom; width: band.width; height: Theme.selectedLine; color: look.accent }
                Box {
                    id: medal

                    x: Theme.margin
                    y: 14
                    width: 64
                    height: 64
                    radius: Theme.radius
                    color: Theme.innerCard

                    Picture { objectName: "iconType"; anchors.centerIn: parent; width: 44; height: 44 }
                }
                Title {
                    objectName: "title"
                    anchors.left: medal.right
                    anchors.right: parent.right
                    anchors.leftMargin: Theme.spacing
                    anchors.rightMargin: Theme.margin
                    anchors.verticalCenter: medal.verticalCenter
                }
            }
            ScrollView {
                objectName: "page"
                x: Theme.margin
                y: band.height + Theme.padding
                width: card.inner + gutter
                height: card.height - card.trim
                visible: !dialog.showsSliders

                Item {
                    id: story

                    width: card.inner
                    height: Math.max(message.height, frame.visible ? frame.height : 0)

                    Label {
                        id: message

                        objectName: "message"
                        width: story.width - (frame.visible ? frame.width + Theme.padding : 0)
                        size: dialog.stacked && dialog.answerCount > 2 ? Theme.textSize : 24
                        leading: Theme.proseLeading
                    }
                    Box {
                        id: frame

                        anchors.right: parent.right
                        width: 200
                        height: 200
                        visible: picture.source !== ""
                        radius: Theme.radius
                        color: dialog.framed ? Theme.groundBottom : Theme.innerCard
                        borderColor: dialog.framed ? Theme.ink : Theme.hairline
                        borderWidth: dialog.framed ? Theme.gap : Theme.line

                        Picture { id: picture; objectName: "imageOptional"; anchors.fill: parent; anchors.margins: Theme.rowSpacing }
                    }
                }
            }
            SliderAdjustment {
                id: sliders

                objectName: "sliderPanel"
                x: Theme.margin
                y: band.height + Theme.padding
                width: card.inner
            }
            Grid {
                id: answers

                readonly property real each: dialog.answerCount === 1 && !dialog.stacked ? Math.min(card.inner, Math.max(300, first.captionWidth)) : (card.inner - (columns - 1) * columnSpacing) / columns

                objectName: "answers"
                anchors.horizontalCenter: parent.horizontalCenter
                anchors.bottom: parent.bottom
                anchors.bottomMargin: Theme.padding + Theme.shadowDepth
                columns: dialog.stacked ? 1 : Math.max(1, dialog.answerCount)
                columnSpacing: Theme.spacing
                rowSpacing: Theme.rowSpacing

                AnswerSlot { id: first; width: answers.each; visible: dialog.answerCount > 0; isOnlyAnswer: dialog.answerCount === 1 }
                AnswerSlot { width: answers.each; visible: dialog.answerCount > 1 }
                AnswerSlot { width: answers.each; visible: dialog.answerCount > 2 }
                AnswerSlot { width: answers.each; visible: dialog.answerCount > 3 }
            }
        }
        // While the text is being typed, a tap anywhere hurries it up.
        ButtonBase { objectName: "buttonSkipAnimation"; anchors.fill: parent }
    }
}
