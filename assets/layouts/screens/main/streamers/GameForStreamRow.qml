import QtQuick
import QtQuick.Layouts
import Brindlewick
import "../../../ui"

// A game that streamers can be booked for.
ListRow {
    id: row

    Picture { id: topic; objectName: "imageTopic"; x: Theme.rowSpacing; anchors.verticalCenter: parent.verticalCenter; width: 48; height: 48 }
    Column {
        x: topic.x + topic.width + Theme.rowSpacing
        anchors.verticalCenter: parent.verticalCenter
        width: row.width - x - Theme.margin
        spacing: 2

        Heading { objectName: "textTitle"; width: parent.width; size: Theme.textSize }
        RowLayout {
            width: parent.width
            spacing: 4

            Picture { objectName: "imageGenre1"; implicitWidth: 26; implicitHeight: 26 }
            Picture { objectName: "imageGenre2"; implicitWidth: 26; implicitHeight: 26 }
            Picture { objectName: "imagePlatform"; implicitWidth: 40; implicitHeight: 30 }
            Line { objectName: "textPlatform"; Layout.fillWidth: true; size: Theme.smallSize; color: Theme.quietInk }
        }
    }
}
