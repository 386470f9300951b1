import QtQuick
import Brindlewick
import "../../../ui"
import "../../../ui/results"

Item {
    id: screen

    // Seconds.
    property real durationBetweenStats: 0.2
    property real durationStatOverlay: 1
    property real flapSpeed: 0.35

    anchors.fill: parent

    Backdrop { objectName: "backdrop" }
    Confetti { anchors.fill: parent; cardWidth: card.width; falling: close.visible }
    DialogCard {
        id: card

        readonly property real inner: width - 2 * Theme.padding

        anchors.horizontalCenter: parent.horizontalCenter
        y: Math.max(Theme.statsBarRoom, Math.round((screen.height - height) / 2))
        width: 1120
        height: 614

        Box {
            id: stage

            x: Theme.rowSpacing
            y: Theme.rowSpacing
            width: card.width - 2 * x
            height: 116
            radius: Theme.radius
            color: Theme.groundTop

            Picture { id: cup; x: Theme.spacing; anchors.verticalCenter: parent.verticalCenter; width: 104; height: 104; source: "trophy" }
            Column {
                anchors.left: cup.right
                anchors.right: score.left
                anchors.margins: Theme.spacing
                anchors.verticalCenter: parent.verticalCenter
                spacing: 4

                Title { objectName: "textCompanyName"; width: parent.width; color: Theme.lightInk }
                Line { width: parent.width; size: Theme.headingSize; strong: true; text: qsTr("Final score"); color: Theme.gold }
            }
            OldNumberDisplay { id: score; objectName: "score"; x: stage.width - width - Theme.spacing; anchors.verticalCenter: parent.verticalCenter; digitCount: 10; digitHeight: 68 }
        }
        Column {
            anchors.top: stage.bottom
            anchors.topMargin: Theme.rowSpacing
            x: Theme.padding
            width: card.inner
            spacing: Theme.gap

            Grid { objectName: "layoutRecords"; width: parent.width; columns: 3; spacing: Theme.gap }
            Grid { objectName: "layoutStats"; width: parent.width; rows: 8; flow: Grid.TopToBottom; columnSpacing: Theme.margin }
        }
        Item {
            anchors.bottom: parent.bottom
            width: card.width
            height: 92

            WidgetGameEndStatOverlay { objectName: "statOverlay"; anchors.centerIn: parent; width: card.inner }
            ConfirmButton { id: close; anchors.centerIn: parent; text: qsTr("Close") }
        }
    }
    Template {
        objectName: "recordTemplate"

        WidgetGameEndRecord { width: (parent.width - 2 * Theme.gap) / 3 }
    }
    Template {
        objectName: "statTemplate"

        WidgetGameEndStat { width: (parent.width - Theme.margin) / 2 }
    }
}
