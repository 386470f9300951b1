import QtQuick
import QtQuick.Layouts
import Brindlewick
import "../../../ui"
import "../../../ui/ratings"

// A streamer, and how well they suit the chosen game. The row is inactive once they are booked for it.
ListRow {
    id: row

    property bool audienceMatches
    property bool topicMatches

    component Section: Line { width: parent.width; size: Theme.captionSize; color: Theme.quietInk }
    component Unknown: Line { height: 50; size: 18; color: Theme.quietInk; text: qsTr("Not known yet") }
    component Tick: Icon { name: "check"; size: 26; tint: Theme.confirm }
    component Liking: GenreMatch {
        id: liking

        property bool matchingChoice

        Box { anchors.fill: parent; anchors.topMargin: -3; z: -1; visible: liking.matchingChoice; radius: Theme.gap; color: Theme.infoPale; borderColor: Theme.info; borderWidth: Theme.line }
    }

    implicitHeight: 104

    RowLayout {
        anchors.fill: parent
        anchors.leftMargin: Theme.rowSpacing
        anchors.rightMargin: Theme.spacing
        spacing: Theme.spacing

        Picture { objectName: "imageFace"; implicitWidth: 80; implicitHeight: 80; grey: row.dimmed }
        Column {
            Layout.fillWidth: true
            spacing: Theme.gap

            Heading { objectName: "textName"; width: parent.width }
            Item {
                width: parent.width
                height: 32

                IconText { objectName: "reach"; anchors.bottom: parent.bottom; spacing: 4; picture: "glyph:visibility"; size: 18; strong: true }
                ReachHistoryBars { objectName: "reachHistory"; x: 96; width: parent.width - x; height: parent.height }
            }
        }
        Column {
            Layout.preferredWidth: 228
            spacing: 6

            Section { text: qsTr("Taste in genres") }
            Row {
                id: likings
                objectName: "genreRating"
                spacing: 2

                Liking { }
                Liking { }
                Liking { }
                Liking { }
                Liking { }
                Liking { }
            }
            Unknown { visible: !likings.visible }
        }
        Column {
            Layout.preferredWidth: 190
            spacing: 6

            Section { text: qsTr("Favorite topic") }
            RowLayout {
                visible: topic.text !== ""
                width: parent.width
                height: 50

                Tick { visible: row.topicMatches }
                Label { id: topic; objectName: "textTopicPreference"; Layout.fillWidth: true; size: Theme.smallSize; maximumLineCount: 3; elide: Text.ElideRight }
            }
            Unknown { visible: topic.text === "" }
        }
        Column {
            Layout.preferredWidth: 220
            spacing: 6

            Section { objectName: "textAudience" }
            Row {
                height: 50
                spacing: Theme.gap

                Picture { id: wanted; objectName: "audienceGenre"; width: 40; height: 50 }
                Picture { objectName: "audienceGenre"; width: 40; height: 50 }
                Tick { y: 12; visible: row.audienceMatches }
                Unknown { visible: !wanted.visible }
            }
        }
        Item {
            implicitWidth: 120

            ItemCost { anchors.centerIn: parent; visible: !row.inactive; size: Theme.headingSize }
            Chip { anchors.centerIn: parent; visible: row.inactive; color: Theme.confirm; ink: Theme.lightInk; size: 18; text: qsTr("Booked") }
        }
    }
}
