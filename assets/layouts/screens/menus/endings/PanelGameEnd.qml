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

    Backdrop { }
    DialogCard {
        id: card

        readonly property real inner: width - 2 * Theme.margin

        anchors.horizontalCenter: parent.horizontalCenter
        y: Math.max(Theme.statsBarRoom, Math.round((screen.height - height) / 2))
        width: 1120
        height: 614

        Picture { id: cup; x: Theme.margin; y: 26; width: 64; height: 64; source: "icon_notification_award" }
        Column {
            anchors.left: cup.right
            anchors.right: score.left
            anchors.margins: Theme.spacing
            anchors.verticalCenter: cup.verticalCenter
            spacing: 4

            Title { objectName: "textCompanyName"; width: parent.width }
            Line { width: parent.width; text: qsTr("Final score"); color: Theme.quietInk }
        }
        OldNumberDisplay { id: score; objectName: "score"; x: card.width - width - Theme.margin; anchors.verticalCenter: cup.verticalCenter; digitCount: 10; digitHeight: 64 }
        Divider { id: rule; y: 116; width: card.width }
        Grid {
            objectName: "layoutStats"
            anchors.top: rule.bottom
            anchors.topMargin: Theme.rowSpacing
            x: Theme.margin
            width: card.inner
            rows: 11
            flow: Grid.TopToBottom
            columnSpacing: Theme.margin
        }
        Item {
            anchors.bottom: parent.bottom
            width: card.width
            height: 110

            WidgetGameEndStatOverlay { objectName: "statOverlay"; anchors.centerIn: parent; width: card.inner }
            ConfirmButton { anchors.centerIn: parent; text: qsTr("Close") }
        }
    }
    Template {
        objectName: "statTemplate"

        WidgetGameEndStat { width: (parent.width - Theme.margin) / 2 }
    }
}
