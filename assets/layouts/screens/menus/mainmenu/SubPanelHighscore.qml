import QtQuick
import Brindlewick
import "../../../ui"
import "../../../ui/results"

Page {
    headerLocaKey: "High Scores"

    Column { objectName: "rows"; anchors.horizontalCenter: parent.horizontalCenter; width: 760; spacing: 4 }
    Column {
        objectName: "textNoScoresYet"
        anchors.centerIn: parent
        width: 760
        spacing: Theme.spacing

        Icon { anchors.horizontalCenter: parent.horizontalCenter; name: "leaderboard"; size: 96; tint: Theme.lockedInk }
        Heading { width: parent.width; centered: true; text: qsTr("No scores yet") }
        Caption { width: parent.width; centered: true; size: Theme.textSize; text: qsTr("Lead a company to the end of its career, and its final score will appear here.") }
    }
    Template {
        objectName: "row"

        Item {
            id: row

            property int rank

            width: parent.width
            height: 46

            Box {
                anchors.verticalCenter: parent.verticalCenter
                width: 42
                height: 42
                radius: 21
                color: row.rank === 1 ? Theme.gold : row.rank <= 3 ? Theme.sand : Theme.neutral

                Heading { anchors.centerIn: parent; text: row.rank }
            }
            WidgetHighscoreEntry { x: 52; width: row.width - x; height: row.height }
        }
    }
}
