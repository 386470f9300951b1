pragma ComponentBehavior: Bound
import QtQuick
import Brindlewick
import "../../../ui"
import "../../../ui/results"

ScreenCard {
    id: screen

    // From 0, with the summary alone on the card, to 1, when the card has grown to show the experience too.
    property real slide: 0

    closable: false
    topRoom: Theme.padding
    cardWidth: Math.round(940 + 346 * slide)
    cardHeight: 702
    footer: ConfirmButton { id: confirm; text: qsTr("OK") }
    footerLeft: Button { objectName: "buttonTrash"; icon: "delete"; textSize: Theme.textSize; text: qsTr("Throw Away") }
    footerRight: Caption { visible: !confirm.interactable; text: qsTr("Tap anywhere to speed things up") }

    component Emblem: Picture {
        y: 202 - height / 2
        height: width
        opacity: Math.max(0, 1 - 4 * screen.slide)
    }

    Box {
        id: summary

        readonly property real narrowWidth: 340

        width: Math.round(parent.width + (narrowWidth - parent.width) * screen.slide)
        height: parent.height
        radius: Theme.radius
        color: Theme.neutral

        Emblem { objectName: "topic"; x: (column.x - width) / 2; width: 144 }
        Emblem { objectName: "platform"; x: summary.width - (column.x + width) / 2; width: 196 }
        Column {
            id: column

            anchors.horizontalCenter: parent.horizontalCenter
            y: Theme.spacing
            width: summary.narrowWidth - 2 * Theme.spacing
            spacing: Theme.gap

            TextField { objectName: "inputGameName"; width: column.width; size: Theme.textSize }
            Line { objectName: "textTopicGenre"; width: column.width; height: 32; centered: true; color: Theme.quietInk }
            Grid {
                anchors.horizontalCenter: parent.horizontalCenter
                columns: 2
                columnSpacing: Theme.padding
                rowSpacing: Theme.rowSpacing
                horizontalItemAlignment: Grid.AlignHCenter
                verticalItemAlignment: Grid.AlignVCenter

                Line { width: 136; centered: true; strong: true; text: qsTr("Design") }
                Line { width: 136; centered: true; strong: true; text: qsTr("Technology") }
                WidgetBadgeNewBest { objectName: "badgeDesign"; width: 116; height: 116; tone: Theme.design }
                WidgetBadgeNewBest { objectName: "badgeTechnology"; width: 116; height: 116; tone: Theme.technology }
            }
            Item { width: 1; height: Theme.gap }
            Repeater {
                model: 3

                InnerCard {
                    objectName: "bonus"
                    width: column.width
                    height: 40
                    radius: Theme.smallRadius
                    scale: visible ? 1 : 0.6

                    Behavior on scale { NumberAnimation { duration: Theme.leisurely; easing.type: Easing.OutBack } }

                    Icon { x: Theme.gap; anchors.verticalCenter: parent.verticalCenter; name: "star"; size: 26; tint: Theme.selected }
                    Line { objectName: "text"; x: 42; width: parent.width - x - Theme.gap; height: parent.height; strong: true }
                }
            }
        }
        Box {
            objectName: "bonusCaption"
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Theme.spacing
            x: column.x
            width: column.width
            height: 56
            radius: Theme.smallRadius
            color: Theme.groundTop

            Heading { objectName: "textXPGained"; anchors.fill: parent; anchors.margins: Theme.gap; centered: true; color: Theme.gold }
        }
    }
    Column {
        id: experience

        readonly property real lineWidth: Math.floor((width - 2 * Theme.gap) / 3)

        objectName: "experience"
        x: summary.width + Theme.spacing
        width: parent.width - x
        spacing: 6

        Heading { height: 26; text: qsTr("Experience gained") }
        Grid { objectName: "featureLines"; columns: 3; columnSpacing: Theme.gap; rowSpacing: 4 }
        Heading { height: 26; size: Theme.textSize; text: qsTr("Your team") }
        Grid { objectName: "staffLines"; columns: 3; columnSpacing: Theme.gap; rowSpacing: 4 }
    }
    Template {
        objectName: "progressLine"

        LevelRow { width: experience.lineWidth; height: 62 }
    }
}
