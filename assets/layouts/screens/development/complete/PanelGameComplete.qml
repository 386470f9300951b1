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

    // Stands beside the points at first, and then beside the title.
    component Emblem: Picture {
        property real largeWidth
        property real startX
        property real endX

        x: startX + (endX - startX) * screen.slide - width / 2
        y: 202 - 254 * screen.slide - height / 2
        width: largeWidth + (62 - largeWidth) * screen.slide
        height: width
    }

    Box {
        id: summary

        readonly property real narrowWidth: 340

        width: Math.round(parent.width + (narrowWidth - parent.width) * screen.slide)
        height: parent.height
        radius: Theme.radius
        color: Theme.neutral

        Emblem { objectName: "topic"; largeWidth: 144; startX: 146; endX: 38 }
        Emblem { objectName: "platform"; largeWidth: 196; startX: summary.parent.width - 146; endX: summary.parent.width - 38 }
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

        // Of the features and then of the team, so far.
        property int linesShown: 0
        readonly property real lineWidth: Math.floor((width - 2 * Theme.gap) / 3)
        readonly property int lanes: Math.ceil(features.children.length / 3) + Math.ceil(team.children.length / 3)
        // A small team's lines share the room that a large one needs.
        readonly property real lineHeight: Math.max(62, Math.min(88, Math.floor((parent.height - 70) / Math.max(1, lanes)) - 4))

        objectName: "experience"
        x: summary.width + Theme.spacing
        width: parent.width - x
        spacing: 6

        Heading { height: 26; text: qsTr("Experience gained") }
        Item {
            width: parent.width
            height: features.height

            // The features' ground, which grows by a row as the first line there comes out.
            Box {
                readonly property int rows: Math.ceil(Math.min(experience.linesShown, features.children.length) / features.columns)

                x: -4
                y: -4
                width: features.width + 8
                height: rows * (experience.lineHeight + features.rowSpacing) + 4
                visible: rows > 0
                radius: Theme.radius + 4
                color: Theme.neutral

                Behavior on height { NumberAnimation { duration: Theme.leisurely } }
            }
            Grid { id: features; objectName: "featureLines"; columns: 3; columnSpacing: Theme.gap; rowSpacing: 4 }
        }
        Heading { height: 26; size: Theme.textSize; text: qsTr("Your team") }
        Grid { id: team; objectName: "staffLines"; columns: 3; columnSpacing: Theme.gap; rowSpacing: 4 }
    }
    Template {
        objectName: "progressLine"

        LevelRow { width: experience.lineWidth; height: experience.lineHeight }
    }
}
