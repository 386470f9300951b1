import QtQuick
import Brindlewick
import "../../../ui"
import "../../../ui/ratings"

ScreenCard {
    // Seconds.
    property real fadeDuration: 0.25
    property real animationStartDelay: 1
    property real delayBetweenReviews: 1

    closable: false
    topRoom: Theme.padding
    cardHeight: 632
    footer: ConfirmButton { id: confirm; text: qsTr("Continue") }
    footerRight: Caption { visible: !confirm.visible; text: qsTr("Tap anywhere to speed things up") }

    // What the game is about, and what it runs on, at the ends of the header.
    component Emblem: Picture {
        y: -Theme.spacing - (Theme.headerHeight + height) / 2
        width: 56
        height: 56
    }

    Emblem { objectName: "topic" }
    Emblem { objectName: "platform"; x: parent.width - width }
    Repeater {
        model: 4

        // The place that a review will take.
        Box {
            required property int index

            y: index * (height + Theme.rowSpacing)
            width: parent.width
            height: 104
            radius: Theme.radius
            color: Theme.neutral

            ReviewCard { anchors.fill: parent }
        }
    }
}
